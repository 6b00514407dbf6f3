import { CurrencyEnum } from '../foundation/values/currency';

/** How far a recharge by voucher has come. The recharge compares the steps by number. */
export enum VoucherRechargeStepEnum {
  WAITING,
  VALIDATED,
  CREATE_BASKET,
  UPDATE_PAYMENT_METHOD,
  CREATE_PAYMENT,
  SUBMIT_PAYMENT,
  DONE,
  ERROR,
}

export const EMPTY_DOVI_VOUCHER = {
  code: '',
  id: '',
  productOfferId: '',
  amount: 0,
  unit: CurrencyEnum.SAR,
  isValid: false,
};

export const EMPTY_FIXED_AMOUNT = { id: '', value: '', label: '' };

export const EMPTY_VARIABLE_AMOUNT = { id: '', value: '', isFocused: false };

/** An amount without superfluous zeros: "50.00" becomes "50". */
export const normalizeAmountText = (text: string) => String(Number.parseFloat(text));
