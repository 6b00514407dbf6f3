/** Categories that links and shortcuts choose by name. */
export const ShopCategoryId = {
  Addons: 'Add-Ons',
  Plans: 'Plans',
} as const;
