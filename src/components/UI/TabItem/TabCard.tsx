import { type ReactNode } from 'react';
import { Image, type StyleProp, type ViewStyle } from 'react-native';
import { getConfigs, LanguageEnum } from 'tavro_library';
import { CheckIcon } from '../../../assets';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../../theme';
import { Touchable, type TouchableProps } from '../Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../Typography/Typography';

export interface TabCardProps extends Omit<TouchableProps, 'label' | 'drawnSize' | 'style'> {
  selected: boolean;
  /** What a screen reader calls the card; its texts when not given. */
  accessibilityLabel?: string | undefined;
  style?: StyleProp<ViewStyle>;
}

/** One option of a small choice: a card that fills with the accent colour when it is chosen. */
export function TabCard({ selected, accessibilityLabel, style, ...props }: TabCardProps) {
  const { tab } = useTheme().theme;
  const { card } = useStyles(styles);
  return (
    <Touchable
      role="radio"
      aria-checked={selected}
      {...props}
      label={accessibilityLabel}
      drawnSize={{ width: LEAST_HEIGHT, height: LEAST_HEIGHT }}
      style={[
        card,
        {
          backgroundColor: selected ? tab.borderColorSelected : tab.backgroundColor,
          borderColor: selected ? tab.borderColorSelected : tab.borderColorNotSelected,
        },
        style,
      ]}
    />
  );
}

interface CardFlexContainerProps extends TabCardProps {
  flex?: number;
  /** How many cards stand in the row; two fill it, more are scrolled. */
  itemCount: number;
}

/** A card of a row that may be longer than the screen is wide. */
export function CardFlexContainer({ flex, itemCount, style, ...props }: CardFlexContainerProps) {
  const { flexible } = useStyles(styles);
  const maxWidth = itemCount > 2 ? LEAST_FLEXIBLE_WIDTH : (Metrics.screen.width - scale(75)) / 2;
  return <TabCard {...props} style={[flexible, { flex, maxWidth }, style]} />;
}

interface TitlePrimaryProps {
  selected: boolean;
  size?: number;
  opacity?: number;
  numberOfLines?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A line of text on a card. */
export function TitlePrimary({
  selected,
  size = scale(12),
  opacity = 1,
  numberOfLines = 1,
  style,
  children,
}: TitlePrimaryProps) {
  const { titleTextSelected, titleTextNotSelected } = useTheme().theme.tab;
  const { title } = useStyles(styles);
  return (
    <Typography
      type={TypographyType.L2}
      bold
      uppercase
      size={size}
      lineHeight={scale(14)}
      letterSpacing={scale(getConfigs().language === LanguageEnum.AR ? 0.5 : 2)}
      numberOfLines={numberOfLines}
      color={selected ? titleTextSelected : titleTextNotSelected}
      style={[title, { opacity }, style]}
    >
      {children}
    </Typography>
  );
}

/** The tick at the end of a chosen card of a row. */
export const Check = () => (
  <Image source={CheckIcon} resizeMode="contain" style={useStyles(styles).check} />
);

const LEAST_HEIGHT = scale(40);
const LEAST_FLEXIBLE_WIDTH = (Metrics.screen.width - scale(90)) / 2;

export const raised: ViewStyle = { boxShadow: `0 0 ${scale(8)}px rgba(0, 0, 0, 0.1)` };

const styles = createStyles(({ tab }) => ({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: LEAST_HEIGHT,
    borderWidth: scale(2),
    borderRadius: scale(8),
  },
  flexible: { ...raised, minWidth: LEAST_FLEXIBLE_WIDTH },
  title: { marginHorizontal: scale(30) },
  check: {
    position: 'absolute',
    end: scale(16),
    width: scale(12),
    height: scale(12),
    tintColor: tab.titleTextSelected,
  },
}));
