/*
 * Shows the details gathered in the checkout and lets the customer accept or decline the transfer.
 * The hook decides what happens and reports it through flags, from which two overlays follow: one
 * that asks for confirmation and one for errors. Success completes the checkout, while the hook's
 * way out for a cancelled transfer leads to the manage screen.
 */
import {
  ButtonStyleEnum,
  useCheckoutManagerContext,
  useCheckoutSubmitSummary,
  useSession,
  type CheckoutSummary,
} from 'tavro_library';
import { usePaymentSpinner } from '../../../components/Payments/usePaymentSpinner';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { FeedbackOverlay } from '../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { navigate, ReVidadStackScreensEnum } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { TransferOwnershipSummary } from './TransferOwnershipSummary';
import { TransferStepPage } from './TransferStepPage';

interface SubmitSummaryProps {
  summary?: CheckoutSummary;
  shoppingCartId: string;
  goBack: () => void;
}

/** The last look before a line is offered to its new owner. */
export function SubmitSummary({ summary, shoppingCartId, goBack }: SubmitSummaryProps) {
  const { t, i18n } = useTranslation();
  const { completeCheckout } = useCheckoutManagerContext();
  const { msisdn } = useSession().session;
  // The summary may not be there yet or may lack a step. Its details are then undefined, which the
  // page below turns into empty strings and a missing admin.
  const { submitSummaryDetails, adminSelectionDetails } = summary ?? {};
  const {
    hasError,
    isUnclear,
    isOfferedAlready,
    handleClearError,
    isShowingConfirmationModal,
    onAcceptOwnershipTransfer,
    onCancelOwnershipTransfer,
    onConfirmationModalButtonPress,
  } = useCheckoutSubmitSummary({
    shoppingCartId,
    selectedNumber: msisdn,
    summaryDetails: submitSummaryDetails,
    language: i18n.language,
    ...usePaymentSpinner(),
    navigationCallbackForSuccess: completeCheckout,
    // Unlike success, this doesn't go through the checkout manager but straight to another screen.
    navigationCallbackForCancel: () => navigate(ReVidadStackScreensEnum.MANAGE),
  });
  // Also the retry of the error overlay, so a second try takes the same path as the first.
  const accept = () => void onAcceptOwnershipTransfer();

  // The order matters: a line that is offered already says so even if the result also counts as
  // unclear. The overlay's button follows the same flag, so this case can only be closed, while
  // the other two can be tried again.
  const describeError = () => {
    if (isOfferedAlready) return 'manage.account.too.error.transfer.offered';
    return isUnclear ? 'manage.account.too.error.unclear' : 'manage.account.error.message';
  };

  // The prefix is passed as an empty string because the summary puts it before the phone number,
  // which is thus shown as it was stored. Of several selected admins only the first is named.
  return (
    <TransferStepPage
      subtitle={t('manage.account.too.summary.title')}
      goBack={goBack}
      buttons={
        <>
          <Button title={t('manage.account.too.button.accept')} onPress={accept} />
          <Button
            title={t('manage.account.too.button.decline')}
            variant={ButtonStyleEnum.Tertiary}
            onPress={onCancelOwnershipTransfer}
          />
        </>
      }
    >
      <TransferOwnershipSummary
        formValues={{
          idNumber: submitSummaryDetails?.idNumber ?? '',
          idNumberType: submitSummaryDetails?.idNumberType ?? '',
          phoneNumber: submitSummaryDetails?.phoneNumber ?? '',
          phoneNumberIndicative: '',
          nationality: submitSummaryDetails?.country ?? '',
        }}
        selectedNumber={msisdn}
        adminSelected={adminSelectionDetails?.selectedAdmins[0]}
      />
      <FeedbackOverlay
        isVisible={isShowingConfirmationModal}
        darkerBackdrop
        alignRow
        closeOnAction={false}
        message={t('manage.account.too.cancel.confirmation.title')}
        buttons={[
          {
            label: t('manage.account.too.cancel.button.cancel'),
            variant: ButtonStyleEnum.Tertiary,
            // Closing the overlay gives this same answer, so dismissing it counts as not
            // confirming.
            action: () => onConfirmationModalButtonPress(false),
          },
          {
            label: t('manage.account.too.cancel.button.confirm'),
            variant: ButtonStyleEnum.Secondary,
            action: () => onConfirmationModalButtonPress(true),
          },
        ]}
        onClose={() => onConfirmationModalButtonPress(false)}
      />
      <FeedbackOverlay
        isVisible={hasError}
        darkerBackdrop
        closeOnAction={false}
        message={t(describeError())}
        buttons={[
          isOfferedAlready
            ? { label: t('modals.buttons.close'), action: handleClearError }
            : { label: t('error.action.tryAgain'), action: accept },
        ]}
        onClose={handleClearError}
      />
    </TransferStepPage>
  );
}
