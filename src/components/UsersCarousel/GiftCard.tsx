/*
 * Draws a bordered card with a picture above its text, all of it one target that runs the caller's
 * action when pressed.
 */
import { Image } from 'react-native';
import { GiftPlusIcon } from '../../assets';
import { createStyles, scale, useStyles, useTheme } from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../UI/Typography/Typography';

interface GiftCardProps {
  text: string;
  action: () => void;
}

/** Ends a row of lines with the way to somebody else's. */
export function GiftCard({ text, action }: GiftCardProps) {
  const { icons } = useTheme().theme;
  const { card, picture } = useStyles(styles);
  return (
    <Touchable label={text} onPress={action} style={card}>
      <Image source={GiftPlusIcon} style={picture} />
      <Typography type={TypographyType.L2} weight="ExtraBold" uppercase color={icons.primary}>
        {text}
      </Typography>
    </Touchable>
  );
}

/**
 * The height is that of the box in UserCard and the radius that of the frame in BasicCard, so that
 * the cards of one row look alike. Whoever changes one of them should change the other.
 */
const styles = createStyles(({ icons }) => ({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(100),
    height: scale(101),
    padding: scale(8),
    borderWidth: 1,
    borderColor: icons.primary,
    borderRadius: scale(14),
  },
  picture: {
    width: scale(32),
    height: scale(32),
    marginBottom: scale(10),
    tintColor: icons.primary,
  },
}));
