import { type Meta, type StoryObj } from '@storybook/react-native';
import { FilterTypeEnum } from 'tavro_library';
import { FilterModal } from './FilterModal';

const meta = {
  title: 'FilterModal',
  component: FilterModal,
  args: {
    availableFilters: [
      {
        id: 'pType',
        type: FilterTypeEnum.OptionsList,
        title: 'Product Type',
        fields: ['Plans', 'Add-ons', 'Tablets'].map((id) => ({ id, label: id, selected: false })),
      },
      {
        id: 'pColor',
        type: FilterTypeEnum.ColorList,
        title: 'Color',
        fields: [
          { id: 'blue', colorCode: 'blue', colorName: 'Blue', selected: false },
          { id: 'red', colorCode: 'red', colorName: 'Red', selected: false },
        ],
      },
      {
        id: 'pPrice',
        type: FilterTypeEnum.RangeList,
        title: 'Price',
        fields: [
          { id: 'priceSlider', min: 10, max: 5000, values: [], startLabel: 'SAR', endLabel: 'SAR' },
        ],
      },
    ],
    selectedFilterOptions: [{ id: 'blue', filterId: 'pColor', isSelected: true, label: 'Blue' }],
    handleApplyFilters: () => {},
    handleClearFilters: () => {},
  },
} satisfies Meta<typeof FilterModal>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
