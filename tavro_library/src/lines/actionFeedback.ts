import type { ActionFeedbackTypeEnum } from '../foundation/values/accounts';

/** The error code of a change of what lines share that can't be made, or not now. */
export const SHARING_REFUSED = 'SUM-E012';

/** What came of a change of what lines share. */
export interface ActionFeedback {
  shouldShowFeedback: true;
  type: ActionFeedbackTypeEnum;
  title?: string;
  description?: string;
  /** To be called once the feedback is closed. */
  dismissAction?: () => void;
}
