import { BucketTypeServerEnum, ManageBalanceOptionsId } from 'tavro_library';
import type { Balance, Line } from './records/people';

/**
 * Each balance has a product that tells about the line's access: the two for use without a plan
 * grant it, the one for the account's wallet takes it away.
 */
const PRODUCTS: Record<Balance, { id: string; grantsAccess: boolean }> = {
  [BucketTypeServerEnum.ACCOUNT_BALANCE]: {
    id: ManageBalanceOptionsId.ACCOUNT_BALANCE,
    grantsAccess: false,
  },
  [BucketTypeServerEnum.PAYG_LOCAL]: { id: ManageBalanceOptionsId.PAYG_LOCAL, grantsAccess: true },
  [BucketTypeServerEnum.PAYG_ROAMING]: {
    id: ManageBalanceOptionsId.PAYG_ROAMING,
    grantsAccess: true,
  },
};

export const isBalance = (name: string | undefined): name is Balance =>
  name !== undefined && name in PRODUCTS;

/** Whether a line may pay with the money of its account. */
export const maySpendBalance = ({ balances }: Line) =>
  balances.includes(BucketTypeServerEnum.ACCOUNT_BALANCE);

export const balanceProductId = (balance: Balance) => PRODUCTS[balance].id;

/** Ids of the balance products that the line has. */
export const balanceProductsOf = ({ balances }: Line) => {
  const allowed: string[] = balances;
  return Object.entries(PRODUCTS)
    .filter(([balance, { grantsAccess }]) => allowed.includes(balance) === grantsAccess)
    .map(([, { id }]) => id);
};
