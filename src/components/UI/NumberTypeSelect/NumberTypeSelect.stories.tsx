/*
 * Shows the choice of numbers in Storybook, once with three numbers that match a search and once
 * with none. Choosing a number is only logged.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState } from 'react';
import { action } from 'storybook/actions';
import { NumberTypeSelect } from './NumberTypeSelect';

const tabs = [
  { id: 'regular', title: 'Regular', price: 'Free', color: '#7A8A99' },
  { id: 'pairs', title: 'Pairs', price: 'SAR 150', color: '#D0752F' },
  { id: 'special', title: 'Special', price: 'SAR 500', color: '#A679D9' },
];

/**
 * The search "199" occurs in all three numbers, each time at another place: after 96653 in the
 * first, and within the closing 1999 in the last. It is longer than the minimum of 2, so it may
 * stand out.
 */
const meta = {
  title: 'NumberTypeSelect',
  component: NumberTypeSelect,
  args: {
    tabData: tabs,
    numberData: ['966531991234', '966535519967', '966530001999'].map((number) => ({
      id: number,
      number,
      price: 'SAR 150',
      color: '#D0752F',
    })),
    activeCategoryId: 'pairs',
    onSelect: action('onSelect'),
    onCategorySelection: action('onCategorySelection'),
    searchValue: '199',
    minSearchLength: 2,
  },
} satisfies Meta<typeof NumberTypeSelect>;

export default meta;

type Story = StoryObj<typeof meta>;

/**
 * Holds the active class itself, so that the tabs can be switched. The numbers stay the same for
 * each class.
 */
export const Searched: Story = {
  render: function Searched(args) {
    const [activeCategoryId, setActive] = useState(args.activeCategoryId);
    return (
      <NumberTypeSelect
        {...args}
        activeCategoryId={activeCategoryId}
        onCategorySelection={setActive}
      />
    );
  },
};

export const NothingFound: Story = { args: { numberData: [] } };
