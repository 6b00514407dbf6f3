/*
 * Draws a message card with an icon, a title, an optional text and a cross to close it. The type
 * picks a Look, which gives the picture, the ground and the colour of both texts. The card's body
 * and the cross are separate touch areas side by side, each with its own callback. Toast neither
 * hides itself nor keeps time: closing is up to the caller.
 */
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import {
  CloseIcon,
  FeedbackCheck,
  FeedbackCross,
  FeedbackInfo,
  FeedbackWarning,
} from '../../../assets';
import { useTranslation } from '../../../texts';
import { ColorsV2, Metrics, scale } from '../../../theme';
import { Touchable } from '../../UI/Controls/Touchable/Touchable';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from '../Typography/Typography';

/**
 * The values are also the keys of LOOKS, so changing one here means changing it there.
 */
export enum ToastType {
  INFO = 'info',
  ERROR = 'error',
  SUCCESS = 'success',
  WARNING = 'warning',
}

export interface ToastProps {
  type: ToastType;
  title: string;
  /**
   * An empty message is treated like a missing one.
   */
  message?: string | undefined;
  /** The card was pressed. */
  handleAction?: (() => void) | undefined;
  /** The cross was pressed. */
  handleClose?: (() => void) | undefined;
}

/** One card for all kinds, in colours that are the same in both modes. */
export function Toast({ type, title, message, handleAction, handleClose }: ToastProps) {
  const { t } = useTranslation();
  // A type that has no entry gets the grey look without a picture. The empty icon cell is still
  // drawn, so the texts keep their place.
  const { picture, background, color } = LOOKS[type] ?? UNKNOWN_LOOK;

  return (
    <View style={[styles.card, { backgroundColor: background }]}>
      <Touchable label={undefined} pressedOpacity={0.7} onPress={handleAction} style={styles.body}>
        <View style={styles.iconCell}>
          {picture && <Image source={picture} resizeMode="cover" style={styles.icon} />}
        </View>
        <View style={styles.texts}>
          <TypographyV2 type={TypographyTypeV2.H5} weight={TypographyWeight.Bold} style={{ color }}>
            {title}
          </TypographyV2>
          {message ? (
            <TypographyV2 type={TypographyTypeV2.BodyS} style={{ color }}>
              {message}
            </TypographyV2>
          ) : null}
        </View>
      </Touchable>
      <Touchable label={t('accessibility.close')} onPress={handleClose} style={styles.close}>
        <Image source={CloseIcon} resizeMode="contain" style={styles.cross} />
      </Touchable>
    </View>
  );
}

interface Look {
  picture?: ImageSourcePropType;
  background: string;
  color: string;
}

const { blue, green, grey, orange, red } = ColorsV2;

// Dark enough to be read on their own pale ground.
const LOOKS: Partial<Record<ToastType, Look>> = {
  info: { picture: FeedbackInfo, background: blue[50], color: blue[800] },
  error: { picture: FeedbackCross, background: red[100], color: red[800] },
  success: { picture: FeedbackCheck, background: green[100], color: green[800] },
  warning: { picture: FeedbackWarning, background: orange[100], color: orange[800] },
};

const UNKNOWN_LOOK: Look = { background: grey[50], color: grey[950] };

/**
 * These sizes are worked out once, when the module loads, so a later change of screen width
 * doesn't reach them.
 */
const WIDTH = Metrics.screen.width * 0.9;
const SPACE = scale(16);
/**
 * A tenth of the width inside the side spacing. With a screen of 400 and a spacing of 16, the card
 * is 360 wide and the cell is (360 - 32) * 0.1 = 32.8.
 */
const CELL = (WIDTH - 2 * SPACE) * 0.1;

/**
 * The icon and the cross each take one cell plus the outer spacing, which keeps the card even on
 * both sides. With a card of 360, each side takes 48.8 and the texts get the remaining 262.4, less
 * their own padding.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    width: WIDTH,
    minHeight: scale(68),
    borderRadius: scale(12),
  },
  // The spacing of the card belongs to what can be pressed, up to its edges.
  body: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: SPACE,
    paddingStart: SPACE,
  },
  iconCell: { alignItems: 'center', justifyContent: 'center', width: CELL, height: scale(24) },
  icon: { width: scale(18), height: scale(18) },
  texts: {
    flex: 1,
    alignSelf: 'stretch',
    justifyContent: 'space-evenly',
    paddingHorizontal: SPACE,
  },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: CELL + SPACE,
    paddingEnd: SPACE,
  },
  cross: { width: scale(14.8), height: scale(14.8), tintColor: grey[500] },
});
