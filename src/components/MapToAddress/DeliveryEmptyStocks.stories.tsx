/*
 * Draws the notice alone, with no address field above it for its negative top margin to slide
 * under.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { DeliveryEmptyStocks } from './DeliveryEmptyStocks';

const meta = {
  title: 'DeliveryEmptyStocks',
  component: DeliveryEmptyStocks,
  args: { title: 'We can’t deliver to Abha just now.' },
} satisfies Meta<typeof DeliveryEmptyStocks>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
