/*
 * Opens the page for installing an eSIM in a real navigator, because the page takes its code from
 * the parameters of the screen. The functions of the phone are replaced by spies, which decide
 * whether it supports eSIMs and record what it is asked to install. The texts looked for are
 * translation keys, so the tests rest on the translations giving the key back.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import * as esim from '../../../platform/esim';
import { ESimInstall } from './ESimInstall';

const Stack = createNativeStackNavigator();
/**
 * Lets a test change the parameters from outside, as a second link would.
 */
const navigation = createNavigationContainerRef<Record<string, object>>();

const DIRECT = 'esim.install.options.direct.title';
const QR_CODE = 'esim.install.options.qrCode.title';

const open = (activationCode?: string) =>
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen
          name="ESimInstallation"
          component={ESimInstall}
          initialParams={{ activationCode }}
        />
      </Stack.Navigator>
    </NavigationContainer>,
  );

// No answer counts as a no: the way through the QR code is still offered, and only the direct one
// is left out.
test.each([
  ['says that it can', async () => true, true],
  ["says that it can't", async () => false, false],
  ['gives no answer', () => Promise.reject(new Error()), false],
])('a phone that %s', async (_what, answer, isOffered) => {
  jest.spyOn(esim, 'isEsimSupported').mockImplementation(answer);
  open('LPA:1$a$b');
  // Waiting for the QR option means the spinner has gone, so the direct option can then be looked
  // up without waiting.
  expect(await screen.findByText(QR_CODE)).toBeOnTheScreen();
  expect(screen.queryByText(DIRECT) !== null).toBe(isOffered);
});

test('the phone gets the code as it was before a link encoded it', async () => {
  const install = jest.spyOn(esim, 'installEsim').mockImplementation(() => {});
  jest.spyOn(esim, 'isEsimSupported').mockResolvedValue(true);
  // %3A stands for a colon and %24 for a dollar sign, so the phone should be given LPA:1$a$b.
  open('LPA%3A1%24a%24b');
  fireEvent.press(await screen.findByText(DIRECT));
  fireEvent.press(screen.getByText('esim.install.direct.button.install'));
  fireEvent.press(screen.getByText('esim.install.direct.alert.proceed'));
  // The spy never calls back, so the alert is still there in its installing state, and a second
  // press must not start a second installation.
  fireEvent.press(screen.getByText('esim.install.direct.alert.proceed'));
  expect(install).toHaveBeenCalledTimes(1);
  expect(install).toHaveBeenCalledWith(expect.objectContaining({ activationCode: 'LPA:1$a$b' }));
});

test('what was begun with one eSIM is over with the link to the next', async () => {
  jest.spyOn(esim, 'isEsimSupported').mockResolvedValue(true);
  open('LPA:1$a$b');
  fireEvent.press(await screen.findByText(DIRECT));
  const install = 'esim.install.direct.button.install';
  expect(screen.getByText(install)).toBeOnTheScreen();
  // The screen stays the same and only its code changes, which gives the inner component another
  // key and drops the method chosen before.
  act(() => navigation.setParams({ activationCode: 'LPA:1$a$c' }));
  expect(await screen.findByText(DIRECT)).toBeOnTheScreen();
  expect(screen.queryByText(install)).toBeNull();
});

test('a link without a code offers nothing to install', async () => {
  open();
  expect(await screen.findByText('esim.install.page.noCode.title')).toBeOnTheScreen();
  expect(screen.queryByText(QR_CODE)).toBeNull();
});
