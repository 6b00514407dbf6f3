/*
 * Shows the row of plan actions with its full list, with a short one, and as it looks while a plan
 * is being shared. The first two draw UserActionsBar from shared args, and the last draws
 * PillEditUserActionsBar instead.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { ActionButtonIdEnum, type PlanActionButton } from 'tavro_library';
import { PillEditUserActionsBar } from './PillEditUserActionsBar';
import { UserActionsBar } from './UserActionsBar';

const actionButtons: PlanActionButton[] = [
  { id: ActionButtonIdEnum.UpgradeDowngrade, label: 'Customise', isActive: true },
  { id: ActionButtonIdEnum.AutoRenew, label: 'Auto-renew', isActive: true },
  { id: ActionButtonIdEnum.SharePlan, label: 'Share', isActive: true },
  { id: ActionButtonIdEnum.Play, label: 'Start', isActive: true },
];

const meta = {
  title: 'UserActionsBar',
  component: UserActionsBar,
  parameters: { layout: 'fullscreen' },
  args: {
    actionButtons,
    productInfo: {
      id: 'SRV1110002001',
      instanceId: 'PRD-1001',
      isPlan: true,
      isSubscriptionLevel: false,
      actions: actionButtons,
    },
    hasDetailsAction: true,
    // Does nothing, but has to be given: without a handler the details action would be drawn as
    // disabled.
    handleDetailsModal: () => {},
  },
} satisfies Meta<typeof UserActionsBar>;

export default meta;

type Story = StoryObj<typeof meta>;

export const More: Story = {};
/**
 * The slice keeps the entries at 1 and 2, which are the renewal and sharing. The details action is
 * still offered, since hasDetailsAction comes from the shared args.
 */
export const Few: Story = { args: { actionButtons: actionButtons.slice(1, 3) } };

/** While the plan is shared, only the way out of it can be pressed. */
export const WhileSharing: Story = {
  // A render of its own bypasses the component named in meta, so the shared args are not used
  // here. With hasChanges set, a press on cancel opens the question first.
  render: () => (
    <PillEditUserActionsBar
      actionButtons={actionButtons}
      activeButtonId={ActionButtonIdEnum.SharePlan}
      hasChanges
    />
  ),
};
