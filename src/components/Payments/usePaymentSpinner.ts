import { useCallback, useEffect, useState } from 'react';
import { BackHandler } from 'react-native';
import { useFeedbackOperations } from 'tavro_library';

/** For a payment under way: shows the spinner, and stays. What is left behind could still be paid. */
export function usePaymentSpinner() {
  const { showLoading, hideLoading } = useFeedbackOperations();
  const [isPaying, setPaying] = useState(false);
  useEffect(() => {
    if (!isPaying) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => true);
    return () => subscription.remove();
  }, [isPaying]);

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
