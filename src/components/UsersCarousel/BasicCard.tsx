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

const BORDER = 1;
const SPACE = { marginStart: 5, marginEnd: scale(5) };

/** What a card takes in a row beside its content. */
export const CARD_FRAME = SPACE.marginStart + SPACE.marginEnd + 2 * BORDER;

const styles = createStyles((theme) => ({
  card: {
    ...SPACE,
    overflow: 'hidden',
    borderRadius: scale(14),
    // The cards of lines are as white as most pages.
    borderWidth: BORDER,
    borderColor: theme.card.border,
    backgroundColor: theme.card.background,
  },
  first: { marginStart: 10 },
}));
