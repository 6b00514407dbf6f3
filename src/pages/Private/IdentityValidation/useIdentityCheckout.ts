import {
  CONTACT_NUMBER_VALIDATION_ERROR,
  getIdentityPhoneNumber,
  getPurchasingMsisdn,
  isSimSwapAsGuest,
  useCheckoutManagerContext,
  useFeedbackOperations,
  useSession,
} from 'tavro_library';
import { ToastType } from '../../../components/UI-V2/Toast/Toast';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { useTranslation } from '../../../texts';

/** What both forms for an identity know of the checkout, and tell it. */
export function useIdentityCheckout() {
  const { t } = useTranslation();
  const { steps, summary } = useCheckoutManagerContext();
  const { isUserAuthenticated } = useSession().session;
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { showToast } = useToast();
  const isESimSwap = summary?.invoiceDetails?.isESimSwap ?? false;
  const isSwap = isESimSwap || (summary?.invoiceDetails?.isSimSwap ?? false);
  const isGuestSwap = isSimSwapAsGuest(steps);
  return {
    isGuestSwap,
    /** What the contact number is for, which its texts say: a guest names the line of a SIM by it. */
    contact: { context: isGuestSwap ? 'swap' : isUserAuthenticated ? undefined : 'guest' },
    isESimSwap,
    isSwap,
    purchasingMsisdn: getPurchasingMsisdn(summary),
    /** For who comes back and finds the form built anew. */
    earlierContactNumber: getIdentityPhoneNumber(summary),
    /** In a cart that was made for one person, it can't be changed. */
    isIdNumberLocked: summary?.identityIdValidationDetails?.isCustomerIdDisabled ?? false,
    unitOptions: {
      onLoadingStart: showLoading,
      onLoadingDone: hideLoading,
      onErrorCallback: () =>
        showToast({
          type: ToastType.ERROR,
          title: t('checkout.v2.toast.error.title'),
          message: t('checkout.v2.steps.contactVerification.toast.error.description'),
        }),
    },
    /** Only for the number that is being bought; the field finds the rest by itself. */
    getContactNumberError: (error: { message?: string } | undefined, isOfSwap: boolean) => {
      if (error?.message !== CONTACT_NUMBER_VALIDATION_ERROR) return undefined;
      return isOfSwap
        ? t('checkout.steps.identityValidation.input.phoneNumber.validation.error.esimswap')
        : t('checkout.steps.identityValidation.input.phoneNumber.validation.error');
    },
  };
}
