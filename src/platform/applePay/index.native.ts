/** Android phones have none. */
export const canPayWithApplePay = async (): Promise<boolean> => false;

/**
 * Rejects, so a caller that skipped the check gets no token.
 */
export const requestApplePay = (): Promise<string> =>
  Promise.reject(new Error('No Apple Pay on this phone'));

export const completeApplePay = async (_isPaid: boolean): Promise<void> => {};
