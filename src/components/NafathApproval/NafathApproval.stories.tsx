/*
 * Shows the approval in Storybook while it runs, in both generations, and once it is approved or
 * has run out. Each story changes only the generation or the approval and takes the rest from the
 * shared arguments.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { View } from 'react-native';
import {
  getNafathStatusText,
  NafathAuthStatus,
  RequestStatusEnum,
  type NafathApproval as Approval,
} from 'tavro_library';
import { NafathApproval } from './NafathApproval';

/**
 * The message is asked for with the same status that is set, so the two cannot disagree. The
 * remaining time is a fixed text, so no countdown runs.
 */
const approvalThatIs = (nafathStatus: NafathAuthStatus): Approval => ({
  nafathStatus,
  requestStatus: RequestStatusEnum.Success,
  nafathNumber: 47,
  minutesAndSeconds: '02:41',
  numberOfCalls: 1,
  descriptionMessage: getNafathStatusText(nafathStatus),
  onTryAgain: () => {},
});

const meta = {
  title: 'NafathApproval',
  component: NafathApproval,
  args: {
    approval: approvalThatIs(NafathAuthStatus.IN_PROGRESS),
    generation: 'second',
    onContinue: () => {},
  },
  // The component returns two siblings without a common parent, so this view gives them a full
  // height to share.
  render: (args) => (
    <View style={{ flex: 1 }}>
      <NafathApproval {...args} />
    </View>
  ),
} satisfies Meta<typeof NafathApproval>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Running: Story = {};
export const RunningInTheFirstCheckout: Story = { args: { generation: 'first' } };
export const Approved: Story = { args: { approval: approvalThatIs(NafathAuthStatus.SUCCESS) } };
export const RunOut: Story = { args: { approval: approvalThatIs(NafathAuthStatus.EXPIRED) } };
