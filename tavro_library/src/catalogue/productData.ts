import type { ContentPicture } from '../foundation/helpers/contentPictures';
import type {
  ContentTypeEnum,
  ProductVariantRepresentationType,
} from '../foundation/values/catalogue';

export interface ProductTab {
  id: string;
  title?: string;
  /** HTML. */
  body?: string;
  image?: ContentPicture;
}

export interface ProductCarouselItem {
  id: string;
  title?: string;
  subTitle?: string;
  image?: ContentPicture;
}

/** A product's texts and pictures in one language. */
export interface ProductContent {
  title?: string;
  subTitle?: string;
  /** HTML, like the small one. */
  description?: string;
  smallDescription?: string;
  assets?: ContentPicture[];
  tabs?: ProductTab[];
  carrousel?: { title?: string; carrouselItems?: ProductCarouselItem[] };
  cardInfoLine1?: string;
  cardInfoLine2?: string;
}

/** What a product's variants differ in, such as their colour. */
export interface VariantGroupDescriptor {
  id: string;
  label: string;
  representationType: ProductVariantRepresentationType;
}

export interface ProductVariant {
  id: string;
  /** Absent on a variant that can't be bought without a further choice. */
  productId?: string;
  label: string;
  assets: ContentPicture[];
  /** The next choice, where there is one. */
  variantGroupDescriptor?: VariantGroupDescriptor;
  variants?: ProductVariant[];
}

interface StepperLimits {
  min?: number;
  max?: number;
}

/** A product as the screens show it. */
export interface ProductData {
  id: string;
  name?: string;
  type?: ContentTypeEnum;
  content?: ProductContent;
  variantGroupDescriptor?: VariantGroupDescriptor;
  variants: ProductVariant[];
  /** On the web portal. */
  productDetailPageUrl?: string;
  tags: { icon: string; name: string; title: string }[];
  isFavorite: boolean;
  badges: { backgroundColor?: string; name: string; textColor?: string; title: string }[];
  /** Of plans that the customer puts together. */
  allowanceLimits?: { data?: StepperLimits; voice?: StepperLimits };
  isFeatureProduct: boolean;
  hasAvailableStock: boolean;
}
