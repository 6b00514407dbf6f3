import { type Meta, type StoryObj } from '@storybook/react-native';
import { OrderTracking, OrderTrackingStatus } from './OrderTracking';

const { DONE, ACTIVE, WAITING } = OrderTrackingStatus;

const meta = {
  title: 'OrderTracking',
  component: OrderTracking,
  args: {
    title: 'Your order',
    data: [
      { id: '1', status: DONE, name: 'Received' },
      { id: '2', status: ACTIVE, name: 'Being prepared' },
      { id: '3', status: WAITING, name: 'On its way' },
      { id: '4', status: WAITING, name: 'Delivered' },
    ],
  },
} satisfies Meta<typeof OrderTracking>;

export default meta;

export const UnderWay: StoryObj<typeof meta> = {};
