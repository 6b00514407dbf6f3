/*
 * Draws a card of fixed size that acts as one radio button in a group. The caller owns the choice:
 * it passes selected and changes it in handlePress. A chosen card takes another background and
 * grows an arrow of the same colour, so that the two look like one shape pointing at what belongs
 * to it.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';

/** On which side a chosen card points to what belongs to it. */
enum ArrowPosition {
  TOP,
  BOTTOM,
}

interface ProductDetailsCardProps {
  titleContent: ReactNode;
  subtitle?: string;
  selected: boolean;
  /** Below the line. */
  footerContent: ReactNode;
  handlePress: () => void;
  arrowPosition?: ArrowPosition;
  /** What a screen reader calls it. */
  label: string;
}

/**
 * Both sizes are fixed whatever the card holds, so a row of them stays even; the subtitle is
 * therefore cut to one line.
 */
export const CARD_WIDTH = scale(187);
export const CARD_HEIGHT = scale(102);

/** One of several cards, of which one is chosen. */
export function ProductDetailsCard({
  titleContent,
  subtitle,
  selected,
  footerContent,
  handlePress,
  arrowPosition = ArrowPosition.BOTTOM,
  label,
}: ProductDetailsCardProps) {
  const { optionList, text } = useTheme().theme;
  const drawn = useStyles(styles);
  // Compared by name because TOP has the value 0, which a plain test for truth would take as not
  // set.
  const pointsUp = arrowPosition === ArrowPosition.TOP;
  return (
    <Touchable label={label} role="radio" aria-checked={selected} onPress={handlePress}>
      <View style={[drawn.card, selected && drawn.selected]}>
        {titleContent}
        {subtitle ? (
          <Typography
            type={TypographyType.L0}
            weight="Bold"
            uppercase
            numberOfLines={1}
            color={selected ? optionList.title : text.darkGrey}
          >
            {subtitle}
          </Typography>
        ) : null}
        <View style={drawn.divider} />
        {footerContent}
      </View>
      {selected && <View style={[drawn.arrow, pointsUp ? drawn.above : drawn.below]} />}
    </Touchable>
  );
}

/**
 * The arrow is a box without content, made of borders alone: 10 units on each side and 10 on top
 * make it 20 wide and 10 high. The transparent sides cut the coloured top into a triangle that
 * points down. Moved out by its own height it touches the card's edge, and for the upper edge it
 * is turned by 180 degrees.
 */
const ARROW = scale(10);

const styles = createStyles(({ divider, optionList }) => ({
  card: {
    alignItems: 'center',
    justifyContent: 'space-between',
    width: CARD_WIDTH,
    height: CARD_HEIGHT,
    padding: scale(10),
    borderRadius: scale(12),
    backgroundColor: optionList.cardBackground,
  },
  selected: { backgroundColor: optionList.selected },
  divider: { width: '90%', height: scale(1), backgroundColor: divider },
  arrow: {
    position: 'absolute',
    alignSelf: 'center',
    borderStartWidth: ARROW,
    borderEndWidth: ARROW,
    borderTopWidth: ARROW,
    borderStartColor: 'transparent',
    borderEndColor: 'transparent',
    borderTopColor: optionList.selected,
  },
  above: { top: -ARROW, transform: [{ rotate: '180deg' }] },
  below: { bottom: -ARROW },
}));
