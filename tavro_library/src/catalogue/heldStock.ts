import { createStoredList } from '../foundation/storedList';

/** One piece that the back end keeps for a cart in the place that it is delivered from. */
export interface HeldPiece {
  cartId: string;
  locationId: string;
  itemCode: string;
}

interface StoredPiece extends HeldPiece {
  /** Else nobody has heard whether it was put aside. */
  isCertain: boolean;
  /** In milliseconds. */
  askedAt: number;
}

const stored = createStoredList<StoredPiece>('HELD_STOCK');

/** Of a cart that was deleted: the next one that needs them has them. */
const NO_CART = '';

const isSame = (one: HeldPiece, other: HeldPiece) =>
  one.cartId === other.cartId &&
  one.locationId === other.locationId &&
  one.itemCode === other.itemCode;

const replacePiece = (piece: HeldPiece, next: StoredPiece[]) =>
  stored.change((pieces) => [...pieces.filter((each) => !isSame(each, piece)), ...next]);

/**
 * What was put aside for a cart, or may have been. It is stored: a checkout can be taken up again after
 * a restart.
 */
export const listHeldPieces = async (cartId: string) =>
  (await stored.read()).filter((piece) => [cartId, NO_CART].includes(piece.cartId));

export const noteHeldPiece = (piece: HeldPiece, isCertain: boolean) =>
  replacePiece(piece, [{ ...piece, isCertain, askedAt: Date.now() }]);

export const forgetHeldPiece = (piece: HeldPiece) => replacePiece(piece, []);

/** What a cart holds, also when it was put aside for one that was deleted since. */
export async function takeHeldPiece(piece: HeldPiece) {
  await stored.change((pieces) => {
    const free = pieces.findIndex((each) => isSame(each, { ...piece, cartId: NO_CART }));
    if (free < 0 || pieces.some((each) => isSame(each, piece))) return pieces;
    return pieces.map((each, at) => (at === free ? { ...each, cartId: piece.cartId } : each));
  });
  return (await stored.read()).find((each) => isSame(each, piece));
}

/** Where another cart takes the place of one: the back end doesn't note for which it keeps them. */
export const moveHeldPieces = (cartId: string, nextCartId: string) =>
  stored.change((pieces) =>
    pieces.map((piece) => (piece.cartId === cartId ? { ...piece, cartId: nextCartId } : piece)),
  );

export const freeHeldPieces = (cartId: string) => moveHeldPieces(cartId, NO_CART);
