/*
 * Shows the carousel in the component catalogue with three sample lines, one of them with a long
 * alias and one with none. The shared render keeps the picked number in state, so a press moves
 * the mark.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { scale } from '../../theme';
import { UsersCarousel } from './UsersCarousel';

const subscriptions = [
  { id: '1', msisdn: '966512345678', alias: 'Noura' },
  { id: '2', msisdn: '966512345679', alias: 'The tablet in the kitchen' },
  { id: '3', msisdn: '966512345670' },
];

const meta = {
  title: 'UsersCarousel',
  component: UsersCarousel,
  args: { title: 'Who is it for?', subscriptions, handleCardPress: () => {} },
  render: function Picking(args) {
    // Passed after the spread args, so setSelected takes the place of the empty handleCardPress
    // given above.
    const [selected, setSelected] = useState('966512345678');
    return (
      <View style={{ width: '100%', paddingHorizontal: scale(30) }}>
        <UsersCarousel
          {...args}
          selectedSubscriptionsMsisdn={selected}
          handleCardPress={setSelected}
        />
      </View>
    );
  },
} satisfies Meta<typeof UsersCarousel>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Lines: Story = {};
export const BiggerWithGift: Story = {
  args: { biggerCard: true, isGiftable: true, navigateToGift: () => {} },
};
