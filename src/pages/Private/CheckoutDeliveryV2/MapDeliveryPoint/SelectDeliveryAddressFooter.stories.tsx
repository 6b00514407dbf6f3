/*
 * Shows the footer in Storybook with an address, without stock and without a city, and logs its
 * two callbacks as actions.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { action } from 'storybook/actions';
import { SelectDeliveryAddressFooter } from './SelectDeliveryAddressFooter';

const meta = {
  title: 'SelectDeliveryAddressFooter',
  component: SelectDeliveryAddressFooter,
  parameters: { layout: 'padded' },
  args: {
    location: 'Riyadh',
    address: 'King Fahd Road, Al Olaya',
    isConfirmButtonDisabled: false,
    onLocationPress: action('onLocationPress'),
    onConfirmAddress: action('onConfirmAddress'),
  },
} satisfies Meta<typeof SelectDeliveryAddressFooter>;

export default meta;

type Story = StoryObj<typeof meta>;

export const WithAddress: Story = {};
/**
 * Both flags are set because the footer does not derive the disabled button from the missing
 * stock.
 */
export const OutOfStock: Story = { args: { isOutOfStock: true, isConfirmButtonDisabled: true } };
export const WithoutCity: Story = {
  args: { location: '', address: '', isConfirmButtonDisabled: true },
};
