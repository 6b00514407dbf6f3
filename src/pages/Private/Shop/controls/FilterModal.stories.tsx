/*
 * Shows the filter button and its sheet in Storybook, with one colour already applied.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { mockShopFilters } from '../../../../components/catalogueSamples';
import { FilterModal } from './FilterModal';

const meta = {
  title: 'FilterModal',
  component: FilterModal,
  args: {
    availableFilters: mockShopFilters,
    selectedFilterOptions: [{ id: 'blue', filterId: 'pColor', isSelected: true, label: 'Blue' }],
    handleApplyFilters: () => {},
    handleClearFilters: () => {},
  },
} satisfies Meta<typeof FilterModal>;

export default meta;

/**
 * Blue is applied and nothing is pending, so at first the sheet offers clearing but not
 * confirming.
 */
export const Default: StoryObj<typeof meta> = {};
