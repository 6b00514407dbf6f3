/*
 * Connects the checkout engine to `CheckoutHost`, which draws the steps and the result. The
 * opening hook supplies the basket and the engine's options, the engine yields the journey, and
 * the failure is worked out from both, so the hooks build on each other in this order. Pages get
 * their props from here, with submitting wrapped for analytics and going back bound to their own
 * screen. A failure is laid over the step as an overlay, whose buttons depend on what is known
 * about the order.
 */
import {
  AnalyticsHelper,
  useAnalytics,
  useCheckoutManager,
  useFeatureTogglesContext,
  useSession,
  type CheckoutStepPayload,
} from 'tavro_library';
import { useWaysOut } from '../../../components/SuccessPageFrame/useWaysOut';
import { FeedbackOverlay } from '../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { CheckoutScreensEnum, findStepRoute, openShop } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { useTheme } from '../../../theme';
import { page } from '../page';
import { CheckoutHost } from './CheckoutHost';
import { getScreenOptionsWithStepper, handleCheckoutBack, screenOptions } from './header';
import { buildPageProps } from './pageProps';
import { checkoutPages } from './pages';
import { checkoutPagesV2 } from './pagesV2';
import type { CheckoutPageProps } from './stepPage';
import {
  useCheckoutFailure,
  useCheckoutOpening,
  type CheckoutFailure,
  type CheckoutStackProps,
} from './useCheckoutOpening';

type Screen = Pick<CheckoutPageProps, 'navigation' | 'route'>;

const { Delivery, RegisterNumberValidation, SubscriptionDesignation } = checkoutPagesV2;
/**
 * These two pages come from the second set whatever the toggle says. Its `Delivery` is added only
 * when the toggle is on, and then replaces the page of the same name, as the later key wins.
 */
const pages = { ...checkoutPages, RegisterNumberValidation, SubscriptionDesignation };

const ConclusionRenderer = page(() =>
  import('../../../pages/Private/Conclusion/ConclusionRenderer').then(
    (module) => module.ConclusionRenderer,
  ),
);

/**
 * The labels have to agree with `leave`: `other` goes back to where the buyer came from, the other
 * two kinds open the shop.
 */
const waysOut: Record<CheckoutFailure['kind'], string> = {
  empty: 'error.generic.button.goToShop',
  pendingOrders: 'modals.buttons.cancel',
  other: 'shopPage.basketError.action',
};

/** The checkout of the first generation, from the first open step to the result. */
export function CheckoutStack({ navigation }: CheckoutStackProps) {
  const { t } = useTranslation();
  const theme = useTheme();
  const { shopBasket, basketBuyNowId, refreshWallet, serviceManagingData, engineOptions } =
    useCheckoutOpening();
  const { basket } = shopBasket;
  const { enableCheckoutDeliveryRefactor } = useFeatureTogglesContext();
  const { logECommerce } = useAnalytics();
  const { sessionMsisdn } = useSession();
  const { goHome } = useWaysOut();
  const checkout = useCheckoutManager(engineOptions);
  const failure = useCheckoutFailure(checkout, shopBasket, basketBuyNowId);

  // The event is logged before the step is submitted, with the step and basket as they are now.
  // Steps without an event name are submitted unlogged. The journey's promise is returned so that
  // the page can wait for it.
  const submitStep = (step: CheckoutStepPayload) => {
    const { currentStep } = checkout;
    const event = currentStep && AnalyticsHelper.submitStepEventNames[currentStep.id];
    if (event) logECommerce(event, AnalyticsHelper.basketToECommerceEvent(basket));
    return checkout.submitStep(step);
  };

  // `stack` is the navigation among the steps, while the outer `navigation` belongs to the
  // checkout as a whole. The state is read at the call, so a press on back sees the screens that
  // are there at that moment.
  const describeBack = ({ navigation: stack }: Screen) => ({
    navigation: stack,
    route: { state: stack.getState() },
    basketType: basket.type,
  });
  const goBack = (screen: Screen) => handleCheckoutBack({ checkout, ...describeBack(screen) });

  const leave = () => {
    if (failure?.kind === 'other') checkout.leave(navigation.goBack);
    else openShop();
  };

  // The first button of the overlay. With `isOrderUnclear` it asks again, whatever the kind;
  // otherwise an `empty` basket, for example, gets the label for the shop and `leave`.
  const getWayOn = ({ kind }: CheckoutFailure) => {
    // Nobody should leave without knowing whether something was ordered.
    if (checkout.errorsInfo.isOrderUnclear)
      return {
        label: t('error.generic.button.retry'),
        action: () => void checkout.validateCheckout(),
      };
    return { label: t(waysOut[kind]), action: leave };
  };

  // When `hasErrorGettingPaymentData` is set, no overlay is drawn. `failure` must then be
  // undefined rather than false: the host falls back to its spinner with `??`, which false would
  // block.
  return (
    <CheckoutHost
      checkout={checkout}
      shopBasket={shopBasket}
      pages={enableCheckoutDeliveryRefactor ? { ...pages, Delivery } : pages}
      getStepRoute={findStepRoute}
      screenOptions={screenOptions(theme)}
      getOptions={({ header }, screen) => {
        if (!header) return { headerShown: false };
        const { route, basketType } = describeBack(screen);
        const { activeSubStep, backTo, subSteps } = header;
        return getScreenOptionsWithStepper(
          checkout,
          route,
          screen.navigation,
          basketType,
          activeSubStep,
          backTo,
          subSteps,
        );
      }}
      getPageProps={(screen) =>
        buildPageProps({
          ...screen,
          checkout,
          submitStep,
          goBack: () => goBack(screen),
          shoppingCartId: basket.id,
          basketBuyNowId,
          refreshWallet,
          // Set on the checkout's own route, not on that of the step. `setParams` merges, so the
          // other params stay.
          clearRefreshWallet: () => navigation.setParams({ refreshWallet: undefined }),
          sessionMsisdn,
        })
      }
      onBack={goBack}
      resultRoute={CheckoutScreensEnum.CONCLUSION}
      loadResult={ConclusionRenderer.load}
      drawResult={(result) => (
        <ConclusionRenderer {...result} serviceManagingData={serviceManagingData} />
      )}
      failure={
        failure && !checkout.errorsInfo.hasErrorGettingPaymentData ? (
          <FeedbackOverlay
            isVisible
            darkerBackdrop
            title={failure.title}
            titleBold
            message={failure.text ?? t('shopPage.basketError.title')}
            closeOnAction={false}
            buttons={[
              getWayOn(failure),
              ...(checkout.errorsInfo.isOrderStillUnclear
                ? [{ label: t('error.generic.button.leave'), action: goHome }]
                : []),
            ]}
            onClose={leave}
          />
        ) : undefined
      }
    />
  );
}
