/*
 * Draws a card with an activation code as a QR code, or a picture when the code is empty. Whether
 * the code is saved is the parent's knowledge: `isSaved` only changes the card's ground and adds a
 * badge with a check mark. The card saves nothing itself.
 */
import { type ReactNode } from 'react';
import { Image, View } from 'react-native';
import { CheckIcon, EsimIcon } from '../../../assets';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { QRCode } from './QRCode';

interface QRCodeContainerProps {
  /** Without one there is a picture of an eSIM. */
  activationCode: string;
  /** The picture of the code lies in the photo library. */
  isSaved: boolean;
  /** Stands above the code. */
  children?: ReactNode;
}

/** The card of the first generation that an eSIM is scanned from. */
export function QRCodeContainer({ activationCode, isSaved, children }: QRCodeContainerProps) {
  const { t } = useTranslation();
  const { card, savedCard, picture, badge, check } = useStyles(styles);
  // `savedCard` comes after `card` so that its background wins. The badge depends on `isSaved`
  // alone and would also appear over the picture shown without a code.
  return (
    <View style={[card, isSaved && savedCard]}>
      {children}
      {activationCode ? (
        <QRCode
          value={activationCode}
          size={scale(180)}
          label={t('accessibility.activationCode')}
        />
      ) : (
        <Image source={EsimIcon} resizeMode="contain" style={picture} />
      )}
      {isSaved && (
        <View style={badge}>
          <Image source={CheckIcon} resizeMode="contain" style={check} />
        </View>
      )}
    </View>
  );
}

/**
 * The badge is 40 high and stands at -20, so half of it rises above the card's top edge. Its check
 * mark has the colour of the saved card, and its ground that of the unsaved one.
 */
const styles = createStyles(({ myprofile: { profileDownload } }) => ({
  card: {
    alignItems: 'center',
    gap: scale(24),
    width: '100%',
    padding: scale(30),
    borderRadius: scale(12),
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.1)',
    backgroundColor: profileDownload.cardBackground,
  },
  savedCard: { backgroundColor: profileDownload.cardBackgroundSaved },
  picture: { width: scale(240), height: scale(240) },
  badge: {
    position: 'absolute',
    top: scale(-20),
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(40),
    height: scale(40),
    borderRadius: scale(20),
    backgroundColor: profileDownload.cardBackground,
  },
  check: {
    width: scale(17),
    height: scale(12),
    tintColor: profileDownload.cardBackgroundSaved,
  },
}));
