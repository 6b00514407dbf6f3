/*
 * Shows ConclusionScreen in Storybook with sample content: a head, a received order of two items
 * and one button.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { CurrencyEnum, PuchaseSummaryOrderStatus } from 'tavro_library';
import { CheckoutSuccessIcon } from '../../../assets';
import { ConclusionScreen, ConclusionScreenDefaultContent } from './ConclusionScreen';

const meta = {
  title: 'ConclusionScreen',
  component: ConclusionScreen,
  parameters: { layout: 'fullscreen' },
  args: {
    children: (
      <ConclusionScreenDefaultContent
        icon={CheckoutSuccessIcon}
        title="Thank you"
        description="Your order is on its way."
      />
    ),
    purchaseSummary: {
      orderStatus: PuchaseSummaryOrderStatus.RECEIVED,
      purchasedItems: ['Family plan', 'Phone'],
      orderNumber: '10002345',
      total: { value: 3046.93, currency: CurrencyEnum.SAR },
    },
    buttons: [{ title: 'Back to the shop' }],
  },
} satisfies Meta<typeof ConclusionScreen>;

export default meta;

/**
 * Stays empty because meta already supplies the args; satisfies keeps their exact type, so
 * StoryObj knows that the required children are given.
 */
export const Default: StoryObj<typeof meta> = {};
