import type { ServerCartItem } from 'tavro_library';
import { characteristicOf } from '../carts';
import { findOffer, listVariantIds } from '../catalogue';
import type { Cart } from '../records/carts';
import type { Offer } from '../records/shop';
import { ESIM, PHYSICAL_SIM } from '../seed/people';

const offerOf = ({ product }: ServerCartItem) => findOffer(product?.id ?? '');

/** An item with its parts: those that were chosen, and what else the offer is made of. */
export const partsOf = (item: ServerCartItem): Offer[] => {
  const offer = offerOf(item);
  const chosen = (item.cartItem ?? []).flatMap((part) => offerOf(part) ?? []);
  const others = (offer?.parts ?? [])
    .flatMap((id) => findOffer(id) ?? [])
    .filter(({ id, variants }) =>
      chosen.every((part) => part.id !== id && !listVariantIds(variants).includes(part.id)),
    );
  return [...(offer ? [offer] : []), ...chosen, ...others];
};

/** Brings another SIM for a line that is there already. */
export const isSwap = (item: ServerCartItem) =>
  partsOf(item).some(({ tags }) => tags?.some((tag) => tag.startsWith('SWAP')));

const hasSim = (item: ServerCartItem) =>
  partsOf(item).some(({ kind }) => kind === 'SIMPLAN' || kind === 'SIMCARD');

/** The items that bring a new line; a SIM for a line that is there already doesn't. */
export const newLinesOf = ({ cartItem }: Cart) =>
  cartItem.filter((item) => item.action !== 'delete' && hasSim(item) && !isSwap(item));

const FOR_LINES: (Offer['kind'] | undefined)[] = ['PLAN', 'BYOP', 'ALLOWANCE_ADDON', 'RECHARGE'];

/** Something that only a line of ours can use. */
export const needsALine = ({ cartItem }: Cart) =>
  cartItem.some((item) => FOR_LINES.includes(offerOf(item)?.kind));

export const hasSwap = ({ cartItem }: Cart) => cartItem.some(isSwap);

export const isESim = (item: ServerCartItem) => partsOf(item).some(({ id }) => id === ESIM);

export const hasESim = ({ cartItem }: Cart) => cartItem.some(isESim);

/** Whose buyer holds the card already. */
export const hasOwnSim = ({ cartItem }: Cart) =>
  cartItem.some((item) => partsOf(item).some(({ isForOwnSim }) => isForOwnSim));

export const simOfferIdOf = (item: ServerCartItem) => (isESim(item) ? ESIM : PHYSICAL_SIM);

/** The number that was chosen for a new line. */
export const numberOf = ({ cartItem }: Cart, line: ServerCartItem) => {
  const number = cartItem.find(
    (item) =>
      characteristicOf(item, 'msisdnNumber') &&
      item.cartItemRelationship?.some(({ id }) => id === line.id),
  );
  return number && characteristicOf(number, 'msisdnNumber');
};
