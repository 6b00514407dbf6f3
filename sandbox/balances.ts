import type { Line } from './model';

/** Money that a line may spend, as the calls that change it name it. */
export type Balance = 'wallet' | 'paygo-local' | 'paygo-roaming';

/**
 * Each balance has a product that tells about the line's access: the two for use without a plan
 * grant it, the one for the account's wallet takes it away.
 */
const PRODUCTS: Record<Balance, { id: string; grantsAccess: boolean }> = {
  wallet: { id: 'SRV110005158', grantsAccess: false },
  'paygo-local': { id: 'SRV1004138', grantsAccess: true },
  'paygo-roaming': { id: 'SRV1004140', grantsAccess: true },
};

export const isBalance = (name: string | undefined): name is Balance =>
  name !== undefined && name in PRODUCTS;

export const balanceProductId = (balance: Balance) => PRODUCTS[balance].id;

/** Ids of the balance products that the line has. */
export const balanceProductsOf = ({ balances }: Line) =>
  Object.entries(PRODUCTS)
    .filter(([balance, { grantsAccess }]) => balances.includes(balance as Balance) === grantsAccess)
    .map(([, { id }]) => id);
