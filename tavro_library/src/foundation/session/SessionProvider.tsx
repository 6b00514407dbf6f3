import {
  type ReactNode,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
  useSyncExternalStore,
} from 'react';
import { buildAnalyticsUserProperties } from '../analytics/userProperties';
import { getConfigs } from '../configuration/configs';
import { useFeatureTogglesContext } from '../flags/FeatureToggles';
import { waitMilliseconds } from '../helpers/waiting';
import { isUnanswered } from '../requests/raise';
import { buildAccountDataList } from './accountPicker';
import { followAccount } from './accountRenewal';
import { keepSelection } from './buildSession';
import { createNewestSession } from './createNewestSession';
import { createSessionByFlags } from './createSession';
import {
  followRequestUser,
  getRequestTokens,
  renewRequestTokens,
  type RequestTokens,
} from './requestTokens';
import { SessionContext, type SessionContextValue } from './sessionContext';
import {
  clearUserSession,
  getSession,
  resetForcedLogout,
  selectAccountOrSubscription,
  setSession,
  setSessionDevice,
  setTemporaryToken,
  subscribeToSession,
  updateUserAccountRole,
} from './sessionStore';
import { signOut } from './signOut';
import { isSessionToken } from './tokenClaims';
import type { UserSession } from './userSession';
import { watchTokens } from './watchTokens';

const operations: Omit<SessionContextValue, 'session'> = {
  clearUserSession,
  setSession,
  updateUserAccountRole,
  selectAccountOrSubscription,
  setTemporaryToken,
  setDeviceInfo: setSessionDevice,
  resetForcedLogout,
};

/** Between two tries to make a session, in milliseconds; each is twice as long as the one before. */
const FIRST_PAUSE = 500;
const LONGEST_PAUSE = 30_000;

/**
 * Leaves in view what the user has chosen there. An account that was shown for want of lines gives way to
 * the first one.
 */
function showAsBefore(renewed: UserSession, before: UserSession, offersAccount: boolean) {
  const { selectedAccountOrSubscription: shown, accountSubscriptions } = before;
  const isAccountChosen =
    shown.isAccount &&
    accountSubscriptions.some(({ id }) => id !== shown.id) &&
    buildAccountDataList(renewed, offersAccount).some(({ id }) => id === shown.id);
  return isAccountChosen
    ? { ...renewed, selectedAccountOrSubscription: shown }
    : keepSelection(renewed, shown);
}

/** Makes the session anew from each new token of a user, one at a time. */
function useSessionRenewal() {
  const flags = useFeatureTogglesContext();
  const renewingFor = useRef<() => boolean>(undefined);

  const create = (tokens: RequestTokens) =>
    createSessionByFlags(
      flags,
      tokens,
      // The second generation takes the number from the token: it may have changed.
      flags.enableAcountContextUsersJWTExtension ? undefined : getSession().msisdn,
    );

  /** What is shown stays good while the lines can't be had: that ends nobody's session. */
  const createPatiently = async (
    isSameUser: () => boolean,
    pause = FIRST_PAUSE,
  ): Promise<UserSession> => {
    try {
      return await createNewestSession(isSameUser, create);
    } catch (error) {
      if (!isUnanswered(error) || !getSession().isUserAuthenticated) throw error;
      await waitMilliseconds(pause);
      if (!isSameUser()) throw error;
      return createPatiently(isSameUser, Math.min(2 * pause, LONGEST_PAUSE));
    }
  };

  const renewSession = useEffectEvent(async () => {
    const isSameUser = followRequestUser();
    if (renewingFor.current === isSameUser) return;
    renewingFor.current = isSameUser;
    try {
      const renewed = await createPatiently(isSameUser);
      if (isSameUser())
        setSession(showAsBefore(renewed, getSession(), flags.enableUserAccountOption));
    } catch {
      // A buyer whose number has no session yet goes on buying.
      if (isSameUser() && getSession().isUserAuthenticated) signOut(true);
    } finally {
      if (renewingFor.current === isSameUser) renewingFor.current = undefined;
    }
  });

  // Before the effects of the screens inside, whose first requests must not go unwatched.
  useLayoutEffect(
    () =>
      watchTokens({
        isOwnToken: isSessionToken,
        followUser: followRequestUser,
        getToken: () => getSession().requestsToken.token,
        getNewestToken: () => getRequestTokens().token,
        onNewToken: (token, auth) => {
          // At once: the session takes a while to be made anew.
          renewRequestTokens(token, auth);
          void renewSession();
        },
        onRefused: () => signOut(true),
        onForbidden: followAccount,
      }),
    [],
  );
}

function useAnalyticsUser(ssoId: string, msisdn: string, accountId: string) {
  useEffect(() => {
    const { setUserPropertiesCallback } = getConfigs().analytics;
    setUserPropertiesCallback?.({ ...buildAnalyticsUserProperties(ssoId, msisdn, accountId) });
  }, [ssoId, msisdn, accountId]);
}

/** Shows the session to the screens, and keeps it in step with what the gateway says of its tokens. */
export function SessionProvider({ children }: { children?: ReactNode }) {
  const session = useSyncExternalStore(subscribeToSession, getSession, getSession);
  useSessionRenewal();
  useAnalyticsUser(session.SSOId, session.msisdn, session.accountId);
  const value = useMemo(() => ({ session, ...operations }), [session]);
  return <SessionContext value={value}>{children}</SessionContext>;
}
