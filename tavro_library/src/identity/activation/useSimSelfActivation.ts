import { useState } from 'react';
import { fetchOfflineSimResource } from '../../foundation/calls/resource';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { isRefused, ResponseStatusEnum } from '../../foundation/requests/apiResponse';
import { raise } from '../../foundation/requests/raise';
import { ErrorCodeEnum, RequestStatusEnum } from '../../foundation/requests/requestValues';
import { useRequest } from '../../foundation/useRequest';

/** Rejects with a reason of its own for a card that can't be activated. */
async function checkSim(serialNumber: string) {
  const response = await fetchOfflineSimResource(serialNumber);
  if (isRefused(response)) raise(ErrorCodeEnum.INVALID_DATA);
  if (response.status === ResponseStatusEnum.ERROR) raise();
}

export type SimSelfActivationStep = 'iccidEntry' | 'packageSelection';

/** The way of a SIM card that was bought in a shop: its serial number first, then its plan. */
export function useSimSelfActivation(callbacks: LoadingCallbacks) {
  const { status, error, run, reset } = useRequest<void>();
  const [currentProcessStep, setCurrentProcessStep] = useState<SimSelfActivationStep>('iccidEntry');
  const [isConfirmSimActivationModalOpen, setIsConfirmSimActivationModalOpen] = useState(false);
  const [isFindSimModalOpen, setIsFindSimModalOpen] = useState(false);
  useLoadingCallbacks(status === RequestStatusEnum.InProgress, callbacks);
  return {
    currentProcessStep,
    isConfirmSimActivationModalOpen,
    isFindSimModalOpen,
    setIsFindSimModalOpen,
    hasEligibilityError: status === RequestStatusEnum.Error,
    /** The card can't be activated; else its check has failed. */
    isSimRefused: error === ErrorCodeEnum.INVALID_DATA,
    resetEligibilityCheckStatus: reset,
    validateSimSelfActivation: async (serialNumber: string) => {
      const check = await run(() => checkSim(serialNumber));
      if (check?.status === RequestStatusEnum.Success) setIsConfirmSimActivationModalOpen(true);
    },
    handleConfirmSimActivationModalClose: () => setIsConfirmSimActivationModalOpen(false),
    handleConfirmSimActivationModalContinue: () => {
      setIsConfirmSimActivationModalOpen(false);
      setCurrentProcessStep('packageSelection');
    },
    handlePackageSelectionBack: () => setCurrentProcessStep('iccidEntry'),
  };
}
