/*
 * Leads the hidden gateway view through scripted page visits and checks that its callback runs
 * exactly once with the expected arguments. The platform's WebView is mocked to draw nothing and
 * keep its props, so a test plays the page by calling those handlers. Every case renders the view,
 * runs its visits in order and compares the whole list of calls, so a second call fails as surely
 * as a wrong one.
 */
import { act, render } from '@testing-library/react-native';
import { updateConfigs } from 'tavro_library';
import type { WebViewProps } from '../../platform/webView';
import { PayfortAutoSubmitterWebView } from './PayfortAutoSubmitterWebView';

/**
 * The props of the latest render. Jest lets the hoisted mock factory below use this variable
 * because its name starts with "mock".
 */
let mockPage: WebViewProps;
jest.mock('../../platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props;
    return null;
  },
}));

const GATEWAY = 'https://gateway.test/FortAPI/paymentPage';
const RETURN = 'https://tavro.test/return';
const TIMEOUT = 60_000;

beforeEach(() => {
  // Must come before the render, as the view starts its timeout when it mounts.
  jest.useFakeTimers();
  updateConfigs({
    payfort: { testPaymentPage: GATEWAY, purchaseReturnUrl: RETURN },
    timeoutRequestsInMilliseconds: TIMEOUT,
  });
});
afterEach(() => jest.useRealTimers());

type Visit = (page: WebViewProps) => void;

/**
 * Without the second argument the view can't tell what led to the page, and takes only a success
 * from the address.
 */
const go =
  (address: string, isFormSubmission?: boolean): Visit =>
  ({ onNavigate }) =>
    onNavigate?.({ address, isFormSubmission });
const say =
  (values: unknown): Visit =>
  ({ onMessage }) =>
    onMessage?.(JSON.stringify(values));
const fail: Visit = ({ onLoadError }) => onLoadError?.();
const refuse: Visit = ({ onServerError }) => onServerError?.();
/**
 * After a failure this lets the view's own timeout pass too, which must not add a second call.
 */
const wait: Visit = () => jest.advanceTimersByTime(TIMEOUT);

/**
 * The token stays percent-encoded: "%20" in the address is not turned into a space.
 */
const taken = { status: '18', token_name: 'a%20b' };

// The last column holds the arguments of the one call; a lone value gets undefined after it.
test.each<[string, Visit[], unknown[]]>([
  [
    'the address of the return page',
    [go(GATEWAY), go(`${RETURN}?status=18&token_name=a%20b`, true)],
    [taken],
  ],
  ['the same on a phone that tells no kind', [go(`${RETURN}?status=18&token_name=a%20b`)], [taken]],
  ['the page itself, and then its address', [say(taken), go(`${RETURN}?status=52`, true)], [taken]],
  ['a token for a card to be saved', [say({ status: '52' })], [{ status: '52' }]],
  [
    'a refusal',
    [go(`${RETURN}?status=00`, true), say({ status: '00', response_code: '10030' })],
    [undefined, '10030'],
  ],
  [
    'a gateway that goes back to its own page',
    [go(GATEWAY, true), go(`${GATEWAY}?response_code=1`, false)],
    [undefined, '1'],
  ],
  ['a page that fails to load', [go(GATEWAY), fail, wait], [undefined, undefined]],
  ['an error of the gateway', [go(GATEWAY), refuse, wait], [undefined, undefined]],
  ['a gateway that never ends', [go(GATEWAY), wait], [undefined, undefined]],
  ['a return page without values', [go(GATEWAY), go(RETURN, true), wait], [undefined, undefined]],
])('reports %s once', (_what, visits, answer) => {
  const onComplete = jest.fn();
  render(<PayfortAutoSubmitterWebView html="" onPayfortAuthorizationComplete={onComplete} />);
  for (const visit of visits) act(() => visit(mockPage));
  expect(onComplete.mock.calls).toEqual([answer.length > 1 ? answer : [...answer, undefined]]);
});
