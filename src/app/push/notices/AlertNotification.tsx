/*
 * Draws one notice as a banner with a picture, its texts and an arrow button. `Notices` picks it
 * for whatever isn't of the modal type and passes the notice with a callback that takes it out of
 * the queue. Going back, dragging the banner away and pressing the arrow all end in that callback;
 * the arrow runs the notice's own action first.
 */
import { Image, View } from 'react-native';
import { BackIcon, LogoNotifcations } from '../../../assets';
import { Overlay } from '../../../components/overlay/Overlay';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { ImageParser } from '../../../components/UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { isRightToLeft } from '../../../platform/direction';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import type { NotificationProps } from './ModalNotification';

/**
 * A notice along the top of the app, which stays until it is followed or pushed out of the way: it
 * covers the way back out of the screen below, which may be a payment.
 */
export function AlertNotification({
  notification: { title, description, image, action },
  onInteractWithNotification: close,
}: NotificationProps) {
  const { t } = useTranslation();
  // Added to the banner's own padding, so that its background reaches the top edge while the
  // content starts below the inset: with an inset of 47 the padding is 47 + scale(12).
  const { top } = useInsets();
  const drawn = useStyles(styles);
  // Without a picture the logo fills the same square. An empty description is left out, and an
  // empty label falls back to the translated one.
  return (
    <Overlay kind="floating" placement="top" duration={333} onBack={close} onDragAway={close}>
      <View role="alert" style={[drawn.banner, { paddingTop: top + scale(12) }]}>
        <View style={drawn.square}>
          {image ? (
            <ImageParser renditions={image.renditions} aspectRatio={1} />
          ) : (
            <Image source={LogoNotifcations} resizeMode="contain" style={drawn.square} />
          )}
        </View>
        <View style={drawn.texts}>
          <Typography type={TypographyType.P1} bold align="left">
            {title}
          </Typography>
          {description ? (
            <Typography type={TypographyType.P2} weight="Regular" align="left">
              {description}
            </Typography>
          ) : null}
        </View>
        <Touchable
          label={action.label || t('inboxPage.notification.go')}
          onPress={() => {
            // The notice is still in the queue while its action runs; if the action throws,
            // `close` isn't reached and the banner stays.
            action.onPress();
            close();
          }}
          style={[drawn.square, drawn.button]}
        >
          <Image
            source={BackIcon}
            resizeMode="contain"
            style={[drawn.arrow, !isRightToLeft() && drawn.turned]}
          />
        </Touchable>
      </View>
    </Overlay>
  );
}

/**
 * `square` sizes both the picture and the button, so the small arrow gets a 40 by 40 area to
 * press, before scaling. The texts take the width between them. `turned` rotates the back icon in
 * left-to-right layouts only, so that it points onward.
 */
const styles = createStyles(({ modal, navigation }) => ({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    paddingHorizontal: scale(20),
    paddingBottom: scale(12),
    borderBottomStartRadius: scale(12),
    borderBottomEndRadius: scale(12),
    backgroundColor: modal.modalLighterBackground,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.2)',
  },
  square: { width: scale(40), height: scale(40) },
  texts: { flex: 1, gap: scale(2) },
  button: { alignItems: 'center', justifyContent: 'center' },
  arrow: { width: scale(9), height: scale(16), tintColor: navigation.back },
  turned: { transform: [{ rotate: '180deg' }] },
}));
