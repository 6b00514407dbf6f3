import { ActionButtonIdEnum, type PlanActionButton } from 'tavro_library';

/** Room in a row of actions; the others move behind "more". */
export const numberOfActions = 3;

type Actions = readonly PlanActionButton[];

const { ExtendPlan, RenewNow, SendBenefits } = ActionButtonIdEnum;

/** Back ends may offer these, but the app can't carry them out yet. */
const UNKNOWN_ACTIONS: readonly ActionButtonIdEnum[] = [ExtendPlan, RenewNow, SendBenefits];

export const leaveOutUnknownActions = (actions?: Actions) =>
  actions?.filter(({ id }) => !UNKNOWN_ACTIONS.includes(id));

const hasDetails = (actions: Actions) =>
  actions.some(({ id }) => id === ActionButtonIdEnum.Details);

/** Adds the details where they find room in the row. */
export const checkActionsLength = (
  actions: Actions = [],
  limit: number,
  details: PlanActionButton,
): Actions => (actions.length < limit && !hasDetails(actions) ? [...actions, details] : actions);

/** What finds no room in the row; the details come first. */
export function mapMoreActions(
  actions: Actions = [],
  limit: number,
  details: PlanActionButton,
  shouldAddDetails: boolean,
): Actions {
  if (actions.length < limit || hasDetails(actions)) return [];
  return [...(shouldAddDetails ? [details] : []), ...actions.slice(limit)];
}
