/*
 * Shows the failed payment page in Storybook, for a wallet payment without an error code unless a
 * story overrides that.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { action } from 'storybook/actions';
import { SectionName } from '../UI/ErrorComponent/sectionName';
import { PaymentErrorPage } from './PaymentErrorPage';

const meta = {
  title: 'PaymentErrorPage',
  component: PaymentErrorPage,
  args: {
    failure: {},
    generalText: 'payOnDelivery.errorMessage',
    section: SectionName.PayWithWallet,
    onTryAgain: action('onTryAgain'),
    onChooseAnother: action('onChooseAnother'),
  },
} satisfies Meta<typeof PaymentErrorPage>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
/**
 * Swaps the two buttons: choosing another way comes first, trying again second.
 */
export const BetterAnotherWay: Story = { args: { suggestsAnother: true } };
export const Unclear: Story = { args: { failure: { errorCode: 'unclear' } } };
/**
 * The flag is looked at before the code, so leaving is offered beside trying again.
 */
export const StillUnclear: Story = {
  args: { failure: { errorCode: 'unclear', isStillUnclear: true } },
};
