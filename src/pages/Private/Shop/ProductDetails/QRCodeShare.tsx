/*
 * Shows a coupon as a QR code and as selectable text, with one button that copies it and one that
 * opens the system's share dialog. The code, the text and the clipboard get the coupon just as it
 * came in; only the shared message sets it into a translated sentence. Nothing is kept in state,
 * so a new coupon simply redraws it all.
 */
import { Share, StyleSheet, View } from 'react-native';
import { IconButton } from '../../../../components/UI/Controls/Buttons/IconButton/IconButton';
import { QRCode } from '../../../../components/UI/QRCode/QRCode';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { copyText } from '../../../../platform/clipboard';
import { useTranslation } from '../../../../texts';
import { scale, useTheme } from '../../../../theme';

/** The code of a coupon: to be scanned, read, copied or handed on. */
export function QRCodeShare({ coupon }: { coupon: string }) {
  const { t } = useTranslation();
  // The first colours the written coupon, the second both buttons. The QR code is passed neither.
  const { code, icons } = useTheme().theme.shop.qrcode;
  // Whoever closes the list of apps, or whose browser has none, needn't be told.
  const share = () =>
    void Share.share({ message: t('productDetailPage.coupons.share', { coupon }) }).catch(() => {});
  return (
    <View style={styles.column}>
      <QRCode value={coupon} size={scale(100)} label={t('accessibility.qrCode')} />
      <Typography
        type={TypographyType.H1}
        bold
        selectable
        size={scale(36)}
        lineHeight={scale(36)}
        color={code}
      >
        {coupon}
      </Typography>
      <View style={styles.row}>
        <IconButton
          name="Copy"
          size={24}
          tintColor={icons}
          accessibilityLabel={t('accessibility.copy')}
          onPress={() => void copyText(coupon)}
        />
        <IconButton
          name="Share"
          size={24}
          tintColor={icons}
          accessibilityLabel={t('accessibility.share')}
          onPress={share}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: scale(20) },
  row: { flexDirection: 'row', gap: scale(36) },
});
