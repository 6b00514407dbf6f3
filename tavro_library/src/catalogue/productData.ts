import type { OfferAllowance, OfferCharacteristic } from '../foundation/calls/productManagement';
import type { ContentPicture } from '../foundation/helpers/contentPictures';
import type { ButtonStyleEnum } from '../foundation/values/buttons';
import type {
  ContentTypeEnum,
  ProductVariantRepresentationType,
  ProvisioningTypeEnum,
} from '../foundation/values/catalogue';
import type { PricingModelEnum } from '../foundation/values/internal/offers';
import type { BasketAddProductInput } from './basketAddProduct';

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
  /** What it includes, each with a picture. */
  productBenefits?: { name: string; icon?: ContentPicture }[];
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
  price?: string;
  /** False when none is left anywhere; absent when there is some, or nobody counts. */
  hasAvailableStock?: false;
}

/** Points, for what is paid with them. */
export interface ProductPriceInfo {
  currentValue?: number;
  currentTaxIncludedValue?: number;
  currency?: string;
  priceType?: string;
  recurringChargePeriodType?: string;
  /** The reward of a game that the price belongs to. */
  rewardId?: string;
  /** The regular price, while a promotion runs. */
  oldValue?: number;
}

export interface ByopCartItem {
  id: string;
  name?: string;
  /** The plan itself, among the parts of its bundle. */
  isBundle: boolean;
  /** Comes in variants. */
  isVariety: boolean;
}

/** Of a plan that the customer puts together. */
export interface ByopBasicInfo {
  isByop: true;
  /** Only where the plan is a part of the bundle. */
  byopBundleId?: string;
  byopCartItems: ByopCartItem[];
}

export interface StepperLimits {
  min?: number;
  max?: number;
}

/** What was chosen on the page of a product. */
export interface ProductSelection {
  selectedVariant?: ProductVariant;
  /** The line that it is for. */
  msisdn?: string;
}

/** A button that a product has. */
export interface ProductAction {
  id: string;
  label: string;
  style: ButtonStyleEnum;
  /** What it gives back ends when all that follows from the press has been told. */
  onPress: (selection?: ProductSelection) => void | Promise<void>;
  /** Nothing has to be waited for after a press. */
  ignoreLoading?: boolean;
  disabled?: boolean;
}

/** Its buttons on the card, on the sheet that the card opens, and on its own page. */
export interface ProductUiActions {
  card: ProductAction[];
  modal: ProductAction[];
  detailsPage: ProductAction[];
  gift: { getProductInfoForGift: (selectedVariant?: ProductVariant) => BasketAddProductInput };
}

/** A product as the screens show it. What only its offer tells is absent without one. */
export interface ProductData {
  id: string;
  /** Its id in the content, where that is another one. */
  varietyId?: string;
  name: string;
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

  validity?: OfferCharacteristic;
  priceInfo?: ProductPriceInfo;
  productType?: string;
  categoryId?: string;
  provisioningType?: ProvisioningTypeEnum;
  isBundle?: boolean;
  isGift?: boolean;
  /** Its variants are those that are really sold. */
  canShowVariants?: boolean;
  /** The variant that it was opened with, as by a link to one colour. */
  openedVariantId?: string;
  byopBasicInfo?: ByopBasicInfo;
  isSimSwap?: boolean;
  isESimSwap?: boolean;
  /** Where it is ordered, if not here. */
  redirectUrl?: string;
  pricingModel?: `${PricingModelEnum}`;
  allowance?: OfferAllowance[];
  /** On products that can be bought where they are shown. */
  uiActions?: ProductUiActions;
}
