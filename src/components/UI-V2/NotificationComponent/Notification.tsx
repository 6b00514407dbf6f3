/*
 * Draws a notice inside a screen: a state picture, up to two texts with an optional button below
 * them, and an optional cross. It keeps no state of its own, so pressing the cross only calls the
 * caller, who must then pass isOpen as false. The state value is the key both for the picture and
 * for the icon colour in the theme.
 */
import {
  Image,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { ButtonSize, ButtonType } from 'tavro_library';
import {
  CrossIcon,
  NotificationErrorIconV2,
  NotificationInfoIconV2,
  NotificationSuccessIconV2,
  NotificationWarningIconV2,
} from '../../../assets';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';
import { Touchable } from '../../UI/Controls/Touchable/Touchable';
import { ButtonV2 } from '../Button/Button';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';

/**
 * These strings are lookup keys in pictures and in the theme's notification colours, so changing
 * one means changing it in both places.
 */
export enum NotificationStateTypes {
  ERROR = 'error',
  SUCCESS = 'success',
  WARNING = 'warning',
  INFO = 'info',
}

interface NotificationActionButton {
  title: string;
  /**
   * Runs on its own: the notice stays open after the press unless the caller also changes isOpen.
   */
  onPress: () => void;
  /**
   * Ghost also adds the link style, which removes the button's side padding.
   */
  buttonType?: ButtonType;
}

interface NotificationProps {
  isOpen?: boolean;
  /**
   * An empty string counts as no title, and the same holds for the description.
   */
  title?: string | undefined;
  description?: string | undefined;
  /** A small button under the texts. */
  actionButton?: NotificationActionButton | undefined;
  /** The cross was pressed; without this there is none. */
  onClose?: (() => void) | undefined;
  /**
   * Changes only the picture and its tint; frame, texts and cross look alike in every state.
   */
  notificationState?: NotificationStateTypes;
  /** Margins and width within the screen. */
  style?: StyleProp<ViewStyle>;
}

/** A notice within a screen, which opens and closes it. */
export function Notification({
  isOpen = false,
  title,
  description,
  actionButton,
  onClose,
  notificationState = NotificationStateTypes.INFO,
  style,
}: NotificationProps) {
  const { t } = useTranslation();
  const { notification } = useTheme().theme.V2;
  const { frame, icon, content, text, action, link, cross } = useStyles(styles);
  // Has to stay below the hooks: React needs the same hooks in the same order on each render, also
  // when isOpen changes.
  if (!isOpen) return null;

  return (
    <View style={[frame, style]}>
      <Image
        source={pictures[notificationState]}
        resizeMode="contain"
        style={[icon, { tintColor: notification[notificationState].iconColor }]}
      />
      <View role="alert" accessibilityLiveRegion="polite" style={content}>
        {title ? (
          <TypographyV2 type={TypographyTypeV2.H5} style={text}>
            {title}
          </TypographyV2>
        ) : null}
        {description ? (
          <TypographyV2 type={TypographyTypeV2.BodyS} style={text}>
            {description}
          </TypographyV2>
        ) : null}
        {actionButton && (
          <ButtonV2
            {...actionButton}
            size={ButtonSize.Small}
            style={[action, actionButton.buttonType === ButtonType.Ghost && link]}
          />
        )}
      </View>
      {onClose && (
        <Touchable label={t('accessibility.close')} drawnSize={CROSS} onPress={onClose}>
          <Image source={CrossIcon} resizeMode="contain" style={cross} />
        </Touchable>
      )}
    </View>
  );
}

/**
 * The Record type makes a new state fail to compile until it has a picture here.
 */
const pictures: Record<NotificationStateTypes, ImageSourcePropType> = {
  error: NotificationErrorIconV2,
  success: NotificationSuccessIconV2,
  warning: NotificationWarningIconV2,
  info: NotificationInfoIconV2,
};

/**
 * Shared by the drawn cross and the size given to Touchable, so that the two stay equal.
 */
const CROSS = { width: scale(17), height: scale(17) };

const styles = createStyles(({ V2: { background, notification } }) => ({
  frame: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: scale(8),
    padding: scale(16),
    borderRadius: scale(12),
    backgroundColor: background.container.primary,
  },
  icon: { width: scale(16), height: scale(16) },
  content: { flex: 1, alignItems: 'flex-start', gap: scale(8) },
  text: { color: notification.textColor },
  action: { alignSelf: 'flex-start' },
  // Has no frame of its own, so that it stands below the texts.
  link: { paddingHorizontal: 0 },
  cross: { ...CROSS, tintColor: notification.iconColor },
}));
