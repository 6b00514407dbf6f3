/*
 * Shows the offered numbers and, above them, the question that guards a refusal. Accept and
 * decline presses pass from the list to the parent by request id. Declining has a second stage:
 * cancellationConfirmationModal says whether the overlay is open and for which number, and only
 * its onConfirm settles the matter.
 */
import { StyleSheet, View } from 'react-native';
import {
  ButtonStyleEnum,
  formatPhoneNumber,
  type OwnershipTransferRequest,
  type useTransferOwnershipActivation,
} from 'tavro_library';
import { FeedbackOverlay } from '../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { NumberSelectionList } from './NumberSelectionList';

interface NumberSelectionProps {
  requestsList: readonly OwnershipTransferRequest[];
  /**
   * Derived from the hook's return type, so a change to the modal's shape in the library shows up
   * here as a type error.
   */
  cancellationConfirmationModal: ReturnType<
    typeof useTransferOwnershipActivation
  >['cancellationConfirmationModal'];
  onConfirmRequest: (id: string) => void;
  /**
   * Reports the press on a row; the answer to the overlay's question goes through the modal's
   * onConfirm instead.
   */
  onDeclineRequest: (id: string) => void;
}

/** The lines that are offered, each to be taken or declined. */
export function NumberSelection({
  requestsList,
  cancellationConfirmationModal: { isOpen, number, onClose, onConfirm },
  onConfirmRequest,
  onDeclineRequest,
}: NumberSelectionProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.step}>
      <Typography type={TypographyType.P1} bold uppercase align="left">
        {t('transfer.ownership.numberSelection.subtitle')}
      </Typography>
      <NumberSelectionList
        requestsList={requestsList}
        onConfirmRequest={onConfirmRequest}
        onDeclineRequest={onDeclineRequest}
      />
      <FeedbackOverlay
        isVisible={isOpen}
        darkerBackdrop
        alignRow
        closeOnAction={false}
        message={t('transfer.ownership.numberSelection.decline.modal.title', {
          number: formatPhoneNumber(number, false),
        })}
        buttons={[
          {
            label: t('transfer.ownership.numberSelection.decline.modal.decline'),
            variant: ButtonStyleEnum.Tertiary,
            action: onClose,
          },
          {
            label: t('transfer.ownership.numberSelection.decline.modal.accept'),
            variant: ButtonStyleEnum.Secondary,
            // In this overlay "accept" means agreeing to the refusal, not taking the number, while
            // the other button, keyed "decline", just calls onClose. The promise from onConfirm is
            // dropped to fit a plain action.
            action: () => void onConfirm(),
          },
        ]}
        onClose={onClose}
      />
    </View>
  );
}

const styles = StyleSheet.create({ step: { flex: 1, gap: scale(12), paddingTop: scale(20) } });
