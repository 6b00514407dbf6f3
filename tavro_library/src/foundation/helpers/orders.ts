/*
 * Reads an order's related entities and writes its amounts. findRelatedEntity picks the entity,
 * and getEntityDetailValue takes its result as it is, found or not, so the two can be chained
 * without a check between them.
 */
import type { Translate } from '../configuration/libraryConfig';
import { findEnumValue } from '../values/findEnumValue';
import {
  type EntityDetailNameEnum,
  OrderSearchFieldEnum,
  type RelatedPartyTypeEnum,
} from '../values/internal/orders';
import { getCharacteristicValue, type NamedValue } from './entries';
import { CurrencyHelper } from './money';

/** Whom or what an order concerns. */
export interface OrderRelatedEntity {
  type?: string;
  name?: string;
  /** The number of a line or the id of an account. */
  reference?: string;
  entity?: { entityDetails?: readonly NamedValue[] };
}

export const toOrderSearchField = (name?: string) => findEnumValue(OrderSearchFieldEnum, name);

/**
 * Gives the first match in list order. Without a name the type alone decides, so pass one where an
 * order may have several entities of a type, as a shop and a shipping address are both of type
 * 'Place'.
 */
export const findRelatedEntity = <Entity extends OrderRelatedEntity>(
  order: { relatedEntities?: readonly Entity[] },
  type: `${RelatedPartyTypeEnum}`,
  name?: string,
): Entity | undefined =>
  order.relatedEntities?.find(
    (entity) => entity.type === type && (name === undefined || entity.name === name),
  );

export const getEntityDetailValue = (
  detail: `${EntityDetailNameEnum}`,
  relatedEntity?: OrderRelatedEntity,
) => getCharacteristicValue(detail, relatedEntity?.entity?.entityDetails);

/** The amount stays as the server wrote it. */
export const formatAmountWithCurrency = (
  { amount, units }: { amount: string | number; units?: string },
  translate: Translate,
) => `${CurrencyHelper.getTranslatedUnit(units, translate, amount)} ${amount}`;
