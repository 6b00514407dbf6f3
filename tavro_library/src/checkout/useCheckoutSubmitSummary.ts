import { useContext, useState } from 'react';
import { buildCartContext } from '../catalogue/basketRequests';
import { deleteShoppingCart } from '../foundation/calls/shoppingCart';
import {
  createOwnerTransferRequest,
  type RequestWithCarts,
} from '../foundation/calls/subscriptionManagement';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { carryOut } from '../foundation/requests/carryOut';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { SessionContext } from '../foundation/session/sessionContext';
import { useLiveState } from '../foundation/useLiveState';
import { BasketTypeEnum } from '../foundation/values/basket';
import type { CheckoutSummary } from './checkoutSummary';
import { lookForOrder } from './placeOrder';

interface OwnershipTransfer {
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
  const { isUserAuthenticated } = useContext(SessionContext).session;
  const { state, getState, change } = useLiveState(() => ({ status: RequestStatusEnum.Waiting }));
  const { status } = state;
  const setStatus = (next: RequestStatusEnum) => change({ status: next });
  const [isShowingConfirmationModal, setIsShowingConfirmationModal] = useState(false);
  useLoadingCallbacks(status === RequestStatusEnum.InProgress, { onLoadingStart, onLoadingDone });
  const { shoppingCartId } = transfer;

  return {
    isShowingConfirmationModal,
    hasError: status === RequestStatusEnum.Error,
    handleClearError: () => setStatus(RequestStatusEnum.Waiting),

    async onAcceptOwnershipTransfer() {
      if (getState().status === RequestStatusEnum.InProgress) return;
      setStatus(RequestStatusEnum.InProgress);
      const { outcome } = await carryOut<RequestWithCarts>({
        id: `transfer/${shoppingCartId}`,
        send: () => createOwnerTransferRequest(buildOwnershipTransferSubmitBody(transfer)),
        look: () => lookForOrder(shoppingCartId, language),
      });
      if (outcome !== 'done') return setStatus(RequestStatusEnum.Error);
      setStatus(RequestStatusEnum.Success);
      navigationCallbackForSuccess();
    },

    onCancelOwnershipTransfer: () => setIsShowingConfirmationModal(true),

    onConfirmationModalButtonPress(isConfirmed: boolean) {
      if (!isConfirmed) return setIsShowingConfirmationModal(false);
      const context = buildCartContext(isUserAuthenticated);
      void deleteShoppingCart({ basketId: shoppingCartId, language, context });
      navigationCallbackForCancel();
    },
  };
}
