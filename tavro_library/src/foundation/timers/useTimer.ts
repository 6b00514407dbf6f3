import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { withLeadingZero } from '../helpers/dates';

export interface TimerOptions {
  desiredMinutes: number;
  /** Called one second after the countdown has reached zero, or later when the app stood still. */
  onTimerEndCallback?: (secondsLate: number) => void;
}

/**
 * A countdown by seconds. It follows the clock, so that it is right again when the app comes back
 * from the background. Starting it again while it runs sets it back to the full time.
 */
export function useTimer({ desiredMinutes, onTimerEndCallback }: TimerOptions) {
  const fullTime = 60 * desiredMinutes;
  const [secondsLeft, setSecondsLeft] = useState(fullTime);
  const [isRunning, setIsRunning] = useState(false);
  const startedAt = useRef(0);

  const onTick = useEffectEvent((stop: () => void) => {
    const left = fullTime - Math.round((Date.now() - startedAt.current) / 1000);
    setSecondsLeft(Math.max(0, left));
    if (left >= 0) return;
    stop();
    onTimerEndCallback?.(-1 - left);
    setIsRunning(false);
  });

  useEffect(() => {
    if (!isRunning) return undefined;
    const interval = setInterval(() => onTick(() => clearInterval(interval)), 1000);
    return () => clearInterval(interval);
  }, [isRunning]);

  return {
    minutesAndSeconds: [Math.floor(secondsLeft / 60) % 60, secondsLeft % 60]
      .map(withLeadingZero)
      .join(':'),
    handleStart: () => {
      startedAt.current = Date.now();
      setSecondsLeft(fullTime);
      setIsRunning(true);
    },
    handleReset: () => {
      setSecondsLeft(fullTime);
      setIsRunning(false);
    },
  };
}
