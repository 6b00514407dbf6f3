/*
 * Shows the tab row spread over the full width, packed together, and inside the container that
 * adds side padding. The stories share three tabs, told apart by `id`.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { View } from 'react-native';
import { Typography, TypographyType } from '../Typography/Typography';
import { TabContainer } from './TabContainer';
import { TabPicker } from './TabPicker';

/**
 * Fixes the generic parameter, so that `item.id` below is typed as a string.
 */
type Tab = { id: string };

const meta = {
  title: 'TabPicker',
  component: TabPicker<Tab>,
  args: {
    tabs: [{ id: 'Usage' }, { id: 'Payments' }, { id: 'SIM cards' }],
    renderTabs: ({ item }) => (
      <Typography type={TypographyType.P1} distance={[12]}>
        {item.id}
      </Typography>
    ),
  },
  render: (args) => (
    <View style={{ width: '100%' }}>
      <TabPicker {...args} />
    </View>
  ),
} satisfies Meta<typeof TabPicker<Tab>>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Spread: Story = {};
/**
 * With one column the content doesn't grow to the row's width, so the tabs stand together at its
 * start.
 */
export const Packed: Story = { args: { numColumns: 1 } };
export const BelowTitle: Story = {
  render: (args) => (
    <TabContainer>
      <TabPicker {...args} />
    </TabContainer>
  ),
};
