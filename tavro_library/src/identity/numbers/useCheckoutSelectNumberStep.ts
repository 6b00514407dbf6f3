/*
 * Keeps one slot for each SIM that needs a number and writes the choices to the basket. Reserving,
 * bringing along and removing a number go through one helper, which runs the basket call first and
 * updates the slot only when that call succeeds. When it fails, the slot stays as it was and the
 * request status shows the error.
 */
import { useState } from 'react';
import type { ShopBasketOperations } from '../../catalogue/shopBasketOperations';
import type { NumberSelectionItem } from '../../checkout/checkoutSteps';
import { listBasketNumbers, type NumberToSelect } from '../../checkout/checkoutSummary';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { raise } from '../../foundation/requests/raise';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import { useOneAtATime } from '../../foundation/useOneAtATime';
import { useRequest } from '../../foundation/useRequest';
import type { DonorOperator } from './donorOperators';
import {
  bringNumber,
  describeChoice,
  openSlot,
  putNumber,
  reserveNumber,
  useLastChoice,
} from './numberSlots';

/** A number for each SIM of the basket, in the first checkout. */
export function useCheckoutSelectNumberStep({
  missingConfigurationProducts = [],
  initialNumbersToSelect = [],
  basket,
  updateBasketWithMsisdn,
  removeProductByCartItemId,
  ...callbacks
}: LoadingCallbacks &
  Pick<ShopBasketOperations, 'basket' | 'updateBasketWithMsisdn' | 'removeProductByCartItemId'> & {
    missingConfigurationProducts?: NumberSelectionItem[];
    /** Those chosen earlier. */
    initialNumbersToSelect?: NumberToSelect[];
  }) {
  // Undefined until the first change succeeds. Up to then the list follows the props; afterwards
  // this state alone counts, and new props no longer alter it.
  const [changedSlots, setChangedSlots] = useState<NumberToSelect[]>();
  const [selectedNumber, selectNumber] = useState<NumberToSelect>(() => ({
    ...openSlot({ itemId: '', categoryId: '', name: '' }),
    isNewNumber: true,
  }));
  const { status, run, reset } = useRequest();
  const oneAtATime = useOneAtATime();
  const choose = useLastChoice();
  useLoadingCallbacks(status === RequestStatusEnum.InProgress, callbacks);

  // A SIM that already has an earlier choice is left out here, or it would be listed twice under
  // the same id.
  const isOpen = ({ itemId }: NumberSelectionItem) =>
    !initialNumbersToSelect.some(({ id }) => id === itemId);
  const numbersToSelect = changedSlots ?? [
    ...initialNumbersToSelect,
    ...missingConfigurationProducts.filter(isOpen).map(openSlot),
  ];

  /** The basket has changed then, so the slot follows even when another change has begun. */
  const fill = (slot: NumberToSelect, change: (isLastChoice: () => boolean) => Promise<void>) =>
    void oneAtATime(
      () =>
        run(async () => {
          await change(choose(slot));
          // The updater starts from the latest list, so a change that ends later doesn't undo one
          // that ended before it. The default serves only the first change, when there is no list
          // in the state yet.
          setChangedSlots((slots = numbersToSelect) => putNumber(slots, slot));
        }),
      describeChoice(slot),
    );

  // With no SIMs at all isReadyToSubmit is true, since every() holds for an empty list.
  return {
    numbersToSelect,
    selectedNumber,
    selectNumber,
    isReadyToSubmit: numbersToSelect.every(({ phoneNumber }) => phoneNumber),
    hasError: status === RequestStatusEnum.Error,
    handleResetErrorState: reset,

    manageReservation(slot: NumberToSelect) {
      if (slot.phoneNumber)
        fill(slot, (isLastChoice) => reserveNumber({ updateBasketWithMsisdn }, slot, isLastChoice));
    },

    updateBasketWithExistingNumber: (slot: NumberToSelect, operator: DonorOperator) =>
      fill(slot, () => bringNumber({ updateBasketWithMsisdn }, slot, operator)),

    // The emptied copy is what ends up in the list. The basket line is still looked up by the
    // number of the slot that was passed in.
    removeMsisdnProductFromBasket: (slot: NumberToSelect) =>
      fill({ ...slot, phoneNumber: '', group: '' }, async () => {
        const line = listBasketNumbers(basket).find(
          ({ product }) => product.name === slot.phoneNumber,
        );
        // Without a matching line the list of ids is empty, and the default raises instead of
        // removing nothing unnoticed. Several ids raise too, before anything is removed.
        const [cartItemId = raise(), ...others] = line?.cartIds ?? [];
        if (others.length > 0) raise();
        await removeProductByCartItemId(cartItemId);
      }),
  };
}
