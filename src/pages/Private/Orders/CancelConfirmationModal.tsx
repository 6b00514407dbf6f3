/*
 * Shows a dialog that collects a reason and a free text, and hands both to the caller, who sends
 * the cancellation. The dialog keeps the input itself, while progress and failure come in through
 * cancelRequest. A failure replaces the form, but the component stays mounted, so the input is
 * still there for another try. Closing is the caller's task as well: onClose has to end both the
 * question and the error.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonStyleEnum, type OrderCancellationReason } from 'tavro_library';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { Input } from '../../../components/UI/Controls/Input/Input';
import { SelectInput } from '../../../components/UI/Controls/SelectInput/SelectInput';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import {
  CROSS_ABOVE_BOX,
  ModalCloseButton,
} from '../../../components/UI/FeedbackOverlay/ModalCloseButton';
import { Spinner } from '../../../components/UI/Spinner/Spinner';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { Overlay } from '../../../components/overlay/Overlay';
import { useTranslation } from '../../../texts';
import { Metrics, scale, useTheme } from '../../../theme';

interface CancelConfirmationModalProps {
  isVisible: boolean;
  orderNumber: string;
  /** The question that it asks. */
  description: string;
  /** Stands below the fields. */
  bottomMessage?: ReactNode;
  /**
   * Also serves as the error section's reload after a definite refusal, so it must clear the
   * error, or the same message would stay.
   */
  onClose: () => void;
  /** The user has confirmed. */
  cancelMyOrder: (cancellation: {
    /**
     * Id of an entry in cancellationData; confirming is possible once it matches one.
     */
    cancellationReasonId: string;
    cancellationDescription: string;
  }) => void;
  /**
   * isUnclear matters together with error: it picks the text, and lets reload send the same
   * cancellation again instead of closing.
   */
  cancelRequest: { loading: boolean; error: boolean; isUnclear: boolean };
  cancellationData?: readonly OrderCancellationReason[] | undefined;
}

/** Asks whether an order is to be called off, and why. */
export function CancelConfirmationModal({
  isVisible,
  orderNumber,
  description,
  bottomMessage,
  onClose,
  cancelMyOrder,
  cancelRequest,
  cancellationData = [],
}: CancelConfirmationModalProps) {
  const { t } = useTranslation();
  const { modal, shop } = useTheme().theme;
  const { bottom } = useInsets();
  const { room, box, buttons, button } = styles;
  // Empty stands for no choice yet. The state goes when the dialog is unmounted, so a dialog
  // opened anew starts blank.
  const [cancellationReasonId, setReasonId] = useState('');
  const [cancellationDescription, setDescription] = useState('');
  const [isListOpen, setIsListOpen] = useState(false);

  // The list shows name, translated by the reason's value, and the closed field shows the server's
  // own name, kept in shown. With value "other" and name "Other", the key ends in ".other", and
  // "Other" appears in the list if there is no such translation. A reason without a name falls
  // back to an empty text.
  const reasons = cancellationData.map(({ id, name = '', value }) => ({
    id,
    shown: name,
    name: t(`myOrders.order.cancelModal.form.cancellationReason.${value}`, { defaultValue: name }),
  }));
  // Looked up on each render instead of being stored, so a reason that drops out of the data
  // counts as not chosen and disables the confirm button.
  const chosen = reasons.find(({ id }) => id === cancellationReasonId);

  // Shared by the confirm button and the retry after an unclear outcome, so both send the same
  // reason and text. The description may be empty; only the reason is required.
  const confirm = () => cancelMyOrder({ cancellationReasonId, cancellationDescription });

  const form = (
    <>
      <Typography type={TypographyType.P1} role="heading" numberOfLines={2} align="left">
        {description}
      </Typography>
      <SelectInput
        isOpen={isListOpen}
        handleSelectStatus={setIsListOpen}
        headerLabel={t('myOrders.order.cancelModal.form.cancellationReason')}
        placeholder={t('myOrders.order.cancelModal.form.cancellationReason')}
        dropdownOptions={reasons}
        selectedOption={chosen && { ...chosen, name: chosen.shown }}
        onOptionSelected={({ id }) => setReasonId(id)}
      />
      <Input
        name="cancellationDescription"
        numberOfLines={4}
        label={t('myOrders.order.cancelModal.form.cancellationDescription')}
        placeholder={t('myOrders.order.cancelModal.form.cancellationDescription')}
        value={cancellationDescription}
        onChange={({ value }) => setDescription(value)}
      />
      {bottomMessage}
      <View style={buttons}>
        <Button
          title={t('myOrders.order.cancel.backButton')}
          variant={ButtonStyleEnum.Tertiary}
          onPress={onClose}
          style={button}
        />
        <Button
          title={t('myOrders.order.cancel.confirmCancel')}
          variant={ButtonStyleEnum.Secondary}
          disabled={!chosen}
          onPress={confirm}
          style={button}
        />
      </View>
    </>
  );

  // While a request runs, the spinner lies over the form and the cross has no handler.
  return (
    <Overlay
      isVisible={isVisible}
      label={description}
      duration={10}
      backdropColor={shop.modal.backdrop}
      backdropOpacity={1}
      avoidKeyboard
      onBack={onClose}
      onBackdropPress={onClose}
    >
      <View pointerEvents="box-none" style={room}>
        <View
          style={[
            box,
            { paddingBottom: bottom + scale(24), backgroundColor: modal.modalBackground },
          ]}
        >
          {cancelRequest.error ? (
            <ErrorSection
              message={t(
                cancelRequest.isUnclear
                  ? 'myOrders.order.cancel.unclear'
                  : 'myOrders.order.cancel.failed',
                { number: orderNumber },
              )}
              // Whoever had closed the dialog before it was known chooses a reason anew.
              onReload={cancelRequest.isUnclear && chosen ? confirm : onClose}
            />
          ) : (
            form
          )}
          {cancelRequest.loading && <Spinner />}
        </View>
        <ModalCloseButton onPress={cancelRequest.loading ? undefined : onClose} />
      </View>
    </Overlay>
  );
}

/** As much as the field that opens the list of reasons leaves. */
const SIDE = Metrics.screen.width * 0.05;

/**
 * SIDE is computed once, when the module loads: a screen 400 wide gives 20 on either side and
 * leaves 360 for the fields.
 */
const styles = StyleSheet.create({
  room: { alignSelf: 'center', width: Metrics.screen.width, paddingTop: CROSS_ABOVE_BOX },
  box: {
    gap: scale(16),
    paddingTop: scale(40),
    paddingHorizontal: SIDE,
    borderTopStartRadius: scale(10),
    borderTopEndRadius: scale(10),
    overflow: 'hidden',
  },
  buttons: { flexDirection: 'row', gap: scale(12), marginTop: scale(8) },
  button: { flex: 1, width: 'auto' },
});
