/*
 * Shows BasketInfo with two priced items and the example basket's tax; shipping and discount are
 * left out, so neither has a row.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { BasketInfo } from './BasketInfo';
import { exampleBasket } from './exampleBasket';

const meta = {
  title: 'BasketInfo',
  component: BasketInfo,
  parameters: { layout: 'padded' },
  args: {
    items: [
      { id: '1', label: 'Family plan', priceFormatted: '150' },
      { id: '2', label: 'Phone', priceFormatted: '2499.50' },
    ],
    pricingVAT: exampleBasket.pricingVAT,
  },
} satisfies Meta<typeof BasketInfo>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
