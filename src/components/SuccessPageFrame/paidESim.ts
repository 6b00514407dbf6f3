import { createWriteQueue } from 'tavro_library';
import { getSecret, removeSecret, setSecret } from '../../platform/secureStorage';

export interface PaidESim {
  /** That it was bought with. */
  cartId: string;
  /** Nobody else sees it. Empty for who bought it without being known. */
  buyerId: string;
  /** Its code was on the screen. It is still there for who closed the app to type it in elsewhere. */
  isSeen: boolean;
}

const KEY = 'paidESim';
const SEEN = 'seen';

const ignoreFailure = () => undefined;

/** Those of a buyer, the one whose page was shown last at the end. */
export const listPaidESims = async (buyerId: string) =>
  (await readPaidESims()).filter((eSim) => !eSim.buyerId || eSim.buyerId === buyerId);

async function readPaidESims(): Promise<PaidESim[]> {
  const stored = await getSecret(KEY).catch(ignoreFailure);
  return (stored ? stored.split(',') : []).map((entry) => {
    const [cartId = '', buyerId = '', mark] = entry.split('/');
    return { cartId, buyerId, isSeen: mark === SEEN };
  });
}

type Change = (last?: PaidESim) => PaidESim | undefined;

async function write(cartId: string, change: Change) {
  const eSims = await readPaidESims();
  const changed = change(eSims.find((eSim) => eSim.cartId === cartId));
  const next = [...eSims.filter((eSim) => eSim.cartId !== cartId), ...(changed ? [changed] : [])];
  const stored = next.map((eSim) => [eSim.cartId, eSim.buyerId, eSim.isSeen ? SEEN : ''].join('/'));
  await (next.length > 0 ? setSecret(KEY, stored.join(',')) : removeSecret(KEY)).catch(
    ignoreFailure,
  );
}

const queueWrite = createWriteQueue();
const replace = (cartId: string, change: Change) => queueWrite(() => write(cartId, change));

/**
 * But for an account's admin, the code of a new eSIM stands on the result of its checkout alone. So the
 * next start brings that page back, until the code was seen and the page left by its own buttons.
 */
export const keepPaidESim = (cartId: string, buyerId: string) =>
  replace(cartId, (last) => ({ cartId, buyerId, isSeen: last?.isSeen ?? false }));

export const noteSeenESim = (cartId: string) =>
  replace(cartId, (last) => last && { ...last, isSeen: true });

export const isSeenESim = async (cartId: string) =>
  (await readPaidESims()).some((eSim) => eSim.cartId === cartId && eSim.isSeen);

/** Another purchase may have ended meanwhile, whose way out leaves this one as it is. */
export const forgetPaidESim = (cartId: string) => replace(cartId, () => undefined);
