/*
 * Runs the second checkout by joining the opening basket, the checkout engine and the screens.
 * `useCheckoutOpening` gives the basket and the options with which `useNewCheckoutManager` is
 * started, and `useCheckoutFailure` reads both to tell whether the buyer can go on. `CheckoutHost`
 * gets the outcome: pages whose props come from `buildPageProps`, the result page, and a failure
 * page when there is a failure.
 */
import {
  AnalyticsHelper,
  CheckoutStepIdentifierEnum,
  useAnalytics,
  useFeatureTogglesContext,
  useNewCheckoutManager,
  useSession,
} from 'tavro_library';
import { useWaysOut } from '../../../components/SuccessPageFrame/useWaysOut';
import {
  AppStackScreensEnum,
  CheckoutStackV2ScreensEnum,
  getStepRouteV2,
  resetNavigation,
} from '../../../navigation';
import { stackOptions } from '../stackOptions';
import { page } from '../page';
import { CheckoutFailurePage } from './CheckoutFailurePage';
import { CheckoutHost } from './CheckoutHost';
import { buildPageProps } from './pageProps';
import { checkoutPagesV2 } from './pagesV2';
import {
  useCheckoutOpening,
  useCheckoutFailure,
  type CheckoutStackProps,
} from './useCheckoutOpening';

/**
 * Made once at module level, since a component created during render would be a new type each time
 * and lose its state. `load` is handed to the host apart from the drawing.
 */
const ConclusionRendererV2 = page(() =>
  import('../../../pages/Private/ConclusionV2/ConclusionRendererV2').then(
    (module) => module.ConclusionRendererV2,
  ),
);

const IDENTITY_STEPS = [
  CheckoutStepIdentifierEnum.IdentityIdValidation,
  CheckoutStepIdentifierEnum.IdentityMsisdnValidation,
];

/** The checkout of the second generation, from the first open step to the result. */
export function CheckoutStackV2({ navigation }: CheckoutStackProps) {
  const { shopBasket, basketBuyNowId, refreshWallet, engineOptions } = useCheckoutOpening();
  const { logECommerce } = useAnalytics();
  const { sessionMsisdn } = useSession();
  const { goHome } = useWaysOut();
  // The newest identity page checks all at once, the one before it step by step.
  const { isTvr8722Enabled } = useFeatureTogglesContext();
  // `engineOptions` is spread first, so a key set here wins over one of the same name from the
  // opening.
  const checkout = useNewCheckoutManager({
    ...engineOptions,
    onLeaveCheckout: navigation.goBack,
    stepsOnOnePage: isTvr8722Enabled ? IDENTITY_STEPS : [],
    onStepSubmitted: ({ prevStepId }) => {
      // Without a previous step, or with one that has no event name, `event` is falsy and nothing
      // is logged.
      const event = prevStepId && AnalyticsHelper.submitStepEventNames[prevStepId];
      if (event) logECommerce(event, AnalyticsHelper.basketToECommerceEvent(shopBasket.basket));
    },
  });
  const failure = useCheckoutFailure(checkout, shopBasket, basketBuyNowId);
  // The order matters: the basket is retried first, then the cart is renewed if need be, and the
  // checkout is validated only after that has finished. With an unclear order the cart is kept,
  // and only the validation follows.
  const tryAgain = async () => {
    shopBasket.tryAgain();
    // It may have failed because the cart is from long ago. Once there is a step, there is a cart.
    if (!checkout.currentStep && !checkout.errorsInfo.isOrderUnclear) await shopBasket.renewCart();
    await checkout.validateCheckout();
  };

  return (
    <CheckoutHost
      checkout={checkout}
      shopBasket={shopBasket}
      pages={checkoutPagesV2}
      getStepRoute={getStepRouteV2}
      screenOptions={stackOptions}
      getPageProps={(screen) =>
        buildPageProps({
          ...screen,
          checkout,
          submitStep: checkout.submitStep,
          goBack: checkout.goBack,
          shoppingCartId: shopBasket.basket.id,
          basketBuyNowId,
          refreshWallet,
          // Once cleared, `useCheckoutOpening` gives `false` for `refreshWallet` again; otherwise
          // the pages would go on being told to read the wallet anew.
          clearRefreshWallet: () => navigation.setParams({ refreshWallet: undefined }),
          sessionMsisdn,
        })
      }
      onBack={checkout.goBack}
      resultRoute={CheckoutStackV2ScreensEnum.SUCCESS}
      loadResult={ConclusionRendererV2.load}
      drawResult={(result) => <ConclusionRendererV2 {...result} />}
      failure={
        failure && (
          <CheckoutFailurePage
            {...failure}
            onTryAgain={() => void tryAgain()}
            onLeave={checkout.errorsInfo.isOrderStillUnclear ? goHome : undefined}
            // Nobody should leave without knowing whether something was ordered.
            onBack={checkout.errorsInfo.isOrderUnclear ? undefined : navigation.goBack}
            onShop={() => {
              shopBasket.resetBasket();
              resetNavigation([{ name: AppStackScreensEnum.SHOP_STACK }]);
            }}
          />
        )
      }
    />
  );
}
