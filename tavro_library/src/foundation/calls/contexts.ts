import { UserAccountType } from '../session/userSession';
import { CustomerTypeEnum } from '../values/customers';
import { CartContextKeyEnum } from '../values/internal/carts';
import { OfferContextKeyEnum, type PricingModelEnum } from '../values/internal/offers';

/** For whom, and for what, offers are asked for. */
export interface CatalogueContext {
  customerType?: `${CustomerTypeEnum}`;
  campaignSegment?: string;
  rewardId?: string;
  pricingModel?: `${PricingModelEnum}`;
  isCareCompensation?: string;
  isSimSelfActivation?: string;
}

/** For whom, and in which phase of the purchase, a cart is asked for. */
export interface CartContext {
  customerType?: `${CustomerTypeEnum}`;
  salesProcessPhase?: string;
  isCareCompensation?: string;
}

const CATALOGUE_CONTEXT_KEYS: Record<keyof CatalogueContext, string> = {
  customerType: OfferContextKeyEnum.CUSTOMER_TYPE,
  campaignSegment: OfferContextKeyEnum.CAMPAIGN_SEGMENT,
  rewardId: OfferContextKeyEnum.REWARD_ID,
  pricingModel: OfferContextKeyEnum.PRICING_MODEL,
  isCareCompensation: OfferContextKeyEnum.CARE_COMPENSATION,
  isSimSelfActivation: OfferContextKeyEnum.SELF_ACTIVATION,
};

const CART_CONTEXT_KEYS: Record<keyof CartContext, string> = {
  customerType: 'CUSTOMER_TYPE',
  salesProcessPhase: 'SALES_PROCESS_PHASE',
  isCareCompensation: CartContextKeyEnum.CARE_COMPENSATION,
};

/** In the order of the record's fields, which is the order in which the server is used to them. */
const joinContext = (context: object, keys: Record<string, string>) =>
  Object.entries(context)
    .filter(([field, value]) => keys[field] && value)
    .map(([field, value]) => `${keys[field]}=${value}`)
    .join('|');

export const buildCatalogueContextQuery = (context: CatalogueContext) =>
  joinContext(context, CATALOGUE_CONTEXT_KEYS);

export const buildCartContextQuery = (context: CartContext) =>
  joinContext(context, CART_CONTEXT_KEYS);

export const getCustomerType = (isUserAuthenticated: boolean) =>
  isUserAuthenticated ? CustomerTypeEnum.EXISTING : CustomerTypeEnum.GUEST;

/** Here a guest who signed in stays a guest. */
export const getCustomerTypeByUserType = (
  isUserAuthenticated: boolean,
  userType?: UserAccountType,
) => getCustomerType(isUserAuthenticated && userType !== UserAccountType.GUEST);
