/*
 * Three sheets for the steps of managing an account: a question before an action, a notice about
 * open orders and an error with a retry. None of them holds state of its own. The two overlays are
 * visible for as long as they are mounted, so the caller shows and removes them by its own state,
 * which resetState is there to clear.
 */
import { Image, StyleSheet } from 'react-native';
import { ButtonStyleEnum, formatPhoneNumber, type ManageAccountConfirmation } from 'tavro_library';
import { IllustrationError } from '../../../assets';
import { ErrorComponent } from '../../../components/UI/ErrorComponent/ErrorComponent';
import { SectionName } from '../../../components/UI/ErrorComponent/sectionName';
import { FeedbackOverlay } from '../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

/** Asks before something is done that can't be taken back. */
export function Confirmation({
  confirmation: { title, description, confirmation, cancel, onConfirm, onCancel },
  resetState,
}: {
  /**
   * Brings its own texts and handlers. The cancel button runs onCancel from here, whereas closing
   * the overlay runs resetState, so the two ways out may differ.
   */
  confirmation: ManageAccountConfirmation;
  resetState: () => void;
}) {
  return (
    <FeedbackOverlay
      isVisible
      darkerBackdrop
      alignRow
      closeOnAction={false}
      title={title}
      message={description}
      buttons={[
        { label: cancel, action: onCancel, variant: ButtonStyleEnum.Tertiary },
        { label: confirmation, action: onConfirm, variant: ButtonStyleEnum.Primary },
      ]}
      onClose={resetState}
    />
  );
}

/** Something is still on its way for the line, so it can't be removed yet. */
export function PendingOrders({
  selectedMsisdn,
  resetState,
}: {
  /**
   * Formatted for display only, as part of the message.
   */
  selectedMsisdn: string;
  resetState: () => void;
}) {
  const { t } = useTranslation();
  return (
    <ErrorComponent
      coverScreen
      section={SectionName.ManageAccount}
      title={t('manage.account.orders.title')}
      subtitle={t('manage.account.orders.subtitle')}
      actionTitle={t('manage.account.orders.message', {
        msisdn: formatPhoneNumber(selectedMsisdn, false),
      })}
      illustration={
        <Image source={IllustrationError} resizeMode="contain" style={styles.picture} />
      }
      actionButtons={[{ title: t('modals.buttons.close'), action: resetState }]}
    />
  );
}

/** A step has failed, and can be tried again. */
export function ErrorSheet({
  errorMessage,
  resetState,
  reload,
}: {
  /**
   * Shown as it comes, without a title, so it has to be translated already.
   */
  errorMessage: string;
  resetState: () => void;
  /**
   * Runs on the button, while closing the overlay runs resetState and gives the step up. As
   * closeOnAction is false, the press itself isn't meant to close the sheet.
   */
  reload: () => void;
}) {
  const { t } = useTranslation();
  return (
    <FeedbackOverlay
      isVisible
      closeOnAction={false}
      message={errorMessage}
      buttons={[{ label: t('error.action.tryAgain'), action: reload }]}
      onClose={resetState}
    />
  );
}

/**
 * Used by the notice about open orders alone; the overlays bring their own look.
 */
const styles = StyleSheet.create({
  picture: {
    alignSelf: 'center',
    width: scale(82),
    height: scale(82),
    marginVertical: scale(30),
  },
});
