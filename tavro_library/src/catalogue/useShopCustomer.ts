/*
 * Gives the customer type from the session: with the toggle on, being signed in alone decides;
 * with it off, the user type counts as well.
 */
import { getCustomerType, getCustomerTypeByUserType } from '../foundation/calls/contexts';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { useSession } from '../foundation/session/sessionContext';

/** For whom the shop asks for offers. */
export function useShopCustomer() {
  const { isUserAuthenticated, userType } = useSession().session;
  const { isTvr2532Enabled } = useFeatureTogglesContext();
  return isTvr2532Enabled
    ? getCustomerType(isUserAuthenticated)
    : getCustomerTypeByUserType(isUserAuthenticated, userType);
}
