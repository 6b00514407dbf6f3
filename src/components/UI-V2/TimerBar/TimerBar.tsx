import { useImperativeHandle, type Ref } from 'react';
import { View } from 'react-native';
import { useTranslation } from '../../../texts';
import { ColorsV2, useTheme } from '../../../theme';
import { CountdownTrack } from '../../UI/TimeProgressBar/CountdownTrack';
import {
  everySecond,
  formatRemainingTime,
  useCountdown,
} from '../../UI/TimeProgressBar/useCountdown';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';

export interface TimerBarHandle {
  /** Back to the full time; it counts on unless it was frozen. */
  onResetTimer: () => void;
  /** Stops it where it is. */
  freezeTimer: () => void;
}

interface TimerBarProps {
  /** A change counts at once, from the same beginning. */
  durationInSeconds: number;
  onTimerEnd?: (() => void) | undefined;
  /** Colour of the part that has passed. */
  backgroundColor?: string;
  ref?: Ref<TimerBarHandle>;
}

/** The countdown of the second generation, by whole seconds. */
export function TimerBar({ durationInSeconds, onTimerEnd, backgroundColor, ref }: TimerBarProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { elapsed, restart, stop } = useCountdown({
    durationInSeconds,
    ticking: everySecond,
    onEnd: () => onTimerEnd?.(),
  });
  useImperativeHandle(ref, () => ({ onResetTimer: restart, freezeTimer: stop }));

  const seconds = Math.max(0, durationInSeconds - Math.floor(elapsed / 1000));
  return (
    <View accessible role="timer" aria-label={t('accessibility.secondsLeft', { seconds })}>
      <CountdownTrack
        percentLeft={seconds && (seconds / durationInSeconds) * 100}
        color={ColorsV2.orange[500]}
        elapsedColor={backgroundColor ?? theme.modal.modalAltBackground}
      >
        <TypographyV2 type={TypographyTypeV2.H6} style={{ color: ColorsV2.orange[500] }}>
          {seconds > 0 ? formatRemainingTime(seconds) : ''}
        </TypographyV2>
      </CountdownTrack>
    </View>
  );
}
