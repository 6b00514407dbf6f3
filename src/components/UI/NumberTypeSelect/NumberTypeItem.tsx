/*
 * Draws one class of numbers as a card that acts as a radio button: picture and title, a tinted
 * line, and the price. It keeps no state, so its owner decides through `isActive` which card is
 * chosen. Presses are passed on even from the active card, and it is up to the owner to ignore
 * those.
 */
import { View } from 'react-native';
import { UnderlineIcon } from '../../../assets';
import { Colors, createStyles, scale, useStyles } from '../../../theme';
import { Touchable } from '../Controls/Touchable/Touchable';
import { TintedPicture } from '../TintedPicture/TintedPicture';
import { Typography, TypographyType } from '../Typography/Typography';
import { CategoryPicture } from './CategoryPicture';

interface NumberTypeItemProps {
  title: string;
  /** As it is shown. */
  price: string;
  /**
   * For the title, the picture and the line, as long as the card isn't active.
   */
  titleColor: string;
  isActive: boolean;
  /** On the content server. */
  icon?: string | undefined;
  onPress: () => void;
}

/** One class of numbers with its price. */
export function NumberTypeItem({
  title,
  price,
  titleColor,
  isActive,
  icon,
  onPress,
}: NumberTypeItemProps) {
  const { card, activeCard, head, line } = useStyles(styles);
  const { black, monoDarkGrey } = Colors.palette.grey;
  // The picture, title and line share this colour, so they change together. The price goes its own
  // way: it turns black as well on the active card, but is otherwise grey, whatever `titleColor`
  // is.
  const color = isActive ? black : titleColor;
  // The label joins title and price, so a screen reader says something like "Pairs, SAR 150" for
  // the whole card.
  return (
    <Touchable
      role="radio"
      aria-checked={isActive}
      label={`${title}, ${price}`}
      pressedOpacity={0.6}
      onPress={onPress}
      style={[card, isActive && activeCard]}
    >
      <View style={head}>
        {icon ? <CategoryPicture path={icon} color={color} /> : null}
        <Typography type={TypographyType.L3} bold size={scale(12)} color={color} numberOfLines={1}>
          {title}
        </Typography>
      </View>
      <TintedPicture source={UnderlineIcon} tintColor={color} style={line} />
      <Typography
        type={TypographyType.L3}
        bold
        uppercase
        size={scale(12)}
        color={isActive ? black : monoDarkGrey}
      >
        {price}
      </Typography>
    </Touchable>
  );
}

/**
 * Each card has a border, in the colour of its background. `activeCard` changes colours only, so a
 * card keeps its size when chosen and its neighbours don't move.
 */
const styles = createStyles(() => ({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(4),
    minWidth: scale(90),
    minHeight: scale(64),
    paddingHorizontal: scale(8),
    borderWidth: 2,
    borderRadius: scale(8),
    borderColor: Colors.palette.grey.veryLightGrey,
    backgroundColor: Colors.palette.grey.veryLightGrey,
  },
  activeCard: {
    borderColor: Colors.palette.alerts.green,
    backgroundColor: Colors.palette.alerts.green,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: scale(4) },
  line: { width: '95%', height: scale(2) },
}));
