import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import {
  useFeatureTogglesContext,
  useFeedbackOperations,
  type AddToBasketCallbacks,
  type ProductAction,
  type ProductSelection,
} from 'tavro_library';
import { ToastType } from '../../../../components/UI-V2/Toast/Toast';
import { useToast } from '../../../../components/UI-V2/Toast/useToast';
import { handleCheckoutNavigation } from '../../../../navigation';
import { useTranslation } from '../../../../texts';
import { getBasketErrorText } from './basketErrorTexts';

/** Why a product didn't get into a basket, until the customer has read it. */
export interface BasketErrorHandling {
  /** A code of the back end, or any other text; empty when all is well. */
  hasError: string;
  /** Clears the failure where it came from. */
  handleReset: () => void;
}

const initialBasketErrorHandling: BasketErrorHandling = {
  hasError: '',
  handleReset: () => {},
};

interface BasketOutcomeOptions {
  /** What follows when a product has got into the shop's basket, as long as the screen is shown. */
  onAdded?: (basketId: string) => void;
  /** The checkout of what is bought at once has opened. */
  onCheckout?: () => void;
}

/**
 * What becomes of a purchase, for every screen that sells: `press` for its buttons, the callbacks for
 * its logic unit, and the failure for its `BasketErrorOverlay`.
 */
export function useBasketOutcome({ onAdded, onCheckout }: BasketOutcomeOptions = {}) {
  const navigation = useNavigation<
    NavigationProp<ParamListBase> & { push?: (name: string) => void }
  >();
  const { isTvr4930Enabled } = useFeatureTogglesContext();
  const { hideLoading } = useFeedbackOperations();
  const [basketErrorHandling, setBasketErrorHandling] = useState(initialBasketErrorHandling);
  const [isPending, setIsPending] = useState(false);
  const { t } = useTranslation();
  const { showToast } = useToast();
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  /** Asked for when there is something to tell: the customer may have gone on since the press. */
  const isInSight = () => isOpen.current && navigation.isFocused();

  const tellFailure = (failure: BasketErrorHandling) => {
    if (isInSight()) return setBasketErrorHandling(failure);
    failure.handleReset();
    showToast({ type: ToastType.ERROR, title: t(getBasketErrorText(failure.hasError)) });
  };

  const press = async (
    { onPress, ignoreLoading }: Pick<ProductAction, 'onPress' | 'ignoreLoading'>,
    selection?: ProductSelection,
  ) => {
    setIsPending(!ignoreLoading);
    try {
      await onPress(selection);
    } catch {
      // What fails on its way to the basket is told as what the basket refuses.
      setBasketErrorHandling({ ...initialBasketErrorHandling, hasError: 'error' });
    }
    setIsPending(false);
    // Some buttons put up the app's own spinner, which nobody else takes down once the screen is gone.
    hideLoading();
  };

  const onBuyNowSelection: NonNullable<AddToBasketCallbacks['onBuyNowSelection']> = ({
    basketId,
    basketUpdateResponse,
    hasBuyNowError = '',
    handleResetBuyNowError,
  }) => {
    hideLoading();
    if (handleResetBuyNowError && (hasBuyNowError || !basketId)) {
      tellFailure({ hasError: hasBuyNowError, handleReset: handleResetBuyNowError });
      return;
    }
    handleCheckoutNavigation({
      navigation,
      basketBuyNowId: basketId,
      basketData: basketUpdateResponse,
      navigateToNewCheckout: isTvr4930Enabled,
    });
    onCheckout?.();
  };

  const onAddToCartSelection: NonNullable<AddToBasketCallbacks['onAddToCartSelection']> = (
    basketId,
    handleReset,
    hasError,
  ) => {
    if (isInSight()) hideLoading();
    if (handleReset && hasError) tellFailure({ hasError, handleReset });
    else if (basketId && isInSight()) onAdded?.(basketId);
  };

  return {
    /** Runs a product's button. */
    press,
    /** A purchase is under way: the screen shows it, and its buttons wait. */
    isPending,
    basketErrorHandling,
    resetBasketError: () => {
      basketErrorHandling.handleReset();
      setBasketErrorHandling(initialBasketErrorHandling);
    },
    onBuyNowSelection,
    onAddToCartSelection,
  };
}
