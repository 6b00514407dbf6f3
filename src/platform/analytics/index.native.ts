import { hasGoogleServices } from '../../settings';

/** Loaded only by builds that have it: without its native half it fails. */
const google = hasGoogleServices ? import('@react-native-firebase/analytics') : undefined;

export const logAnalyticsEvent = (name: string, parameters?: Record<string, unknown>) =>
  void google?.then(({ getAnalytics, logEvent }) => logEvent(getAnalytics(), name, parameters));

export const logScreenView = (screen: string) =>
  logAnalyticsEvent('screen_view', { screen_name: screen, screen_class: screen });

/** Whose events follow; nobody's without an id. */
export const setAnalyticsUser = (
  id: string | undefined,
  properties: Record<string, string | null>,
) =>
  void google?.then(({ getAnalytics, setUserId, setUserProperties }) =>
    Promise.all([
      setUserId(getAnalytics(), id ?? null),
      setUserProperties(getAnalytics(), properties),
    ]),
  );
