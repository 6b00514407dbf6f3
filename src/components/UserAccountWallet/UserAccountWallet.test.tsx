/*
 * Checks which options the wallet's pop-up offers to each role, and where a chosen recharge leads.
 * Each case renders the component within a session of the given role and opens the pop-up by
 * pressing the balance. Texts are looked up by their translation keys.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, type ContextType } from 'react';
import { emptyUserSession, SessionContext, SessionProviderRoleEnum } from 'tavro_library';
import { navigate, RechargeTypeEnum, type RechargeType } from '../../navigation';
import { UserAccountWallet } from './UserAccountWallet';

// Only navigate is replaced. The rest of the module stays real, because the component and the
// cases below need its enums.
jest.mock('../../navigation', () => ({
  ...jest.requireActual('../../navigation'),
  navigate: jest.fn(),
}));

const { ADMIN, USER } = SessionProviderRoleEnum;
const DOVI = 'common.reVidad.actionLabels.doviRecharge';
const CARD = 'common.reVidad.actionLabels.recharge';
const MANAGE = 'header.topNavigation.manageBalance';

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

function open(role: SessionProviderRoleEnum, props: ComponentProps<typeof UserAccountWallet> = {}) {
  const holder = { session: { ...emptyUserSession, role } } as ContextType<typeof SessionContext>;
  render(
    <SessionContext value={holder}>
      <UserAccountWallet {...props} />
    </SessionContext>,
  );
  press('accountHeader.balance');
}

// The columns are the role, the page already shown, the options that can be pressed and those that
// are disabled. For a user on DEFAULT, the card recharge maps to that same page and is disabled,
// while Manage is left out altogether.
test.each<[SessionProviderRoleEnum, RechargeType | undefined, string[], string[]]>([
  [ADMIN, undefined, [DOVI, CARD, MANAGE], []],
  [ADMIN, RechargeTypeEnum.MANAGE, [DOVI, CARD, MANAGE], []],
  [USER, RechargeTypeEnum.DEFAULT, [DOVI], [CARD]],
  [USER, RechargeTypeEnum.DOVI_CARD, [CARD], [DOVI]],
])('%s on the recharge page %s can choose %j', (role, selectedRechargePage, offered, shown) => {
  open(role, { selectedRechargePage });
  // The pattern leaves out the balance button, whose label starts with accountHeader.
  const options = screen.getAllByRole('button', { name: /^(common|header)/ });
  const labelsOf = (isDisabled: boolean) =>
    options
      .filter(({ props }) => Boolean(props.accessibilityState?.disabled) === isDisabled)
      .map(({ props }) => props.accessibilityLabel ?? props['aria-label']);
  expect(labelsOf(false)).toEqual(offered);
  expect(labelsOf(true)).toEqual(shown);
});

test('changes the recharge page in place where it can, instead of opening the recharge', () => {
  const handleRechargeTypeUpdate = jest.fn();
  open(USER, { handleRechargeTypeUpdate });
  press(DOVI);
  expect(handleRechargeTypeUpdate).toHaveBeenCalledWith(RechargeTypeEnum.DOVI_CARD);
  expect(navigate).not.toHaveBeenCalled();
});
