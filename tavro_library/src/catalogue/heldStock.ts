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
  (await stored.read()).filter((piece) => piece.cartId === cartId);

export const findHeldPiece = async (piece: HeldPiece) =>
  (await stored.read()).find((each) => isSame(each, piece));

export const noteHeldPiece = (piece: HeldPiece, isCertain: boolean) =>
  replacePiece(piece, [{ ...piece, isCertain, askedAt: Date.now() }]);

export const forgetHeldPiece = (piece: HeldPiece) => replacePiece(piece, []);

/** Where another cart takes the place of one: the back end doesn't note for which it keeps them. */
export const moveHeldPieces = (cartId: string, nextCartId: string) =>
  stored.change((pieces) =>
    pieces.map((piece) => (piece.cartId === cartId ? { ...piece, cartId: nextCartId } : piece)),
  );
