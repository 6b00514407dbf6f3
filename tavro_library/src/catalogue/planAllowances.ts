import type { OfferAllowance } from '../foundation/calls/productManagement';
import type { Translate } from '../foundation/configuration/libraryConfig';
import {
  getAllowanceDisplayValue,
  getUnitLabel,
  isUnlimitedValue,
} from '../foundation/helpers/allowanceUnits';
import { getCharacteristicValue } from '../foundation/helpers/entries';
import { ProductTagEnum } from '../foundation/values/internal/offers';

/** An allowance is a part of the plan, or an extra beside it. */
export const isInPlan = ({ characteristics }: Pick<OfferAllowance, 'characteristics'>) =>
  characteristics?.some(
    ({ name, value }) =>
      name === 'productTag' && value?.split('|').includes(ProductTagEnum.IN_PLAN),
  ) ?? false;

/** An amount as the customer reads it; a text only where there is no number, as without a limit. */
export interface PlanValue {
  value: number | string;
  /** Translated. */
  unitType: string;
}

export function getPlanValue(
  { unit, allowance, packageType }: OfferAllowance,
  translate: Translate,
): PlanValue {
  const amount = [allowance, packageType].find((each) => String(each ?? '')) ?? '';
  const number = amount === '' ? NaN : Number(amount);
  return {
    value: Number.isNaN(number) ? amount : getAllowanceDisplayValue(unit ?? '', number),
    unitType: getUnitLabel(unit, translate),
  };
}

/** For comparing amounts: without a limit is more than any number. */
export function getAmountSize(value: number | string) {
  if (isUnlimitedValue(value)) return Number.MAX_VALUE;
  return Number(value) || 0;
}

/** What the catalogue calls the allowances that a plan is chosen by. */
export const getAllowanceCategory = ({ characteristics }: OfferAllowance) =>
  getCharacteristicValue('CFSS', characteristics);
