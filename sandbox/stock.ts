/*
 * Counts and reserves the pieces of an item in each city, from stock records in the model that
 * belong to one item and one place. An item with variants is counted through their records.
 */
import { findOffer, listVariantIds, offers } from './catalogue';
import type { Model } from './records/model';
import type { Stock } from './records/shop';
import { amountAtFirst, cities } from './seed/shop/cities';

/** What lies on the shelves: of a product with variants, only these do. */
const shelfIdsOf = (itemId: string) => {
  const variants = listVariantIds(findOffer(itemId)?.variants);
  return variants.length > 0 ? variants : [itemId];
};

/**
 * An offer with variants gets records of its own only if its id is among them.
 */
export const createStocks = (): Stock[] =>
  offers
    .filter(({ id, isStocked }) => isStocked && shelfIdsOf(id).includes(id))
    .flatMap(({ id: itemId }) =>
      cities.map(({ placeId }) => ({ itemId, placeId, amount: amountAtFirst(itemId, placeId) })),
    );

const stocksOf = ({ stocks }: Model, itemId: string, placeId: string) => {
  const shelfIds = shelfIdsOf(itemId);
  return stocks.filter((stock) => stock.placeId === placeId && shelfIds.includes(stock.itemId));
};

export const amountAt = (model: Model, itemId: string, placeId: string) =>
  stocksOf(model, itemId, placeId).reduce((sum, { amount }) => sum + amount, 0);

/** Takes one from the shelf; tells whether there was one. */
export const reserveItem = (model: Model, itemId: string, placeId: string) => {
  // Only a record above zero is taken, so no amount turns negative. With variants, the first
  // record in stock gives the piece.
  const stock = stocksOf(model, itemId, placeId).find(({ amount }) => amount > 0);
  if (stock) stock.amount -= 1;
  return stock !== undefined;
};
