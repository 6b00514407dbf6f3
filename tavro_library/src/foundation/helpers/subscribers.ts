/*
 * Names the status of a line for display and finds the line of an order that still waits for its
 * first sign-in. The sign-in state is compared as text, so only "false" counts as signed out, not
 * a boolean.
 */
import type { Translate } from '../configuration/libraryConfig';
import { EntityDetailNameEnum, RelatedPartyTypeEnum } from '../values/internal/orders';
import { ProductStatus } from '../values/plans';
import { getEntityDetailValue, type OrderRelatedEntity } from './orders';

const STATUS_LABELS: Partial<Record<string, string>> = {
  [ProductStatus.ACTIVE]: 'manage.account.numberStatus.active',
  [ProductStatus.PRE_ACTIVE]: 'manage.account.numberStatus.pending',
};

/**
 * A status other than the two listed gives an empty text without asking the translator.
 */
export function numberStatusLabel(status: string, translate: Translate) {
  const label = STATUS_LABELS[status];
  return label ? translate(label) : '';
}

/** The line of an order, while nobody has signed in with it yet. */
export const findLoggedOutSubscriber = <Entity extends OrderRelatedEntity>(
  relatedEntities: readonly Entity[],
  reference: string,
) =>
  relatedEntities.find(
    (entity) =>
      entity.type === RelatedPartyTypeEnum.Subscriber &&
      entity.reference === reference &&
      getEntityDetailValue(EntityDetailNameEnum.LoggedIn, entity) === 'false',
  );
