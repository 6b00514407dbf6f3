/*
 * Runs the choice of numbers for the SIMs in the basket. The step from
 * useCheckoutSelectNumberStepV2 is the shared state: while it is choosing a SIM the list is shown,
 * otherwise the number of the selected SIM. For that SIM the buyer first picks a kind, and the
 * screen for that kind submits back into the same step.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import {
  useCheckoutManagerContext,
  useCheckoutSelectNumberStepV2,
  useFeedbackOperations,
} from 'tavro_library';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { useTranslation } from '../../../texts';
import { ExistingNumberStep } from './ExistingNumberStep';
import { NewNumberStep } from './NewNumberStep';
import { type NumberKind, SelectNumberTypeStep } from './SelectNumberTypeStep';
import { SimList } from './SimList';

/** Begins anew, with what was chosen, each time the buyer comes to it. */
export const SelectNumber = () => useIsFocused() && <SelectNumberContent />;

/**
 * Kept apart from SelectNumber so that all hooks live below the check for focus. When the screen
 * loses focus this component unmounts and its local state goes with it.
 */
function SelectNumberContent() {
  const { t } = useTranslation();
  const { goBack } = useCheckoutManagerContext();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { showToastError } = useToast();
  const step = useCheckoutSelectNumberStepV2({
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    // Somebody else may have been quicker.
    handleSubmitError: () =>
      showToastError({ type: 'error', description: t('checkout.steps.newNumber.errorMessage') }),
  });
  const { numbersToSelect, isChoosingSim, selectSim, submitChosenNumbers } = step;

  if (isChoosingSim)
    return (
      <SimList
        sims={numbersToSelect}
        onSelect={selectSim}
        onContinue={() => void submitChosenNumbers()}
        onClose={goBack}
      />
    );
  // With several SIMs, leaving one deselects it, which leads back to the list. With a single SIM
  // there is no list to return to, so leaving goes back in the checkout.
  const isOneOfSeveral = numbersToSelect.length > 1;
  return (
    <NumberOfSim
      step={step}
      simName={isOneOfSeveral ? step.productToBeConfigured?.name : undefined}
      onLeave={isOneOfSeveral ? () => selectSim(undefined) : goBack}
    />
  );
}

/** The number of one SIM: first of which kind, then which. */
function NumberOfSim({
  step,
  simName,
  onLeave,
}: {
  step: ReturnType<typeof useCheckoutSelectNumberStepV2>;
  /** Where there are others. */
  simName?: string | undefined;
  onLeave: () => void;
}) {
  const { productToBeConfigured, summarySelectedNumber } = step;
  // Starts at the kind chosen before, so the buyer lands directly on that screen; without an
  // earlier choice it is undefined and the question comes first. The value is read only on mount,
  // so a later change of the summary does not move the buyer.
  const [kind, setKind] = useState<NumberKind | undefined>(
    summarySelectedNumber && (summarySelectedNumber.isNewNumber ? 'new' : 'existing'),
  );
  const subStep = {
    productToBeConfigured,
    summarySelectedNumber,
    simName,
    // Leads only to the question of the kind. Leaving the SIM altogether is onLeave, which the
    // type step alone receives.
    goBack: () => setKind(undefined),
  };
  if (kind === 'new') return <NewNumberStep {...subStep} onSubmit={step.onReserveNewNumber} />;
  if (kind === 'existing')
    return <ExistingNumberStep {...subStep} onSubmit={step.updateBasketWithExistingNumber} />;
  return <SelectNumberTypeStep simName={simName} onSelectType={setKind} onLeave={onLeave} />;
}
