import { useState } from 'react';
import { fetchOfflineSimResource } from '../../foundation/calls/resource';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { requireAnswer } from '../../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../../foundation/requests/requestValues';
import { useRequest } from '../../foundation/useRequest';

type ProcessStep = 'iccidEntry' | 'packageSelection';

/** The way of a SIM card that was bought in a shop: its serial number first, then its plan. */
export function useSimSelfActivation(callbacks: LoadingCallbacks) {
  const { status, run, reset } = useRequest<unknown>();
  const [currentProcessStep, setCurrentProcessStep] = useState<ProcessStep>('iccidEntry');
  const [isConfirmSimActivationModalOpen, setIsConfirmSimActivationModalOpen] = useState(false);
  const [isFindSimModalOpen, setIsFindSimModalOpen] = useState(false);
  useLoadingCallbacks(status === RequestStatusEnum.InProgress, callbacks);
  return {
    currentProcessStep,
    isConfirmSimActivationModalOpen,
    isFindSimModalOpen,
    setIsFindSimModalOpen,
    hasEligibilityError: status === RequestStatusEnum.Error,
    resetEligibilityCheckStatus: reset,
    validateSimSelfActivation: async (serialNumber: string) => {
      const check = await run(() => requireAnswer(fetchOfflineSimResource(serialNumber)));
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
