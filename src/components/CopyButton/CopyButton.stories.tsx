/*
 * Shows the copy button in Storybook, with its confirmation and, in Silent, without it.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { CopyButton } from './CopyButton';

const meta = {
  title: 'CopyButton',
  component: CopyButton,
  args: { textToCopy: 'NOURA24', iconSize: 24 },
} satisfies Meta<typeof CopyButton>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const Silent: Story = { args: { showCopyFeedback: false } };
