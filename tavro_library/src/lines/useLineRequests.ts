/*
 * Leads somebody through three steps: saying who they are, choosing one of the lines found for
 * them, and taking a plan for the cart that accepting makes. The caller hands in the lookup and
 * the accept call, and this hook runs them as requests and derives from their status what the
 * screens show. Accepting counts as done only once the cart named in its answer has been read as
 * well, and then the plan step opens. Going back from the numbers drops the acceptance, so that
 * its late answer can't move the steps.
 */
import { useState } from 'react';
import { mapServerBasket } from '../catalogue/mapServerBasket';
import type { ChangedBasket } from '../catalogue/shopBasketOperations';
import type { IdTypeEnum } from '../checkout/identityRules';
import { fetchShoppingCart } from '../foundation/calls/shoppingCart';
import type { RequestWithCarts } from '../foundation/calls/subscriptionManagement';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { getConfigs } from '../foundation/configuration/configs';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import type { ApiResponse } from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useRequest } from '../foundation/useRequest';
import { TransferOwnershipActivationStep } from '../foundation/values/activation';
import type { BasketTypeEnum } from '../foundation/values/basket';
import { useIdTypesLogic } from '../identity/useIdTypesLogic';
import { findCartOfType, type LineRequest } from './lineRequests';

const { IDENTIFICATION, NUMBER_SELECTION, PLAN_SELECTION } = TransferOwnershipActivationStep;

interface LineRequestsOptions extends LoadingCallbacks {
  /** Of the cart that accepting makes. */
  cartType: BasketTypeEnum;
  limitedAcceptedIdTypes?: readonly IdTypeEnum[];
  navigateBackCallback: () => void;
  /** Something else is under way. */
  isBusy?: boolean;
}

/** Lines that wait for somebody, who says who they are, accepts one and goes on with its cart. */
export function useLineRequests({
  cartType,
  limitedAcceptedIdTypes,
  navigateBackCallback,
  isBusy = false,
  ...callbacks
}: LineRequestsOptions) {
  const [activeStep, setActiveStep] = useState(IDENTIFICATION);
  const [idNumber, setIdNumber] = useState('');
  const [selectedId, setSelectedId] = useState('');
  const lookup = useRequest<LineRequest[]>();
  const acceptance = useRequest<ChangedBasket>();
  const oneAcceptance = useOneAtATime();
  const idTypes = useIdTypesLogic({ idNumber, limitedAcceptedIdTypes });
  // No type that fits the number leaves both undefined, and that alone keeps the confirm button
  // disabled.
  const { id: idNumberType, label: selectedIdNumberType } = idTypes.associatedIdType ?? {};
  useLoadingCallbacks(
    isBusy ||
      idTypes.isLoading ||
      [lookup, acceptance].some(({ status }) => status === RequestStatusEnum.InProgress),
    callbacks,
  );

  // A lookup that is running again or has failed hides the lines of the one before, and
  // `selectedNumber` turns empty with them.
  const requests = lookup.status === RequestStatusEnum.Success ? lookup.result : undefined;
  const findRequest = (id: string) => requests?.find((request) => request.id === id);

  const fetchCart = async (accepted: RequestWithCarts): Promise<ChangedBasket> => {
    // An answer without a cart of the wanted type fails the whole acceptance, so that the caller's
    // `onFailure` runs instead of the plan step opening.
    const { id: basketId } = findCartOfType(cartType, accepted) ?? raise();
    const { language = LanguageEnum.EN } = getConfigs();
    const basketFromServer = await requireAnswer(fetchShoppingCart({ basketId, language }));
    return { basketFromServer, basket: mapServerBasket(basketFromServer) };
  };

  return {
    requests,
    findRequest,
    findRequests: lookup.run,
    // A lookup doesn't change the step by itself: the caller opens the numbers when it is content
    // with the result.
    showNumbers: () => setActiveStep(NUMBER_SELECTION),

    async acceptRequest(
      id: string,
      accept: () => Promise<ApiResponse<RequestWithCarts>>,
      onFailure: () => void,
    ) {
      // Only the id is kept. The number for the plan step is looked up by it among the lines
      // found.
      setSelectedId(id);
      await oneAcceptance(
        () =>
          acceptance.run(
            async () => fetchCart(await requireAnswer(accept())),
            (accepted) => (accepted ? setActiveStep(PLAN_SELECTION) : onFailure()),
          ),
        id,
      );
    },

    /** What the screens of the steps need. */
    steps: {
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
      selectedNumber: findRequest(selectedId)?.requesterNumber ?? '',
      basketData: acceptance.status === RequestStatusEnum.Success ? acceptance.result : undefined,
      // Going back from the plan to the numbers keeps the accepted cart; only leaving the numbers
      // drops it.
      onGoBackStep: () => {
        // An acceptance that is under way must not lead on from where the user has gone.
        if (activeStep === NUMBER_SELECTION) {
          acceptance.reset();
          oneAcceptance.leave();
        }
        // Relies on the steps being consecutive numbers in the order of the journey: one less is
        // the step before.
        if (activeStep === IDENTIFICATION) navigateBackCallback();
        else setActiveStep(activeStep - 1);
      },
    },
  };
}
