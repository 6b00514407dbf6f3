import { type ReactNode } from 'react';
import { View } from 'react-native';
import { createStyles, scale, useStyles } from '../../theme';

interface BasicCardProps {
  children: ReactNode;
  /** The first card of a row keeps further away from its start. */
  isInitialItemCarousel?: boolean;
}

/** The rounded frame of a card in a row of cards. */
export function BasicCard({ children, isInitialItemCarousel = false }: BasicCardProps) {
  const { card, first } = useStyles(styles);
  return <View style={[card, isInitialItemCarousel && first]}>{children}</View>;
}

const styles = createStyles((theme) => ({
  card: {
    overflow: 'hidden',
    marginStart: 5,
    marginEnd: scale(5),
    borderRadius: scale(14),
    // The cards of lines are as white as most pages.
    borderWidth: 1,
    borderColor: theme.card.border,
    backgroundColor: theme.card.background,
  },
  first: { marginStart: 10 },
}));
