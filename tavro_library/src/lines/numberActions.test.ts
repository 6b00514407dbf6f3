/*
 * Checks which actions the menu offers for a line's status, the feature flags and the kind of
 * user, and that pressing an entry reports back once.
 */
import { DEFAULT_FEATURE_TOGGLES, type FeatureFlags } from '../foundation/flags/featureFlags';
import { buildNumberActionMenu } from './numberActions';

/**
 * Every flag that the menu reads is on, so that a missing entry must come from the status or the
 * user.
 */
const ALL: FeatureFlags = {
  ...DEFAULT_FEATURE_TOGGLES,
  enableTransferToOtherAccount: true,
  enableTransferToNewAccount: true,
  enableTerminateSubscription: true,
  enableManageAccountMoreOptions: true,
  isTvr1632Enabled: true,
};

// In the last row the flag for removal is off, yet a care agent still gets it for a barred line.
test.each([
  ['an active line', '1', ALL, false, ['move', 'transfer', 'remove', 'moreOptions']],
  ['one that is yet to start', '2', ALL, false, ['remove', 'moreOptions']],
  ['one without its features', '1', DEFAULT_FEATURE_TOGGLES, false, []],
  ['one that has ended', '5', ALL, true, []],
  ['a barred one', '3', ALL, false, []],
  [
    'a barred one, for a care agent',
    '3',
    { ...ALL, enableTerminateSubscription: false },
    true,
    ['remove'],
  ],
])('what can be done with %s', (_line, status, featureToggles, isAgentAuthenticated, expected) => {
  const pressed = jest.fn();
  const menu = buildNumberActionMenu({
    status,
    msisdn: 'N',
    // Leaves just the end of the key, such as "move", as the label.
    translator: (key) => key.replace('manage.account.numberActions.', ''),
    manageNumberInAccountAction: pressed,
    featureToggles,
    isAgentAuthenticated,
  });
  expect(menu.map(({ label }) => label)).toEqual(expected);
  // An empty menu has nothing to press, so no call is expected then, and one otherwise.
  menu.at(-1)?.onPress();
  expect(pressed.mock.calls.length).toBe(Math.min(expected.length, 1));
});
