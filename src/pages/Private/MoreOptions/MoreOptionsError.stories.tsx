/*
 * Shows the error page in Storybook, once with its default text and once with a given reason, and
 * logs presses of its button as actions.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { action } from 'storybook/actions';
import { MoreOptionsError } from './MoreOptionsError';

const meta = {
  title: 'MoreOptionsError',
  component: MoreOptionsError,
  args: { tryAgain: action('tryAgain') },
} satisfies Meta<typeof MoreOptionsError>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const WithReason: Story = {
  args: { customDescription: 'This line is on its way to another owner.' },
};
