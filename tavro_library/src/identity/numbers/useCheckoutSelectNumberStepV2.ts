import { useState } from 'react';
import {
  useCheckoutBasketContext,
  useCheckoutManagerContext,
} from '../../checkout/checkoutContexts';
import type { NumberToSelect } from '../../checkout/checkoutSummary';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import { useOneAtATime } from '../../foundation/useOneAtATime';
import { useRequest } from '../../foundation/useRequest';
import { CheckoutStepIdentifierEnum } from '../../foundation/values/checkout';
import type { DonorOperator } from './donorOperators';
import {
  bringNumber,
  describeChoice,
  findKeptNumber,
  openSlot,
  putNumber,
  reserveNumber,
  useLastChoice,
} from './numberSlots';

/** A number for one SIM after the other, in the second checkout. */
export function useCheckoutSelectNumberStepV2({
  handleSubmitError,
  ...callbacks
}: LoadingCallbacks & { handleSubmitError: () => void }) {
  const { currentStep, submitStep, summary } = useCheckoutManagerContext();
  const { updateBasketWithMsisdn } = useCheckoutBasketContext();
  const [chosenId, selectSim] = useState<string>();
  const [knownStep, setKnownStep] = useState(currentStep);
  // The server has answered, whatever was submitted: other SIMs may still need a number.
  if (knownStep !== currentStep) {
    setKnownStep(currentStep);
    selectSim(undefined);
  }
  const { status, run, reset } = useRequest();
  const oneAtATime = useOneAtATime();
  const choose = useLastChoice();
  useLoadingCallbacks(status === RequestStatusEnum.InProgress, callbacks);

  const chosenNumbers = summary?.numberSelectionDetails?.selectedNumbers ?? [];
  const slots = (currentStep?.items ?? []).map(openSlot);
  const numbersToSelect = [
    ...chosenNumbers.filter(({ id }) => !slots.some((slot) => slot.id === id)),
    ...slots.map((slot) => findKeptNumber(summary, slot) ?? slot),
  ];
  const source = numbersToSelect.find(({ id }) => id === chosenId) ?? chosenNumbers[0] ?? slots[0];

  const submit = (selectedNumbers: NumberToSelect[]) =>
    submitStep({ id: CheckoutStepIdentifierEnum.NumberSelection, payload: { selectedNumbers } });

  /** The step goes on once the basket holds the number; the other SIMs keep theirs. */
  const fill = async (
    slot: NumberToSelect,
    change: (isLastChoice: () => boolean) => Promise<void>,
  ) => {
    const isLastChoice = choose(slot);
    try {
      await change(isLastChoice);
    } catch (error) {
      if (isLastChoice()) handleSubmitError();
      throw error;
    }
    const isNew = !chosenNumbers.some(({ id }) => id === slot.id);
    await submit(isNew ? [...chosenNumbers, slot] : putNumber(chosenNumbers, slot));
  };

  return {
    /** All SIMs of the basket, with the numbers that they have so far. */
    numbersToSelect,
    /** Without an id the buyer chooses among them again. */
    selectSim,
    isChoosingSim: numbersToSelect.length > 1 && chosenId === undefined,
    /** What was chosen before for the SIM that is to get a number now. */
    summarySelectedNumber: findKeptNumber(summary, source),
    productToBeConfigured: source && {
      ...source,
      isNewNumber: false,
      phoneNumber: '',
      categoryName: '',
    },
    submitChosenNumbers: () => submit(chosenNumbers),
    hasError: status === RequestStatusEnum.Error,
    handleResetErrorState: reset,

    onReserveNewNumber(slot: NumberToSelect) {
      if (!slot.phoneNumber) return undefined;
      const isKept = findKeptNumber(summary, slot)?.phoneNumber === slot.phoneNumber;
      // Else it may be missing because it is kept no longer.
      if (isKept && currentStep?.isComplete) return submit(chosenNumbers);
      return oneAtATime(
        () =>
          run(() =>
            fill(slot, (isLastChoice) =>
              reserveNumber({ updateBasketWithMsisdn }, slot, isLastChoice),
            ),
          ),
        describeChoice(slot),
      );
    },

    updateBasketWithExistingNumber: (slot: NumberToSelect, operator: DonorOperator) =>
      oneAtATime(
        () =>
          run(() =>
            fill(
              {
                ...slot,
                category: operator.id,
                categoryName: operator.name,
                operator: operator.operator,
              },
              () => bringNumber({ updateBasketWithMsisdn }, slot, operator),
            ),
          ),
        describeChoice(slot),
      ),
  };
}
