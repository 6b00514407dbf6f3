import { startTransition, useEffect, useState } from 'react';

/** In milliseconds. */
const BETWEEN_REPORTS = 150;

function createReports<Value>() {
  let report: ((value: Value) => void) | undefined;
  let lastAt = -Infinity;
  return {
    reportTo: (newest: typeof report) => void (report = newest),
    /** Now and then while something is dragged; the page may take its time to draw it. */
    reportNow: (value: Value) => {
      const now = Date.now();
      if (now - lastAt < BETWEEN_REPORTS) return;
      lastAt = now;
      startTransition(() => report?.(value));
    },
    /** At the end, so that the page never holds an older value than what was dragged shows. */
    reportEnd: (value: Value) => report?.(value),
  };
}

/** Tells the page what a drag comes to, without making the drag wait for it. */
export function useDragReports<Value>(report: ((value: Value) => void) | undefined) {
  const [{ reportTo, ...reports }] = useState(createReports<Value>);
  useEffect(() => reportTo(report));
  return reports;
}
