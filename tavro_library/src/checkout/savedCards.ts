/** A card that the account has saved. */
export interface SavedCard {
  id: string;
  cardOwner: string;
  /** Masked, as the server keeps it. */
  cardNumber: string;
  /** Stands in the field of the security code, which is never kept. */
  securityCode: string;
  expiryDate: { centuryYear: number; month: number };
  cardType: string;
  default?: boolean;
  autoPay?: boolean;
  notifyMe: boolean;
  /** The payment method that the card pays by. */
  type: string;
  /** Stands for the card at the gateway. */
  payfortToken?: string;
  used?: boolean;
}
