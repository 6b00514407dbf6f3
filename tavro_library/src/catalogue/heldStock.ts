import { getConfigs } from '../foundation/configuration/configs';
import { createWriteQueue } from '../foundation/writeQueue';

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

const KEY = 'HELD_STOCK';
const DAY = 86_400_000;

/** What a storage can't give isn't held. */
async function readStored(): Promise<StoredPiece[]> {
  const stored = await getConfigs()
    .localStorage.get(KEY)
    .catch(() => undefined);
  const pieces = Array.isArray(stored) ? (stored as StoredPiece[]) : [];
  return pieces.filter(({ askedAt }) => Date.now() - askedAt < DAY);
}

const isSame = (one: HeldPiece, other: HeldPiece) =>
  one.cartId === other.cartId &&
  one.locationId === other.locationId &&
  one.itemCode === other.itemCode;

const queueWrite = createWriteQueue();

const replacePiece = (piece: HeldPiece, next: StoredPiece[]) =>
  queueWrite(async () => {
    const others = (await readStored()).filter((each) => !isSame(each, piece));
    await getConfigs().localStorage.set(KEY, [...others, ...next]);
  }).catch(() => {});

/**
 * What was put aside for a cart, or may have been. It is stored: a checkout can be taken up again after
 * a restart.
 */
export const listHeldPieces = async (cartId: string) =>
  (await readStored()).filter((piece) => piece.cartId === cartId);

export const findHeldPiece = async (piece: HeldPiece) =>
  (await readStored()).find((each) => isSame(each, piece));

export const noteHeldPiece = (piece: HeldPiece, isCertain: boolean) =>
  replacePiece(piece, [{ ...piece, isCertain, askedAt: Date.now() }]);

export const forgetHeldPiece = (piece: HeldPiece) => replacePiece(piece, []);
