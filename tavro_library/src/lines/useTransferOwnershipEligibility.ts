/*
 * Decides in two stages whether a line may go to a new owner, and passes a new owner's details on
 * to the basket that makes the offer. The order check comes first and lets the caller go on
 * through its callback; the submitted form then runs the eligibility check, whose success is what
 * confirms eligibility. Both checks go through `insist`, which turns an unsuccessful answer into a
 * rejection carrying a translation key. The caller sees one loading flag, one error flag and one
 * message, merged from these checks, the list of nationalities and the basket.
 */
import { fetchCustomerMsisdnValidation } from '../foundation/calls/customerManagement';
import { fetchNationalities } from '../foundation/calls/deliveryContent';
import { checkOrderEligibility } from '../foundation/calls/orderManagement';
import { validateOwnerTransferSubscription } from '../foundation/calls/subscriptionManagement';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type ApiResponse,
  isRefused,
  ResponseStatusEnum,
} from '../foundation/requests/apiResponse';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useRequest } from '../foundation/useRequest';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import {
  EligibilityTypeEnum,
  RelatedPartyTypeEnum,
  RUNNING_ORDER_STATES,
  ServerOrderTypeEnum,
} from '../foundation/values/internal/orders';
import { mapNationalityOptions } from '../identity/nationalities';
import { fetchOrdersByRelatedEntity } from '../foundation/calls/orderLookups';
import type { TOOFormValues } from './ownershipTransferForm';
import { type OnLineServiceBasket, useLineServiceBasket } from './useLineServiceBasket';

const NOT_THEIR_NUMBER = 'manage.account.too.error.transfer.validation.failed';
const OFFERED_ALREADY = 'manage.account.too.error.transfer.offered';
const NOT_ELIGIBLE = 'manage.account.too.error.transfer.no.requirements';

/** The orders by which a line is about to leave. */
const fetchLeavingOrders = (msisdn: string) =>
  fetchOrdersByRelatedEntity({
    relatedEntitiesType: RelatedPartyTypeEnum.Subscriber,
    relatedEntitiesReference: msisdn,
    orderType: [ServerOrderTypeEnum.TERMINATE_SUBSCRIPTION, ServerOrderTypeEnum.MNP_PORTOUT],
    state: RUNNING_ORDER_STATES,
  });

/** Rejects with the text that tells why, or with none where the back end hasn't said no. */
async function insist<Data>(answer: Promise<ApiResponse<Data>>, reason: string) {
  const response = await answer;
  if (response.status === ResponseStatusEnum.SUCCESS) return response.data;
  // The text is a translation key and not a sentence; it is translated where `errorMessage` is
  // built. A failure that isn't a refusal must not claim that the customer was turned down.
  throw new Error(isRefused(response) ? reason : '');
}

/** Whether a line can be offered to a new owner, and its offer. */
export function useTransferOwnershipEligibility({
  selectedNumber,
  language,
  shouldFetchCountries = true,
  onBasketCreateCallback,
}: {
  selectedNumber: string;
  language: string;
  /** The nationalities are for the form alone. */
  shouldFetchCountries?: boolean;
  onBasketCreateCallback: OnLineServiceBasket;
}) {
  const { isTvr7071Enabled, isTvr7581ExtraScopeTvr66Enabled } = useFeatureTogglesContext();
  const orderCheck = useRequest<true>();
  const eligibility = useRequest<true>();
  // Without a language as its key the selection has nothing to load for, which is how a caller
  // goes without the nationalities.
  const nationalities = useSelectionLoad(shouldFetchCountries ? language : undefined, async () =>
    mapNationalityOptions(await requireAnswer(fetchNationalities(language))),
  );
  const basket = useLineServiceBasket({ language, onBasketCreateCallback });
  // When both checks have failed, the order check's reason is the one shown.
  const reason = orderCheck.error || eligibility.error;
  // The nationalities count here but not in `reason`, so a failed list sets `hasError` without
  // giving a message.
  const statuses = [orderCheck.status, eligibility.status, nationalities.status];

  return {
    nationalities: nationalities.result,
    isEligibilityConfirmed: eligibility.status === RequestStatusEnum.Success,
    /** Nothing where no more is known than that it failed. */
    errorMessage: reason ? getConfigs().translate(reason) : '',
    isLoading: basket.isLoading || statuses.includes(RequestStatusEnum.InProgress),
    hasError: basket.hasError || statuses.includes(RequestStatusEnum.Error),

    /** Goes on when no order stands in the way. */
    async onConfirmTransferOfOwnership(onConfirmed?: () => void) {
      await orderCheck.run(
        async () => {
          const inTheWay = await insist<object[] | undefined>(
            isTvr7071Enabled
              ? validateOwnerTransferSubscription({ msisdn: selectedNumber })
              : fetchLeavingOrders(selectedNumber),
            NOT_ELIGIBLE,
          );
          // With the toggle on, entries mean an offer exists; with it off, they are running orders
          // to end or port out the line. One such order gives a length of 1 and rejects with
          // NOT_ELIGIBLE, while an empty list or no data passes.
          if (inTheWay?.length) throw new Error(isTvr7071Enabled ? OFFERED_ALREADY : NOT_ELIGIBLE);
          return true;
        },
        (isFree) => isFree && onConfirmed?.(),
      );
    },

    /** The number must be the new owner's own, who must be allowed to have another line. */
    async onSubmitForm({ nationality, ...owner }: TOOFormValues) {
      // The form holds the nationality's id, but the number validation takes its ISO code. The
      // code is undefined when the list isn't loaded or lacks that id.
      const { isoCode } = nationalities.result?.find(({ id }) => id === nationality) ?? {};
      await eligibility.run(async () => {
        // Awaited first, so a number that fails validation ends the run before the order check is
        // asked.
        await insist(
          fetchCustomerMsisdnValidation({ ...owner, nationalityIsoCode: isoCode }),
          NOT_THEIR_NUMBER,
        );
        // With the toggle on, the number validation alone decides. This check takes the
        // nationality's id and not its ISO code.
        if (!isTvr7581ExtraScopeTvr66Enabled)
          await insist(
            checkOrderEligibility(EligibilityTypeEnum.TOO, {
              nationality,
              customerIdNumber: owner.idNumber,
              customerIdType: owner.idNumberType,
            }),
            NOT_ELIGIBLE,
          );
        return true;
      });
    },

    onSubmitAlternativeNumber: (alternateNumber: string, form: TOOFormValues) =>
      void basket.onConfirmTransferOwnership(alternateNumber, form),
  };
}
