import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { Tab, TabList } from './TabList';

const names = ['Included', 'Validity', 'Good to know'];

function Choosing({ align }: { align?: 'center' | 'flex-start' }) {
  const [selected, select] = useState(names[0]);
  const items = names.map((title) => ({
    id: title,
    title,
    isSelected: title === selected,
    onPress: () => select(title),
  }));
  return <TabList items={items} align={align} />;
}

const meta = { title: 'TabList', component: Choosing } satisfies Meta<typeof Choosing>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Centred: Story = {};
export const FromTheStart: Story = { args: { align: 'flex-start' } };
export const One: StoryObj<typeof Tab> = {
  render: () => (
    <View role="tablist">
      <Tab item={{ title: 'Included', isSelected: true, onPress: () => {} }} />
    </View>
  ),
};
