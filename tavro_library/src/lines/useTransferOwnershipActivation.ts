import { useState } from 'react';
import {
  createOwnerTransferShoppingCart,
  fetchOwnerTransferRequestsByRecipient,
  updateOwnerTransferRequest,
} from '../foundation/calls/subscriptionManagement';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import type { LoadingCallbacks } from '../foundation/holders/useLoadingCallbacks';
import { carryOut } from '../foundation/requests/carryOut';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useRequest } from '../foundation/useRequest';
import { BasketTypeEnum } from '../foundation/values/basket';
import { mapOwnershipTransferRequests } from './ownershipTransferRequests';
import { useLineRequests } from './useLineRequests';

/** What went wrong last; at most one of them. */
export interface TooRequestsErrors {
  requestError?: boolean;
  noOpenTooRequests?: boolean;
  errorAccepting?: boolean;
  /** It was accepted too late, which no other try mends. */
  requestExpired?: boolean;
  errorDeclining?: boolean;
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
  const [errors, setErrors] = useState<TooRequestsErrors>({});
  const [idToDecline, setIdToDecline] = useState('');
  const [isShowingTerminationScreen, setIsShowingTerminationScreen] = useState(false);
  const refusal = useRequest<true>();
  const { requests, findRequest, findRequests, showNumbers, acceptRequest, steps } =
    useLineRequests({
      ...callbacks,
      cartType: BasketTypeEnum.ACTIVATION,
      navigateBackCallback,
      isBusy: refusal.status === RequestStatusEnum.InProgress,
    });

  const hasExpired = (id: string) =>
    new Date(findRequest(id)?.expirationDate ?? '').getTime() < Date.now();

  const fetchRequests = (owner: NewOwnerIdentification) =>
    requireAnswer(fetchOwnerTransferRequestsByRecipient(owner));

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

    onConfirmRequest: (id: string) =>
      acceptRequest(
        id,
        () =>
          isTvr6132Enabled
            ? createOwnerTransferShoppingCart(id)
            : updateOwnerTransferRequest(id, { state: 'new_activation' }),
        () => setErrors(hasExpired(id) ? { requestExpired: true } : { errorAccepting: true }),
      ),

    onDeclineRequest: setIdToDecline,
    cancellationConfirmationModal: {
      isOpen: idToDecline !== '',
      /** The line that is declined. */
      number: findRequest(idToDecline)?.requesterNumber ?? '',
      onClose: () => setIdToDecline(''),
      onConfirm: async () => {
        const { idNumber, idNumberType = '' } = steps.identificationForm;
        await refusal.run(
          async () => {
            const { outcome } = await carryOut({
              id: `transfer/${idToDecline}`,
              send: () => updateOwnerTransferRequest(idToDecline, { state: 'canceled' }),
              look: async () => {
                const open = await fetchRequests({ idNumber, idNumberType });
                const isOpen = open.some(
                  ({ id, state }) => id === idToDecline && state !== 'canceled',
                );
                return isOpen ? undefined : {};
              },
            });
            return outcome === 'done' || raise();
          },
          (isDeclined) => {
            setIdToDecline('');
            if (isDeclined) setIsShowingTerminationScreen(true);
            else setErrors({ errorDeclining: true });
          },
        );
      },
    },
    isShowingTerminationScreen,
    handleCloseTerminationScreen: () => setIsShowingTerminationScreen(false),

    tooRequestsErrors: errors,
    handleResetTooErrors: () => setErrors({}),
  };
}
