import { Platform } from 'react-native';
import { Adjust, AdjustConfig, AdjustEvent } from 'react-native-adjust';
import { TrackingStatus, type AttributionEvent, type AttributionStart } from './event';

export { TrackingStatus, type AttributionEvent } from './event';

/** Only iPhones ask the user; elsewhere the vendor's functions never answer. */
const askIPhone = (ask: (answer: (status: number) => void) => void) => (): Promise<number> =>
  Platform.OS === 'ios' ? new Promise(ask) : Promise.resolve(TrackingStatus.AUTHORISED);

export const getTrackingStatus = askIPhone(Adjust.getAppTrackingAuthorizationStatus);

/** Asks the user; the answer is the new status. */
export const requestTracking = askIPhone(Adjust.requestAppTrackingAuthorization);

export function startAttribution({ token, isSandbox }: AttributionStart) {
  const config = new AdjustConfig(
    token,
    isSandbox ? AdjustConfig.EnvironmentSandbox : AdjustConfig.EnvironmentProduction,
  );
  config.setLogLevel(isSandbox ? AdjustConfig.LogLevelVerbose : AdjustConfig.LogLevelInfo);
  Adjust.initSdk(config);
}

export function sendAttributionEvent({
  id,
  revenue,
  transactionId,
  partnerParameters = {},
  callbackParameters = {},
}: AttributionEvent) {
  const event = new AdjustEvent(id);
  if (revenue) event.setRevenue(revenue.amount, revenue.currency);
  if (transactionId) event.setTransactionId(transactionId);
  for (const [name, value] of Object.entries(partnerParameters))
    event.addPartnerParameter(name, value);
  for (const [name, value] of Object.entries(callbackParameters))
    event.addCallbackParameter(name, value);
  Adjust.trackEvent(event);
}
