/*
 * Mounts the login page in a two-screen native stack and checks which numbers enable the button
 * that goes on, and where the hardware back button leads. BackHandler is replaced by a list of
 * listeners that the tests drive themselves, so a press runs through whatever the mounted screens
 * have registered. Each case calls open with the props it cares about, then reads the result from
 * the rendered button or from navigationRef.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { BackHandler, Text } from 'react-native';
import { DEFAULT_FEATURE_TOGGLES_CONTEXT, FeatureTogglesContext } from 'tavro_library';
import { Logo } from '../../../assets';
import { navigationRef } from '../../../navigation';
import { LoginPage } from './LoginPage';

const Stack = createNativeStackNavigator();

const CONTINUE = 'login.validatePhoneNumber.placeholder';

type BackListener = Parameters<typeof BackHandler.addEventListener>[1];

let listeners: BackListener[];
// Gives each test an empty list. Adding at the front keeps the newest listener first, which is the
// order pressBack relies on.
beforeEach(() => {
  listeners = [];
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.unshift(listener);
    return { remove: () => void listeners.splice(listeners.indexOf(listener), 1) };
  });
});

/** The latest listener is asked first, until one takes the press. */
const pressBack = () =>
  act(
    () => void listeners.some((listener) => listener({ type: 'hardwareBackPress', timeStamp: 0 })),
  );

const onStartAgain = jest.fn();

function open(props: Partial<ComponentProps<typeof LoginPage>>) {
  // The same value feeds the feature toggle and the prop, so code that reads either one sees the
  // same restriction.
  const isSaudiOnly = props.isSaudiOnly ?? true;
  const flags = {
    ...DEFAULT_FEATURE_TOGGLES_CONTEXT,
    enableSaudiNumbersRestriction: isSaudiOnly,
  };
  const page = (
    <LoginPage
      logo={Logo}
      hasDisclaimer={false}
      isSaudiOnly={isSaudiOnly}
      phoneNumber={{ number: '', indicative: '' }}
      setPhoneNumber={() => {}}
      onContinue={() => {}}
      onStartAgain={onStartAgain}
      {...props}
    >
      {null}
    </LoginPage>
  );
  render(
    <FeatureTogglesContext value={flags}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="Onboarding">{() => <Text>Hello</Text>}</Stack.Screen>
          <Stack.Screen name="Login">{() => page}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </FeatureTogglesContext>,
  );
  // Onboarding is the first screen, so Login is pushed on top of it and going back has somewhere
  // to lead.
  act(() => navigationRef.navigate('Login'));
}

// The second row is one digit shorter than the first. Country code 971 passes or fails by
// isSaudiOnly alone, and the last row is refused although other countries are allowed there.
test.each([
  { isSaudiOnly: true, indicative: '966', number: '512345678', canGoOn: true },
  { isSaudiOnly: true, indicative: '966', number: '51234567', canGoOn: false },
  { isSaudiOnly: true, indicative: '971', number: '512345678', canGoOn: false },
  { isSaudiOnly: false, indicative: '971', number: '512345678', canGoOn: true },
  { isSaudiOnly: false, indicative: '49', number: '123456', canGoOn: false },
])(
  'Saudi numbers only: $isSaudiOnly, +$indicative $number goes on: $canGoOn',
  ({ isSaudiOnly, canGoOn, ...phoneNumber }) => {
    open({ isSaudiOnly, phoneNumber });
    const { accessibilityState } = screen.getByRole('button', { name: CONTINUE }).props;
    expect(!accessibilityState.disabled).toBe(canGoOn);
  },
);

test('the back button closes a failure, which may have no other way out, before the login', () => {
  open({ failure: { isGuestNumber: true } });
  pressBack();
  expect(onStartAgain).toHaveBeenCalled();
  expect(navigationRef.getCurrentRoute()?.name).toBe('Login');
  screen.unmount();

  // Without a failure the press reaches the page's own way out, which pops Login off the stack.
  open({});
  pressBack();
  expect(navigationRef.getCurrentRoute()?.name).toBe('Onboarding');
});
