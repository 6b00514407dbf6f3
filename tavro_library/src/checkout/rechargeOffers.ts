import type { ProductOffer } from '../foundation/calls/productManagement';
import { findCharacteristicValue } from '../foundation/helpers/offers';
import { EMPTY_VARIABLE_AMOUNT, normalizeAmountText } from './rechargeSteps';

export interface FixedRechargeAmount {
  /** Of its offer. */
  id: string;
  value: string;
  /** The unit, where the offer names one. */
  label: string;
}

export interface VariableRechargeAmount {
  /** Of the offer that takes any amount; empty when there is none. */
  id: string;
  value: string;
  isFocused: boolean;
  /** Told with each change. */
  invalid?: boolean;
}

const LEAST_AMOUNT = 10;

export const isRechargeAmountValid = (text: string) =>
  /^[1-9]\d*(\.\d*)?$/.test(text) && Number(text) >= LEAST_AMOUNT;

const isRechargeOffer =
  (...types: string[]) =>
  ({ category, prodSpecCharValueUse }: ProductOffer) =>
    category?.[0]?.id === 'RECHARGE' &&
    types.includes(findCharacteristicValue('rechargeType', prodSpecCharValueUse) ?? '');

const findFixedAmount = ({ prodSpecCharValueUse = [] }: ProductOffer) =>
  prodSpecCharValueUse.findLast(({ name }) => name === 'rechargeAmount')
    ?.productSpecCharacteristicValue?.[0];

/** The amounts on offer, from the smallest up, and the offer for any other amount. */
export function buildRechargeAmounts(
  offers: readonly ProductOffer[],
  defaultRechargeValue?: number,
): { fixedAmounts: FixedRechargeAmount[]; variableAmount: VariableRechargeAmount } {
  const amountOffers = offers.filter(isRechargeOffer('Voucherless'));
  const openOffer = amountOffers.findLast((offer) => !findFixedAmount(offer));
  return {
    fixedAmounts: amountOffers
      .flatMap((offer) => {
        const { value = '', unitOfMeasure = '' } = findFixedAmount(offer) ?? {};
        return value
          ? [{ id: offer.id, value: normalizeAmountText(value), label: unitOfMeasure }]
          : [];
      })
      .sort((one, other) => Number(one.value) - Number(other.value)),
    variableAmount: openOffer
      ? {
          ...EMPTY_VARIABLE_AMOUNT,
          id: openOffer.id,
          // What is missing for a purchase may be less than can be recharged.
          value:
            defaultRechargeValue === undefined
              ? ''
              : String(Math.max(defaultRechargeValue, LEAST_AMOUNT)),
        }
      : EMPTY_VARIABLE_AMOUNT,
  };
}

/** The server has two names for it. */
export const findVoucherRechargeOfferId = (offers: readonly ProductOffer[]) =>
  offers.findLast(isRechargeOffer('VoucherBased', 'Voucher Based'))?.id;
