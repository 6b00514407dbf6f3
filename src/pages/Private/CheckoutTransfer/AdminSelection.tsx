/*
 * Lets the customer pick another line of the account as its administrator and confirms the choice.
 * The hook holds the selection and the error; the carousel writes to it through
 * `setSelectedSubscription` and reads it back through `selectedSubscriptionMsisdn`. Loading goes
 * through the feedback operations, and a failure opens an overlay above the step.
 */
import {
  findOwnLine,
  formatPhoneNumber,
  useCheckoutAdminSelection,
  useFeedbackOperations,
  useSession,
} from 'tavro_library';
import { AccountAvatar } from '../../../components/UI/AccountAvatar/AccountAvatar';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { FeedbackOverlay } from '../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { UsersCarousel } from '../../../components/UsersCarousel/UsersCarousel';
import { useTranslation } from '../../../texts';
import { TransferStepPage } from './TransferStepPage';

/** Asks who looks after the account once its admin's line has another owner. */
export function AdminSelection({ goBack }: { goBack: () => void }) {
  const { t } = useTranslation();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { session } = useSession();
  const { msisdn, accountSubscriptions } = session;
  const {
    hasError,
    handleClearError,
    onConfirmNewAdministrator,
    selectedSubscriptionMsisdn,
    setSelectedSubscription,
  } = useCheckoutAdminSelection({
    selectedNumber: msisdn,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  // Serves both the continue button and the button of the error overlay, so trying again sends
  // whatever line is selected by then.
  const confirm = () => void onConfirmNewAdministrator();
  // Whatever the header shows: an admin begins with the whole account in view.
  const ownLine = findOwnLine(session);

  // The own line is taken out of the carousel by reference, not by number, so `findOwnLine` has to
  // give the very object that is in `accountSubscriptions`. Without an own line the avatar's label
  // is empty.
  return (
    <TransferStepPage
      subtitle={formatPhoneNumber(msisdn, false)}
      goBack={goBack}
      buttons={<Button title={t('manage.account.too.button.continue')} onPress={confirm} />}
    >
      <AccountAvatar account={{ label: ownLine?.alias ?? '', msisdn }} />
      <Typography type={TypographyType.P1} align="left">
        {t('manage.account.too.adminSelection.pickDescription')}
      </Typography>
      <UsersCarousel
        subscriptions={accountSubscriptions.filter((line) => line !== ownLine)}
        selectedSubscriptionsMsisdn={selectedSubscriptionMsisdn}
        handleCardPress={setSelectedSubscription}
      />
      <FeedbackOverlay
        isVisible={hasError}
        darkerBackdrop
        alignRow
        closeOnAction={false}
        message={t('manage.account.too.admin.error.modal.title')}
        buttons={[{ label: t('manage.account.too.admin.error.modal.button'), action: confirm }]}
        onClose={handleClearError}
      />
    </TransferStepPage>
  );
}
