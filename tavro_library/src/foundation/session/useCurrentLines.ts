import { useEffect } from 'react';
import { renewSession } from './renewSession';

let renewal: Promise<unknown> | undefined;

/** Has the session say which lines the account has now: they come and go by other phones, too. */
export const findCurrentLines = () =>
  (renewal ??= renewSession().finally(() => (renewal = undefined)));

/** For what offers the lines of the account to choose from. */
export function useCurrentLines(areOffered = true) {
  useEffect(() => {
    if (areOffered) void findCurrentLines();
  }, [areOffered]);
}
