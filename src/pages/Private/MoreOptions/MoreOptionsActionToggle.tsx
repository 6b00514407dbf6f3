/*
 * Draws one row of an opened option as a card, either as a switch or as a text that unfolds. The
 * same isActive means turned on for the one and unfolded for the other. No state is kept here: a
 * press hands the id to onChange, and the row looks different only once a new isActive comes back.
 */
import { Image, View } from 'react-native';
import { type CorvelAction, CorvelActionsType, type ProductActionEnum } from 'tavro_library';
import { BackIcon } from '../../../assets';
import { Switch } from '../../../components/UI/Controls/Switch/Switch';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { HTMLParser } from '../../../components/UI/HTMLParser/HTMLParser';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { createStyles, scale, useStyles } from '../../../theme';

interface MoreOptionsActionToggleProps {
  productAction: CorvelAction;
  onChange: (rowId: ProductActionEnum) => void;
  /** Its switch can't be turned; a text can always be read. */
  isDisabled: boolean;
}

/** A row of an open option: a switch, or a text that unfolds. */
export function MoreOptionsActionToggle({
  productAction: { id, text, description, isActive, type },
  onChange,
  isDisabled,
}: MoreOptionsActionToggleProps) {
  const drawn = useStyles(styles);
  // Any type other than SWITCH is drawn as a text that unfolds.
  const isSwitch = type === CorvelActionsType.SWITCH;
  const isUnfolded = !isSwitch && isActive;
  // The whole row takes the press, and the Switch inside is given a value but no handler. The role
  // and the checked or expanded state therefore sit on the Touchable, where a screen reader meets
  // the press.
  return (
    <View style={drawn.card}>
      <Touchable
        label={text}
        {...(isSwitch
          ? { role: 'switch', 'aria-checked': isActive }
          : { 'aria-expanded': isActive })}
        disabled={isSwitch && isDisabled}
        onPress={() => onChange(id)}
        style={[drawn.row, isSwitch && isDisabled && drawn.disabled]}
      >
        <Typography type={TypographyType.L3Button} bold uppercase align="left" style={drawn.text}>
          {text}
        </Typography>
        {isSwitch ? (
          <Switch value={isActive} />
        ) : (
          <Image
            source={BackIcon}
            resizeMode="contain"
            style={[drawn.arrow, isUnfolded && drawn.arrowUp]}
          />
        )}
      </Touchable>
      {isUnfolded && (
        <View style={drawn.panel}>
          <HTMLParser html={description} />
        </View>
      )}
    </View>
  );
}

/**
 * An arrow drawn pointing left points down at -90 degrees and up at 90. arrowUp comes later in the
 * style array and replaces the whole transform; the angles aren't added, which would give 0.
 */
const styles = createStyles(({ card, manageNumber }) => ({
  card: { borderRadius: scale(12), backgroundColor: card.background },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    minHeight: scale(48),
    paddingHorizontal: scale(16),
    paddingVertical: scale(8),
  },
  disabled: { opacity: 0.5 },
  text: { flex: 1 },
  arrow: {
    width: scale(7),
    height: scale(12),
    tintColor: manageNumber.action,
    transform: [{ rotate: '-90deg' }],
  },
  arrowUp: { transform: [{ rotate: '90deg' }] },
  panel: { gap: scale(8), paddingHorizontal: scale(16), paddingBottom: scale(16) },
}));
