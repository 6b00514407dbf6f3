/*
 * Fills a modal with the message of a failed payment, the card that was tried and two ways on. It
 * keeps no state: the caller decides through isVisible, and the buttons do nothing but call back.
 * An empty view that grows stands between the card and the buttons and pushes them to the bottom
 * when there is room.
 */
import { Image, ScrollView, View } from 'react-native';
import { ButtonStyleEnum } from 'tavro_library';
import { WarningIcon } from '../../assets';
import { createStyles, scale, ThemeMode, useStyles, useTheme } from '../../theme';
import { Card } from '../UI/Card/Card';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import {
  CardContentVariants,
  CreditCardContent,
  type CreditCardInfo,
} from '../UI/CreditCard/CreditCardContent';
import { CardVariantsEnum, CreditCardPlaceholder } from '../UI/CreditCard/CreditCardPlaceholder';
import { Modal } from '../UI/Modal/Modal';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { useInsets } from '../UI-V2/InsetsContainer/useInsets';

interface CreditCardErrorModalProps {
  isVisible: boolean;
  /**
   * Shown as the alert and also given as the modal's accessibility label, so it has to be a
   * finished text and not a translation key.
   */
  errorMessage: string;
  /** The card that was to pay, as it was typed. */
  creditCardInfo: CreditCardInfo;
  /** What the buttons are called. */
  messages: { tryAgainButton: string; goBackButton: string };
  /**
   * Neither handler is followed by a close in here. The caller has to turn isVisible false in both
   * cases, or the modal stays open.
   */
  onTryAgain: () => void;
  onNavigatingBackToPaymentMethods: () => void;
}

/** Tells that a card didn't pay; only its buttons lead on. */
export function CreditCardErrorModal({
  isVisible,
  errorMessage,
  creditCardInfo,
  messages,
  onTryAgain,
  onNavigatingBackToPaymentMethods,
}: CreditCardErrorModalProps) {
  const { mode } = useTheme();
  // The top inset is added to the padding of the scrolled content, while the bottom one is handed
  // to the Modal.
  const { bottom, top } = useInsets();
  const { page, message, icon } = useStyles(styles);
  return (
    <Modal
      isVisible={isVisible}
      height={100}
      opacityCode="F5"
      bottomInset={bottom}
      accessibilityLabel={errorMessage}
    >
      <ScrollView contentContainerStyle={[page, { paddingTop: top + scale(40) }]}>
        <Card>
          <View style={message}>
            <Image source={WarningIcon} resizeMode="contain" style={icon} />
            <Typography type={TypographyType.P1} role="alert">
              {errorMessage}
            </Typography>
          </View>
        </Card>
        {creditCardInfo.cardNumber ? (
          <CreditCardPlaceholder variant={CardVariantsEnum.DEFAULT}>
            <CreditCardContent
              creditCardInfo={creditCardInfo}
              // The grey of the card is the same in both modes.
              variant={
                mode === ThemeMode.DARK
                  ? CardContentVariants.PRIMARY
                  : CardContentVariants.SECONDARY
              }
            />
          </CreditCardPlaceholder>
        ) : null}
        <View style={{ flexGrow: 1 }} />
        <Button title={messages.tryAgainButton} onPress={onTryAgain} />
        <Button
          variant={ButtonStyleEnum.Tertiary}
          title={messages.goBackButton}
          onPress={onNavigatingBackToPaymentMethods}
        />
      </ScrollView>
    </Modal>
  );
}

/**
 * The page has flexGrow and no fixed height: on a tall screen it fills the space, which gives the
 * spacer room, and a long message can still make it scroll.
 */
const styles = createStyles((theme) => ({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    gap: scale(20),
    paddingHorizontal: scale(20),
    paddingBottom: scale(20),
  },
  message: { alignItems: 'center', gap: scale(16), padding: scale(20) },
  icon: { width: scale(32), height: scale(32), tintColor: theme.text.orange },
}));
