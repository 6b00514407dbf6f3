/*
 * Shows the error modal in Storybook with a filled-in card, because the modal leaves the card
 * picture out when the number is empty.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { ModalStory } from '../UI-V2/Modal/ModalStory';
import { CreditCardErrorModal } from './CreditCardErrorModal';

const meta = {
  title: 'CreditCardErrorModal',
  component: CreditCardErrorModal,
  args: {
    isVisible: true,
    errorMessage: 'Your bank has refused the payment.',
    creditCardInfo: {
      cardNumber: '4005550000000001',
      cardDateExpire: '05/31',
      cardOwner: 'Noura Al Harbi',
      cardSecurityCode: '123',
    },
    messages: { tryAgainButton: 'Try again', goBackButton: 'Pay another way' },
    onTryAgain: () => {},
    onNavigatingBackToPaymentMethods: () => {},
  },
  // The two handlers stand after the spread, so ModalStory's close replaces the empty ones from
  // args and both buttons close the modal.
  render: (args) => (
    <ModalStory>
      {({ close }) => (
        <CreditCardErrorModal
          {...args}
          onTryAgain={close}
          onNavigatingBackToPaymentMethods={close}
        />
      )}
    </ModalStory>
  ),
} satisfies Meta<typeof CreditCardErrorModal>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
