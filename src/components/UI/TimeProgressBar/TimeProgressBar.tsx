import { useState } from 'react';
import { Image, View } from 'react-native';
import { ClockIcon } from '../../../assets';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';
import { Typography } from '../Typography/Typography';
import { CountdownTrack } from './CountdownTrack';
import { everyFrame, formatRemainingTime, useCountdown } from './useCountdown';

interface TimeProgressBarProps {
  /** Counts from the moment the bar is shown; another time needs another bar. */
  durationInSeconds: number;
  /** The time is up; the owner then takes the bar down. */
  onFinish: (isFinished: true) => void;
}

/** How long something stays valid: a line that shrinks, and the time left above its moving end. */
export function TimeProgressBar({ durationInSeconds, onFinish }: TimeProgressBarProps) {
  const { t } = useTranslation();
  const { timeProgressBar } = useTheme().theme;
  const { row, clock, track } = useStyles(styles);
  const [duration] = useState(durationInSeconds);
  const { elapsed } = useCountdown({
    durationInSeconds: duration,
    ticking: everyFrame,
    onEnd: () => onFinish(true),
  });

  const timeLeft = Math.max(0, duration - elapsed / 1000);
  const seconds = Math.floor(timeLeft);

  return (
    <View
      accessible
      role="timer"
      aria-label={t('accessibility.secondsLeft', { seconds })}
      style={row}
    >
      <Image source={ClockIcon} resizeMode="contain" style={clock} />
      <View style={track}>
        <CountdownTrack
          percentLeft={duration > 0 ? (timeLeft / duration) * 100 : 0}
          color={timeProgressBar.progress}
        >
          <Typography
            bold
            size={scale(12)}
            lineHeight={scale(18)}
            color={timeProgressBar.progressLabel}
          >
            {formatRemainingTime(seconds)}
          </Typography>
        </CountdownTrack>
      </View>
    </View>
  );
}

const styles = createStyles(({ timeProgressBar }) => ({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: scale(8) },
  clock: { width: scale(16), height: scale(16), tintColor: timeProgressBar.icon },
  track: { flex: 1 },
}));
