/*
 * Renders the header with a session of two lines and checks, for different kinds of user, the
 * balance button first and then what the opened dropdown offers. Each case lays its own fields
 * over one shared session. Texts are found by their keys.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, type ContextType } from 'react';
import {
  emptyUserSession,
  SessionContext,
  SessionProviderRoleEnum,
  SSOStatusEnum,
  type AccountSubscription,
  type UserSession,
} from 'tavro_library';
import { UserAccountHeader } from './UserAccountHeader';

// The dropdown ignores what this hook returns, so an empty mock will do; the rest of the library
// stays real.
jest.mock('tavro_library', () => ({
  ...jest.requireActual('tavro_library'),
  useCurrentLines: jest.fn(),
}));

const { ADMIN, GUEST_BAU, INITIAL } = SessionProviderRoleEnum;

const line = (id: string, alias: string): AccountSubscription => ({
  id,
  alias,
  msisdn: `96650000000${id}`,
  role: ADMIN,
  isAdmin: true,
  deviceId: '',
  canBuyESimSwap: false,
});

const session: UserSession = {
  ...emptyUserSession,
  isUserAuthenticated: true,
  accountSubscriptions: [line('1', 'Noura'), line('2', 'Faisal')],
  selectedAccountOrSubscription: { id: '1', isAccount: false },
};

const wallet = () => screen.queryByRole('button', { name: 'accountHeader.balance' });

const SHORTCUTS = ['myProfile', 'manageAccount', 'buySim'];

test.each<
  [
    string,
    Partial<UserSession>,
    ComponentProps<typeof UserAccountHeader>,
    { balance: 'open' | 'locked' | 'none'; offers: string[] },
  ]
>([
  ['an admin', { role: ADMIN }, {}, { balance: 'open', offers: ['Faisal', ...SHORTCUTS] }],
  [
    'an initial guest',
    { role: INITIAL },
    {},
    { balance: 'none', offers: ['Faisal', 'myProfile', 'buySim'] },
  ],
  ['a customer of the guest programme', { role: GUEST_BAU }, {}, { balance: 'locked', offers: [] }],
  [
    'who has a line to register',
    { role: ADMIN, SSOStatus: SSOStatusEnum.CREATED },
    {},
    { balance: 'open', offers: ['Faisal', 'buySim'] },
  ],
  [
    'who is still registering',
    { role: ADMIN },
    { disableWalletAndActions: true },
    { balance: 'none', offers: [] },
  ],
])('%s gets what fits', (_who, who, props, { balance, offers }) => {
  // Only the session is given. Pressing Faisal would fail here, as the function that switches
  // lines is undefined.
  const holder = { session: { ...session, ...who } } as ContextType<typeof SessionContext>;
  render(
    <SessionContext value={holder}>
      <UserAccountHeader {...props} />
    </SessionContext>,
  );
  if (balance === 'none') expect(wallet()).toBeNull();
  else if (balance === 'locked') expect(wallet()).toBeDisabled();
  else expect(wallet()).toBeEnabled();

  // A locked balance doesn't lock this button: the way out has to stay within reach.
  fireEvent.press(screen.getByRole('button', { name: /Noura/ }));
  // Names in `offers` go without the prefix, so `accountsList.buySim` is looked up as `buySim`.
  // What isn't offered must be absent.
  for (const text of ['Faisal', ...SHORTCUTS.map((name) => `accountsList.${name}`)])
    expect(screen.queryAllByText(text)).toHaveLength(
      offers.includes(text.replace('accountsList.', '')) ? 1 : 0,
    );
  expect(screen.getByText('accountsList.logout')).toBeOnTheScreen();
  expect(wallet()).toBeNull();
});
