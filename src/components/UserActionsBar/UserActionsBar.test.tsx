import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ActionButtonIdEnum, type PlanActionButton } from 'tavro_library';
import { UserActionsBar } from './UserActionsBar';

const toAction = (id: ActionButtonIdEnum, isDisabled = false): PlanActionButton => ({
  id,
  label: id,
  isActive: !isDisabled,
  isDisabled,
});

const { AutoRenew, Play, SharePlan, UpgradeDowngrade } = ActionButtonIdEnum;

test('an action that finds no room in the row asks as it does there, and others wait for the start', async () => {
  const actions = [
    ...[UpgradeDowngrade, AutoRenew, SharePlan].map((id) => toAction(id, true)),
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
  expect(screen.getByRole('switch', { name: AutoRenew })).toBeDisabled();
  fireEvent.press(screen.getByRole('button', { name: 'reVidadPage.planAction.options' }));
  fireEvent.press(await screen.findByRole('button', { name: Play }));
  expect(await screen.findByText('reVidadPage.plans.start')).toBeOnTheScreen();
});
