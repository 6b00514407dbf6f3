import type { AnalyticsCallbacks } from 'tavro_library';
import { logAnalyticsEvent, setAnalyticsUser } from '../../platform/analytics';
import { logAdjustEvent } from './attributionEvents';

/** The service keeps what it knew of the one before until it is told otherwise. */
const NOBODY = {
  user_id: null,
  user_number_hashed: null,
  account_name: null,
  last_login_date: null,
};

function setUserPropertiesCallback(userProperties: Record<string, unknown>) {
  const known = Object.entries(userProperties).filter(([, value]) => value);
  const texts = Object.fromEntries(known.map(([name, value]) => [name, String(value)]));
  setAnalyticsUser(texts.user_id, texts.user_id ? texts : NOBODY);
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
