/*
 * Draws a bar with two places to press side by side: the label with its arrow, which asks the
 * owner to flip the open state, and a locate button that can be left out. The bar keeps no state,
 * so `isOpen` from the owner drives the arrow's turn, the colour and the expanded state given to
 * screen readers. The list itself is drawn by whoever renders the bar.
 */
import { Image, View } from 'react-native';
import { ArrowIcon, LocateUserIcon } from '../../../../assets';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { Typography, TypographyType } from '../../Typography/Typography';
import { Touchable } from '../Touchable/Touchable';

interface DropdownHeaderProps {
  /** The chosen value. */
  label?: string | undefined;
  /**
   * A press passes back the opposite of this, so true asks for false. Until the owner passes the
   * new value, the bar looks the same.
   */
  isOpen: boolean;
  /** Asks the screen to open or close the list. */
  handleDropdownStatus: (isOpen: boolean) => void;
  /**
   * Reaches the label part and the bar's background; whether the locate button is drawn depends on
   * `withoutIcon` alone.
   */
  disabled?: boolean;
  /** Corner radius; fully round without one. */
  inputRadius?: number;
  /** Leaves the locate button out. */
  withoutIcon?: boolean;
  /**
   * Handed to the locate button as it is. `hasAccessToLocation` changes only the tint of that
   * icon, not whether it can be pressed.
   */
  onPressLocateIcon?: (() => void) | undefined;
  /** The app may read the device's location. */
  hasAccessToLocation?: boolean;
}

/** The bar that shows the chosen place and opens the list of places. */
export function DropdownHeader({
  label,
  isOpen,
  handleDropdownStatus,
  disabled = false,
  inputRadius = 0,
  withoutIcon = false,
  onPressLocateIcon,
  hasAccessToLocation = false,
}: DropdownHeaderProps) {
  const { t } = useTranslation();
  // Colours that depend on the props are picked from the theme here, because the style sheet is
  // given the theme alone.
  const { theme } = useTheme();
  const { bar, disabledBar, group, text, picture, turned, line, locate } = useStyles(styles);
  // Text and arrow share this one colour, so they change together when the list opens.
  const color = isOpen ? theme.map.dropdownHeader.openIndicators : theme.text.black;

  // A radius of 0 counts as none because of `||`: 8 gives scale(8), while 0 gives scale(40), which
  // is more than half the bar's height of scale(55) and so rounds the ends fully.
  return (
    <View style={[bar, disabled && disabledBar, { borderRadius: scale(inputRadius || 40) }]}>
      <Touchable
        label={label}
        aria-expanded={isOpen}
        disabled={disabled}
        onPress={() => handleDropdownStatus(!isOpen)}
        style={group}
      >
        <Typography
          type={TypographyType.P2}
          lineHeight={scale(22)}
          letterSpacing={scale(1)}
          numberOfLines={1}
          align="left"
          color={color}
          style={text}
        >
          {label}
        </Typography>
        <Image
          source={ArrowIcon}
          resizeMode="contain"
          style={[picture, { tintColor: color }, isOpen && turned]}
        />
      </Touchable>
      {!withoutIcon && (
        <>
          <View style={line} />
          <Touchable label={t('accessibility.locate')} onPress={onPressLocateIcon} style={locate}>
            <Image
              source={LocateUserIcon}
              resizeMode="contain"
              style={[
                picture,
                { tintColor: hasAccessToLocation ? theme.text.green : theme.text.black },
              ]}
            />
          </Touchable>
        </>
      )}
    </View>
  );
}

/**
 * The label group takes the width that the line and the locate button leave. Its text is capped at
 * 85% of that, so a long name is cut to one line before it pushes the arrow out.
 */
const styles = createStyles((theme) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scale(55),
    backgroundColor: theme.map.dropdownHeader.background,
  },
  disabledBar: { backgroundColor: theme.map.dropdownHeader.disabledBackground },
  group: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: '100%',
    paddingHorizontal: scale(20),
  },
  text: { flexShrink: 1, maxWidth: '85%' },
  picture: { width: scale(20), height: scale(20) },
  turned: { transform: [{ rotate: '180deg' }] },
  line: { width: scale(1), height: scale(35), backgroundColor: theme.text.black },
  locate: { justifyContent: 'center', height: '100%', paddingHorizontal: scale(20) },
}));
