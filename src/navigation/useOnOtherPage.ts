import { useEffect, useEffectEvent } from 'react';
import { navigationRef } from './container';
import { useOnLedHere } from './follow';

const getPage = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

/**
 * For what stands around the pages: runs when another one comes into view, whatever leads there, and when
 * a link leads to the one that is.
 */
export function useOnOtherPage(run: () => void) {
  useOnLedHere(run);
  const runNow = useEffectEvent(run);
  useEffect(() => {
    let page = getPage();
    return navigationRef.addListener('state', () => {
      const before = page;
      page = getPage();
      if (page !== before) runNow();
    });
  }, []);
}
