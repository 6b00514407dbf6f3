/*
 * Shows one Tab by itself, selected or not. The tab helper builds the args for all stories, and
 * the decorator supplies the tablist role around the tab, which Tab leaves to its parent.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { View } from 'react-native';
import { Tab, type TabItem } from './TabList';

/**
 * A press only shows the message: isSelected is fixed in the args, so no press moves the
 * selection.
 */
const tab = (title: string, isSelected: boolean, message: string): { item: TabItem } => ({
  item: { title, isSelected, onPress: () => alert(message) },
});

const meta = {
  title: 'Tab',
  component: Tab,
  argTypes: {
    item: {
      control: 'object',
      description: 'The item object that includes title, isSelected, and onPress function.',
    },
  },
  args: tab('Tab 1', true, 'Tab clicked!'),
  decorators: [
    (Story) => (
      <View role="tablist">
        <Story />
      </View>
    ),
  ],
} satisfies Meta<typeof Tab>;

export default meta;

type Story = StoryObj<typeof meta>;

export const SelectedTab: Story = { args: tab('Selected Tab', true, 'Selected tab clicked!') };
export const UnselectedTab: Story = {
  args: tab('Unselected Tab', false, 'Unselected tab clicked!'),
};
export const TabWithCustomTitle: Story = {
  args: tab('Custom Title Tab', false, 'Custom title tab clicked!'),
};
