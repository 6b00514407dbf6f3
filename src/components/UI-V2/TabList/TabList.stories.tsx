/*
 * Shows TabList with three tabs, with none, and with the row aligned to its start. Stories without
 * args of their own take the shared items from meta.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { TabList } from './TabList';

/**
 * Only index 0 is selected, and pressing another tab shows an alert without changing that.
 */
const items = ['Tab 1', 'Tab 2', 'Tab 3'].map((title, index) => ({
  id: String(index),
  title,
  isSelected: index === 0,
  onPress: () => alert(`${title} clicked!`),
}));

const meta = {
  title: 'TabList',
  component: TabList,
  argTypes: {
    items: {
      control: 'object',
      description: 'Array of TabItem objects to be rendered in the TabList.',
    },
  },
  args: { items },
} satisfies Meta<typeof TabList>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const NoTabs: Story = { args: { items: [] } };
export const AllTabsSelected: Story = {};
export const FromTheStart: Story = { args: { align: 'flex-start' } };
