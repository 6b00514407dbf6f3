import { useEffect } from 'react';
import { createOneAtATime } from '../useOneAtATime';
import { renewSession } from './renewSession';
import { getSession } from './sessionStore';

const oneRenewal = createOneAtATime();

/** Has the session say which lines the account has now: they come and go by other phones, too. */
export const findCurrentLines = () => oneRenewal(renewSession, getSession().msisdn);

/** For what offers the lines of the account to choose from. */
export function useCurrentLines(areOffered = true) {
  useEffect(() => {
    if (areOffered) void findCurrentLines();
  }, [areOffered]);
}
