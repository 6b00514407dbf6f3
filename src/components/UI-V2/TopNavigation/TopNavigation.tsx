import { Image, View, type ImageSourcePropType } from 'react-native';
import { BackIcon } from '../../../assets';
import { useTranslation } from '../../../texts';
import { createStyles, mirrored, scale, useStyles } from '../../../theme';
import { Touchable } from '../../UI/Controls/Touchable/Touchable';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from '../Typography/Typography';

interface TopNavigationProps {
  title?: string | undefined;
  /** A second line under the title. */
  subtitle?: string | undefined;
  /** The button was pressed; the screen decides what that means. */
  onBackPress?: (() => void) | undefined;
  /** A picture in place of the back arrow, such as the cross of what closes. */
  iconSource?: ImageSourcePropType | undefined;
  /** Leaves the button's place empty. */
  hideIcon?: boolean;
  /** What a screen reader calls the button; by its picture when not given. */
  accessibilityLabel?: string | undefined;
}

/** The bar at the top of a screen or a modal: a button, and the title in the middle. */
export function TopNavigation({
  title,
  subtitle,
  onBackPress,
  iconSource,
  hideIcon = false,
  accessibilityLabel,
}: TopNavigationProps) {
  const { t } = useTranslation();
  const { bar, cell, icon, middle, line, secondLine } = useStyles(styles);
  const label = accessibilityLabel ?? t(iconSource ? 'accessibility.close' : 'accessibility.back');

  return (
    <View style={bar}>
      <Touchable
        label={label}
        // Still there to be pressed, as some screens expect, but nothing to tell of.
        aria-hidden={hideIcon}
        tabIndex={hideIcon ? -1 : undefined}
        onPress={onBackPress}
        style={[cell, mirrored]}
      >
        {!hideIcon && <Image source={iconSource ?? BackIcon} resizeMode="contain" style={icon} />}
      </Touchable>
      <View style={middle}>
        {title ? (
          <TypographyV2
            type={TypographyTypeV2.ButtonL}
            weight={TypographyWeight.Bold}
            role="heading"
            numberOfLines={subtitle ? 1 : 2}
            style={line}
          >
            {title}
          </TypographyV2>
        ) : null}
        {subtitle ? (
          <TypographyV2
            type={TypographyTypeV2.BodyM}
            weight={TypographyWeight.Regular}
            numberOfLines={1}
            style={[line, secondLine]}
          >
            {subtitle}
          </TypographyV2>
        ) : null}
      </View>
      <View style={cell} />
    </View>
  );
}

const styles = createStyles((theme) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    // Grows with long titles and larger letters.
    minHeight: scale(56),
    paddingHorizontal: scale(7),
  },
  cell: {
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: scale(56),
    minHeight: scale(56),
    padding: scale(16),
  },
  icon: { width: scale(24), height: scale(24), tintColor: theme.V2.topNavigation.iconColor },
  middle: { flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  line: { textAlign: 'center' },
  secondLine: { color: theme.V2.text.secondary },
}));
