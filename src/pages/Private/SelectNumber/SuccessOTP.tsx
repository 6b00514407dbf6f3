/*
 * Shows a modal, open for as long as it is mounted, with a congratulation, the phone number and
 * one button. It keeps no state: the number comes in as a finished string, and the button hands
 * control back through onConfirmPress. The bottom inset is passed to the modal, so that its
 * content can keep clear of the edge of the screen.
 */
import { View } from 'react-native';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { Modal } from '../../../components/UI/Modal/Modal';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';

/** The number is proven: asks one last time whether it is to come. */
export function SuccessOTP({
  phoneNumber,
  onConfirmPress,
}: {
  phoneNumber: string;
  onConfirmPress: () => void;
}) {
  const { t } = useTranslation();
  const { bottom } = useInsets();
  const { page, texts, number } = useStyles(styles);
  return (
    <Modal isVisible height={100} bottomInset={bottom}>
      <View style={page}>
        <View style={texts}>
          <Typography type={TypographyType.H3} bold size={scale(24)} role="heading">
            {t('modals.congratulations.title')}
          </Typography>
          <Typography type={TypographyType.H6} bold>
            {t('modals.congratulations.subTitle')}
          </Typography>
          <Typography type={TypographyType.H4} bold size={scale(20)} style={number}>
            {phoneNumber}
          </Typography>
        </View>
        <Button title={t('checkout.validateOtp.confirm')} onPress={onConfirmPress} />
      </View>
    </Modal>
  );
}

/**
 * The texts take all the free height and so push the button to the bottom. The number is forced
 * left to right, because in a right-to-left language a leading plus or groups of digits could
 * otherwise change places.
 */
const styles = createStyles(({ numbers }) => ({
  page: { flex: 1, alignItems: 'center', padding: scale(20) },
  texts: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: scale(16) },
  number: { color: numbers.economy, writingDirection: 'ltr' },
}));
