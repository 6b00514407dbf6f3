import type { PayfortResponse } from 'tavro_library';

/** Sends what a page of the gateway has to say; most pages on the way say nothing. */
export const SEND_PAYFORT_VALUES = `if (typeof payfortValues !== 'undefined' && payfortValues)
  window.ReactNativeWebView.postMessage(JSON.stringify(payfortValues));`;

/** Nothing where the page has sent something else. */
export function readPayfortValues(message: string): PayfortResponse | undefined {
  try {
    const values: unknown = JSON.parse(message);
    return typeof values === 'object' && values !== null ? { ...values } : undefined;
  } catch {
    return undefined;
  }
}
