/** How far the user lets the app follow them, as iPhones answer it. */
export enum TrackingStatus {
  UNDECIDED = 0,
  AUTHORISED = 3,
}

export interface AttributionEvent {
  /** The event's name at the attribution service. */
  id: string;
  revenue?: { amount: number; currency: string };
  transactionId?: string;
  /** Handed on to the networks that the operator advertises with. */
  partnerParameters?: Record<string, string>;
  /** Sent back to the operator's own server. */
  callbackParameters?: Record<string, string>;
}

export interface AttributionStart {
  token: string;
  isSandbox: boolean;
}
