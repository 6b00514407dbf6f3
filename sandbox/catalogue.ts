/*
 * Joins the seed lists of offers and steps, finds an entry by its id, and works out what a product
 * with variants comes to and what a price is with tax.
 */
import type { Offer, VariantGroup } from './records/shop';
import { addOns } from './seed/shop/addOns';
import { careOffers } from './seed/shop/care';
import { cards, pointsOffers } from './seed/shop/cards';
import { devices } from './seed/shop/devices';
import { manyDevices } from './seed/shop/manyDevices';
import { plans, steps as planSteps } from './seed/shop/plans';
import { refusedOffers } from './seed/shop/refusals';
import { services } from './seed/shop/services';
import { sims, simSteps } from './seed/shop/sims';

export const offers: Offer[] = [
  ...plans,
  ...sims,
  ...devices,
  ...addOns,
  ...cards,
  ...pointsOffers,
  ...services,
  ...careOffers,
  ...refusedOffers,
];

export const steps = [...planSteps, ...simSteps];

/**
 * On a duplicate id the later entry wins, so one from offers replaces one from manyDevices. The
 * many devices can be found here but aren't part of the offers list.
 */
const offersById = new Map([...manyDevices, ...offers].map((offer) => [offer.id, offer]));

export const findOffer = (id: string) => offersById.get(id);

export const findStep = (id: string) => steps.find((step) => step.id === id);

/** What can be bought of a product with variants, whatever has to be chosen on the way. */
export const listVariantIds = (group?: VariantGroup): string[] =>
  group?.options.flatMap((option) =>
    'next' in option ? listVariantIds(option.next) : option.offerId,
  ) ?? [];

const VAT = 0.15;

/**
 * Rounds to two decimals: 9.99 becomes 11.4885 and then 11.49.
 */
export const withVat = (price: number) => Math.round(price * (1 + VAT) * 100) / 100;
