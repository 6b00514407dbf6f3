import { Image, View } from 'react-native';
import { CheckIcon } from '../../../assets';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { QRCode } from './QRCode';

interface QRCodeContainerProps {
  activationCode: string;
  /** The picture of the code lies in the photo library. */
  isSaved: boolean;
}

/** The card of the first generation that an eSIM is scanned from. */
export function QRCodeContainer({ activationCode, isSaved }: QRCodeContainerProps) {
  const { t } = useTranslation();
  const { card, savedCard, badge, check } = useStyles(styles);
  return (
    <View style={[card, isSaved && savedCard]}>
      <QRCode value={activationCode} size={scale(180)} label={t('accessibility.activationCode')} />
      {isSaved && (
        <View style={badge}>
          <Image source={CheckIcon} resizeMode="contain" style={check} />
        </View>
      )}
    </View>
  );
}

const styles = createStyles(({ myprofile: { profileDownload } }) => ({
  card: {
    alignItems: 'center',
    width: '100%',
    paddingVertical: scale(30),
    borderRadius: scale(12),
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.1)',
    backgroundColor: profileDownload.cardBackground,
  },
  savedCard: { backgroundColor: profileDownload.cardBackgroundSaved },
  badge: {
    position: 'absolute',
    top: scale(-20),
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(40),
    height: scale(40),
    borderRadius: scale(20),
    backgroundColor: profileDownload.cardBackgroundSaved,
  },
  check: { width: scale(17), height: scale(12) },
}));
