/*
 * Lets the recipient of a line identify themselves, lists the transfers offered to them, and
 * accepts or declines one by its id. The list, the steps and the identification come from
 * useLineRequests; the error flags, the question before declining and the closing screen are kept
 * here. Identification has to come first, because later checks ask the back end again with the
 * identity held in the steps. Accepting and declining both use that check to tell an offer that is
 * gone from a plain failure.
 */
import { useState } from 'react';
import {
  createOwnerTransferShoppingCart,
  fetchOwnerTransferRequestsByRecipient,
  updateOwnerTransferRequest,
} from '../foundation/calls/subscriptionManagement';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import type { LoadingCallbacks } from '../foundation/holders/useLoadingCallbacks';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { carryOut, type ChangeOutcome } from '../foundation/requests/carryOut';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useRequest } from '../foundation/useRequest';
import { BasketTypeEnum } from '../foundation/values/basket';
import { mapOwnershipTransferRequests } from './ownershipTransferRequests';
import { useLineRequests } from './useLineRequests';

/** What went wrong last; at most one of them. */
export interface TooRequestsErrors {
  requestError?: boolean;
  /**
   * The identification got an answer, but the list in it was empty; a lookup without a result sets
   * requestError instead.
   */
  noOpenTooRequests?: boolean;
  errorAccepting?: boolean;
  /** It was accepted too late, which no other try mends. */
  requestExpired?: boolean;
  /** It isn't offered any more, as after an answer from another phone. */
  requestClosed?: boolean;
  errorDeclining?: boolean;
  /** Whether it was declined can't be told yet; another try looks first. */
  decliningUnclear?: boolean;
}

export interface NewOwnerIdentification {
  idNumber: string;
  /** "1" for a national id, "2" for a residence permit. */
  idNumberType: string;
}

/** The new owner of a line says who they are, and takes or declines what is offered to them. */
export function useTransferOwnershipActivation({
  navigateBackCallback,
  ...callbacks
}: LoadingCallbacks & { navigateBackCallback: () => void }) {
  const { isTvr6132Enabled } = useFeatureTogglesContext();
  // Every update passes a whole new object rather than merging, which is what keeps two errors
  // from being set together.
  const [errors, setErrors] = useState<TooRequestsErrors>({});
  // Doubles as the open state of the confirmation: empty means closed, an id means that transfer
  // is being asked about.
  const [idToDecline, setIdToDecline] = useState('');
  const [isShowingTerminationScreen, setIsShowingTerminationScreen] = useState(false);
  const refusal = useRequest<ChangeOutcome<unknown>>();
  const oneRefusal = useOneAtATime();
  const { requests, findRequest, findRequests, showNumbers, acceptRequest, steps } =
    useLineRequests({
      ...callbacks,
      cartType: BasketTypeEnum.ACTIVATION,
      navigateBackCallback,
      isBusy: refusal.status === RequestStatusEnum.InProgress,
    });

  // A missing request or date gives an invalid date, whose time is NaN; NaN < Date.now() is false,
  // so an unknown date counts as not expired.
  const hasExpired = (id: string) =>
    new Date(findRequest(id)?.expirationDate ?? '').getTime() < Date.now();

  const fetchRequests = (owner: NewOwnerIdentification) =>
    requireAnswer(fetchOwnerTransferRequestsByRecipient(owner));

  // Fetches the list afresh instead of reading the one on screen, which may be out of date. A
  // transfer that is absent and one listed as "canceled" both count as no longer offered; a failed
  // fetch rejects, and the caller has to deal with that.
  const isStillOffered = async (id: string) => {
    const { idNumber, idNumberType = '' } = steps.identificationForm;
    const open = await fetchRequests({ idNumber, idNumberType });
    return open.some((request) => request.id === id && request.state !== 'canceled');
  };

  const decline = (id: string) =>
    refusal.run(
      () =>
        carryOut({
          id: `transfer/${id}`,
          send: () => updateOwnerTransferRequest(id, { state: 'canceled' }),
          // An empty object means the change is seen to be made, undefined that it isn't: a
          // transfer still in the list gives undefined, one that is gone or "canceled" gives {}.
          look: async () => ((await isStillOffered(id)) ? undefined : {}),
        }),
      (result) => {
        // The question closes whatever the outcome, and only now, so it stays open while the
        // request runs. A missing result falls into errorDeclining.
        setIdToDecline('');
        if (result?.outcome === 'unknown') setErrors({ decliningUnclear: true });
        else if (result?.outcome !== 'done') setErrors({ errorDeclining: true });
        // Another phone may have accepted it.
        else if (result.refusal) setErrors({ requestClosed: true });
        else setIsShowingTerminationScreen(true);
      },
    );

  return {
    ...steps,

    onConfirmIdentification: async (owner: NewOwnerIdentification) => {
      await findRequests(
        async () => mapOwnershipTransferRequests(await fetchRequests(owner), new Date()),
        (found) => {
          if (found?.length) showNumbers();
          else setErrors(found ? { noOpenTooRequests: true } : { requestError: true });
        },
      );
    },
    tooRequests: { data: requests },

    onConfirmRequest: (id: string) => {
      // Carries the finding from the first callback to the second. It is local to the call, so
      // each attempt starts with false.
      let requestClosed = false;
      return acceptRequest(
        id,
        async () => {
          const accepted = await (isTvr6132Enabled
            ? createOwnerTransferShoppingCart(id)
            : updateOwnerTransferRequest(id, { state: 'new_activation' }));
          // The check runs only after a refused acceptance. If the check itself fails, the catch
          // takes the transfer as still offered, so the user sees errorAccepting and isn't told
          // that it is closed.
          if (accepted.status === ResponseStatusEnum.ERROR)
            requestClosed = !(await isStillOffered(id).catch(() => true));
          return accepted;
        },
        () => {
          // Expiry is looked at first: a transfer that is both past its date and no longer listed
          // is reported as expired, not as closed.
          if (hasExpired(id)) setErrors({ requestExpired: true });
          else setErrors(requestClosed ? { requestClosed } : { errorAccepting: true });
        },
      );
    },

    onDeclineRequest: setIdToDecline,
    cancellationConfirmationModal: {
      isOpen: idToDecline !== '',
      /** The line that is declined. */
      number: findRequest(idToDecline)?.requesterNumber ?? '',
      onClose: () => setIdToDecline(''),
      onConfirm: () => oneRefusal(() => decline(idToDecline)),
    },
    isShowingTerminationScreen,
    handleCloseTerminationScreen: () => setIsShowingTerminationScreen(false),

    tooRequestsErrors: errors,
    // Leaves the list only when the transfer was closed; after the other errors the user stays on
    // the same step. The flag has to be read before the errors are cleared.
    handleResetTooErrors: () => {
      // What was found before is out of date.
      if (errors.requestClosed) steps.onGoBackStep();
      setErrors({});
    },
  };
}
