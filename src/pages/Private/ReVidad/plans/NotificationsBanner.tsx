/*
 * Draws a closable card with a title, a subtitle and a column of action buttons, or nothing while
 * it isn't visible. The component keeps no state of its own: the parent holds the visibility, and
 * the cross and the buttons do no more than call back into it. Colours come from the theme through
 * `useStyles`, except that of the notch, which the parent passes in.
 */
import { Image, View } from 'react-native';
import type { ButtonStyleEnum } from 'tavro_library';
import { CrossIcon } from '../../../../assets';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, Metrics, scale, useStyles } from '../../../../theme';

interface BannerAction {
  /**
   * Serves as the React key of the button, so it has to be unique among the actions of one banner.
   */
  id: string;
  label: string;
  style: ButtonStyleEnum;
  onPress: () => void;
}

interface NotificationsBannerProps {
  title: string;
  subtitle: string;
  /**
   * Without actions the card ends after the subtitle, whose bottom margin stays.
   */
  actions?: readonly BannerAction[];
  /** The colour around the banner, which then seems to begin below a rounded notch. */
  parentBackgroundColor?: string;
  /**
   * Pressing the cross calls this and changes nothing here: the banner stays until the parent
   * passes `isVisible` as false.
   */
  onClose: () => void;
  isVisible: boolean;
}

/** A notice that can be closed, with what the customer can do about it. */
export function NotificationsBanner({
  title,
  subtitle,
  actions = [],
  parentBackgroundColor,
  onClose,
  isVisible,
}: NotificationsBannerProps) {
  const drawn = useStyles(styles);
  const { t } = useTranslation();
  // Has to come after the hooks: React expects the same hooks on every render, so returning above
  // them would break as soon as `isVisible` changes.
  if (!isVisible) return null;
  return (
    <View style={drawn.card}>
      {parentBackgroundColor && (
        <View style={[drawn.notch, { backgroundColor: parentBackgroundColor }]} />
      )}
      <View style={drawn.content}>
        <View style={drawn.header}>
          <Typography type={TypographyType.L1} align="left" role="heading" style={drawn.title}>
            {title}
          </Typography>
          <Touchable
            label={t('accessibility.close')}
            onPress={onClose}
            drawnSize={{ width: scale(16), height: scale(16) }}
          >
            <Image source={CrossIcon} style={drawn.cross} />
          </Touchable>
        </View>
        <Typography
          type={TypographyType.P3}
          weight="Regular"
          lineHeight={scale(14)}
          align="left"
          style={drawn.subtitle}
        >
          {subtitle}
        </Typography>
        {actions.map(({ id, label, style, onPress }) => (
          <Button key={id} title={label} variant={style} onPress={onPress} style={drawn.action} />
        ))}
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` lets the card's round corners cut the notch, a plain strip that rounds its
 * own bottom corners alone. The card is scale(30) narrower than the screen and centred, which
 * leaves scale(15) on either side.
 */
const styles = createStyles(({ notificationsBanner, text }) => ({
  card: {
    alignSelf: 'center',
    width: Metrics.screen.width - scale(30),
    overflow: 'hidden',
    borderRadius: scale(12),
    backgroundColor: notificationsBanner.background,
  },
  notch: {
    height: scale(15),
    borderBottomStartRadius: scale(12),
    borderBottomEndRadius: scale(12),
  },
  content: { paddingVertical: scale(20), paddingHorizontal: scale(15) },
  header: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: scale(5) },
  title: { flexShrink: 1, color: notificationsBanner.titleColor },
  cross: { width: scale(16), height: scale(16), tintColor: text.black },
  subtitle: { marginBottom: scale(20) },
  action: { width: '100%', marginStart: 0, marginEnd: 0 },
}));
