import type { Translate } from '../configuration/libraryConfig';
import { findEnumValue } from '../values/findEnumValue';
import {
  type EntityDetailNameEnum,
  OrderSearchFieldEnum,
  type RelatedPartyTypeEnum,
} from '../values/internal/orders';
import { getCharacteristicValue } from './entries';
import { CurrencyHelper } from './money';

interface RelatedEntity {
  type?: string;
  name?: string;
  entity?: { entityDetails?: readonly { name?: string; value?: string }[] };
}

export const toOrderSearchField = (name?: string) => findEnumValue(OrderSearchFieldEnum, name);

export const findRelatedEntity = <Entity extends RelatedEntity>(
  order: { relatedEntities?: readonly Entity[] },
  type: `${RelatedPartyTypeEnum}`,
  name?: string,
): Entity | undefined =>
  order.relatedEntities?.find(
    (entity) => entity.type === type && (name === undefined || entity.name === name),
  );

export const getEntityDetailValue = (
  detail: `${EntityDetailNameEnum}`,
  relatedEntity?: RelatedEntity,
) => getCharacteristicValue(detail, relatedEntity?.entity?.entityDetails);

export const isEmptyObject = (record: object) => Object.keys(record).length === 0;

/** The amount stays as the server wrote it. */
export const formatAmountWithCurrency = (
  { amount, units }: { amount: string | number; units?: string },
  translate: Translate,
) => `${CurrencyHelper.getTranslatedUnit(units, translate)} ${amount}`;
