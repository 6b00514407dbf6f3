import { useCallback, useState } from 'react';
import { useFeedbackOperations } from 'tavro_library';
import { useStay } from '../../navigation';

/** For a payment or an order under way: shows the spinner, and stays. It could still go through. */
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
