/*
 * Turns a cart item into the change it makes to a service of one line: a new service, one that
 * ends, or one with another list. The line is found by the first related entity of the product;
 * without a line or a matching service there is nothing to change.
 */
import { randomUUID } from 'node:crypto';
import type { ServerCartItem } from 'tavro_library';
import { characteristicOf } from '../carts';
import { lineByNumber } from '../model';
import type { Model } from '../records/model';
import type { Change } from '../records/orders';
import type { LineService } from '../records/people';

/**
 * Empty parts fall out: 'a,,b' gives a and b, and a missing characteristic gives no entries.
 */
const listOf = (item: ServerCartItem, name: string) =>
  (characteristicOf(item, name) ?? '').split(',').filter(Boolean);

const withNewList = (service: LineService, item: ServerCartItem): LineService => ({
  ...service,
  listType: characteristicOf(item, 'ListType') === 'black' ? 'black' : 'white',
  countries: listOf(item, 'CountryList'),
  numbers: listOf(item, 'PhoneNumberList'),
});

/** What an item does to the call control and the barrings of a line. */
export const callControlChangesOf = (model: Model, item: ServerCartItem): Change[] => {
  const { id, relatedEntity } = item.product ?? {};
  const offerId = id ?? '';
  const line = lineByNumber(model, relatedEntity?.[0]?.id ?? '');
  if (!line) return [];
  const change = { kind: 'service' as const, lineId: line.id };
  if (item.action === 'add')
    return [{ ...change, service: { id: `INS-${randomUUID()}`, offerId }, isOn: true }];
  const instanceId = characteristicOf(item, 'offerInstanceId');
  // An instance id decides alone when there is one; the offer id counts only without it.
  const service = line.services?.find((each) =>
    instanceId ? each.id === instanceId : each.offerId === offerId,
  );
  if (!service) return [];
  return item.action === 'delete'
    ? [{ ...change, service, isOn: false }]
    : [{ ...change, service: withNewList(service, item), isOn: true }];
};
