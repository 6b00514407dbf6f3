import type { AnalyticsCallbacks } from 'tavro_library';
import { logAnalyticsEvent, setAnalyticsUser } from '../../platform/analytics';
import { logAdjustEvent } from './attributionEvents';

function setUserPropertiesCallback(userProperties: Record<string, unknown>) {
  const known = Object.entries(userProperties).filter(([, value]) => value);
  const texts = Object.fromEntries(known.map(([name, value]) => [name, String(value)]));
  setAnalyticsUser(texts.user_id, texts);
}

/** What the library calls for everything that is measured. */
export const analyticsCallbacks: AnalyticsCallbacks = {
  setUserPropertiesCallback,
  logEvent(name, parameters, userProperties) {
    if (userProperties) setUserPropertiesCallback(userProperties);
    logAnalyticsEvent(name, parameters);
    void logAdjustEvent(name, parameters);
  },
};
