/*
 * Loads what the personal data step needs and, on submit, puts the form and the buyer's identity
 * into the order. The identity and phone number come from the checkout summary, not from the form.
 * The cart helper reads the basket again and wraps the write, while the nationalities load on
 * their own. Only a successful write completes the step and lets the checkout proceed; after a
 * failed one the caller is told and the step stays open.
 */
import {
  useCheckoutBasketContext,
  useCheckoutManagerContext,
} from '../../checkout/checkoutContexts';
import type { PersonalData } from '../../catalogue/cartUpdateRecords';
import { fetchNationalities } from '../../foundation/calls/deliveryContent';
import { LanguageEnum } from '../../foundation/configuration/clientValues';
import { getConfigs } from '../../foundation/configuration/configs';
import type { LoadingCallbacks } from '../../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import { requireAnswer } from '../../foundation/requests/requireAnswer';
import { useSession } from '../../foundation/session/sessionContext';
import { useSelectionLoad } from '../../foundation/useSelectionLoad';
import { CheckoutStepIdentifierEnum } from '../../foundation/values/checkout';
import { getBuyerIdentity } from '../../checkout/getBuyerIdentity';
import { mapNationalityOptions, type NationalityOption } from '../nationalities';
import type { PersonalDataForm } from './personalDataForm';
import { usePersonalDataCart } from './usePersonalDataCart';

/** What the step hands over: the form, with who the other steps have found out. */
interface SubmittedPersonalData extends PersonalData {
  phoneNumber: string;
  phoneNumberIndicative: string;
}

/**
 * One shared array, so the options keep the same identity between renders while nothing is loaded.
 */
const NONE: NationalityOption[] = [];

/** The step of the second checkout that puts the buyer's address and nationality into the order. */
export function useCheckoutPersonalData({
  formValues,
  proceedCallback,
  onErrorCallback,
  isEsimSwap,
  isSaudiNational,
  ...loadingCallbacks
}: LoadingCallbacks & {
  formValues: PersonalDataForm;
  proceedCallback?: () => void;
  /** The data didn't get into the order; the step stays. */
  onErrorCallback?: () => void;
  isEsimSwap: boolean;
  isSaudiNational: boolean;
}) {
  const { language = LanguageEnum.EN } = getConfigs();
  const { summary, submitStep } = useCheckoutManagerContext();
  const { basket, updateBasket, updatePersonalData } = useCheckoutBasketContext();
  const { sessionMsisdn } = useSession();
  const { basketRequestStatus, loadRecentBasket, write } = usePersonalDataCart({
    ...loadingCallbacks,
    shoppingCartId: basket.id,
    language,
    updateBasket,
  });
  // Who is Saudi by the identity document has nothing to choose.
  const nationalities = useSelectionLoad(isSaudiNational ? undefined : language, async () =>
    mapNationalityOptions(await requireAnswer(fetchNationalities(language))),
  );
  // Concerns reading the basket again, not writing to it: a failed write is reported through
  // onErrorCallback alone.
  const hasCartFailed = basketRequestStatus === RequestStatusEnum.Error;

  return {
    hasError: hasCartFailed || nationalities.hasFailed,
    dropdownOptions: { nationality: nationalities.result ?? NONE },

    async onSubmitForm() {
      const { customerId, customerIdType } = getBuyerIdentity(summary);
      // The form is spread first, so the identity and phone set below win over fields of the same
      // name. The phone number is the first that isn't empty: that of the configured service, then
      // the one that got the contact code, then the session's. With "||" an empty string is passed
      // over as well, which "??" would keep.
      const personalData: SubmittedPersonalData = {
        ...formValues,
        idNumberType: customerIdType,
        idNumber: customerId,
        phoneNumber:
          summary?.serviceConfigurationDetails?.phoneNumber ||
          summary?.contactOtpDetails?.phoneNumber ||
          sessionMsisdn,
        phoneNumberIndicative: '',
        region: '',
      };
      // A rejected update arrives here as false, so a refusal and a thrown error take the same
      // path. Returning early keeps the step from being marked as done with data that the order
      // doesn't have.
      if (!(await write(() => updatePersonalData(personalData, isEsimSwap)))) {
        onErrorCallback?.();
        return;
      }
      // Not awaited: the data are already in the order, so proceedCallback runs without waiting
      // for the step's own result.
      void submitStep({ id: CheckoutStepIdentifierEnum.PersonalData, payload: { personalData } });
      proceedCallback?.();
    },

    tryAgain() {
      // Each load is repeated only if it failed, so a list that did arrive isn't fetched again
      // because the basket failed; when both failed, both restart.
      if (hasCartFailed) loadRecentBasket();
      if (nationalities.hasFailed) nationalities.reload();
    },
  };
}
