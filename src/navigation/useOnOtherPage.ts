import { useEffect, useEffectEvent } from 'react';
import { navigationRef } from './container';

const getPage = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

/** For what stands around the pages: runs when another one comes into view, whatever leads there. */
export function useOnOtherPage(run: () => void) {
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
