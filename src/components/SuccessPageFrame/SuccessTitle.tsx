/*
 * Draws the title and the optional subtitle that stand on the coloured top of the page. Both
 * labels take the same colour from the `register` part of the theme, and `ContainerTitleSubtitle`
 * sets their distance.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scale, useTheme } from '../../theme';
import { Typography, TypographyType } from '../UI/Typography/Typography';

/**
 * Carries the heading role at level 1, so a page should hold it once.
 */
function TitleLabel({ children }: { children: ReactNode }) {
  const { title } = useTheme().theme.register;
  return (
    <Typography
      type={TypographyType.H2}
      weight="Regular"
      role="heading"
      aria-level={1}
      letterSpacing={1}
      align="left"
      color={title}
    >
      {children}
    </Typography>
  );
}

/**
 * Has no heading role, so that screen readers announce the title alone as one. An empty subtitle
 * doesn't get here, which spares the gap above it.
 */
function SubtitleLabel({ children }: { children: ReactNode }) {
  const { title } = useTheme().theme.register;
  return (
    <Typography
      type={TypographyType.H5}
      weight="Regular"
      letterSpacing={1}
      align="left"
      color={title}
    >
      {children}
    </Typography>
  );
}

/** What a page in `SuccessPageFrame` begins with. */
export const ContainerTitleSubtitle = ({
  title,
  subtitle,
}: {
  title: string;
  subtitle?: string;
}) => (
  <View style={styles.texts}>
    <TitleLabel>{title}</TitleLabel>
    {subtitle ? <SubtitleLabel>{subtitle}</SubtitleLabel> : null}
  </View>
);

const styles = StyleSheet.create({ texts: { gap: scale(20), marginBottom: scale(40) } });
