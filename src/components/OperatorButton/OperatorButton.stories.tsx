/*
 * Shows the round button in four looks for Storybook. Each story overrides only the args that
 * differ, and takes the others from the shared meta, PLUS and white among them.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { OperatorButton } from './OperatorButton';

const meta = {
  title: 'OperatorButton',
  component: OperatorButton,
  args: { operation: 'PLUS', color: 'white', label: 'More data', onPress: () => {} },
} satisfies Meta<typeof OperatorButton>;

export default meta;

type Story = StoryObj<typeof meta>;

export const More: Story = {};
export const Less: Story = { args: { operation: 'MINUS', label: 'Less data' } };
export const Add: Story = { args: { color: 'orange' } };
export const Disabled: Story = { args: { disabledButton: true } };
