/*
 * Shows each payment form by itself, all on one shared owner with a fixed cart id, a method update
 * that rejects and a step submission that does nothing. The meta hands that owner on as args: one
 * story draws its component from them as they are, another renames a prop on the way, and the
 * other two spread the owner themselves.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { use } from 'react';
import { ShopBasketContext } from 'tavro_library';
import { exampleCard } from '../UI/CreditCard/exampleCard';
import { ApplePayContent } from './ApplePayContent';
import { CreditCardPayment } from './CreditCardPayment';
import { PayWithSavedCardContent } from './PayWithSavedCardContent';
import { VekPayContent } from './VekPayContent';

/** The forms of the ways to pay. There is no back end here: paying ends in their failure. */
const owner = {
  shoppingCartId: '1',
  // Rejects anew on each call; a rejected promise made while loading would count as unhandled
  // before any form had asked for it.
  updatePaymentMethod: () => Promise.reject(new Error('No back end')),
  submitPaymentStep: async () => undefined,
};

/**
 * A component of its own, because the basket comes from context and `use` has to run while a
 * component renders.
 */
function ApplePayStory() {
  const { basket } = use(ShopBasketContext);
  return (
    <ApplePayContent
      {...owner}
      basket={basket}
      buttonLabel="Pay with Apple Pay"
      onChooseAnother={() => {}}
    />
  );
}

const meta = {
  title: 'PaymentForms',
  component: VekPayContent,
  args: owner,
  parameters: { layout: 'fullscreen' },
} satisfies Meta<typeof VekPayContent>;

export default meta;

type Story = StoryObj<typeof meta>;

export const NewCard: Story = {
  render: () => <CreditCardPayment {...owner} handleNavigateBack={() => {}} />,
};
export const SavedCard: Story = {
  // This form has another name for the same function, so it is taken out of the args and passed on
  // under that name.
  render: ({ updatePaymentMethod, ...args }) => (
    <PayWithSavedCardContent
      {...args}
      updateBasketPaymentMethod={updatePaymentMethod}
      savedPaymentMethod={exampleCard}
    />
  ),
};
export const VekPay: Story = {};
export const ApplePay: Story = { render: () => <ApplePayStory /> };
