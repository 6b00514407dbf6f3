import type { AnalyticsInfo } from '../foundation/analytics/ecommerce';
import type { OfferAllowance } from '../foundation/calls/productManagement';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { isUnlimitedValue } from '../foundation/helpers/allowanceUnits';
import type { ContentPicture } from '../foundation/helpers/contentPictures';
import { AllowanceDataEnum } from '../foundation/values/allowances';
import { ProvisioningTypeEnum } from '../foundation/values/catalogue';
import { CurrencyEnum } from '../foundation/values/currency';
import { getAllowanceCategory, getPlanValue, isInPlan, type PlanValue } from './planAllowances';
import type { ProductContent, ProductData, ProductPriceInfo } from './productData';
import { getVariantPriceInfo } from './variants';

export interface PlanCardAllowance {
  id: string;
  type?: string;
  title?: string;
  inPlan: boolean;
  /** Only of what plans are compared by. */
  allowanceType?: AllowanceDataEnum;
  planValue: PlanValue;
  isUnlimited: boolean;
  assets: ContentPicture;
  content?: ProductContent;
}

export interface ShopPlanPrice {
  unitType: string;
  /** Before tax; an empty text when nobody says. */
  value: number | string;
  taxIncludedValue?: number;
  recurringChargePeriodType?: string;
}

export interface PlanValidity {
  title: string;
  unitType: string;
  values: {
    id: string;
    value: string;
    /** Where each period has a price of its own. */
    price?: ShopPlanPrice;
  }[];
}

/** A plan of the shop. Its allowances are known only once it has been looked at. */
export interface ShopPlanCard extends Pick<ProductData, 'content' | 'tags' | 'badges'> {
  id: string;
  title: string;
  subtitle?: string;
  planDescription?: string;
  cardInfoDescription: string;
  cardInfoFooter?: string;
  isDefault: boolean;
  /** The least and the most that it can give. */
  pillLimits: ProductData['allowanceLimits'];
  /** The customer puts it together. */
  isByop: boolean;
  isGift: boolean;
  /** Bought for one line, not for the whole account. */
  isSubscriptionLevel: boolean;
  mainAllowances?: PlanCardAllowance[];
  secondaryAllowances?: PlanCardAllowance[];
  validity: PlanValidity;
  /** What is bought: each period is a product of its own. */
  selectedValidityId: string;
  /** For the selected period. */
  price: ShopPlanPrice;
  oldPrice?: { unitType: string; value: number };
  rewardId?: string;
}

const ALLOWANCE_TYPES: Partial<Record<string, AllowanceDataEnum>> = {
  DATA: AllowanceDataEnum.DATA,
  VOICECALLS: AllowanceDataEnum.VOICE,
};

const mapAllowance = (
  allowance: OfferAllowance,
  { content }: ProductData,
  translate: Translate,
): PlanCardAllowance => {
  const planValue = getPlanValue(allowance, translate);
  return {
    id: allowance.id,
    type: allowance.name,
    title: content?.title,
    inPlan: isInPlan(allowance),
    allowanceType: ALLOWANCE_TYPES[getAllowanceCategory(allowance) ?? ''],
    planValue,
    isUnlimited: isUnlimitedValue(planValue.value),
    assets: content?.assets?.[0] ?? { renditions: [] },
    content,
  };
};

/** Allowances without a content are nothing that a customer would know. */
function mapAllowances(
  { allowance: allowances }: ProductData,
  contents: readonly ProductData[] | undefined,
  translate: Translate,
) {
  if (!allowances || !contents) return {};
  const mapped = allowances.flatMap((allowance) => {
    const content = contents.find(({ id }) => id === allowance.id);
    return content ? mapAllowance(allowance, content, translate) : [];
  });
  return {
    mainAllowances: mapped.filter(({ inPlan }) => inPlan),
    secondaryAllowances: mapped.filter(({ inPlan }) => !inPlan),
  };
}

const mapPrice = (price?: ProductPriceInfo): ShopPlanPrice =>
  price
    ? {
        unitType: price.currency ?? CurrencyEnum.SAR,
        value: price.currentValue ?? 0,
        taxIncludedValue: price.currentTaxIncludedValue,
        recurringChargePeriodType: price.recurringChargePeriodType,
      }
    : { unitType: '', value: '' };

function listValidities({ id, variants, validity, priceInfo }: ProductData) {
  const [ownValidity] = validity?.productSpecCharacteristicValue ?? [];
  if (variants.length === 0) return ownValidity?.value ? [{ id, value: ownValidity.value }] : [];
  return variants.flatMap((variant) =>
    variant.productId
      ? {
          id: variant.productId,
          value: variant.label,
          price: mapPrice(getVariantPriceInfo(priceInfo, variant)),
        }
      : [],
  );
}

/** The same plan for another period; unchanged when it isn't sold for that one. */
export function selectValidity(plan: ShopPlanCard, validityId: string): ShopPlanCard {
  const chosen = plan.validity.values.find(({ id }) => id === validityId);
  return chosen
    ? { ...plan, selectedValidityId: validityId, price: chosen.price ?? plan.price }
    : plan;
}

function mapPlanCard(
  translate: Translate,
  product: ProductData,
  contents?: readonly ProductData[],
): ShopPlanCard {
  const { id, content, priceInfo } = product;
  const price = mapPrice(priceInfo);
  const values = listValidities(product);
  const card: ShopPlanCard = {
    id,
    title: content?.title ?? '',
    subtitle: content?.subTitle,
    planDescription: content?.description,
    cardInfoDescription: content?.cardInfoLine1 ?? '',
    cardInfoFooter: content?.cardInfoLine2,
    content,
    isDefault: false,
    tags: [...product.tags],
    badges: [...product.badges],
    pillLimits: product.allowanceLimits,
    isByop: product.byopBasicInfo?.isByop ?? false,
    isGift: product.isGift ?? false,
    isSubscriptionLevel: product.provisioningType === ProvisioningTypeEnum.SUBSCRIPTION,
    ...mapAllowances(product, contents, translate),
    validity: {
      title: translate('shopPage.plans.validFor'),
      unitType: translate('shopPage.plans.days'),
      values,
    },
    selectedValidityId: '',
    price,
    ...(priceInfo?.oldValue !== undefined && {
      oldPrice: { unitType: price.unitType, value: priceInfo.oldValue },
    }),
    ...(priceInfo?.rewardId && { rewardId: priceInfo.rewardId }),
  };
  return selectValidity(card, values[0]?.id ?? '');
}

/** With the contents of their allowances, the cards also tell what is in the plans. */
export const mapShopPlanCards = (
  translate: Translate,
  products: readonly ProductData[],
  allowanceContents?: readonly ProductData[],
): ShopPlanCard[] => products.map((product) => mapPlanCard(translate, product, allowanceContents));

/** What the basket is told of a plan when it is added. */
export const describePlanForAnalytics = ({ title, price }: ShopPlanCard): AnalyticsInfo => ({
  name: title,
  category: 'SERVICE',
  currency: price.unitType,
  price: String(price.value),
});
