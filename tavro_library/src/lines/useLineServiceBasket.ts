/*
 * Builds a cart from a change of a line's services, has a basket made of it and hands that to the
 * caller, who goes on to the checkout. Each action only says how its cart is built from a session;
 * one shared function does the rest, one basket at a time. The carts are built for the line that
 * signed in, so a selection made in the header has no influence on them.
 */
import type { ChangedBasket } from '../catalogue/shopBasketOperations';
import { useVirtualBasket } from '../catalogue/useVirtualBasket';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { findOwnLine } from '../foundation/session/selectedLine';
import { getSession } from '../foundation/session/sessionStore';
import type { UserSession } from '../foundation/session/userSession';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useRequest } from '../foundation/useRequest';
import { CartActionEnum } from '../foundation/values/cart';
import {
  MoreOptionActionEnum,
  type ServiceManagementTabEnum,
} from '../foundation/values/lineServices';
import {
  buildCorvelListCart,
  buildCorvelSubscriptionCart,
  buildOwnerTransferCart,
  type ControlLiteProduct,
} from './lineCarts';
import type { TOOFormValues } from './ownershipTransferForm';
import type { ServiceListItem, ServiceManagementData } from './serviceLists';

/** Goes on to the checkout with the basket. */
export type OnLineServiceBasket = (
  basketData: ChangedBasket,
  managingService?: MoreOptionActionEnum,
  cartAction?: CartActionEnum,
) => void;

/** The services are those of the line that signed in, whatever the header shows. */
function getOwnLineSession(): UserSession {
  const session = getSession();
  const { id = '' } = findOwnLine(session) ?? {};
  // Gives a copy: the stored session, and with it what the header shows, stays as it is.
  return { ...session, selectedAccountOrSubscription: { id, isAccount: false } };
}

/** Puts a change of the line's services into a basket of its own, to be checked out. */
export function useLineServiceBasket({
  language,
  onBasketCreateCallback,
  managingService,
}: {
  language: string;
  onBasketCreateCallback: OnLineServiceBasket;
  managingService?: MoreOptionActionEnum;
}) {
  const { addNewProductToBasket } = useVirtualBasket({ language });
  const { status, run, reset } = useRequest<ChangedBasket | undefined>();
  const oneAtATime = useOneAtATime();

  // An action that names no service gets the one given to the hook, as adding and the transfer of
  // ownership do.
  const handOver = async (
    buildCart: (session: UserSession) => ServerShoppingCart,
    service = managingService,
    cartAction?: CartActionEnum,
  ) => {
    // The session is read when the request runs and not when the screen is rendered, so the cart
    // is built from the latest one. Without a basket the callback isn't called, and a failure
    // shows in `hasError`.
    await oneAtATime(() =>
      run(
        () => addNewProductToBasket(buildCart(getOwnLineSession())),
        (basketData) => basketData && onBasketCreateCallback(basketData, service, cartAction),
      ),
    );
  };

  return {
    isLoading: status === RequestStatusEnum.InProgress,
    hasError: status === RequestStatusEnum.Error,
    /** Forgets a failure. Who goes back while a basket is made isn't led on to its checkout. */
    clearError() {
      oneAtATime.leave();
      reset();
    },

    // The `undefined` stands in the place of the offer instance, which only unsubscribing hands
    // over.
    onConfirmCorvelSubscription: (controlLiteSubscribedPOs?: readonly ControlLiteProduct[]) =>
      handOver((session) =>
        buildCorvelSubscriptionCart(
          session,
          CartActionEnum.ADD,
          undefined,
          controlLiteSubscribedPOs,
        ),
      ),

    // DELETE is given twice: once for the cart itself, and once for the callback, which can't tell
    // it from the basket's type alone.
    onUnsubscribeCorvelSubscription: (offerInstanceId?: string) =>
      handOver(
        (session) => buildCorvelSubscriptionCart(session, CartActionEnum.DELETE, offerInstanceId),
        MoreOptionActionEnum.CONTROL,
        CartActionEnum.DELETE,
      ),

    onManageCorvelSubscription: ({
      listType,
      list,
      initialData,
    }: {
      listType: ServiceManagementTabEnum;
      list: readonly ServiceListItem[];
      initialData: ServiceManagementData;
    }) =>
      handOver(
        (session) => buildCorvelListCart(session, listType, list, initialData),
        MoreOptionActionEnum.CONTROL,
        CartActionEnum.MODIFY,
      ),

    // Passes neither a service nor a cart action, so the callback gets the hook's own service and
    // an undefined action.
    onConfirmTransferOwnership: (alternateNumber: string, form: TOOFormValues) =>
      handOver((session) => buildOwnerTransferCart(session, alternateNumber, form)),
  };
}
