/*
 * Draws the steps of a journey as a row of circles, in which the current one can widen into a pill
 * with a bar for each sub-step. Each number from 1 to the total gets a status, worked out from the
 * current step and the flags, and the status picks the function that draws it. Nothing is
 * remembered between renders, so the caller moves the journey on by passing other numbers.
 */
import { type ReactNode } from 'react';
import { Image, View } from 'react-native';
import { CompleteDarkIcon, CompleteLightIcon } from '../../../assets';
import { useTranslation } from '../../../texts';
import { createStyles, scale, ThemeMode, useStyles, useTheme } from '../../../theme';
import { Typography, TypographyType } from '../Typography/Typography';

enum StepStatus {
  COMPLETE = 'complete',
  /** The current step, open to show its sub-steps. */
  INTO_SUB_STEP = 'into substep',
  ACTIVE = 'active',
  INACTIVE = 'inactive',
}

interface StepState {
  isActive: boolean;
  isComplete: boolean;
  hasSubSteps: boolean;
}

/**
 * The order matters: complete wins over active, so a finished journey shows no open step.
 * Sub-steps are looked at last because the flag is passed for every step but counts only for the
 * current one.
 */
function calculateStepStatus({ isActive, isComplete, hasSubSteps }: StepState): StepStatus {
  if (isComplete) return StepStatus.COMPLETE;
  if (!isActive) return StepStatus.INACTIVE;
  return hasSubSteps ? StepStatus.INTO_SUB_STEP : StepStatus.ACTIVE;
}

interface StepperHeaderProps {
  total: number;
  /** The current step, counted from 1. */
  active: number;
  /** Every step is complete. */
  isComplete?: boolean;
  /** The current step opens into its sub-steps. */
  hasSubStep?: boolean;
  totalSubStep?: number;
  /** The current sub-step, counted from 1. */
  activeSubStep?: number;
}

/**
 * 3 gives [1, 2, 3] and 0 gives an empty list, so a pill without a sub-step total has no bars.
 */
const countTo = (total: number) => Array.from({ length: total }, (_, index) => index + 1);

/** The numbered steps of a journey. */
export function StepperHeader({
  total,
  active,
  isComplete = false,
  hasSubStep = false,
  totalSubStep = 0,
  activeSubStep,
}: StepperHeaderProps) {
  const { mode, theme } = useTheme();
  const drawn = useStyles(styles);
  const { t } = useTranslation();

  const drawNumber = (step: number, color: string) => (
    <Typography type={TypographyType.L1} bold color={color}>
      {step}
    </Typography>
  );

  // Typed as a record of every status, so a new status doesn't compile until it has a drawing
  // here.
  const looks: Record<StepStatus, (step: number) => ReactNode> = {
    [StepStatus.COMPLETE]: () => (
      <Image
        source={mode === ThemeMode.DARK ? CompleteDarkIcon : CompleteLightIcon}
        resizeMode="contain"
        style={drawn.complete}
      />
    ),
    [StepStatus.ACTIVE]: (step) => (
      <View style={[drawn.circle, drawn.active]}>{drawNumber(step, theme.alerts.green)}</View>
    ),
    [StepStatus.INACTIVE]: (step) => (
      <View style={[drawn.circle, drawn.inactive]}>
        {drawNumber(step, theme.navigation.stepperTextNotActive)}
      </View>
    ),
    // Only the bar equal to activeSubStep is widened; when that isn't given, all bars stay small
    // dots.
    [StepStatus.INTO_SUB_STEP]: (step) => (
      <View style={[drawn.pill, drawn.active]}>
        <View style={drawn.pillNumber}>{drawNumber(step, theme.alerts.green)}</View>
        {countTo(totalSubStep).map((subStep) => (
          <View key={subStep} style={[drawn.bar, subStep === activeSubStep && drawn.activeBar]} />
        ))}
      </View>
    ),
  };

  // The row is one element to a screen reader, with one label instead of separate numbers. The
  // label's step is capped, so 4 of 3 is passed on as 3 of 3.
  return (
    <View
      accessible
      role="img"
      aria-label={t('accessibility.step', { active: Math.min(active, total), total })}
      style={drawn.row}
    >
      {countTo(total).map((step) => {
        // Steps before the current one are complete: with 2 of 4 active, step 1 is complete, 2
        // active, 3 and 4 inactive.
        const status = calculateStepStatus({
          isActive: step === active,
          isComplete: isComplete || step < active,
          hasSubSteps: hasSubStep,
        });
        return <View key={step}>{looks[status](step)}</View>;
      })}
    </View>
  );
}

/**
 * Picture, circle and pill share one height and the same side margins, so the row stays even when
 * a step changes status. The active style holds colours alone, as it is laid over both the circle
 * and the pill.
 */
const styles = createStyles((theme) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingEnd: scale(20),
  },
  complete: { width: scale(22), height: scale(22), marginHorizontal: scale(3) },
  circle: {
    width: scale(22),
    height: scale(22),
    margin: scale(3),
    borderWidth: scale(1),
    borderRadius: scale(20),
    alignItems: 'center',
    justifyContent: 'center',
  },
  active: { borderColor: theme.alerts.green, backgroundColor: theme.transparent },
  inactive: {
    borderColor: theme.navigation.stepperNotActiveBackground,
    backgroundColor: theme.navigation.stepperNotActiveBackground,
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scale(22),
    margin: scale(3),
    paddingStart: scale(2),
    paddingEnd: scale(5),
    borderWidth: 1,
    borderRadius: scale(20),
  },
  pillNumber: { marginHorizontal: scale(5) },
  bar: {
    width: scale(3),
    height: scale(3),
    margin: scale(2.5),
    borderRadius: scale(20),
    backgroundColor: theme.text.midGrey,
  },
  activeBar: { width: scale(15), backgroundColor: theme.alerts.green },
}));
