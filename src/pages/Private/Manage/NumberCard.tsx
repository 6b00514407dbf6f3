/*
 * Draws one line as a card: the owner's details first, then a pressable row for each action. The
 * actions arrive with the line, label and handler included, so the card decides nothing about what
 * is allowed. A line without actions shows just its details.
 */
import { Image, View } from 'react-native';
import type { AccountLineView } from 'tavro_library';
import { BackIcon } from '../../../assets';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { raised } from '../../../components/UI/TabItem/TabCard';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { isRightToLeft } from '../../../platform/direction';
import { createStyles, scale, useStyles } from '../../../theme';
import { UserInformation } from './UserInformation';

/** A line of the account with what can be done with it. */
export function NumberCard({ number }: { number: AccountLineView }) {
  // An empty `statusLabel` switches the status off, so that no blank column takes width from the
  // name. Labels serve as React keys, so two actions of one line must not share a label.
  const drawn = useStyles(styles);
  return (
    <View role="group" aria-label={number.alias || number.msisdn} style={drawn.card}>
      <UserInformation number={number} displayStatus={number.statusLabel !== ''} />
      {number.actions.map(({ label, onPress }, position) => (
        <Touchable
          key={label}
          label={label}
          onPress={onPress}
          style={[drawn.action, position > 0 && drawn.divided]}
        >
          <Typography type={TypographyType.L3Button} uppercase align="left" style={drawn.label}>
            {label}
          </Typography>
          <Image source={BackIcon} resizeMode="contain" style={drawn.arrow} />
        </Touchable>
      ))}
    </View>
  );
}

/**
 * The divider is the top border of each row but the first, so three actions get two dividers. The
 * rows have a horizontal margin, which keeps the dividers short of the card's edges. The arrow is
 * turned by 180 degrees when reading left to right and left as drawn when reading right to left.
 */
const styles = createStyles(({ card, dividerDark, manageNumber }) => ({
  card: { ...raised, borderRadius: scale(12), backgroundColor: card.background },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scale(12),
    minHeight: scale(48),
    marginHorizontal: scale(20),
    paddingVertical: scale(10),
  },
  divided: { borderTopWidth: 1, borderTopColor: dividerDark },
  label: { flexShrink: 1, color: manageNumber.action },
  // Drawn for the way back, it points onward once turned.
  arrow: {
    width: scale(7),
    height: scale(12),
    tintColor: manageNumber.action,
    transform: [{ rotate: isRightToLeft() ? '0deg' : '180deg' }],
  },
}));
