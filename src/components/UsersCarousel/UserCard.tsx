/*
 * Draws a line as a radio button with its picture, its name if it has one, and its formatted
 * number. BasicCard gives the frame, and the box inside it takes one of two fixed widths.
 * getCardInterval adds the frame to that same width, so a row that scrolls by position depends on
 * the box and the interval using the same constants.
 */
import { formatPhoneNumber } from 'tavro_library';
import { createStyles, Metrics, scale, useStyles } from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { LinePicture } from '../UI/LinePicture/LinePicture';
import { Typography } from '../UI/Typography/Typography';
import { BasicCard, CARD_FRAME } from './BasicCard';

interface UserCardProps {
  /** The name that the user gave the line. */
  name?: string | undefined;
  msisdn: string;
  isSelected?: boolean;
  onCardPress?: () => void;
  biggerCard?: boolean;
}

const WIDTH = scale(126);
/**
 * Were scale to leave numbers as they are, a screen 390 wide would give 195 - 40 = 155, and with
 * the frame's 5 + 5 + 2 an interval of 167.
 */
const BIGGER_WIDTH = Metrics.screen.width / 2 - scale(40);

/** From one card of a row to the next. */
export const getCardInterval = (biggerCard: boolean) =>
  (biggerCard ? BIGGER_WIDTH : WIDTH) + CARD_FRAME;

/** One line of the account, to be picked. */
export function UserCard({
  name,
  msisdn,
  isSelected = false,
  onCardPress,
  biggerCard = false,
}: UserCardProps) {
  // In the style lists below the later entry wins: `bigger` replaces only the width of the box,
  // and `selected` only its background.
  const drawn = useStyles(styles);
  return (
    <BasicCard>
      <Touchable
        label={undefined}
        role="radio"
        aria-checked={isSelected}
        testID="userCard"
        onPress={onCardPress}
        style={[drawn.box, biggerCard && drawn.bigger, isSelected && drawn.selected]}
      >
        <LinePicture msisdn={msisdn} size={32} style={drawn.picture} />
        {name ? (
          <Typography
            size={scale(12)}
            lineHeight={scale(16)}
            numberOfLines={1}
            style={[drawn.name, isSelected && drawn.onSelected]}
          >
            {name}
          </Typography>
        ) : null}
        <Typography
          size={scale(13)}
          numberOfLines={1}
          style={[drawn.number, isSelected && drawn.onSelected]}
        >
          {formatPhoneNumber(msisdn, false)}
        </Typography>
      </Touchable>
    </BasicCard>
  );
}

const styles = createStyles(({ monochromatic, userCard }) => ({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: WIDTH,
    height: scale(101),
    paddingVertical: scale(10),
    paddingHorizontal: scale(4),
    backgroundColor: userCard.background,
  },
  bigger: { width: BIGGER_WIDTH },
  selected: { backgroundColor: userCard.selected },
  picture: { marginBottom: scale(10) },
  name: { color: userCard.text.primary },
  number: { color: userCard.text.secondary },
  // White could hardly be read on the green.
  onSelected: { color: monochromatic.blackest },
}));
