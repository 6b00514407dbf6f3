import { createModel, lineByNumber, personByNumber } from './model';
import { catchUp, placeOrder } from './orders';
import type { Change } from './records/orders';

test('a removed line leaves a number that its last owner can have back', () => {
  const now = new Date();
  const model = createModel(now);
  const msisdn = '966500000002';
  const line = lineByNumber(model, msisdn);
  const person = personByNumber(model, msisdn);
  if (!line || !person) throw new Error('Nobody has this number');
  const { accountId } = line;
  const order = (change: Change) => {
    placeOrder(model, now, { accountId, msisdn, type: '', items: [], changes: [change] });
    catchUp(model, new Date(now.getTime() + 60_000));
    return model.terminatedNumbers.filter((number) => number.msisdn === msisdn);
  };
  expect(order({ kind: 'removal', lineId: line.id })).toEqual([
    { msisdn, accountId, idNumber: person.identity.id },
  ]);
  expect(order({ kind: 'line', line, person })).toEqual([]);
});
