import { StyleSheet, View } from 'react-native';
import { scale, useTheme } from '../../../theme';
import { Typography, TypographyType } from '../Typography/Typography';

interface HeaderTitleProps {
  title?: string;
  /** A second line under the title. */
  subtitle?: string;
  /** No space at the sides. */
  noMargin?: boolean;
  /** No higher than its texts, with no space below. */
  noVerticalMargin?: boolean;
  /** Colour of both texts. */
  customColor?: string;
}

/** The title of a screen. */
export function HeaderTitle({
  title,
  subtitle,
  noMargin = false,
  noVerticalMargin = false,
  customColor,
}: HeaderTitleProps) {
  const { theme } = useTheme();
  const color = customColor ?? theme.headerTitle.text;
  const sides = noMargin ? undefined : styles.sides;
  return (
    <View style={!noVerticalMargin && styles.block}>
      <Typography
        role="heading"
        type={TypographyType.H3}
        lineHeight={scale(35)}
        align="left"
        color={color}
        style={[styles.title, sides]}
      >
        {title}
      </Typography>
      {subtitle ? (
        <Typography
          type={TypographyType.P1}
          lineHeight={scale(25)}
          align="left"
          color={color}
          style={[styles.subtitle, sides]}
        >
          {subtitle}
        </Typography>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // Grows with long titles and larger letters, which would else run into what stands below.
  block: { minHeight: scale(60), paddingBottom: scale(10) },
  title: { alignSelf: 'flex-start' },
  subtitle: { marginTop: scale(5) },
  sides: { marginHorizontal: scale(20) },
});
