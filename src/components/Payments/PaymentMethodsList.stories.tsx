/*
 * Shows the list of ways to pay in Storybook, with and without saved cards; presses are only
 * logged.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { PaymentMethodEnum } from 'tavro_library';
import { action } from 'storybook/actions';
import { exampleCard } from '../UI/CreditCard/exampleCard';
import { PaymentMethodsList } from './PaymentMethodsList';

const meta = {
  title: 'PaymentMethodsList',
  component: PaymentMethodsList,
  parameters: { layout: 'padded' },
  args: {
    paymentMethods: [
      { id: PaymentMethodEnum.CreditCard, title: 'Credit card' },
      {
        id: PaymentMethodEnum.Wallet,
        title: 'Balance',
        description: 'SAR 120',
        isHighlighted: true,
      },
      { id: PaymentMethodEnum.PayOnDelivery, title: 'Pay on delivery', description: '+ SAR 15' },
    ],
    onPress: action('onPress'),
  },
} satisfies Meta<typeof PaymentMethodsList>;

export default meta;

type Story = StoryObj<typeof meta>;

/**
 * No option has availableCards here, so the credit card is an ordinary row.
 */
export const Default: Story = {};
/**
 * The credit card needs no title here: with a saved card it leaves the rows for the carousel, and
 * only the balance remains below.
 */
export const WithSavedCards: Story = {
  args: {
    paymentMethods: [
      { id: PaymentMethodEnum.CreditCard, availableCards: [exampleCard] },
      { id: PaymentMethodEnum.Wallet, title: 'Balance', description: 'SAR 120' },
    ],
  },
};
