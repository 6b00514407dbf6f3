import type { SavedPaymentMethod } from '../foundation/calls/paymentMethods';
import { findCardBrand } from './payments/cardBrands';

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

function mapSavedCard(type: string, method: SavedPaymentMethod): SavedCard {
  const { id, preferred, autoPay, notify, used, details = {} } = method;
  const { cardNumber = '', expirationDate = '', nameOnCard = '', token } = details;
  const brand = details.brand || findCardBrand(cardNumber)?.name || '';
  return {
    id,
    cardOwner: nameOnCard,
    cardNumber,
    securityCode: brand.toLowerCase() === 'american express' ? '****' : '***',
    expiryDate: {
      centuryYear: Number(expirationDate.slice(0, -2)),
      month: Number(expirationDate.slice(-2)),
    },
    cardType: brand,
    default: preferred,
    autoPay,
    notifyMe: Boolean(notify),
    type,
    payfortToken: token,
    used,
  };
}

/** The preferred card comes first. */
export const mapSavedCards = (methods: readonly SavedPaymentMethod[]) =>
  methods.reduce<SavedCard[]>((cards, method) => {
    const type = method['@type'];
    if (!type) return cards;
    const card = mapSavedCard(type, method);
    return card.default ? [card, ...cards] : [...cards, card];
  }, []);
