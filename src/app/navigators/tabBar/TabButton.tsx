import type { ReactNode } from 'react';
import { Image, Platform, View } from 'react-native';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { tabLooks } from './tabLooks';

interface TabButtonProps {
  /** The tab's route. */
  name: string;
  isActive: boolean;
  onPress: () => void;
  onLongPress?: () => void;
  /** Whether what it opens in place of a tab is open. */
  isExpanded?: boolean;
  /** Draws a line above the button while it is active. */
  hasIndicator?: boolean;
  /** How many things wait behind the button. */
  count?: ReactNode;
  /** Drawn above the button. */
  children?: ReactNode;
  testID?: string;
}

/** Phones call a button selected, a page can only call it current. */
const markCurrent = (isActive: boolean) =>
  Platform.OS === 'web'
    ? { 'aria-current': isActive ? 'page' : undefined }
    : { 'aria-selected': isActive };

/** A button of the tab bar. */
export function TabButton({
  name,
  isActive,
  isExpanded,
  hasIndicator = true,
  count,
  children,
  ...props
}: TabButtonProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  const look = tabLooks[name];
  if (!look) return null;
  return (
    <Touchable
      {...props}
      label={undefined}
      {...markCurrent(isActive)}
      aria-expanded={isExpanded}
      pressedOpacity={0.6}
      style={drawn.button}
    >
      {isActive && hasIndicator && <View style={drawn.indicator} />}
      {children}
      <View>
        <Image
          source={look.icon}
          resizeMode="contain"
          style={[drawn.icon, isActive && drawn.activeIcon]}
        />
        {count}
      </View>
      <TypographyV2
        type={TypographyTypeV2.CaptionL}
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={[drawn.label, isActive && drawn.activeLabel]}
      >
        {t(look.label)}
      </TypographyV2>
    </Touchable>
  );
}

const styles = createStyles(({ V2: { bottomNavigation, bottomSheet, text } }) => ({
  button: {
    width: scale(75),
    height: scale(57),
    alignItems: 'center',
    paddingTop: scale(9),
    gap: scale(4),
  },
  indicator: {
    position: 'absolute',
    top: 0,
    width: scale(45),
    height: scale(2),
    borderRadius: scale(1),
    backgroundColor: bottomNavigation.selectedColor,
  },
  icon: { width: scale(26), height: scale(26), tintColor: bottomSheet.textColor },
  activeIcon: { tintColor: bottomNavigation.selectedColor },
  label: { textAlign: 'center', color: bottomSheet.textColor },
  activeLabel: { color: text.primary },
}));
