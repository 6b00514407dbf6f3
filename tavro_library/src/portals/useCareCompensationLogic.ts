/*
 * Lets an agent pick one compensation product for the customer of the current session and turns it
 * into a cart. The product list loads first, and the search text only narrows what is shown of it.
 * Continuing fetches the chosen offer again in the care context, builds a one-item basket from it
 * and hands that to `putIntoCart` of `useCareBasket`, which may answer with the cart of an earlier
 * order instead. The basket id is then remembered before the page hears of the cart. Selection,
 * request and turn-taking are all keyed by `msisdn`, so they belong to one customer.
 */
import { useState } from 'react';
import type { ChangedBasket } from '../catalogue/shopBasketOperations';
import { buildCartParties } from '../catalogue/cartParties';
import {
  browseProductOffers,
  fetchProductOfferInContext,
  type ProductOffer,
} from '../foundation/calls/productManagement';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { getConfigs } from '../foundation/configuration/configs';
import { findOfferPrice } from '../foundation/helpers/offers';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import type { UserSession } from '../foundation/session/userSession';
import { useDelayedAction } from '../foundation/timers/useDelayedAction';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useOwnedState } from '../foundation/useOwned';
import { useRequest } from '../foundation/useRequest';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { BasketTypeEnum } from '../foundation/values/basket';
import { CartActionEnum, RelatedEntityType } from '../foundation/values/cart';
import { CustomerTypeEnum } from '../foundation/values/customers';
import { rememberUntilOrdered } from './careOrders';
import { useCareBasket } from './useCareBasket';

const COMPENSATIONS_CATEGORY = 'cff32d7e-a021-4817-aefb-47d3cc9e6d0e';

/** What agents may give is offered to nobody else. */
export const CARE_CONTEXT = {
  customerType: CustomerTypeEnum.EXISTING,
  isCareCompensation: 'true',
} as const;

/** A product that a customer can be compensated with. */
export interface CompensationProductOption {
  id: string;
  name: string;
  textToPresent: string;
}

/** An offer that is listed twice is the same product, under its last name. */
const mapProductOptions = (offers: readonly ProductOffer[]): CompensationProductOption[] =>
  [...new Map(offers.map(({ id, name = '' }) => [id, name]))].map(([id, name]) => ({
    id,
    name,
    textToPresent: `${name} - ${id}`,
  }));

/**
 * An empty list counts as a failed load, so the page gets `hasError` and a retry instead of an
 * empty picker.
 */
async function loadProducts() {
  const offers = await requireAnswer(
    browseProductOffers({ categoryId: COMPENSATIONS_CATEGORY, context: CARE_CONTEXT }),
  );
  return offers.length > 0 ? mapProductOptions(offers) : raise();
}

/**
 * Builds a cart with a single item that is tied to the customer's number. An offer without a unit
 * price, or whose unit price has no period type, is sent as 'ONETIME'. The parties are spread
 * last, so a key they share with the fields above would win.
 */
export const buildCareCompensationBasket = (
  session: UserSession,
  productId: string,
  offer: ProductOffer,
): ServerShoppingCart => ({
  type: BasketTypeEnum.CARE_COMPENSATION,
  cartItem: [
    {
      cartItem: [],
      action: CartActionEnum.ADD,
      product: {
        id: productId,
        '@type': 'product',
        isBundle: offer.isBundle,
        relatedEntity: [{ id: session.msisdn, type: RelatedEntityType.MSISDN }],
      },
      itemPrice: [
        { priceType: findOfferPrice(offer, 'unitPrice')?.recurringChargePeriodType ?? 'ONETIME' },
      ],
    },
  ],
  ...buildCartParties(BasketTypeEnum.CARE_COMPENSATION, session),
});

/** Has an agent choose what a customer is compensated with, and puts it into a cart to be checked out. */
export function useCareCompensationLogic({
  onBasketCreateCallback,
  ...callbacks
}: LoadingCallbacks & { onBasketCreateCallback: (created: ChangedBasket) => void }) {
  const { language = LanguageEnum.EN } = getConfigs();
  const products = useSelectionLoad('products', loadProducts);
  const { msisdn } = useSession().session;
  const creation = useRequest<ChangedBasket>(undefined, msisdn);
  const oneAtATime = useOneAtATime(msisdn);
  const { putIntoCart } = useCareBasket({
    language,
    type: BasketTypeEnum.CARE_COMPENSATION,
  });
  const [selectedProductOffer, handleProductSelection] = useOwnedState<
    CompensationProductOption | undefined
  >(() => undefined, msisdn);
  const [searchValue, setSearchValue] = useState('');
  const { delayedAction: onSearchValueChange } = useDelayedAction({
    action: setSearchValue,
    delayMs: 500,
  });

  useLoadingCallbacks(
    products.isLoading || creation.status === RequestStatusEnum.InProgress,
    callbacks,
  );

  // Blank input becomes '', which every name includes, so the whole list shows. Other input keeps
  // its outer spaces: "data " finds "Data 5GB" but not "Data".
  const wanted = searchValue.trim() ? searchValue.toLowerCase() : '';
  return {
    productOffersList: (products.result ?? []).filter(({ name }) =>
      name.toLowerCase().includes(wanted),
    ),
    selectedProductOffer,
    handleProductSelection,
    onSearchValueChange,
    searchValue,
    hasError: products.hasFailed || creation.status === RequestStatusEnum.Error,
    // A failed list comes first, since nothing can be chosen without it. Otherwise only the
    // request is reset; the cart isn't asked for again until `onContinue` runs.
    onTryAgain: () => (products.hasFailed ? products.reload() : creation.reset()),

    async onContinue() {
      const createCart = async () => {
        // Raised inside `createCart`, so a missing selection ends up in `creation` like any other
        // failure.
        const { id: productId } = selectedProductOffer ?? raise();
        const offer = await requireAnswer(
          fetchProductOfferInContext({ productId, context: CARE_CONTEXT, expand: 'allowance' }),
        );
        // The first argument is the wish: the same customer and product give the same text, by
        // which `putIntoCart` recognises an order that has already gone through. The session comes
        // from its callback, after it has checked that the customer is still open.
        const created = await putIntoCart(`${msisdn}/${productId}`, (session) =>
          buildCareCompensationBasket(session, productId, offer),
        );
        // Awaited before the cart is returned, so `onBasketCreateCallback` can't start a checkout
        // for an id that isn't noted yet.
        await rememberUntilOrdered(created.basket.id);
        return created;
      };
      await oneAtATime(
        () => creation.run(createCart, (created) => created && onBasketCreateCallback(created)),
        selectedProductOffer?.id,
      );
    },
  };
}
