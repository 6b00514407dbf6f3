import { useSession } from './sessionContext';
import { getSession } from './sessionStore';

/**
 * Says, at any later moment, whether the customer whose page this is, or was, is the one who is open.
 * What was done for one customer is told on no other's page.
 */
export function useIsCustomerOpen() {
  const { msisdn } = useSession().session;
  return () => getSession().msisdn === msisdn;
}
