/** What becomes of a payment by card, by the last digits of its number. All others go well. */
export const cardOutcomes: Partial<Record<string, CardOutcome>> = {
  '0002': 'refusedByGateway',
  '0119': 'gatewaySilent',
  '0069': 'refused',
  '0077': 'approvedUnasked',
};

type CardOutcome =
  /** The gateway's page says no. */
  | 'refusedByGateway'
  /** The gateway's page never ends. */
  | 'gatewaySilent'
  /** The checkout says no, as it does to any card with the security code 000. */
  | 'refused'
  /** The bank trusts the card, and has nothing to ask. */
  | 'approvedUnasked';

export const WRONG_SECURITY_CODE = '000';

/** What the operator's wallet says to a number, by its last two digits. */
export const walletRefusals: Partial<Record<string, [errorCode: string, errorMessage: string]>> = {
  '41': ['2028', 'Not enough data to locate customer'],
  '42': ['4012', 'Please complete your Customer Information'],
};

/** What it says once the code was typed. */
export const walletRefusalsOfCode: typeof walletRefusals = {
  '51': ['2003', 'Insufficient Balance'],
  '52': ['2008', 'Customer rejected the payment'],
  '53': ['4013', 'Waiting customer to accept the payment'],
};

export const WRONG_WALLET_CODE = [
  '2031',
  'Invalid OTP either expired or not found. Please request a new OTP',
] as const;
