/*
 * Checks who may leave the success page of an eSIM purchase and when. It draws the page with two
 * eSIMs and replaces the phone's back handling by a list of listeners, so a test can ask whether a
 * press would be caught. Each test sets the feature toggles it needs through open.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  emptyBasket,
  FeatureTogglesContext,
  type CheckoutActivationOrder,
} from 'tavro_library';
import { CheckoutSuccessContentV2 } from './CheckoutSuccessContentV2';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  // There is no navigator around the page here, so focus is faked.
  useIsFocused: () => true,
}));

/**
 * A pattern, since with two eSIMs the key is the longer "installEsimOf".
 */
const INSTALL = /conclusion\.button\.installEsim/;
const CONTINUE = 'checkout.v2.steps.conclusion.button.continue';

/**
 * The code is built from the number so that each eSIM has a different one. With equal codes,
 * opening one would count as having seen both.
 */
const eSim = (msisdn: string): CheckoutActivationOrder => ({
  iccid: '8996',
  imsi: '420',
  msisdn,
  name: 'Smart 30',
  orderId: 'ORD-1',
  orderItemId: '',
  activationCode: `LPA:1$a$${msisdn}`,
});

type BackListener = Parameters<typeof BackHandler.addEventListener>[1];
let listeners: BackListener[];
/** Whether the app takes the press; else the phone leaves the page. */
const isBackTaken = () =>
  listeners.toReversed().some((hear) => hear({ type: 'hardwareBackPress', timeStamp: 0 }));

const open = (flags: Partial<typeof DEFAULT_FEATURE_TOGGLES_CONTEXT> = {}) =>
  render(
    <FeatureTogglesContext value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, ...flags }}>
      <CheckoutSuccessContentV2
        isEsimActivation
        basket={emptyBasket}
        summary={{}}
        eSims={[eSim('966512345678'), eSim('966512345679')]}
      />
    </FeatureTogglesContext>,
  );

beforeEach(() => {
  listeners = [];
  // Removal has to work too, or a listener of a page state that has passed would still catch the
  // press.
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.push(listener);
    return { remove: () => void listeners.splice(listeners.indexOf(listener), 1) };
  });
});

// Walks through both codes. After the first one the second is still unseen, so the second round
// must again find no continue button and a caught back press.
test('nobody leaves before they have seen the code of each eSIM', () => {
  open();
  for (const position of [0, 1]) {
    expect(screen.queryByRole('button', { name: CONTINUE })).toBeNull();
    expect(isBackTaken()).toBe(true);
    const button = screen.getAllByRole('button', { name: INSTALL })[position];
    if (button) fireEvent.press(button);
    // The install view has replaced the page. This also fails if no button was pressed above.
    expect(screen.queryByRole('button', { name: INSTALL })).toBeNull();
    fireEvent.press(screen.getByRole('button', { name: 'accessibility.back' }));
  }
  expect(screen.getByRole('button', { name: CONTINUE })).toBeOnTheScreen();
  expect(isBackTaken()).toBe(false);
});

// With the toggle on, codes aren't shown here, so nothing holds the visitor back even though none
// was opened.
test('a visitor whose code comes in a message is told so, and offered no orders', () => {
  open({ isTvr6622Enabled: true });
  expect(screen.getByText('checkout.v2.steps.conclusion.eSim.codeInMessage')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: CONTINUE })).toBeOnTheScreen();
  expect(
    screen.queryByRole('button', { name: 'checkout.v2.steps.conclusion.button.viewDetails' }),
  ).toBeNull();
});
