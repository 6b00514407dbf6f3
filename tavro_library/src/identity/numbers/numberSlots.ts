import { useEffect, useState } from 'react';
import type { MsisdnInfo, ShopBasketOperations } from '../../catalogue/shopBasketOperations';
import type { NumberSelectionItem } from '../../checkout/checkoutSteps';
import type { CheckoutSummary, NumberToSelect } from '../../checkout/checkoutSummary';
import { reserveResource } from '../../foundation/calls/resource';
import { raise } from '../../foundation/requests/raise';
import { requireAnswer } from '../../foundation/requests/requireAnswer';
import type { DonorOperator } from './donorOperators';

type AttachNumber = Pick<ShopBasketOperations, 'updateBasketWithMsisdn'>;

/** A SIM that still needs its number. */
export const openSlot = ({ itemId, categoryId, name }: NumberSelectionItem): NumberToSelect => ({
  id: itemId,
  name,
  relatedCategoryId: categoryId,
  isNewNumber: false,
  phoneNumber: '',
  group: '',
  operator: '',
  categoryName: '',
});

/** Tells which SIM gets which number. */
export const describeChoice = ({ id, phoneNumber }: NumberToSelect) => `${id}/${phoneNumber}`;

/** Takes the place of what was chosen for the same SIM. */
export const putNumber = (slots: readonly NumberToSelect[], slot: NumberToSelect) =>
  slots.map((each) => (each.id === slot.id ? slot : each));

/**
 * Says, at any later moment, whether a number is still the one that was chosen last for its SIM, on a
 * page that nobody has left.
 */
export function useLastChoice() {
  const [choices] = useState(() => new Map<string, string>());
  useEffect(() => () => choices.clear(), [choices]);
  return ({ id, phoneNumber }: NumberToSelect) => {
    choices.set(id, phoneNumber);
    return () => choices.get(id) === phoneNumber;
  };
}

const attach = ({ updateBasketWithMsisdn }: AttachNumber, info: MsisdnInfo) =>
  new Promise<void>((resolve, reject) => updateBasketWithMsisdn(info, resolve, reject));

/**
 * Keeps a new number for the buyer, then gives it to its SIM. Rejects when either fails, or when the SIM
 * was to get another one meanwhile.
 */
export async function reserveNumber(
  basket: AttachNumber,
  { id, group, relatedCategoryId, phoneNumber, type = '', category = '' }: NumberToSelect,
  isLastChoice: () => boolean,
) {
  if (!id || !group || !relatedCategoryId) return raise();
  await requireAnswer(reserveResource({ phoneNumber, type, category }));
  if (!isLastChoice()) return raise();
  return attach(basket, {
    cartItemMsisdn: id,
    msisdnNumber: phoneNumber,
    msisdnProductId: group,
    categoryId: relatedCategoryId,
  });
}

/** Gives a SIM the number that comes from another operator. */
export const bringNumber = (
  basket: AttachNumber,
  { id, relatedCategoryId, phoneNumber }: NumberToSelect,
  operatorInfo: DonorOperator,
) =>
  attach(basket, {
    cartItemMsisdn: id,
    msisdnNumber: phoneNumber,
    msisdnProductId: operatorInfo.id,
    categoryId: relatedCategoryId,
    operatorInfo,
  });

/** What the buyer has chosen for a SIM before. */
export const findKeptNumber = (
  summary: Pick<CheckoutSummary, 'numberSelectionDetails'> | undefined,
  slot: Pick<NumberToSelect, 'id'> | undefined,
) => summary?.numberSelectionDetails?.selectedNumbers.find(({ id }) => id === slot?.id);
