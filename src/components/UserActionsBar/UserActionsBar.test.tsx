/*
 * Checks how the row of actions leads to its questions, both from the list behind the more button
 * and straight from the row. The bar is rendered within a navigation container, which its pop-up
 * needs for useNavigation. The questions are loaded only once an action asks for them, so the
 * tests wait for their texts with findBy queries.
 */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ContextType } from 'react';
import {
  ActionButtonIdEnum,
  emptyUserSession,
  SessionContext,
  type PlanActionButton,
} from 'tavro_library';
import { UserActionsBar } from './UserActionsBar';

/**
 * The id serves as the label too, so the tests can find a button by its id. An action is active
 * exactly when it is not disabled.
 */
const toAction = (id: ActionButtonIdEnum, isDisabled = false): PlanActionButton => ({
  id,
  label: id,
  isActive: !isDisabled,
  isDisabled,
});

const { AutoRenew, BuyAgain, Play, RenewNow, SharePlan, UpgradeDowngrade } = ActionButtonIdEnum;

// The three disabled actions come first to fill the row, which pushes Play into the list behind
// the more button.
test('an action that finds no room in the row asks as it does there, and others wait for the start', async () => {
  const actions = [
    ...[UpgradeDowngrade, AutoRenew, SharePlan].map((id) => toAction(id, true)),
    toAction(RenewNow),
    toAction(Play),
  ];
  render(
    <NavigationContainer>
      <UserActionsBar
        actionButtons={actions}
        productInfo={{
          id: 'PLAN',
          instanceId: '1',
          isPlan: true,
          isSubscriptionLevel: false,
          actions,
        }}
      />
    </NavigationContainer>,
  );
  // The renewal is looked up as a switch, the role that the bar gives to this action alone.
  expect(screen.getByRole('switch', { name: AutoRenew })).toBeDisabled();
  fireEvent.press(screen.getByRole('button', { name: 'reVidadPage.planAction.options' }));
  const play = await screen.findByRole('button', { name: Play });
  // Nothing would come of it.
  expect(screen.queryByText(RenewNow)).toBeNull();
  fireEvent.press(play);
  expect(await screen.findByText('reVidadPage.plans.start')).toBeOnTheScreen();
});

// The ids match the two subscriptions of the session below. OWN has the session's own number,
// 966500000001, and OTHER has a different one, so only the selected line changes between the
// cases. The first value is there for the test's name.
test.each([
  ['own', 'OWN', 'reVidadPage.buyAgain.title'],
  ['other', 'OTHER', 'reVidadPage.buyAgain.ownLine'],
])('while the %s line is in view, says for whom it is bought again', async (_which, id, text) => {
  const session = {
    ...emptyUserSession,
    msisdn: '966500000001',
    accountSubscriptions: [
      { id: 'OWN', msisdn: '966500000001' },
      { id: 'OTHER', msisdn: '966500000002' },
    ],
    selectedAccountOrSubscription: { id, isAccount: false },
  };
  const actions = [toAction(BuyAgain)];
  render(
    <SessionContext value={{ session } as ContextType<typeof SessionContext>}>
      <NavigationContainer>
        <UserActionsBar
          actionButtons={actions}
          productInfo={{
            id: 'ADDON',
            instanceId: '1',
            isPlan: false,
            isSubscriptionLevel: true,
            actions,
          }}
        />
      </NavigationContainer>
    </SessionContext>,
  );
  // With a single action there is room in the row, so it is pressed without opening the list.
  fireEvent.press(screen.getByRole('button', { name: BuyAgain }));
  expect(await screen.findByText(text)).toBeOnTheScreen();
});
