/*
 * Draws the row with five categories, one of them paid for with points. The third is selected, so
 * there are tabs on both sides of it, and without a handler a press selects nothing.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { ProductCategoriesPicker } from './ProductCategoriesPicker';

const meta = {
  title: 'ProductCategoriesPicker',
  component: ProductCategoriesPicker,
  args: {
    categories: [
      { id: 'plans', title: 'Plans' },
      { id: 'devices', title: 'Devices' },
      { id: 'add-ons', title: 'Add-ons' },
      { id: 'cards', title: 'Cards and codes' },
      { id: 'points', title: 'Pay with points', isPointsCategory: true },
    ],
    selectedCategoryId: 'add-ons',
  },
} satisfies Meta<typeof ProductCategoriesPicker>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
