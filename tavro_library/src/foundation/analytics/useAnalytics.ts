/*
 * Gives screens the functions that report events, each with the properties of the signed-in user.
 * All of them end in handOver, which calls the configured logEvent and swallows what it throws.
 * Ordinary events take the user from the session context, whereas a login takes it from the
 * session passed in.
 */
import { useMemo } from 'react';
import { getConfigs } from '../configuration/configs';
import { formatQueryDate } from '../helpers/dates';
import { useSession } from '../session/sessionContext';
import type { UserSession } from '../session/userSession';
import { AnalyticsEventNamesEnum } from './eventNames';
import { buildAnalyticsUserProperties } from './userProperties';

export type AnalyticsEventParameters = Record<string, unknown>;

/** Events go out in the background: what goes wrong with one is no matter of the screen's. */
function handOver(
  name: string,
  parameters: AnalyticsEventParameters,
  userProperties: AnalyticsEventParameters,
) {
  try {
    getConfigs().analytics.logEvent(name, parameters, userProperties);
  } catch {
    // The host reports its own failures.
  }
}

/**
 * The user properties keep their identity until the session's ids change; the functions returned
 * are new on every render.
 */
export function useAnalytics() {
  const { SSOId, msisdn, accountId } = useSession().session;
  const userProperties = useMemo(
    () => buildAnalyticsUserProperties(SSOId, msisdn, accountId),
    [SSOId, msisdn, accountId],
  );
  const { user_id, account_name } = userProperties;

  // Both objects are copied, so a host that alters them can not touch the memoised properties or
  // the caller's object.
  const logEvent = (name: AnalyticsEventNamesEnum, parameters: object = {}) =>
    handOver(name, { ...parameters }, { ...userProperties });

  return {
    userProperties,
    logEvent,
    logECommerce: logEvent,

    /** For the session just set up, which the screen has yet to learn of. */
    logLogin(parameters: AnalyticsEventParameters, session: UserSession) {
      // Spread first below, the caller's parameters can not override the platform, date or user.
      const user = buildAnalyticsUserProperties(session.SSOId, session.msisdn, session.accountId);
      const last_login_date = formatQueryDate(new Date());
      handOver(
        AnalyticsEventNamesEnum.LOGIN,
        {
          ...parameters,
          login_platform: getConfigs().system,
          account_name: user.account_name,
          last_login_date,
          user_id: user.user_id,
        },
        { ...user, last_login_date },
      );
    },

    // The given id goes into the parameters only; the user properties still come from the current
    // session.
    logRegistration: (userId = '') =>
      logEvent(AnalyticsEventNamesEnum.SIGN_UP, {
        user_id: userId,
        account_name,
        registration_platform: getConfigs().system,
      }),

    logError: (parameters: AnalyticsEventParameters) =>
      logEvent(AnalyticsEventNamesEnum.ENCOUNTERED_ERROR, {
        ...parameters,
        platform: getConfigs().system,
        account_name,
        user_id,
      }),
  };
}
