import { View } from 'react-native';
import { circle, createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { Typography, TypographyType } from '../../Typography/Typography';
import { Touchable } from '../Touchable/Touchable';

export enum SwitchVariantsEnum {
  PRIMARY = 'primary',
  SECONDARY = 'secondary',
}

export interface SwitchProps {
  value: boolean;
  /**
   * Asked for the opposite value; the switch turns when the owner passes it back. Without it the
   * switch is a mere sign, as within a button.
   */
  onChange?: ((value: boolean) => void) | undefined;
  /** The set of colours. */
  variant?: SwitchVariantsEnum;
  /** Ignores presses and looks the same. */
  disabled?: boolean;
  /** A text beside the switch. */
  descriptionLabel?: string;
  /** What a screen reader calls the switch; the text beside it when not given. */
  accessibilityLabel?: string | undefined;
  testID?: string | undefined;
}

/** Turns something on and off. */
export function Switch({
  value,
  onChange,
  variant = SwitchVariantsEnum.PRIMARY,
  disabled = false,
  descriptionLabel,
  accessibilityLabel,
  testID,
}: SwitchProps) {
  const { track: tracks, thumb: thumbs } = useTheme().theme.switch;
  const { row, track, trackOn, thumb, description } = useStyles(styles);
  const state = value ? 'active' : 'inactive';
  const picture = (
    <View
      {...(accessibilityLabel && {
        role: 'img',
        'aria-label': `${accessibilityLabel}-${value ? 'active' : 'disabled'}`,
      })}
      style={[track, value && trackOn, { backgroundColor: tracks[variant][state] }]}
    >
      <View style={[thumb, { backgroundColor: thumbs[variant][state] }]} />
    </View>
  );
  return (
    <View style={row}>
      {onChange ? (
        <Touchable
          role="switch"
          aria-checked={value}
          label={accessibilityLabel ?? descriptionLabel}
          testID={testID}
          hitSlop={30}
          pressedOpacity={1}
          disabled={disabled}
          onPress={() => onChange(!value)}
        >
          {picture}
        </Touchable>
      ) : (
        picture
      )}
      {descriptionLabel ? (
        <Typography type={TypographyType.L2} bold uppercase style={description}>
          {descriptionLabel}
        </Typography>
      ) : null}
    </View>
  );
}

const styles = createStyles(({ text }) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  track: {
    alignItems: 'flex-start',
    justifyContent: 'center',
    width: scale(26),
    height: scale(18),
    borderRadius: scale(16),
  },
  trackOn: { alignItems: 'flex-end' },
  thumb: {
    ...circle(12),
    marginHorizontal: scale(3),
  },
  description: { marginStart: scale(15), color: text.black },
}));
