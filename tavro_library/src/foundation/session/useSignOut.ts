import { useContext } from 'react';
import { ShopBasketContext } from '../holders/shopBasket';
import { deleteUserSession } from './authentication';
import { removeRequestTokens } from './requestTokens';
import { clearUserSession, getSession } from './sessionStore';

/** Signs the user out here and at the back end, whose answer nobody waits for. */
export function useSignOut() {
  const { resetBasket } = useContext(ShopBasketContext);
  return (forced?: boolean) => {
    // First, while requests still carry the user's tokens.
    void deleteUserSession(getSession().device?.deviceKey ?? '');
    clearUserSession(forced);
    resetBasket();
    removeRequestTokens();
  };
}
