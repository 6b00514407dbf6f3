/*
 * Draws the contact part of a delivery form: a heading, a disclaimer and a status row for the
 * phone number. It holds no state of its own; the flag isNumberVerified picks the row's text,
 * colour and picture together, so the three can't contradict each other.
 */
import { Image, View } from 'react-native';
import { Alert, SecureCheck } from '../../../assets';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, ThemeMode, useStyles, useTheme } from '../../../theme';
import { SmallHeader } from './SmallHeader';

/** What the contact number is for, and whether it still has to be proven. */
export function DeliveryFormHeaderInfo({ isNumberVerified }: { isNumberVerified: boolean }) {
  const { t } = useTranslation();
  // The mode is read beside the colours because it decides the red of an unproven number. Outside
  // dark mode the two hex digits DD are appended as alpha, 221 of 255 or about 87% opaque, so
  // alerts.red has to be a six-digit hex colour.
  const { alerts, map, mode } = useTheme().theme;
  const { header, line, row, picture } = useStyles(styles);
  // The plain red is hard to read on dark grey.
  const red = mode === ThemeMode.DARK ? alerts.neonRed : `${alerts.red}DD`;
  const look = { type: TypographyType.L2, size: scale(14), lineHeight: scale(21) } as const;
  return (
    <View style={header}>
      <SmallHeader>{t('checkout.steps.deliver.options.contact.title')}</SmallHeader>
      <Typography {...look} align="left" color={map.contactDisclaimer} style={line}>
        {t('delivery.deliverToAddress.contactDisclaimer')}
      </Typography>
      <View accessible style={row}>
        <Typography {...look} align="left" color={isNumberVerified ? alerts.green : red}>
          {isNumberVerified
            ? t('checkout.steps.deliver.options.contact.infoValidated')
            : t('checkout.steps.deliver.options.contact.pendingValidation')}
        </Typography>
        <Image
          source={isNumberVerified ? SecureCheck : Alert}
          resizeMode="contain"
          style={picture}
        />
      </View>
    </View>
  );
}

const styles = createStyles(() => ({
  header: { marginTop: scale(20) },
  line: { marginVertical: scale(10) },
  row: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: scale(10), height: scale(10), marginHorizontal: scale(10) },
}));
