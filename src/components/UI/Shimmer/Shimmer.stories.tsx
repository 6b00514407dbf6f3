/*
 * Shows the shimmer in its two colour sets and once with its content loaded. The size in `style`
 * belongs to the placeholder alone, so the loaded story draws just the text, without a box of that
 * size.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { scale } from '../../../theme';
import { Typography } from '../Typography/Typography';
import { Shimmer } from './Shimmer';

const meta = {
  title: 'Shimmer',
  component: Shimmer,
  args: {
    isLoading: true,
    style: { width: scale(300), height: scale(120), borderRadius: scale(12) },
    children: <Typography>Loaded</Typography>,
  },
  argTypes: { isLoading: { control: 'boolean' }, darker: { control: 'boolean' } },
} satisfies Meta<typeof Shimmer>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const Darker: Story = { args: { darker: true } };
export const Loaded: Story = { args: { isLoading: false } };
