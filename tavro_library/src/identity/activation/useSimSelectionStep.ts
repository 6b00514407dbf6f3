/*
 * Offers the SIM plans of one category and turns the chosen one into a basket. The plans load
 * while their request is waiting, and the choice is kept as an id that is looked up in the loaded
 * list. Confirming first fetches the chosen product's details, then creates the basket, and
 * reports to the caller through onSuccess or onError. After each of these two awaits it asks
 * whether its outcome is still wanted, and if not it ends without calling either.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { buildAddProductCart } from '../../catalogue/addProductCart';
import { buildCartParties } from '../../catalogue/cartParties';
import { mapCatalogProductsDataToPlanListItem } from '../../catalogue/planListItem';
import { buildBasketAddProduct } from '../../catalogue/productBasketInputs';
import { type BasketUpdateResult, useBasketOperations } from '../../catalogue/useBasketOperations';
import type { PlanOutcome } from '../../catalogue/shopBasketOperations';
import {
  getSimPlansCategoryId,
  usePlanCatalogueProducts,
} from '../../catalogue/usePlanCatalogueProducts';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import { getSession } from '../../foundation/session/sessionStore';
import { useOneAtATime } from '../../foundation/useOneAtATime';
import { useRequest } from '../../foundation/useRequest';
import { BasketTypeEnum } from '../../foundation/values/basket';
import { CustomerTypeEnum } from '../../foundation/values/customers';
import { PricingModelEnum } from '../../foundation/values/internal/offers';

const FOR_OWN_SIM = {
  isSimSelfActivation: 'true',
  customerType: CustomerTypeEnum.EXISTING,
  pricingModel: PricingModelEnum.MONETARY,
};

/** The plans for a SIM card that its owner activates, and a basket of its own for the chosen one. */
export function useSimSelectionStep({
  language,
  ...callbacks
}: LoadingCallbacks & { language: string }) {
  const {
    getProductsListByCategoryId,
    getProductDetails,
    productsServiceRequest,
    productOfferDetailRequest,
    clearProductRequestError,
  } = usePlanCatalogueProducts({ language });
  const { addProduct } = useBasketOperations({ language });
  const basketCreation = useRequest<BasketUpdateResult>();
  const oneAtATime = useOneAtATime();
  const [selectedPlanId, setSelectedPlanId] = useState('');
  const products = productsServiceRequest.data ?? [];
  const plansList = mapCatalogProductsDataToPlanListItem(products);

  // An effect event sees the values of the latest render, so the effect below can depend on
  // isWaiting alone and a new function doesn't run it again.
  const loadPlans = useEffectEvent(
    () =>
      void getProductsListByCategoryId({
        categoryId: getSimPlansCategoryId(),
        context: FOR_OWN_SIM,
      }),
  );
  const isWaiting = productsServiceRequest.status === RequestStatusEnum.Waiting;
  // Loads at the first render if the request is waiting, and again when it returns to waiting. A
  // request that ends in an error isn't repeated by this effect.
  useEffect(() => {
    if (isWaiting) loadPlans();
  }, [isWaiting]);

  useLoadingCallbacks(
    [productsServiceRequest, productOfferDetailRequest, basketCreation].some(
      ({ status }) => status === RequestStatusEnum.InProgress,
    ),
    callbacks,
  );

  const confirmPlan = async ({ onSuccess, onError }: PlanOutcome, isAwaited: () => boolean) => {
    const product = products.find(({ id }) => id === selectedPlanId);
    // An id that isn't in the list gives no product, so no details are fetched and the run ends in
    // onError.
    const offer = product && (await getProductDetails(product.id));
    // This comes before the error check, so that an outdated run doesn't report a failure either.
    if (!isAwaited()) return undefined;
    if (!offer) return onError();
    // The session is read only now, after the details have come, and the same one serves the cart
    // and its parties.
    const created = await basketCreation.run(() => {
      const session = getSession();
      return addProduct(
        buildAddProductCart(buildBasketAddProduct(product), session),
        undefined,
        buildCartParties(BasketTypeEnum.BASKET, session),
      );
    });
    if (!isAwaited()) return undefined;
    if (!created?.result) return onError();
    const { basket, lastBasketFromServer: basketFromServer } = created.result;
    return onSuccess({ basket, basketFromServer });
  };

  return {
    plansList,
    selectedPlanId,
    selectedPlan: plansList.find(({ id }) => id === selectedPlanId),
    /** An empty id takes the choice back, and nobody is led on to pay for it. */
    handlePlanSelection(planId: string) {
      // A confirmation under way belongs to the earlier choice, so it is let go and its request
      // reset before the new id is set.
      oneAtATime.leave();
      basketCreation.reset();
      setSelectedPlanId(planId);
    },
    hasErrorLoadingProducts: productsServiceRequest.status === RequestStatusEnum.Error,
    /** Loads the plans again. */
    clearProductRequestError,
    handleConfirmingPlan: (outcome: PlanOutcome) =>
      oneAtATime((isNewest) => confirmPlan(outcome, isNewest)),
  };
}
