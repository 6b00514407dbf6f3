import { use, useLayoutEffect } from 'react';
import { SessionContext, ShopBasketContext } from 'tavro_library';
import { navigationRef } from '../navigation';

/**
 * The page is there for development and tests, and offers them what its buttons don't: `tavro` in the
 * browser's console opens any screen, and tells who is signed in and what the basket holds.
 */
export function usePageControls(isReady: boolean) {
  const session = use(SessionContext);
  const basket = use(ShopBasketContext);
  useLayoutEffect(() => {
    if (isReady)
      Object.assign(globalThis, { tavro: { navigation: navigationRef, session, basket } });
  }, [isReady, session, basket]);
}
