/** Routes of the shop stack and of the gift stack inside it. */
export const ShopStackScreensEnum = {
  SHOP: 'Shop',
  SHOP_PRODUCT_DETAILS: 'ShopProductDetails',
  SHOP_SIM_BYOP: 'ShopSIMBYOP',
  GIFT: 'Gift',
  GIFT_STACK: 'GiftStack',
  GIFT_PACKAGE_SELECTOR: 'GiftPackageSelector',
} as const;
