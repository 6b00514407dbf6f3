/** Opened and closed by a checkout; the payment history lists the closed ones. */
export type Payment = {
  id: string;
  cartId: string;
  method: string;
  amount: number;
  status: 'open' | 'paid' | 'failed' | 'refunded';
  paidAt?: string;
};

export type SavedCard = {
  id: string;
  accountId: string;
  /** Stands for the card at the gateway, which alone knows its number. */
  gatewayToken: string;
  brand: string;
  maskedNumber: string;
  isPreferred: boolean;
  paysAutomatically: boolean;
};
