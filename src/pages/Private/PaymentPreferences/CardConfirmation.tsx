/*
 * Turns a pending question about a card into a dialog with a cancel and a confirm button. The
 * wording follows from the action, from whether it is on, and from whether the card pays by
 * itself. Nothing is changed here: confirming and closing are handed back to the caller, which
 * owns the question.
 */
import { ButtonStyleEnum, type ManagePaymentOptionsId, type SavedCard } from 'tavro_library';
import { getCardName } from '../../../components/UI/CreditCard/cardFace';
import { FeedbackOverlay } from '../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { useTranslation } from '../../../texts';

/** What is asked about the card in front before it is done. */
export interface CardQuestion {
  /**
   * Removing has no on or off, so isActionActive counts only for AUTO_PAY.
   */
  action: ManagePaymentOptionsId.AUTO_PAY | 'remove';
  /** It is on, so it would be turned off. */
  isActionActive: boolean;
}

interface CardConfirmationProps {
  question: CardQuestion;
  card: SavedCard;
  onConfirm: () => void;
  onClose: () => void;
}

/** Asks before a card pays by itself, no longer does, or is removed. */
export function CardConfirmation({
  question: { action, isActionActive },
  card,
  onConfirm,
  onClose,
}: CardConfirmationProps) {
  const { t } = useTranslation();
  const cardName = getCardName(card);
  const option = t('paymentPreferences.options.autoPay');
  const getMessage = () => {
    // Removal is settled first, and a card that pays by itself gets its own text. With 'remove'
    // and autoPay set, the message is deletePayingCardDescription, whatever isActionActive says.
    // AUTO_PAY with isActionActive true gives turnOffDescription.
    if (action === 'remove')
      return card.autoPay
        ? t('paymentPreferences.modal.deletePayingCardDescription', { cardName })
        : t('paymentPreferences.modal.deleteCardDescription', { cardName });
    return isActionActive
      ? t('paymentPreferences.modal.turnOffDescription', { option, cardName })
      : t('paymentPreferences.modal.turnOnDescription', { option, cardName });
  };
  return (
    <FeedbackOverlay
      isVisible
      darkerBackdrop
      alignRow
      message={getMessage()}
      buttons={[
        {
          label: t('modals.buttons.cancel'),
          action: () => {},
          variant: ButtonStyleEnum.Tertiary,
        },
        {
          label:
            action === 'remove'
              ? t('paymentPreferences.modal.deleteAction')
              : t('paymentPreferences.modal.turnOnAction'),
          action: onConfirm,
          variant: ButtonStyleEnum.Primary,
        },
      ]}
      onClose={onClose}
    />
  );
}
