/*
 * Puts its children on a rounded panel that fills the width of its parent and takes its background
 * from the theme. It adds no padding, so the content brings its own.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { createStyles, scale, useStyles } from '../../../theme';

/** A rounded panel as wide as its parent. */
export const Card = ({ children }: { children?: ReactNode }) => (
  <View style={useStyles(styles).card}>{children}</View>
);

const styles = createStyles(({ card }) => ({
  card: { width: '100%', borderRadius: scale(12), backgroundColor: card.background },
}));
