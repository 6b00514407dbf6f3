/*
 * Keeps the line picked as the next admin and, once confirmed, writes it to the shopping cart
 * before handing it to the checkout as a submitted step. Control runs from the pick through a
 * lookup in the session's subscriptions and a cart patch to submitStep, which is reached only if
 * the patch isn't answered with an error. One request status feeds both the loading callbacks and
 * the error flag.
 */
import { useState } from 'react';
import { patchShoppingCarts } from '../foundation/calls/shoppingCart';
import type { ServerCartItem } from '../foundation/holders/serverCart';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import type { AccountSubscription } from '../foundation/session/userSession';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { CartActionEnum } from '../foundation/values/cart';
import { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import { useCheckoutManagerContext } from './checkoutContexts';

/** Makes another line the account's admin; `selectedNumber` is the line that goes. */
export const buildNewAdminCartUpdate = (
  { mobileLinePO = '', mobileLinePOInstanceId = '', SSOId = '' }: AccountSubscription,
  selectedNumber: string,
): { cartItem: ServerCartItem[] } => ({
  cartItem: [
    {
      action: CartActionEnum.MODIFY,
      product: {
        id: mobileLinePO,
        '@type': 'product',
        relatedEntity: [{ id: selectedNumber, type: 'msisdn' }],
        productCharacteristic: [
          { name: 'offerInstanceId', value: mobileLinePOInstanceId },
          { name: 'isNewAdmin', value: 'true', configValue: true },
          { name: 'ssoId', value: SSOId, configValue: true },
        ],
      },
    },
  ],
});

/** The step in which an admin who gives a line away says who follows. */
export function useCheckoutAdminSelection({
  selectedNumber,
  onLoadingStart,
  onLoadingDone,
}: LoadingCallbacks & { selectedNumber: string }) {
  const { session } = useSession();
  const { submitStep } = useCheckoutManagerContext();
  const oneAtATime = useOneAtATime();
  const [chosenMsisdn, setSelectedSubscription] = useState<string>();
  const [status, setStatus] = useState(RequestStatusEnum.Waiting);
  useLoadingCallbacks(status === RequestStatusEnum.InProgress, { onLoadingStart, onLoadingDone });

  return {
    setSelectedSubscription,
    selectedSubscriptionMsisdn: chosenMsisdn,
    hasError: status === RequestStatusEnum.Error,
    // Leaves the chosen line as it is, so the same choice can be confirmed again.
    handleClearError: () => setStatus(RequestStatusEnum.Waiting),

    /** A second press does nothing: the cart would name the new admin twice. */
    onConfirmNewAdministrator: () =>
      oneAtATime(async () => {
        // The patch needs the whole subscription, while the state holds just its number. A choice
        // that isn't among the session's subscriptions ends in Error before any request is sent.
        const line = session.accountSubscriptions.find(({ msisdn }) => msisdn === chosenMsisdn);
        if (!line) return setStatus(RequestStatusEnum.Error);
        setStatus(RequestStatusEnum.InProgress);
        // The order of the arguments matters: if A is given away and B follows, the product's
        // related entity is A, while the offer, its instance and the SSO id come from B.
        const response = await patchShoppingCarts(buildNewAdminCartUpdate(line, selectedNumber));
        if (response.status === ResponseStatusEnum.ERROR) return setStatus(RequestStatusEnum.Error);
        setStatus(RequestStatusEnum.Success);
        // Returned so that the task held by oneAtATime lasts until the step is submitted, not just
        // until the cart is patched.
        return submitStep({
          id: CheckoutStepIdentifierEnum.AdminSelection,
          payload: { selectedAdmins: [line.msisdn] },
        });
      }),
  };
}
