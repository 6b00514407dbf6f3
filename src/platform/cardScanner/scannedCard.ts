/** What the camera has read of a card; what it couldn't read is missing, or 0. */
export interface ScannedCard {
  cardNumber?: string;
  expiryMonth: number;
  expiryYear: number;
  cvv?: string;
  cardholderName?: string;
  /** The brand's name. */
  cardType?: string;
}
