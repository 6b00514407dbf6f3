import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactElement } from 'react';
import { Text } from 'react-native';
import { emptyUserSession } from 'tavro_library';
import { navigationRef, setVisitor } from '../../../navigation';
import { OverlayHost } from '../../overlay/OverlayHost';
import { GenericBottomSheetError } from './GenericBottomSheetError';
import { GenericErrorModal } from './GenericError';

const Tabs = createBottomTabNavigator();
// Sets an empty session as the visitor before any test renders.
setVisitor({ session: emptyUserSession });

/**
 * The shared navigationRef lets the support button navigate without props from the screen. The
 * history back behaviour makes goBack return to the tab visited before, here Checkout.
 */
const renderOnScreen = (element: ReactElement) =>
  render(
    <OverlayHost>
      <NavigationContainer ref={navigationRef}>
        <Tabs.Navigator backBehavior="history">
          <Tabs.Screen name="Checkout">{() => element}</Tabs.Screen>
          <Tabs.Screen name="JourneyHelp">{() => <Text>help</Text>}</Tabs.Screen>
        </Tabs.Navigator>
      </NavigationContainer>
    </OverlayHost>,
  );

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Translation keys, which the tests expect to find on screen in place of translated texts.
 */
const RETRY = 'error.generic.button.retry';
const SUPPORT = 'error.generic.button.support';

test('the modal makes way for the help, and is there again on the way back', () => {
  // An empty title falls back to the default one, and without onTryAgain there is no retry button.
  renderOnScreen(<GenericErrorModal title="" />);
  expect(screen.getByText('error.generic.title')).toBeTruthy();
  expect(screen.queryByText(RETRY)).toBeNull();

  press(SUPPORT);
  expect(screen.getByText('help')).toBeTruthy();
  expect(screen.queryByText('error.generic.title')).toBeNull();

  // Going back is called from outside React, so act lets the resulting updates finish before the
  // check.
  act(() => navigationRef.goBack());
  expect(screen.getByText('error.generic.title')).toBeTruthy();
});

test('the modal of what keeps failing leads back', () => {
  const leave = jest.fn();
  renderOnScreen(<GenericErrorModal onTryAgain={() => {}} onBack={leave} />);
  press('accessibility.back');
  expect(leave).toHaveBeenCalledTimes(1);
});

// isModalOpen stays set whatever onClose does, so the sheet is still there for the second press.
// Retry gives 'retry' and then a close; support gives a close while the route is still Checkout,
// which proves that onClose ran before the navigation.
test('the sheet closes after a retry, and before the help opens', () => {
  const steps: string[] = [];
  renderOnScreen(
    <GenericBottomSheetError
      isModalOpen
      onPressTryAgain={() => steps.push('retry')}
      onClose={() => steps.push(`close on ${navigationRef.getCurrentRoute()?.name}`)}
    />,
  );
  press(RETRY);
  press(SUPPORT);
  expect(steps).toEqual(['retry', 'close on Checkout', 'close on Checkout']);
});
