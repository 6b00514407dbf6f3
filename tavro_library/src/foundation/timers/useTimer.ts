import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { withLeadingZero } from '../helpers/dates';

interface TimerOptions {
  desiredMinutes: number;
  /** Called one second after the countdown has reached zero. */
  onTimerEndCallback?: () => void;
}

/** A countdown by seconds. Starting it again while it runs sets it back to the full time. */
export function useTimer({ desiredMinutes, onTimerEndCallback }: TimerOptions) {
  const fullTime = 60 * desiredMinutes;
  const [secondsLeft, setSecondsLeft] = useState(fullTime);
  const [isRunning, setIsRunning] = useState(false);
  // Ticks count here: several may pass before the next drawing.
  const count = useRef(fullTime);

  const setCount = (seconds: number) => {
    count.current = seconds;
    setSecondsLeft(seconds);
  };

  const onTick = useEffectEvent((stop: () => void) => {
    if (count.current > 0) {
      setCount(count.current - 1);
      return;
    }
    stop();
    onTimerEndCallback?.();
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
      setCount(fullTime);
      setIsRunning(true);
    },
    handleReset: () => {
      setCount(fullTime);
      setIsRunning(false);
    },
  };
}
