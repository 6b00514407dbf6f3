/*
 * Gives the account home's blocks their spacing: a section and, by default, a divider leave 20
 * below themselves, and a title is indented by 30.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { createStyles, Metrics, scale, useStyles } from '../../../../theme';

/** A part of the account home, with space below it. */
export const Section = ({ children }: { children: ReactNode }) => (
  <View style={layout.section}>{children}</View>
);

export const SectionTitle = ({ children }: { children: string }) => (
  <Typography type={TypographyType.H5} align="left" role="heading" style={layout.title}>
    {children}
  </Typography>
);

/** The faint line between two sections. */
export function Divider({ hasMargin = true }: { hasMargin?: boolean }) {
  const { line } = useStyles(styles);
  // Without a margin the second entry is false, which React Native skips in a style array.
  return <View style={[line, hasMargin && layout.spaceBelow]} />;
}

const layout = StyleSheet.create({
  section: { marginBottom: scale(20) },
  title: { paddingHorizontal: scale(30) },
  spaceBelow: { marginBottom: scale(20) },
});

/**
 * Apart from layout because the colour comes from the theme. The height isn't scaled, so the line
 * stays thin on large screens; centred, it leaves 15 free on either side.
 */
const styles = createStyles(({ reVidad }) => ({
  line: {
    alignSelf: 'center',
    width: Metrics.screen.width - scale(30),
    height: 1,
    opacity: 0.2,
    backgroundColor: reVidad.plans.divider,
  },
}));
