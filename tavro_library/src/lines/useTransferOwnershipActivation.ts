import { useState } from 'react';
import { mapServerBasket } from '../catalogue/mapServerBasket';
import type { ChangedBasket } from '../catalogue/shopBasketOperations';
import { fetchShoppingCart } from '../foundation/calls/shoppingCart';
import {
  createOwnerTransferShoppingCart,
  fetchOwnerTransferRequestsByRecipient,
  updateOwnerTransferRequest,
} from '../foundation/calls/subscriptionManagement';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { carryOut } from '../foundation/requests/carryOut';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useRequest } from '../foundation/useRequest';
import { TransferOwnershipActivationStep } from '../foundation/values/activation';
import { BasketTypeEnum } from '../foundation/values/basket';
import { useIdTypesLogic } from '../identity/useIdTypesLogic';
import {
  findCartOfType,
  mapOwnershipTransferRequests,
  type OwnershipTransferRequest,
} from './ownershipTransferRequests';

const { IDENTIFICATION, NUMBER_SELECTION, PLAN_SELECTION } = TransferOwnershipActivationStep;

/** What went wrong last; at most one of them. */
export interface TooRequestsErrors {
  requestError?: boolean;
  noOpenTooRequests?: boolean;
  errorAccepting?: boolean;
  /** It was accepted too late, which no other try mends. */
  requestExpired?: boolean;
  errorDeclining?: boolean;
}

interface Identification {
  idNumber: string;
  /** "1" for a national id, "2" for a residence permit. */
  idNumberType: string;
}

/** The cart of whoever takes the line, which accepting has made. */
async function fetchActivationCart(
  pending: ReturnType<typeof createOwnerTransferShoppingCart>,
): Promise<ChangedBasket> {
  const cart = findCartOfType(BasketTypeEnum.ACTIVATION, await requireAnswer(pending)) ?? raise();
  const { language = LanguageEnum.EN } = getConfigs();
  const basketFromServer = await requireAnswer(fetchShoppingCart({ basketId: cart.id, language }));
  return { basketFromServer, basket: mapServerBasket(basketFromServer) };
}

/** The new owner of a line says who they are, and takes or declines what is offered to them. */
export function useTransferOwnershipActivation({
  navigateBackCallback,
  ...callbacks
}: LoadingCallbacks & { navigateBackCallback: () => void }) {
  const { isTvr6132Enabled } = useFeatureTogglesContext();
  const [activeStep, setActiveStep] = useState(IDENTIFICATION);
  const [idNumber, setIdNumber] = useState('');
  const [errors, setErrors] = useState<TooRequestsErrors>({});
  const [selectedId, setSelectedId] = useState('');
  const [idToDecline, setIdToDecline] = useState('');
  const [isShowingTerminationScreen, setIsShowingTerminationScreen] = useState(false);
  const lookup = useRequest<OwnershipTransferRequest[]>();
  const acceptance = useRequest<ChangedBasket>();
  const refusal = useRequest<true>();
  const idTypes = useIdTypesLogic({ idNumber });
  const { id: idNumberType, label: selectedIdNumberType } = idTypes.associatedIdType ?? {};
  useLoadingCallbacks(
    idTypes.isLoading ||
      [lookup, acceptance, refusal].some(({ status }) => status === RequestStatusEnum.InProgress),
    callbacks,
  );

  const requests = lookup.status === RequestStatusEnum.Success ? lookup.result : undefined;
  const findRequest = (id: string) => requests?.find((request) => request.id === id);
  const hasExpired = (id: string) =>
    new Date(findRequest(id)?.expirationDate ?? '').getTime() < Date.now();

  const fetchRequests = (owner: Identification) =>
    requireAnswer(fetchOwnerTransferRequestsByRecipient(owner));

  return {
    activeStep,
    identificationForm: {
      idNumber,
      idNumberType,
      selectedIdNumberType,
      isConfirmButtonEnabled: idNumberType !== undefined,
      handleChangeIdNumber: setIdNumber,
    },
    idTypeQueryError: idTypes.hasError,
    retryIdTypesQuery: idTypes.onTryAgain,

    onConfirmIdentification: async (owner: Identification) => {
      await lookup.run(
        async () => mapOwnershipTransferRequests(await fetchRequests(owner), new Date()),
        (found) => {
          if (found?.length) setActiveStep(NUMBER_SELECTION);
          else setErrors(found ? { noOpenTooRequests: true } : { requestError: true });
        },
      );
    },
    tooRequests: { data: requests },

    onConfirmRequest: async (id: string) => {
      setSelectedId(id);
      await acceptance.run(
        () =>
          fetchActivationCart(
            isTvr6132Enabled
              ? createOwnerTransferShoppingCart(id)
              : updateOwnerTransferRequest(id, { state: 'new_activation' }),
          ),
        (accepted) => {
          if (accepted) setActiveStep(PLAN_SELECTION);
          else setErrors(hasExpired(id) ? { requestExpired: true } : { errorAccepting: true });
        },
      );
    },
    selectedNumber: findRequest(selectedId)?.requesterNumber ?? '',
    basketData: acceptance.status === RequestStatusEnum.Success ? acceptance.result : undefined,

    onDeclineRequest: setIdToDecline,
    cancellationConfirmationModal: {
      isOpen: idToDecline !== '',
      /** The line that is declined. */
      number: findRequest(idToDecline)?.requesterNumber ?? '',
      onClose: () => setIdToDecline(''),
      onConfirm: async () => {
        await refusal.run(
          async () => {
            const { outcome } = await carryOut({
              id: `transfer/${idToDecline}`,
              send: () => updateOwnerTransferRequest(idToDecline, { state: 'canceled' }),
              look: async () => {
                const open = await fetchRequests({ idNumber, idNumberType: idNumberType ?? '' });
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
    onGoBackStep: () => {
      // An acceptance that is under way must not lead on from where the user has gone.
      if (activeStep === NUMBER_SELECTION) acceptance.reset();
      if (activeStep === IDENTIFICATION) navigateBackCallback();
      else setActiveStep(activeStep - 1);
    },
  };
}
