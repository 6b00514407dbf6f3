import { useCallback, useState } from 'react';
import { useFeedbackOperations } from 'tavro_library';
import { useStay } from '../../navigation';

/** For a payment under way: shows the spinner, and stays. What is left behind could still be paid. */
export function usePaymentSpinner() {
  const { showLoading, hideLoading } = useFeedbackOperations();
  const [isPaying, setPaying] = useState(false);
  useStay(isPaying);

  return {
    onLoadingStart: useCallback(() => {
      setPaying(true);
      showLoading();
    }, [showLoading]),
    onLoadingDone: useCallback(() => {
      setPaying(false);
      hideLoading();
    }, [hideLoading]),
  };
}
