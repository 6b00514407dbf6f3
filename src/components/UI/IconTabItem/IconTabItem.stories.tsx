/*
 * Shows a tab as it is by default, selected, selected with an icon, and in the heavier type of the
 * points.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { View } from 'react-native';
import { IconTabItem } from './IconTabItem';

const meta = {
  title: 'IconTabItem',
  component: IconTabItem,
  args: { title: 'Payments' },
  // The component takes the role of a tab but not that of the list, which its container has to
  // give.
  decorators: (Story) => (
    <View role="tablist">
      <Story />
    </View>
  ),
} satisfies Meta<typeof IconTabItem>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const Selected: Story = { args: { selected: true } };
export const WithIcon: Story = { args: { selected: true, icon: 'Cart' } };
export const Points: Story = { args: { isPointsCategory: true, icon: 'Rewards' } };
