/*
 * Passes tracking questions, the start and events to the Adjust SDK on phones. All of them wait
 * for one shared import; without the native module there is none, so starting and sending do
 * nothing and the tracking status counts as authorised.
 */
import { NativeModules, Platform } from 'react-native';
import { TrackingStatus, type AttributionEvent, type AttributionStart } from './event';

export { TrackingStatus, type AttributionEvent } from './event';

/** Expo's own app, in which phones can run ours during development, comes without it. */
const vendor = NativeModules.Adjust ? import('react-native-adjust') : undefined;

/**
 * These are the names of the SDK's own methods, as `askIPhone` calls them by key.
 */
type Question = 'getAppTrackingAuthorizationStatus' | 'requestAppTrackingAuthorization';

/** Only iPhones ask the user; elsewhere the vendor's functions never answer. */
const askIPhone = (question: Question) => async (): Promise<number> => {
  const adjust = Platform.OS === 'ios' ? await vendor : undefined;
  // Turns the SDK's callback into a promise.
  return adjust
    ? new Promise((resolve) => adjust.Adjust[question](resolve))
    : TrackingStatus.AUTHORISED;
};

export const getTrackingStatus = askIPhone('getAppTrackingAuthorizationStatus');

/** Asks the user; the answer is the new status. */
export const requestTracking = askIPhone('requestAppTrackingAuthorization');

/**
 * Callbacks on the shared promise run in the order they were added, so a start requested first
 * reaches the SDK before later events.
 */
export const startAttribution = ({ token, isSandbox }: AttributionStart) =>
  void vendor?.then(({ Adjust, AdjustConfig }) => {
    const config = new AdjustConfig(
      token,
      isSandbox ? AdjustConfig.EnvironmentSandbox : AdjustConfig.EnvironmentProduction,
    );
    config.setLogLevel(isSandbox ? AdjustConfig.LogLevelVerbose : AdjustConfig.LogLevelInfo);
    Adjust.initSdk(config);
  });

export const sendAttributionEvent = ({
  id,
  revenue,
  transactionId,
  partnerParameters = {},
  callbackParameters = {},
}: AttributionEvent) =>
  void vendor?.then(({ Adjust, AdjustEvent }) => {
    const event = new AdjustEvent(id);
    // Tests the object, not the amount, so a revenue of 0 is still reported.
    if (revenue) event.setRevenue(revenue.amount, revenue.currency);
    if (transactionId) event.setTransactionId(transactionId);
    for (const [name, value] of Object.entries(partnerParameters))
      event.addPartnerParameter(name, value);
    for (const [name, value] of Object.entries(callbackParameters))
      event.addCallbackParameter(name, value);
    Adjust.trackEvent(event);
  });
