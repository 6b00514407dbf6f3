import { DEFAULT_CONFIGS } from '../configuration/configs';

/** Categories of the shop, unless the host configures others. */
export const {
  plansCategoryNameIdentifier: DEFAULT_PLANS_CATEGORY_NAME_IDENTIFIER,
  boostersCategoryNameIdentifier: DEFAULT_BOOSTERS_CATEGORY_NAME_IDENTIFIER,
  addonsCategoryName: DEFAULT_ADDONS_CATEGORY_NAME_IDENTIFIER,
  simPlansCategoryIdentifier: DEFAULT_SIM_PLANS_ID,
} = DEFAULT_CONFIGS.shop;
