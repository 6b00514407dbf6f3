/*
 * Shows the badge over a cart icon: once in each variant, then while loading and then selected.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { View } from 'react-native';
import { scale } from '../../../theme';
import { Icon } from '../Icon/Icon';
import { Badge, BadgeVariants } from './Badge';

const meta = {
  title: 'Badge (first generation)',
  component: Badge,
  args: { info: 3, align: 'end', children: <Icon name="Cart" size={40} /> },
} satisfies Meta<typeof Badge>;

export default meta;

type Story = StoryObj<typeof meta>;

/**
 * `variant` comes after the spread, so each badge keeps its own whatever the args say. The list
 * follows the enum, and a new variant shows up by itself.
 */
export const Variants: Story = {
  render: (args) => (
    <View style={{ flexDirection: 'row', gap: scale(16) }}>
      {Object.values(BadgeVariants).map((variant) => (
        <Badge key={variant} {...args} variant={variant} />
      ))}
    </View>
  ),
};
/**
 * The 3 from `meta` is still passed, but the spinner takes its place.
 */
export const Loading: Story = { args: { isLoading: true } };
export const Clicked: Story = { args: { isClicked: true, info: 12 } };
