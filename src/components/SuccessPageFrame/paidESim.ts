import { getSecret, removeSecret, setSecret } from '../../platform/secureStorage';

const KEY = 'paidESim';

const ignoreFailure = () => undefined;

/**
 * The code of a first eSIM stands on the result of its checkout alone, and nobody signs in without it.
 * So the next start brings that page back, until it was left by its own buttons.
 */
export const keepPaidESim = (cartId: string) => setSecret(KEY, cartId).catch(ignoreFailure);

export const forgetPaidESim = () => removeSecret(KEY).catch(ignoreFailure);

/** The cart that it was bought with. */
export const findPaidESim = () => getSecret(KEY).catch(ignoreFailure);
