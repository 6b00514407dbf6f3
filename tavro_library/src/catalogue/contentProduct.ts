import type {
  ContentTypeEnum,
  ProductVariantRepresentationType,
} from '../foundation/values/catalogue';
import type { ProductCarouselItem, ProductContent, ProductTab } from './productData';

/** By language: "en", "ar". */
type Translated<Content> = Partial<Record<string, Content>>;

type WithOptionalId<Item> = Omit<Item, 'id'> & { id?: string };

export interface ServerProductContent extends Omit<ProductContent, 'tabs' | 'carrousel'> {
  tabs?: WithOptionalId<ProductTab>[];
  carrousel?: { title?: string; carrouselItems?: WithOptionalId<ProductCarouselItem>[] };
  /** The name of a variant. */
  label?: string;
}

export interface ContentMark {
  name: string;
  titleEn?: string;
  titleAr?: string;
}

export interface ContentLimits {
  minValue?: number;
  maxValue?: number;
}

/** A choice between variants, each of which may lead to a further one. */
export interface ContentVariants {
  /** What they differ in. */
  nameType?: string | number;
  representationType?: ProductVariantRepresentationType;
  content?: Translated<{ title?: string }>;
  variants?: ContentVariant[];
}

interface ContentEntry {
  name?: string;
  type?: ContentTypeEnum;
  content?: Translated<ServerProductContent>;
  /** On the web portal. */
  detailsPages?: { language: string; path: string }[];
  variantsData?: ContentVariants;
  allowanceData?: ContentLimits;
  allowanceVoice?: ContentLimits;
  tags?: (ContentMark & { icon: string })[];
  badges?: (ContentMark & { backgroundColor?: string; textColor?: string })[];
  isFeatureProduct?: boolean;
  hasAvailableStock?: boolean;
}

/** A product as the content server describes it. */
export interface CatalogueContentProduct extends ContentEntry {
  /** The offer, or what several offers are varieties of. */
  productId: string;
}

export interface ContentVariant extends ContentEntry {
  /** Absent where a further choice has to be made. */
  productId?: string;
  /** Names the variant in every language. */
  value?: string;
}
