import type { PictureRendition } from '../foundation/helpers/contentPictures';
import type { BasketProductType } from '../foundation/values/basket';
import type { CartItemRelationshipType } from '../foundation/values/cart';
import type { ProvisioningTypeEnum } from '../foundation/values/catalogue';
import type { PricingModelEnum } from '../foundation/values/internal/offers';

/** A part of a product that is to be added, such as the SIM of a bundle. */
export interface BasketAddProductChild {
  id: string;
  relationshipType: `${CartItemRelationshipType}`;
  productPriceType?: string;
  cartItems?: BasketAddProductChild[];
}

/** What a screen asks to put into a basket. */
export interface BasketAddProductInput {
  /** The product or its chosen variant, or the part picked inside a bundle; may be empty there. */
  productId: string;
  type: BasketProductType;
  /** What the basket shows of it, as the server keeps no texts and pictures. */
  productContent: {
    renditions: PictureRendition[];
    title?: string;
    smallDescription?: string;
  };
  /** How often it is charged, as the catalogue says. Only bundles can do without. */
  productPriceType?: string;
  /** The type of the product in the catalogue. */
  productType?: string;
  productPricingModel?: `${PricingModelEnum}`;
  /** The reward of a game that the price belongs to. */
  rewardId?: string;
  /** The bundle, for everything that is sold as one. */
  productParentId?: string;
  /** The line that the product is for. */
  productProvisioningInfo?: { provisioningType: `${ProvisioningTypeEnum}`; value: string };
  cartItems?: BasketAddProductChild[];
  /** Shown by the gift screens, with VAT; never sent. */
  totalPrice?: { unitType: string; value: string | number };
  campaign?: { id?: string; segment?: string };
}
