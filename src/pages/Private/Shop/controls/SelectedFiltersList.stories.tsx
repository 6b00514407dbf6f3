/*
 * Shows the list of chosen filters in Storybook with two colours. A small wrapper holds the
 * filters in state, so pressing a cross really takes its chip away.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { SelectedFiltersList } from './SelectedFiltersList';

function WithState({ selectedFilters }: ComponentProps<typeof SelectedFiltersList>) {
  // The args only seed the state; changing them later doesn't reach a wrapper that is already
  // mounted.
  const [filters, setFilters] = useState(selectedFilters);
  return (
    <SelectedFiltersList
      selectedFilters={filters}
      onFiltersRemove={(removed) => setFilters(filters.filter((filter) => filter !== removed))}
    />
  );
}

const meta = {
  title: 'SelectedFiltersList',
  component: SelectedFiltersList,
  args: {
    selectedFilters: ['Blue', 'Red'].map((label) => ({
      id: label,
      filterId: 'pColor',
      isSelected: true,
      label,
    })),
    // Satisfies the required prop; `WithState` passes its own handler instead.
    onFiltersRemove: () => {},
  },
  render: (args) => <WithState {...args} />,
} satisfies Meta<typeof SelectedFiltersList>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
