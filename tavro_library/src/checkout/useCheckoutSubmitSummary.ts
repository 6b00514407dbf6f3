/*
 * Sends the request that moves a line to another owner, and tracks how it went. On acceptance,
 * carryOut gets the request built from the transfer together with lookForOrder as the way to check
 * on it, and its outcome becomes success, failure or unclear. Only success navigates on.
 * Cancelling takes two calls: the first shows a confirmation, the second deletes the cart and
 * leaves.
 */
import { useState } from 'react';
import { buildCartContext } from '../catalogue/basketRequests';
import { deleteShoppingCart } from '../foundation/calls/shoppingCart';
import {
  createOwnerTransferRequest,
  type RequestWithCarts,
  validateOwnerTransferSubscription,
} from '../foundation/calls/subscriptionManagement';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { carryOut } from '../foundation/requests/carryOut';
import {
  FAILED,
  IN_PROGRESS,
  type RequestState,
  SUCCESS,
  UNCLEAR,
  WAITING,
} from '../foundation/requests/requestState';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useLiveState } from '../foundation/useLiveState';
import { BasketTypeEnum } from '../foundation/values/basket';
import type { CheckoutSummary } from './checkoutSummary';
import { lookForOrder } from './placeOrder';

export interface OwnershipTransfer {
  shoppingCartId: string;
  /** The line that gets another owner. */
  selectedNumber: string;
  summaryDetails: CheckoutSummary['submitSummaryDetails'];
}

/** The sender's cart, and that of the one who takes the line. */
export function buildOwnershipTransferSubmitBody({
  shoppingCartId,
  selectedNumber,
  summaryDetails,
}: OwnershipTransfer) {
  // The defaults also cover a checkout without summaryDetails: the body then has empty strings,
  // and its second cart an empty holder id.
  const { phoneNumber = '', idNumber = '', idNumberType = '', country = '' } = summaryDetails ?? {};
  const holder = (id: string) => [{ id, type: 'msisdn', role: 'holder' }];
  return {
    shoppingCart: [
      {
        id: shoppingCartId,
        type: BasketTypeEnum.MANAGE_SUBSCRIPTION,
        relatedParty: holder(selectedNumber),
      },
      {
        type: BasketTypeEnum.ACTIVATION,
        contactMedium: [
          {
            mediumType: 'national_address',
            mediumCharacteristic: {
              contactType: 'personal',
              phoneNumber,
              recipientId: idNumber,
              recipientIdType: idNumberType,
              country,
            },
          },
        ],
        relatedParty: holder(phoneNumber),
      },
    ],
  };
}

/**
 * A request that fails counts as not offered, just like an empty list, so an existing offer is
 * claimed only on a successful answer with at least one entry.
 */
async function isOffered(msisdn: string) {
  const offers = await validateOwnerTransferSubscription({ msisdn });
  return offers.status === ResponseStatusEnum.SUCCESS && offers.data.length > 0;
}

/** The last look before a line is offered to its new owner, which ends the checkout. */
export function useCheckoutSubmitSummary({
  onLoadingStart,
  onLoadingDone,
  language,
  navigationCallbackForSuccess,
  navigationCallbackForCancel,
  ...transfer
}: LoadingCallbacks &
  OwnershipTransfer & {
    language: string;
    navigationCallbackForSuccess: () => void;
    navigationCallbackForCancel: () => void;
  }) {
  const { isUserAuthenticated } = useSession().session;
  const { state, getState, change } = useLiveState(() => ({
    offer: WAITING,
    isOfferedAlready: false,
  }));
  const { status, isUnclear = false } = state.offer;
  // Both values change together, and the flag falls back to false when left out. That is how
  // handleClearError and a new try also drop an earlier isOfferedAlready.
  const setOffer = (offer: RequestState, isOfferedAlready = false) =>
    change({ offer, isOfferedAlready });
  const [isShowingConfirmationModal, setIsShowingConfirmationModal] = useState(false);
  useLoadingCallbacks(status === RequestStatusEnum.InProgress, { onLoadingStart, onLoadingDone });
  const { shoppingCartId } = transfer;

  return {
    isShowingConfirmationModal,
    hasError: status === RequestStatusEnum.Error,
    /** Whether the line was offered can't be told yet; another try looks first. */
    isUnclear,
    /** From another phone, so that another try can't help. */
    isOfferedAlready: state.isOfferedAlready,
    handleClearError: () => setOffer(WAITING),

    async onAcceptOwnershipTransfer() {
      // This asks getState rather than the rendered state, so that a second press before the next
      // render ends here too. The comparison is by identity and needs the IN_PROGRESS constant
      // itself to be stored, not a copy.
      if (getState().offer === IN_PROGRESS) return;
      setOffer(IN_PROGRESS);
      // The id depends on the cart alone, so another try for the same cart comes with the same id.
      const { outcome, refusal } = await carryOut<RequestWithCarts>({
        id: `transfer/${shoppingCartId}`,
        send: () => createOwnerTransferRequest(buildOwnershipTransferSubmitBody(transfer)),
        look: () => lookForOrder(shoppingCartId, language),
      });
      // The request may have been carried out, so neither success nor failure is claimed and
      // nobody is sent on.
      if (outcome === 'unknown') return setOffer(UNCLEAR);
      // Only a refusal leads to the question whether the line is offered already; without one,
      // undefined reaches setOffer and becomes false. The offer stays in progress until that
      // answer is there, so a press meanwhile is still ignored.
      if (outcome === 'notDone')
        return setOffer(FAILED, refusal && (await isOffered(transfer.selectedNumber)));
      setOffer(SUCCESS);
      navigationCallbackForSuccess();
    },

    onCancelOwnershipTransfer: () => setIsShowingConfirmationModal(true),

    onConfirmationModalButtonPress(isConfirmed: boolean) {
      if (!isConfirmed) return setIsShowingConfirmationModal(false);
      const context = buildCartContext(isUserAuthenticated);
      // Leaving doesn't wait for the deletion or look at its answer, so a slow back end doesn't
      // hold the customer here.
      void deleteShoppingCart({ basketId: shoppingCartId, language, context });
      navigationCallbackForCancel();
    },
  };
}
