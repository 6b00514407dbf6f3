import type { NavigationState } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import {
  CheckoutBasketContext,
  CheckoutJourneyStatus,
  CheckoutManagerProvider,
  type CheckoutJourney,
  type CheckoutSummary,
  type ClientBasket,
  type ShopBasketOperations,
  useFeedbackOperations,
  useSession,
} from 'tavro_library';
import { Spinner } from '../../../components/UI/Spinner/Spinner';
import { getTabAfterPurchase, renewTabs, useBackButton, useStay } from '../../../navigation';
import { screenLayout } from '../stackOptions';
import { useCheckoutInView } from '../useCheckoutInView';
import { BelowEarlierOrder } from './BelowEarlierOrder';
import type { CheckoutPage, CheckoutPageProps } from './stepPage';

/** What was ordered, as it was before the basket was emptied. */
interface CheckoutResult {
  basket: ClientBasket;
  summary?: CheckoutSummary;
}

interface StackNavigation {
  reset: (state: NavigationState) => void;
}

type Screen = Pick<CheckoutPageProps, 'navigation' | 'route'>;

interface CheckoutHostProps {
  checkout: CheckoutJourney;
  shopBasket: ShopBasketOperations;
  pages: Readonly<Record<string, CheckoutPage>>;
  getStepRoute: (stepId: string) => string | undefined;
  screenOptions: NativeStackNavigationOptions;
  getOptions?: (page: CheckoutPage, screen: Screen) => NativeStackNavigationOptions;
  getPageProps: (screen: Screen) => CheckoutPageProps;
  /** What the phone's back button does on the screen of a step. */
  onBack: (screen: Screen) => void;
  resultRoute: string;
  drawResult: (result: CheckoutResult) => ReactNode;
  /** Fetches the code that draws it. */
  loadResult: () => Promise<void>;
  /** Stands over the step when the checkout can't go on; the step keeps what was typed. */
  failure: ReactNode;
}

const Stack = createNativeStackNavigator();

/** Ends every checkout once, however it came to its end. */
function useResult({ status, summary }: CheckoutJourney, { basket }: ShopBasketOperations) {
  const [result, setResult] = useState<CheckoutResult>();
  if (status === CheckoutJourneyStatus.Complete && !result) setResult({ basket, summary });

  const { isUserAuthenticated } = useSession().session;
  // Their forms are from before it: whoever came back to one would order the same once more.
  const leaveFormsBehind = useEffectEvent(() =>
    renewTabs(getTabAfterPurchase(isUserAuthenticated)),
  );
  const hasResult = result !== undefined;
  useEffect(() => {
    if (hasResult) leaveFormsBehind();
  }, [hasResult]);
  return result;
}

/**
 * Shows the current step after each move. Below it stay the screens of steps that the buyer can go back
 * to.
 */
function FollowStep({
  checkout: { moves, steps, currentStep, currentStepIndex },
  route,
  getStepRoute,
  state,
  navigation,
  children,
}: Pick<CheckoutHostProps, 'checkout' | 'getStepRoute'> & {
  route?: string;
  state: NavigationState;
  navigation: StackNavigation;
  children: ReactNode;
}) {
  const follow = useEffectEvent(() => {
    if (!route || state.routes[state.index]?.name === route) return;
    const earlier = steps
      .slice(0, Math.max(currentStepIndex, 0))
      .flatMap(({ id, isSettled }) => (isSettled ? [] : getStepRoute(id)));
    const known = state.routes.find(({ name }) => name === route);
    const routes = [
      ...state.routes.filter(({ name }) => name !== route && earlier.includes(name)),
      (!currentStep?.isReopened && known) || { name: route, key: `${route}-${moves}` },
    ];
    navigation.reset({ ...state, routes, index: routes.length - 1 });
  });
  useEffect(() => follow(), [moves]);
  return children;
}

/** Stands before the screen, so that the screen's own answer to the button comes first. */
function BackButton({ onPress }: { onPress: () => void }) {
  useBackButton(onPress);
  return null;
}

/** A checkout of either generation: its steps, one after the other, and its result. */
export function CheckoutHost({
  checkout,
  shopBasket,
  pages,
  getStepRoute,
  screenOptions,
  getOptions,
  getPageProps,
  onBack,
  resultRoute,
  drawResult,
  loadResult,
  failure,
}: CheckoutHostProps) {
  const { isLoading } = useFeedbackOperations();
  const result = useResult(checkout, shopBasket);
  const { currentStep, isOrdering } = checkout;
  useStay(isOrdering);
  useCheckoutInView(shopBasket.basket.id);
  const stepRoute = currentStep && getStepRoute(currentStep.id);
  const [firstRoute, setFirstRoute] = useState<string>();
  if (stepRoute && !firstRoute) setFirstRoute(stepRoute);

  // Who has paid has to see it, also when nothing can be fetched any more or a link leads on at once.
  const prepareResult = useEffectEvent(() => void loadResult().catch(() => {}));
  useEffect(() => {
    if (firstRoute) prepareResult();
  }, [firstRoute]);

  const drawStep = (page: CheckoutPage, screen: Screen) => {
    const { page: Page, isWithinStep } = page;
    return (
      <>
        {!isWithinStep && <BackButton onPress={() => onBack(screen)} />}
        <Page {...getPageProps(screen)} />
      </>
    );
  };

  return (
    <CheckoutManagerProvider value={checkout}>
      <CheckoutBasketContext value={shopBasket}>
        {(result || firstRoute) && (
          <BelowEarlierOrder>
            <Stack.Navigator
              initialRouteName={firstRoute}
              screenOptions={screenOptions}
              screenLayout={screenLayout}
              layout={(stack) => (
                <FollowStep
                  {...stack}
                  checkout={checkout}
                  route={stepRoute}
                  getStepRoute={getStepRoute}
                />
              )}
            >
              {result ? (
                <Stack.Screen name={resultRoute} options={{ headerShown: false }}>
                  {() => drawResult(result)}
                </Stack.Screen>
              ) : (
                Object.entries(pages).map(([name, page]) => (
                  <Stack.Screen
                    key={name}
                    name={name}
                    options={(screen) => ({
                      // A swipe would show another step than the one that the checkout stands at.
                      gestureEnabled: Boolean(page.isWithinStep),
                      ...getOptions?.(page, screen),
                    })}
                  >
                    {(screen) => drawStep(page, screen)}
                  </Stack.Screen>
                ))
              )}
            </Stack.Navigator>
          </BelowEarlierOrder>
        )}
        {/* The spinner covers the arrow. Who went back would be taken on by the late answer. */}
        {isLoading && stepRoute && !result && <BackButton onPress={() => {}} />}
        {failure ?? (!result && !firstRoute && !isLoading && <Spinner />)}
      </CheckoutBasketContext>
    </CheckoutManagerProvider>
  );
}
