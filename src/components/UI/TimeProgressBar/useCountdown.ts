import { useEffect, useEffectEvent, useState } from 'react';
import { withLeadingZero } from 'tavro_library';

/** Calls again and again, until told to stop. */
type Ticking = (tick: () => void) => () => void;

export const everyFrame: Ticking = (tick) => {
  let frame = requestAnimationFrame(function next() {
    frame = requestAnimationFrame(next);
    tick();
  });
  return () => cancelAnimationFrame(frame);
};

export const everySecond: Ticking = (tick) => {
  const timer = setInterval(tick, 1000);
  return () => clearInterval(timer);
};

interface CountdownOptions {
  durationInSeconds: number;
  ticking: Ticking;
  onEnd: () => void;
}

/** Counts on the wall clock from its first drawing: time spent in other apps counts too. */
export function useCountdown({ durationInSeconds, ticking, onEnd }: CountdownOptions) {
  const [start, setStart] = useState<number | undefined>(Date.now);
  const [elapsed, setElapsed] = useState(0);

  const tick = useEffectEvent((from: number, stop: () => void) => {
    const passed = Date.now() - from;
    setElapsed(passed);
    if (passed < durationInSeconds * 1000) return;
    stop();
    onEnd();
  });

  useEffect(() => {
    if (start === undefined) return undefined;
    const stop = ticking(() => tick(start, stop));
    return stop;
  }, [start, ticking]);

  return {
    /** Milliseconds at the last tick. */
    elapsed,
    /** Sets it back to the full time; it counts on unless it was stopped. */
    restart: () => {
      setElapsed(0);
      setStart((from) => from && Date.now());
    },
    stop: () => setStart(undefined),
  };
}

/** Minutes and seconds, each with two digits at least. */
export const formatRemainingTime = (seconds: number): string =>
  [Math.floor(seconds / 60), seconds % 60].map(withLeadingZero).join(':');
