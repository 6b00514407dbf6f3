import { ErrorBoundary } from '../ErrorBoundary/ErrorBoundary';
import { FailurePage } from '../ErrorBoundary/FailurePage';
import { later } from '../ErrorBoundary/later';
import type { PlanActionPopUpProps } from './PlanActionPopUp';

/** With all that buys and orders, which the row of actions doesn't need. */
const PlanActionPopUp = later(() =>
  import('./PlanActionPopUp').then(({ PlanActionPopUp: ActionPopUp }) => ActionPopUp),
);

export const PlanActionQuestion = (props: PlanActionPopUpProps) => (
  <ErrorBoundary
    fallback={(resetError) =>
      props.isOpen && <FailurePage onTryAgain={resetError} onClose={props.onClose} />
    }
  >
    <PlanActionPopUp {...props} />
  </ErrorBoundary>
);
