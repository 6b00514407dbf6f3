/*
 * Runs `CheckoutHost` inside a real navigation container and checks which screens lie in its
 * stack. The journey and the loading state are stores outside React: a test sets them, `Checkout`
 * renders anew, and the host moves its screens. The steps don't advance by themselves, as the
 * journey's functions are stubs, so each test plays the engine's part with `show`. Before each
 * test the app's first screen is drawn and the checkout is opened above it. Both the header's
 * arrow and the phone's back button are pressed, since they should come to the same thing.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState, useSyncExternalStore } from 'react';
import { BackHandler, Text } from 'react-native';
import {
  CheckoutJourneyStatus,
  CheckoutStepIdentifierEnum as Step,
  createStore,
  emptyBasket,
  FeedbackContext,
  type CheckoutJourney,
  type ShopBasketOperations,
} from 'tavro_library';
import { CheckoutScreensEnum, getStepRoute, navigationRef } from '../../../navigation';
import { NavigationContainer } from '../NavigationContainer';
import { CheckoutHost } from './CheckoutHost';
import { getScreenOptionsWithStepper, handleCheckoutBack, screenOptions } from './header';
import type { CheckoutPage, CheckoutPageProps } from './stepPage';

const goBack = jest.fn();

/**
 * What is typed lives in the state of this one mounted screen. If the word is still there later,
 * the screen was kept; if it is gone, the screen was made anew.
 */
function TypedText({ route }: Pick<CheckoutPageProps, 'route'>) {
  const [text, setText] = useState('');
  return (
    <Text onPress={() => setText('typed')}>
      {route.name} {text}
    </Text>
  );
}

/**
 * `SelectNewNumber` belongs to no step of its own. `isWithinStep` keeps the host from adding its
 * back listener there, so going back is left to the navigator.
 */
const pages: Record<string, CheckoutPage> = {
  SelectNumber: { page: TypedText, header: {} },
  SelectNewNumber: { page: TypedText, header: { backTo: 'SelectNumber' }, isWithinStep: true },
  Delivery: { page: TypedText, header: {} },
  Payment: { page: TypedText, header: {} },
};

const steps = [Step.NumberSelection, Step.Delivery, Step.Payment].map((id) => ({
  id,
  isComplete: false,
}));

/**
 * A journey at the step with this index. The host follows a step only when `moves` changes, so a
 * test that changes the step must change that number too: `checkoutAt(1, 2)` is Delivery after the
 * second move. Index -1 finds no step and leaves `currentStep` undefined.
 */
const checkoutAt = (index: number, moves: number): CheckoutJourney => ({
  steps,
  status: CheckoutJourneyStatus.Steps,
  currentStep: steps[index],
  currentStepIndex: index,
  numberOfSteps: steps.length,
  moves,
  submitStep: async () => {},
  forgetBuyer: () => {},
  validateCheckout: async () => {},
  reopenStep: async () => false,
  goBack,
  completeCheckout: () => {},
  isOrdering: false,
  leave: (onLeave) => onLeave(),
  errorsInfo: { hasPendingOrdersError: false },
});

const Root = createNativeStackNavigator();
const journey = createStore(checkoutAt(0, 1));
const show = journey.set;
const loading = createStore(false);

function Checkout() {
  const checkout = useSyncExternalStore(journey.subscribe, journey.get);
  const isLoading = useSyncExternalStore(loading.subscribe, loading.get);
  return (
    <FeedbackContext value={{ isLoading, showLoading: () => {}, hideLoading: () => {} }}>
      <CheckoutHost
        checkout={checkout}
        shopBasket={{ basket: emptyBasket } as unknown as ShopBasketOperations}
        pages={pages}
        getStepRoute={getStepRoute}
        screenOptions={screenOptions({ theme: { background: 'white' } as never })}
        getOptions={({ header }, { navigation }) =>
          getScreenOptionsWithStepper(
            checkout,
            { state: navigation.getState() },
            navigation,
            undefined,
            0,
            header?.backTo,
          )
        }
        getPageProps={(props) => props as CheckoutPageProps}
        onBack={({ navigation }) =>
          handleCheckoutBack({ checkout, navigation, route: { state: navigation.getState() } })
        }
        resultRoute={CheckoutScreensEnum.CONCLUSION}
        drawResult={() => <Text>Done</Text>}
        loadResult={() => Promise.resolve()}
        failure={undefined}
      />
    </FeedbackContext>
  );
}

/**
 * The checkout is the second route, above `App`. The result is undefined once it has been left, or
 * while it draws no stack.
 */
const getStack = () => {
  const checkout = navigationRef.getRootState()?.routes[1];
  return checkout?.state?.routes.map(({ name }) => name);
};
const press = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));

type BackListener = Parameters<typeof BackHandler.addEventListener>[1];

/**
 * Stands in for the phone's list of back listeners. The press goes through a reversed copy and
 * stops at the first listener that returns true, so a listener may remove itself meanwhile.
 */
const listeners: BackListener[] = [];
/** The newest listener is asked first. */
const pressPhonesBack = () =>
  act(
    async () =>
      void listeners.toReversed().some((hear) => hear({ type: 'hardwareBackPress', timeStamp: 0 })),
  );

beforeEach(async () => {
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.push(listener);
    return { remove: () => void listeners.splice(listeners.indexOf(listener), 1) };
  });
  // The stores and the mock outlive a test, so they are set back before anything is drawn;
  // otherwise the first render would begin at the step where the last test ended.
  show(checkoutAt(0, 1));
  loading.set(false);
  goBack.mockClear();
  render(
    <NavigationContainer>
      <Root.Navigator screenOptions={{ headerShown: false }}>
        <Root.Screen name="App" component={TypedText} />
        <Root.Screen name="CheckoutStack" component={Checkout} />
      </Root.Navigator>
    </NavigationContainer>,
  );
  await act(async () => navigationRef.navigate('CheckoutStack'));
});

test('the screens follow the steps, and what was typed is still there on the way back', async () => {
  fireEvent.press(screen.getByText('SelectNumber'));
  await act(async () => navigationRef.navigate('SelectNewNumber'));
  // `SelectNewNumber` is the route of no earlier step, so the move drops it and keeps
  // `SelectNumber` below Delivery.
  await act(async () => show(checkoutAt(1, 2)));
  expect(getStack()).toEqual(['SelectNumber', 'Delivery']);
  await act(async () => show(checkoutAt(2, 3)));
  expect(getStack()).toEqual(['SelectNumber', 'Delivery', 'Payment']);

  // Going back takes Payment off at once and tells the journey, whose stub doesn't move. The next
  // `show` therefore goes from Delivery to the first step, where the known screen is used again
  // with its text.
  await press('accessibility.back');
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(getStack()).toEqual(['SelectNumber', 'Delivery']);
  await act(async () => show(checkoutAt(0, 4)));
  expect(getStack()).toEqual(['SelectNumber']);
  expect(screen.getByText('SelectNumber typed')).toBeVisible();
});

test('who takes a checkout up again can go back to the steps that were done before', async () => {
  // Leaving first unmounts the host, which remembers its first route. Opened again at index 1, it
  // starts with Delivery alone, so there is no screen below to go back to and the journey has to
  // supply the step.
  await act(async () => navigationRef.goBack());
  await act(async () => show(checkoutAt(1, 1)));
  await act(async () => navigationRef.navigate('CheckoutStack'));
  await press('accessibility.back');
  expect(goBack).toHaveBeenCalledTimes(1);
  await act(async () => show(checkoutAt(0, 2)));
  expect(getStack()).toEqual(['SelectNumber']);
  await press('accessibility.back');
  expect(navigationRef.getCurrentRoute()?.name).toBe('App');
});

test("the phone's back button does what the header's does, once", async () => {
  await act(async () => show(checkoutAt(1, 2)));
  await pressPhonesBack();
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(getStack()).toEqual(['SelectNumber']);
  // Within a step the arrow only takes the screen off: the journey's `goBack` stays at one call.
  await act(async () => navigationRef.navigate('SelectNewNumber'));
  await press('accessibility.back');
  expect(getStack()).toEqual(['SelectNumber']);
  expect(goBack).toHaveBeenCalledTimes(1);
});

test("the phone's back button waits with the step for a late answer", async () => {
  await act(async () => show(checkoutAt(1, 2)));
  // While something loads, the host adds a back listener that does nothing. It is the newest, so
  // it is asked before that of the step.
  await act(async () => loading.set(true));
  await pressPhonesBack();
  expect(goBack).not.toHaveBeenCalled();
  await act(async () => loading.set(false));
  await pressPhonesBack();
  expect(goBack).toHaveBeenCalledTimes(1);
});

test('who buys what needs no step stays until it is ordered', async () => {
  await act(async () => navigationRef.goBack());
  // Without a current step the host draws no stack, so the current route is `CheckoutStack`
  // itself. `isOrdering` alone decides whether the button may leave it.
  await act(async () => show({ ...checkoutAt(-1, 0), isOrdering: true }));
  await act(async () => navigationRef.navigate('CheckoutStack'));
  await pressPhonesBack();
  expect(navigationRef.getCurrentRoute()?.name).toBe('CheckoutStack');
  await act(async () => show(checkoutAt(-1, 0)));
  await pressPhonesBack();
  expect(navigationRef.getCurrentRoute()?.name).toBe('App');
});

test('the end takes the place of all steps, and of what was typed below', async () => {
  fireEvent.press(screen.getByText('App', { hidden: true }));
  expect(screen.getByText('App typed', { hidden: true })).toBeTruthy();
  await act(async () => show(checkoutAt(2, 2)));
  // `moves` stays at 2, so no step is followed here. The stack changes because the result leaves
  // the navigator with a single screen.
  await act(async () => show({ ...checkoutAt(2, 2), status: CheckoutJourneyStatus.Complete }));
  expect(screen.getByText('Done')).toBeVisible();
  expect(getStack()).toEqual(['Conclusion']);
  expect(screen.queryByRole('button', { name: 'accessibility.back' })).toBeNull();
  await act(async () => navigationRef.goBack());
  // The text must match as a whole: `App typed` would not be found, so this also shows that the
  // screen below was made anew.
  expect(screen.getByText('App')).toBeVisible();
});
