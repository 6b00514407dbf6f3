import { getSecret, removeSecret, setSecret } from '../../platform/secureStorage';

const KEY = 'paidESim';

const ignoreFailure = () => undefined;

/**
 * The code of a first eSIM stands on the result of its checkout alone, and nobody signs in without it.
 * So the next start brings that page back, until it was left by its own buttons.
 */
export const keepPaidESim = (cartId: string) => setSecret(KEY, cartId).catch(ignoreFailure);

/** The cart that it was bought with. */
export const findPaidESim = () => getSecret(KEY).catch(ignoreFailure);

/** Another purchase may have ended meanwhile, whose way out leaves this one as it is. */
export async function forgetPaidESim(cartId: string) {
  if ((await findPaidESim()) === cartId) await removeSecret(KEY).catch(ignoreFailure);
}
