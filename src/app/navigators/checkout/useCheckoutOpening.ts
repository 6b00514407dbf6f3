/*
 * Prepares what a checkout starts from and explains why one can't go on. `useCheckoutOpening`
 * keeps the route's first parameters, loads the basket they name and builds the engine's options
 * from it. The caller starts the engine with these, then passes the journey and the basket to
 * `useCheckoutFailure`, which gives `undefined` as long as there is nothing to report.
 */
import { type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useContext, useState } from 'react';
import {
  CheckoutJourneyStatus,
  CheckoutStepIdentifierEnum,
  ErrorCodeEnum,
  LanguageEnum,
  ShopBasketContext,
  useBought,
  useFeedbackOperations,
  useShopBasket,
  type CheckoutJourney,
  type ShopBasketOperations,
} from 'tavro_library';
import { ToastType } from '../../../components/UI-V2/Toast/Toast';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { useScreenParams } from '../../../navigation';
import { useTranslation } from '../../../texts';

export interface CheckoutStackProps {
  navigation: NavigationProp<ParamListBase>;
}

/** What both checkouts begin with: the basket that they were opened for. */
export function useCheckoutOpening() {
  const { t, i18n } = useTranslation();
  // Any language but Arabic counts as English here.
  const language = i18n.language === LanguageEnum.AR ? LanguageEnum.AR : LanguageEnum.EN;
  const params = useScreenParams<'CheckoutStack'>();
  const shopBasketId = useContext(ShopBasketContext).basket.id;
  // Who comes back from recharging the wallet brings other parameters, and the shop basket's id as
  // that of a purchase of its own.
  const [{ basketBuyNowId, basketData, serviceManagingData }] = useState(() =>
    params.basketBuyNowId === shopBasketId ? { ...params, basketBuyNowId: undefined } : params,
  );
  const shopBasket = useShopBasket(language, { basketBuyNowId, basketData });
  // This basket replaces the one in `shopBasket` below and also goes to the engine, so that pages
  // and engine work with the same one.
  const basket = useBought(shopBasket.basket);
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { showToast } = useToast();
  // `refreshWallet` is read from the live parameters, unlike the values kept in state above,
  // because it changes while the checkout is open.
  return {
    basketBuyNowId,
    serviceManagingData,
    refreshWallet: params.refreshWallet ?? false,
    shopBasket: { ...shopBasket, basket },
    engineOptions: {
      basket,
      language,
      onLoadingStart: showLoading,
      onLoadingDone: hideLoading,
      onStepReopened: (id: CheckoutStepIdentifierEnum) =>
        showToast(
          {
            type: ToastType.ERROR,
            title: t('checkout.errors.nothingPaid'),
            message: t(
              id === CheckoutStepIdentifierEnum.NumberSelection
                ? 'checkout.errors.numberTaken'
                : 'checkout.errors.stepReopened',
            ),
          },
          { visibilityTime: 10000 },
        ),
    },
  };
}

/**
 * From here on `Error` in this module is the status, not JavaScript's built-in constructor.
 */
const { Waiting, Initializing, Error } = CheckoutJourneyStatus;

export interface CheckoutFailure {
  kind: 'empty' | 'pendingOrders' | 'other';
  title?: string;
  /** When more is known than that it failed. */
  text?: string;
}

/** Why a checkout can't go on. */
export function useCheckoutFailure(
  { status, errorMessage, errorsInfo }: CheckoutJourney,
  { basket, hasError }: ShopBasketOperations,
  basketBuyNowId?: string,
): CheckoutFailure | undefined {
  const { t } = useTranslation();
  if (status === Waiting || status === Initializing) {
    // Asked before the basket's id, so that a basket that failed to load isn't reported as empty.
    if (hasError) return { kind: 'other' };
    // A purchase of its own may still be on its way; the shop's basket is what it is.
    return basket.id || basketBuyNowId
      ? undefined
      : {
          kind: 'empty',
          title: t('checkout.errors.emptyBasket.title'),
          text: t('checkout.errors.emptyBasket.text'),
        };
  }
  if (status !== Error) return undefined;
  // The first flag that is set decides, so the order counts: with both `isOrderStillUnclear` and
  // `isOrderUnclear` set, the buyer reads the text of the former.
  if (errorsInfo.hasPendingOrdersError)
    return { kind: 'pendingOrders', text: t('checkout.errors.pendingOrders') };
  if (errorsInfo.isOrderStillUnclear)
    return { kind: 'other', text: t('checkout.errors.stillUnclearOrder') };
  if (errorsInfo.isOrderUnclear) return { kind: 'other', text: t('checkout.errors.unclearOrder') };
  // The code for an unexpected error is no text to show, so `text` stays undefined for it.
  const hasText = errorMessage !== ErrorCodeEnum.UNEXPECTED_ERROR;
  return { kind: 'other', text: hasText ? errorMessage : undefined };
}
