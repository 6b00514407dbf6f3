/*
 * Runs a table of partial items through checkIfItemCanExpand, covering data, calls, messages and a
 * type without a rule of its own.
 */
import { CallType, type UsageHistoryItem } from 'tavro_library';
import { checkIfItemCanExpand } from './itemLooks';

const plan = { id: 'A' };
const destination = { destinationPhoneNumber: '966500000001', destinationCountry: 'To KSA' };
/**
 * Without a duration the field stays undefined, which lets a case test the call type and plans
 * alone.
 */
const call = (callType: CallType, duration?: string) => ({
  voice: { callType, duration, isRoaming: false },
});

test.each<[string, Partial<UsageHistoryItem>, boolean]>([
  ['DATA', destination, false],
  ['DATA', { associatedPlans: [plan] }, true],
  ['VOICE', { ...call(CallType.IN), associatedPlans: [plan] }, false],
  ['VOICE', { ...call(CallType.OUT), associatedPlans: [plan] }, true],
  ['VOICE', call(CallType.IN, '05s'), true],
  ['SMS', { destinationPhoneNumber: '966500000001' }, false],
  ['SMS', destination, true],
  ['MMS', { ...destination, associatedPlans: [plan] }, false],
])('%s with %j can be opened: %s', (type, details, canExpand) => {
  // Details are spread last, so a case's own plans replace the empty list.
  const item = { type, typeLabel: '', time: '', date: '', associatedPlans: [], ...details };
  expect(checkIfItemCanExpand(item)).toBe(canExpand);
});
