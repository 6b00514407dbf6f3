/*
 * Lets a person identify themselves, see the reactivation requests for their number and accept
 * one. The steps and the requests come from `useLineRequests`; this hook supplies the calls to the
 * back end and records in `errors` what went wrong.
 */
import { useState } from 'react';
import { IdTypeEnum } from '../checkout/identityRules';
import {
  fetchReactivationSubscription,
  updateReactivationState,
} from '../foundation/calls/subscriptionManagement';
import type { LoadingCallbacks } from '../foundation/holders/useLoadingCallbacks';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { BasketTypeEnum } from '../foundation/values/basket';
import { useLineRequests } from '../lines/useLineRequests';
import { mapReactivationRequests } from './reactivation';

/** What went wrong last; at most one of them. */
export interface ReactivationSubscriptionsErrors {
  requestError?: boolean;
  noOpenReactivationRequests?: boolean;
  errorAccepting?: boolean;
}

const ACCEPTED_ID_TYPES = [IdTypeEnum.SAUDI, IdTypeEnum.IQAMA];

/** Who had a number says who they are, and takes it back. */
export function useReactivationSubscriptions({
  navigateBackCallback,
  ...callbacks
}: LoadingCallbacks & { navigateBackCallback: () => void }) {
  // Each write replaces the whole object instead of merging, which is what keeps two errors from
  // being set at once.
  const [errors, setErrors] = useState<ReactivationSubscriptionsErrors>({});
  const { requests, findRequests, showNumbers, acceptRequest, steps } = useLineRequests({
    ...callbacks,
    cartType: BasketTypeEnum.REACTIVATION,
    limitedAcceptedIdTypes: ACCEPTED_ID_TYPES,
    navigateBackCallback,
  });

  return {
    ...steps,
    reactivationSubscriptionsRequests: { data: requests },
    reactivationSubscriptionsReqErrors: errors,
    handleResetTooErrors: () => setErrors({}),

    /** That there is nothing to take back is told on the next step. */
    onConfirmIdentification: async (person: { msisdn: string; idNumber: string }) => {
      await findRequests(
        async () =>
          mapReactivationRequests(
            await requireAnswer(fetchReactivationSubscription(person)),
            new Date(),
          ),
        (found) => {
          // Undefined means that the lookup failed: the person stays on this step with
          // `requestError`. An empty list is an answer, so the numbers step opens and
          // `noOpenReactivationRequests` is set for it.
          if (found) showNumbers();
          if (!found) setErrors({ requestError: true });
          else if (found.length === 0) setErrors({ noOpenReactivationRequests: true });
        },
      );
    },
    // Accepting moves the request to the state 'new_activation'; the last callback records a
    // failure as `errorAccepting`.
    onConfirmRequest: ({ id }: { id: string }) =>
      acceptRequest(
        id,
        () => updateReactivationState({ id, state: 'new_activation' }),
        () => setErrors({ errorAccepting: true }),
      ),
  };
}
