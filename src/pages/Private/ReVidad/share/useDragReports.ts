import { startTransition, useEffect, useState } from 'react';

/** In milliseconds. */
const BETWEEN_REPORTS = 150;

function createReports<Value>() {
  let report: ((value: Value) => void) | undefined;
  let lastAt = -Infinity;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const cancel = () => clearTimeout(timer);
  const send = (value: Value) => {
    lastAt = Date.now();
    // The drag comes first; the page is drawn in what time it leaves.
    startTransition(() => report?.(value));
  };
  return {
    reportTo: (newest: typeof report) => void (report = newest),
    cancel,
    /** While something is dragged: now and then, and when the finger rests. */
    reportNow(value: Value) {
      cancel();
      const wait = lastAt + BETWEEN_REPORTS - Date.now();
      if (wait <= 0) send(value);
      else timer = setTimeout(() => send(value), wait);
    },
    /** When it is let go: at once, so that what is saved is never older than what is seen. */
    reportEnd(value: Value) {
      cancel();
      report?.(value);
    },
  };
}

/** Tells the page what a drag comes to, without making the drag wait for it. */
export function useDragReports<Value>(report: ((value: Value) => void) | undefined) {
  const [{ reportTo, cancel, reportNow, reportEnd }] = useState(createReports<Value>);
  useEffect(() => reportTo(report));
  useEffect(() => cancel, [cancel]);
  return { reportNow, reportEnd };
}
