/*
 * Shows the card form in Storybook with nothing typed yet.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { PaymentMethodEnum } from 'tavro_library';
import { CreditCardForm } from './CreditCardForm';
import { useCardForm } from './useCardForm';

/**
 * The form expects its state from outside, and useCardForm is a hook, so this small component
 * exists to call it.
 */
function NewCard({ paymentMethod }: { paymentMethod: PaymentMethodEnum }) {
  return <CreditCardForm form={useCardForm()} paymentMethod={paymentMethod} showScanner />;
}

const meta = {
  title: 'CreditCardForm',
  component: NewCard,
  parameters: { layout: 'padded' },
  args: { paymentMethod: PaymentMethodEnum.CreditCard },
} satisfies Meta<typeof NewCard>;

export default meta;

export const Empty: StoryObj<typeof meta> = {};
