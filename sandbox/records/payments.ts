import type { PaymentMethodEnum } from 'tavro_library';

/** Opened and closed by a checkout; the payment history lists the closed ones. */
export type Payment = {
  id: string;
  cartId: string;
  /** That has paid; nobody's for a visitor. */
  accountId?: string;
  method: `${PaymentMethodEnum}`;
  /** What the history shows of the card that was used. */
  card?: { brand: string; maskedNumber: string };
  /** Of the voucher that pays. */
  voucherCode?: string;
  /** Of the code that its wallet was sent. */
  codeTransactionId?: string;
  /** Less than nothing for what came back. */
  amount: number;
  status: 'open' | 'paid' | 'failed' | 'refunded';
  paidAt?: string;
  refundedAt?: string;
};

export type SavedCard = {
  id: string;
  accountId: string;
  /** Stands for the card at the gateway, which alone knows its number. */
  gatewayToken: string;
  brand: string;
  maskedNumber: string;
  /** Year and month with two digits each. */
  expiresAt: string;
  owner: string;
  isPreferred: boolean;
  paysAutomatically: boolean;
  /** The customer hears of what it pays. */
  notifies: boolean;
  /** Something was paid with it; only then can it pay by itself. */
  wasUsed: boolean;
};
