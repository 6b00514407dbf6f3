/*
 * Draws a journey as a row of discs with titles under them, coloured by the status of each step.
 * StepperV2 passes its entries on in the given order, and Step turns a status into colours from
 * the theme's stepper tokens and into either a label or a check picture. Neither holds any state,
 * so progress shows only when the caller passes other steps.
 */
import { Image, View } from 'react-native';
import { CheckV2 } from '../../../assets';
import { circle, createStyles, scale, useStyles, useTheme } from '../../../theme';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from '../Typography/Typography';

export interface StepperStep {
  /** The short label in the circle, such as "1". */
  step: string;
  title: string;
  /** An active step when not given. */
  status?: 'completed' | 'active' | 'disabled';
}

/** The steps of a journey side by side. */
export const StepperV2 = ({ steps }: { steps: readonly StepperStep[] }) => (
  <View style={useStyles(styles).steps}>
    {steps.map((step, position) => (
      <Step key={`step_${position}`} {...step} />
    ))}
  </View>
);

function Step({ step, title, status = 'active' }: StepperStep) {
  const { completed, disabled, active } = useTheme().theme.V2.stepper;
  const { column, disc, check, titleText } = useStyles(styles);
  // A completed step gets the active colour here too, but it goes unused, because that step shows
  // the picture instead of its label.
  const { textColorCircle } = status === 'disabled' ? disabled : active;
  // Only the active step has the active title colour. A completed title takes the disabled colour
  // and stands apart from a disabled one by its bold weight.
  const { textColorTitle } = status === 'active' ? active : disabled;
  const { backgroundColor } = { completed, disabled, active }[status];
  return (
    <View style={column}>
      <View style={[disc, { backgroundColor }]}>
        {status === 'completed' ? (
          <Image source={CheckV2} style={check} />
        ) : (
          <TypographyV2 type={TypographyTypeV2.BodyS} style={{ color: textColorCircle }}>
            {step}
          </TypographyV2>
        )}
      </View>
      <TypographyV2
        type={TypographyTypeV2.BodyM}
        weight={status === 'disabled' ? TypographyWeight.Medium : TypographyWeight.Bold}
        style={[titleText, { color: textColorTitle }]}
      >
        {title}
      </TypographyV2>
    </View>
  );
}

const styles = createStyles(({ V2: { stepper } }) => ({
  steps: { flexDirection: 'row', justifyContent: 'space-evenly', width: '100%' },
  column: { alignItems: 'center', gap: scale(12) },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    ...circle(24),
  },
  check: { width: scale(16), height: scale(16), tintColor: stepper.completed.iconColor },
  titleText: { textTransform: 'uppercase' },
}));
