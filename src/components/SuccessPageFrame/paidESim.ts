import { getSecret, removeSecret, setSecret } from '../../platform/secureStorage';

const KEY = 'paidESim';

const ignoreFailure = () => undefined;

/** The carts that they were bought with, the one whose page was shown last at the end. */
export async function listPaidESims(): Promise<string[]> {
  const cartIds = await getSecret(KEY).catch(ignoreFailure);
  return cartIds ? cartIds.split(',') : [];
}

const store = (cartIds: readonly string[]) =>
  (cartIds.length > 0 ? setSecret(KEY, cartIds.join(',')) : removeSecret(KEY)).catch(ignoreFailure);

const listOthers = async (cartId: string) =>
  (await listPaidESims()).filter((other) => other !== cartId);

/**
 * But for an account's admin, the code of a new eSIM stands on the result of its checkout alone. So the
 * next start brings that page back, until the code was seen and the page left by its own buttons.
 */
export const keepPaidESim = async (cartId: string) =>
  store([...(await listOthers(cartId)), cartId]);

/** Another purchase may have ended meanwhile, whose way out leaves this one as it is. */
export const forgetPaidESim = async (cartId: string) => store(await listOthers(cartId));
