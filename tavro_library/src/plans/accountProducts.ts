import { containsId } from '../foundation/helpers/entries';
import { ProductOfferTypeEnum } from '../foundation/values/internal/offers';
import type { SharePoolTypeEnum } from '../foundation/values/internal/sharing';
import {
  type AccountProductServerStatusEnum,
  type CategoryEnum,
  type PlanLifecycleStatusEnum,
  RelatedEntitiesTypeEnum,
} from '../foundation/values/plans';

/** An allowance of the product, or the line that it belongs to. */
export interface ProductRelatedEntity {
  id: string;
  name?: string;
  type?: `${RelatedEntitiesTypeEnum}`;
  templateId?: string;
  /** The total of an allowance: a number, or a text that reads "unlimited". */
  value?: number | string;
  unit?: string;
  shareable?: boolean;
  /** The chosen step in a plan that the customer put together. */
  byopCatalogueId?: string;
}

/** A plan or an add-on, as the account lists what it has bought. */
export interface AccountProduct {
  /** This purchase. */
  id: string;
  /** The offer. */
  name: string;
  category?: `${CategoryEnum}`;
  type?: `${ProductOfferTypeEnum}`;
  commercialName?: string;
  lastChargedAmount?: number | null;
  purchasePrice?: number | null;
  currency?: string | null;
  recurringChargePeriodType?: string;
  shareType?: `${SharePoolTypeEnum}`;
  shareable?: boolean;
  autoRenew?: boolean | null;
  allowChangeAutoRenew?: boolean;
  lifecycleStatus?: `${PlanLifecycleStatusEnum}`;
  /** Whether the customer says when it begins. */
  manualTrigger?: boolean;
  status?: `${AccountProductServerStatusEnum}`;
  upgradeDowngrade?: boolean;
  renewNow?: boolean;
  giftSend?: boolean;
  extendValidity?: boolean;
  redeemCode?: string;
  autoActivationTime?: string | null;
  cycleEndTime?: string | null;
  endDate?: string | null;
  relatedEntities?: ProductRelatedEntity[];
}

export const listAllowances = ({ relatedEntities = [] }: AccountProduct) =>
  relatedEntities.filter(({ type }) => type === RelatedEntitiesTypeEnum.allowance);

/** Buckets are asked for by these keys. */
const getAllowanceKey = ({ id, templateId }: ProductRelatedEntity) =>
  templateId ? `${id}-${templateId}` : id;

/** The keys of all allowances, or of those of one type of offer, joined by commas. */
export const collectAllowanceIds = (
  products: readonly AccountProduct[] = [],
  offerType?: ProductOfferTypeEnum,
) => {
  const wanted = products.filter(({ type }) => !offerType || type === offerType);
  return [...new Set(wanted.flatMap(listAllowances).map(getAllowanceKey))].join();
};

/** The allowances that lines can share, with and without their templates. */
export function getSharedBucketIds(product?: AccountProduct) {
  const shared = product ? listAllowances(product).filter(({ shareable }) => shareable) : [];
  return {
    sharedBucketsIds: shared.map(({ id }) => id),
    sharedBucketsIdsWithTemplate: shared.map(getAllowanceKey),
  };
}

/** The account shows what belongs to all its lines; a line shows that and its own. */
export const isProductOfSelectedView = ({
  product,
  selectedSubscriptionId,
  isAccountSelected,
}: {
  product: AccountProduct;
  selectedSubscriptionId: string;
  isAccountSelected: boolean;
}) =>
  product.type === ProductOfferTypeEnum.GROUP_OFFER ||
  (product.type === ProductOfferTypeEnum.SUBSCRIPTION_OFFER &&
    !isAccountSelected &&
    containsId(selectedSubscriptionId, product.relatedEntities ?? []));
