/*
 * Sends the start and the events to the sandbox, and answers both tracking questions with
 * authorised without asking anyone.
 */
import { sendToSandbox } from '../sendToSandbox';
import { TrackingStatus, type AttributionEvent, type AttributionStart } from './event';

export { TrackingStatus, type AttributionEvent } from './event';

export const getTrackingStatus = async (): Promise<number> => TrackingStatus.AUTHORISED;

/** Asks the user; the answer is the new status. */
export const requestTracking = getTrackingStatus;

/**
 * Only the sandbox flag goes out; the token is left behind.
 */
export const startAttribution = ({ isSandbox }: AttributionStart) =>
  void sendToSandbox('attribution/start', { isSandbox });

export const sendAttributionEvent = (event: AttributionEvent) =>
  void sendToSandbox('attribution/events', event);
