/*
 * Asks the customer to settle the line before a plan is bought. With a line to be had, it lists
 * the candidates in a carousel above a cancel and a confirm button; with none, it shows only a
 * message and a button to close. It keeps no state: visibility, the choice and what confirming
 * does come from the caller.
 */
import { View } from 'react-native';
import { ButtonStyleEnum, type useLineChoice } from 'tavro_library';
import { FeedbackOverlay } from '../../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { UsersCarousel } from '../../../../components/UsersCarousel/UsersCarousel';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';

interface PlanConfirmationModalProps {
  isVisible: boolean;
  /**
   * Held by the caller, so that a card pressed here changes the very choice that the caller reads
   * when the plan is confirmed.
   */
  line: ReturnType<typeof useLineChoice>;
  onClose: () => void;
  onConfirmAction: () => void;
  /** Ends the row of lines with the way to somebody else's. */
  navigateToGift?: (() => void) | undefined;
}

/** Asks which line a plan is for. */
export function PlanConfirmationModal({
  isVisible,
  line: { isLineMissing, linesToChoose, selectedMsisdn, selectLine },
  onClose,
  onConfirmAction,
  navigateToGift,
}: PlanConfirmationModalProps) {
  const { t } = useTranslation();
  const buttons = [
    {
      label: t('modals.buttons.cancel'),
      // Cancelling has nothing to undo; closing goes through onClose, which only the overlay
      // receives.
      action: () => {},
      variant: ButtonStyleEnum.Tertiary,
    },
    { label: t('modals.buttons.confirm'), action: onConfirmAction },
  ];
  return (
    <FeedbackOverlay
      isVisible={isVisible}
      message={
        isLineMissing
          ? t('shop.product.noLine')
          : `${t('shop.plan.modal.confirmation.select.plan')}:`
      }
      alignRow
      buttons={isLineMissing ? [{ label: t('modals.buttons.close'), action: () => {} }] : buttons}
      onClose={onClose}
    >
      {!isLineMissing && (
        <View style={lines}>
          <UsersCarousel
            subscriptions={linesToChoose}
            selectedSubscriptionsMsisdn={selectedMsisdn}
            handleCardPress={selectLine}
            isGiftable={navigateToGift !== undefined}
            navigateToGift={navigateToGift}
          />
        </View>
      )}
    </FeedbackOverlay>
  );
}

const lines = { marginBottom: scale(20) };
