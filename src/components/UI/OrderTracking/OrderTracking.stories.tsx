/*
 * Shows the order timeline with one step done, one active and two waiting, so each look appears.
 * Step names are translation keys, while the title is drawn as it is given.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { OrderTracking, OrderTrackingStatus } from './OrderTracking';

const { DONE, ACTIVE, WAITING } = OrderTrackingStatus;

const meta = {
  title: 'OrderTracking',
  component: OrderTracking,
  args: {
    title: 'Your order',
    data: [
      { id: '1', status: DONE, name: 'myOrders.tracking.ordered' },
      { id: '2', status: ACTIVE, name: 'myOrders.tracking.shipped' },
      { id: '3', status: WAITING, name: 'myOrders.tracking.packed' },
      { id: '4', status: WAITING, name: 'myOrders.tracking.delivered' },
    ],
  },
} satisfies Meta<typeof OrderTracking>;

export default meta;

export const UnderWay: StoryObj<typeof meta> = {};
