/*
 * Checks how a row of three actions is split from what goes behind "more". Each case of the table
 * passes its actions through checkActionsLength first and hands the result to mapMoreActions, so
 * the details are seen to land in one place only.
 */
import { ActionButtonIdEnum as Id, type PlanActionButton } from 'tavro_library';
import { checkActionsLength, mapMoreActions, numberOfActions } from './actionLists';

const toAction = (id: Id): PlanActionButton => ({ id, label: id, isActive: true });
const details = toAction(Id.Details);
const four = [Id.UpgradeDowngrade, Id.AutoRenew, Id.SharePlan, Id.Play];

test.each([
  [[], ['details'], []],
  [four.slice(0, 2), ['upgradeDowngrade', 'autoRenew', 'details'], []],
  [four.slice(0, 3), ['upgradeDowngrade', 'autoRenew', 'sharePlan'], ['details']],
  [four, ['upgradeDowngrade', 'autoRenew', 'sharePlan'], ['details', 'play']],
])('%j with details: %j in the row, %j behind "more"', (ids, row, more) => {
  // Two actions leave a third place for the details; mapMoreActions then finds them in the row and
  // returns nothing.
  const buttons = checkActionsLength(ids.map(toAction), numberOfActions, details);
  expect(buttons.slice(0, numberOfActions).map(({ id }) => id)).toEqual(row);
  expect(mapMoreActions(buttons, numberOfActions, details, true).map(({ id }) => id)).toEqual(more);
});

test('without details, only what finds no room is behind "more"', () => {
  const getMore = (ids: Id[]) => mapMoreActions(ids.map(toAction), numberOfActions, details, false);
  expect(getMore(four.slice(0, 3))).toEqual([]);
  expect(getMore(four)).toEqual([toAction(Id.Play)]);
});
