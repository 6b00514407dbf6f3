/*
 * Checks who gets a press of the back button while a payment holds its page. BackHandler is
 * replaced by a set of listeners, so that a press can be played through the real hooks and a real
 * navigation container. The payment is drawn under way with the help above it, then drawn again as
 * finished.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { navigationRef } from './container';
import { useStay } from './stay';
import { useBackButton } from './useBackButton';

type BackListener = Parameters<typeof BackHandler.addEventListener>[1];

test('a payment under way stays, also after the help was open above it', () => {
  const listeners = new Set<BackListener>();
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  });
  const press = () =>
    act(() => {
      // As BackHandler does, asks the newest listener first and stops at the first that returns
      // true. The copy keeps the walk steady if a listener unsubscribes meanwhile.
      [...listeners].reverse().some((hear) => hear({ type: 'hardwareBackPress', timeStamp: 0 }));
    });

  const leave = jest.fn();
  const Payment = ({ isUnderWay }: { isUnderWay: boolean }) => {
    // Subscribed before the listener within useStay, so it is asked after that one.
    useBackButton(leave);
    useStay(isUnderWay);
    return null;
  };
  const Stack = createNativeStackNavigator();
  const draw = (isUnderWay: boolean) => (
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Payment">{() => <Payment isUnderWay={isUnderWay} />}</Stack.Screen>
        <Stack.Screen name="Help">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  );
  const { rerender } = render(draw(true));
  act(() => navigationRef.navigate('Help'));
  press();
  expect(navigationRef.getCurrentRoute()?.name).toBe('Payment');
  // Payment is focused again: the empty handler of useStay takes this press, and `leave` is not
  // reached.
  press();
  expect(leave).not.toHaveBeenCalled();

  // Turning isUnderWay off removes only the listener of useStay; the page's own was subscribed all
  // along and now gets the press.
  rerender(draw(false));
  press();
  expect(leave).toHaveBeenCalledTimes(1);
});
