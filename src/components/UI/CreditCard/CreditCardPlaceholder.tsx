/*
 * Draws the coloured background of a card and puts its children on top. `CARD_SIZE` is worked out
 * once, when the module loads, and doesn't follow a later change of the screen's width. Its height
 * is a minimum, so larger text can stretch the card.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { Metrics, scale, useTheme } from '../../../theme';
import { GradientContainer } from '../GradientContainer/GradientContainer';

/**
 * The values are keys of `theme.creditCard.background`, each of which holds a pair of colours.
 */
export enum CardVariantsEnum {
  PRIMARY = 'primary',
  SECONDARY = 'secondary',
  TERTIARY = 'tertiary',
  DEFAULT = 'default',
}

interface CreditCardPlaceholderProps {
  variant: CardVariantsEnum;
  /** Normally what is printed on the card. */
  children?: ReactNode;
}

/** How wide and high a card is drawn. */
export const CARD_SIZE = { width: Metrics.screen.width - scale(60), minHeight: scale(176) };

/** A card without its print. */
export function CreditCardPlaceholder({ variant, children }: CreditCardPlaceholderProps) {
  // The gradient runs from y 1 to y 0, so `from` is the colour at the bottom and `to` the one at
  // the top.
  const [from, to] = useTheme().theme.creditCard.background[variant];
  return (
    <View style={[CARD_SIZE, { alignSelf: 'center' }]}>
      <GradientContainer
        colors={[from, to]}
        start={{ x: 0, y: 1 }}
        end={{ x: 0, y: 0 }}
        style={{
          borderRadius: scale(14),
          paddingVertical: scale(10),
          paddingHorizontal: scale(15),
        }}
      >
        {children}
      </GradientContainer>
    </View>
  );
}
