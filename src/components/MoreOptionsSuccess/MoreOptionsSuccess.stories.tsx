/*
 * Shows the success page in Storybook twice: after a change of call control, with a number for the
 * texts, and after a line was taken over.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { MoreOptionsSuccess } from './MoreOptionsSuccess';

const meta = {
  title: 'MoreOptionsSuccess',
  component: MoreOptionsSuccess,
  parameters: { layout: 'fullscreen' },
  args: { onClose: () => {} },
} satisfies Meta<typeof MoreOptionsSuccess>;

export default meta;

type Story = StoryObj<typeof meta>;

export const CallControl: Story = {
  args: { serviceManagingData: { managingService: 'control', selectedNumber: '966500000001' } },
};
export const LineTakenOver: Story = { args: { isTooActivation: true } };
