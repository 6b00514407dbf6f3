/*
 * Checks the page after a purchase, both with a login still to be done and with eSIMs known from
 * the start. The activation hook and the web view are mocked, so a test plays the login itself by
 * calling the page's navigation handler and the callbacks. Texts are looked up by their
 * translation keys.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  emptyBasket,
  FeatureTogglesContext,
  type CheckoutActivationOrder,
  type CheckoutSummary,
  type useSelfActivationLogic,
} from 'tavro_library';
import { mayLeave } from '../../../navigation/stay';
import { CheckoutCustomerActivation } from './CheckoutCustomerActivation';

type Activation = ReturnType<typeof useSelfActivationLogic>;

/**
 * Shared by all tests and filled with `Object.assign`, so what one test puts in stays for the
 * next. The `mock` prefix lets the hoisted `jest.mock` factory refer to it.
 */
const mockActivation: Partial<Activation> = {};
jest.mock('tavro_library', () => ({
  ...jest.requireActual<object>('tavro_library'),
  useSelfActivationLogic: () => mockActivation,
}));

/**
 * Holds the handler of the latest render, through which a test reports an address as the web view
 * would.
 */
let mockReach: (address: string) => void;
jest.mock('../../../components/CustomWebView/CustomWebView', () => ({
  CustomWebView: (props: { customNavigationHandler: typeof mockReach }) => {
    mockReach = props.customNavigationHandler;
    return null;
  },
}));

const LOG_IN = 'self.activation.step.checkout.absher.button';
const SAVE = 'self.activation.profileDownload.button';

const order: CheckoutActivationOrder = {
  iccid: '8996',
  imsi: '420',
  msisdn: '966512345678',
  name: 'Smart 30',
  orderId: 'ORD-1',
  orderItemId: '',
  activationCode: 'LPA:1$a$b',
};
/**
 * The phone number has to equal the `msisdn` of `order`: the page matches them to learn whether
 * the number is new, and an unmatched line counts as one with a new SIM.
 */
const selected = {
  id: '',
  phoneNumber: '966512345678',
  name: '',
  categoryName: '',
  relatedCategoryId: '',
};
const summaryOf = (isNewNumber: boolean): CheckoutSummary => ({
  numberSelectionDetails: { selectedNumbers: [{ ...selected, isNewNumber }] },
  personalDataDetails: { personalData: { idNumber: '1012345678' } },
});

const open = (
  flags: Partial<typeof DEFAULT_FEATURE_TOGGLES_CONTEXT> = {},
  eSims?: CheckoutActivationOrder[],
  summary = summaryOf(true),
) =>
  render(
    <FeatureTogglesContext value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, ...flags }}>
      <CheckoutCustomerActivation
        basket={emptyBasket}
        summary={summary}
        eSims={eSims}
        subtitle=""
        navigationReset={() => {}}
        customNavigationMessage=""
      >
        <Text>Invoice</Text>
      </CheckoutCustomerActivation>
    </FeatureTogglesContext>,
  );

test('the token of a login is taken once, however often its page is told of', () => {
  const verify = jest.fn<
    Promise<void>,
    Parameters<Activation['triggerGovernmentAuthVerification']>
  >(async () => {});
  Object.assign(mockActivation, {
    submitPersonalDetails: async (request: Parameters<Activation['submitPersonalDetails']>[0]) =>
      request.onSuccessCallback?.('https://login.test/'),
    triggerGovernmentAuthVerification: verify,
  });
  open();
  expect(screen.getByText('Invoice')).toBeOnTheScreen();
  fireEvent.press(screen.getByText(LOG_IN));
  // An address with an empty token must not use up the login, or the real token after it would be
  // ignored.
  act(() => mockReach('https://login.test/?iamtoken='));
  expect(verify).not.toHaveBeenCalled();
  // Kept aside so that both calls go through the handler of one render. State would look unchanged
  // to the second call; only the ref can stop it.
  const reach = mockReach;
  act(() => {
    reach('https://login.test/done?iamToken=T1');
    reach('https://login.test/done?iamToken=T1');
  });
  expect(verify).toHaveBeenCalledTimes(1);
  expect(verify).toHaveBeenCalledWith(expect.objectContaining({ iamToken: 'T1' }));

  // The mock resolves without reporting success, so the test does it here. Only then do the
  // children give way to the activated page.
  act(() => verify.mock.lastCall?.[0].onSuccessCallback?.());
  expect(screen.queryByText('Invoice')).toBeNull();
});

// The last two columns are whether the number is new and whether its code is shown. The second row
// hides the code even of a new number; the third hides it because the number isn't new.
test.each([
  ['for a new number', {}, true, true],
  ['unless codes are hidden', { isTvr6622Enabled: true }, true, false],
  ['unless only new numbers have one', { isTvr3744Enabled: true }, false, false],
])('an order that is known shows its code %s', (_when, flags, isNewNumber, isShown) => {
  open(flags, [order], summaryOf(isNewNumber));
  expect(screen.queryByText(LOG_IN)).toBeNull();
  expect(screen.queryByText(SAVE) !== null).toBe(isShown);
  // Nothing leads away from a code that wasn't saved.
  expect(mayLeave()).toBe(!isShown);
  expect(screen.getByText('Smart 30')).toBeOnTheScreen();
  // Nobody is told to scan a picture without a code.
  expect(screen.queryByText('self.activation.step.success.subtitle') !== null).toBe(isShown);
});

test('two eSIMs have a code each, with the number that it is for', () => {
  const other = { ...order, msisdn: '966512345679', activationCode: 'LPA:1$a$c' };
  open({}, [order, other]);
  expect(screen.getAllByText(SAVE)).toHaveLength(2);
  for (const number of ['966 512 345 678', '966 512 345 679'])
    // Above its code, and among what is known of the line.
    expect(screen.getAllByText(number)).toHaveLength(2);
});

// With this flag the first line shows its code and the second, whose number isn't new, doesn't.
// The notice is expected exactly once because the title speaks of success as soon as one code is
// shown.
test('an eSIM whose code comes in a message says so beside one that shows its code', () => {
  const brought = { ...order, msisdn: '966512345679', activationCode: 'LPA:1$a$c' };
  const summary = summaryOf(true);
  summary.numberSelectionDetails?.selectedNumbers.push({
    ...selected,
    phoneNumber: brought.msisdn,
    isNewNumber: false,
  });
  open({ isTvr3744Enabled: true }, [order, brought], summary);
  expect(screen.getAllByText(SAVE)).toHaveLength(1);
  expect(screen.getAllByText('self.activation.step.activation.codeInMessage')).toHaveLength(1);
});
