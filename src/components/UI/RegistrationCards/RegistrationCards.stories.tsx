/*
 * Shows the cards of the registration side by side in their variants: the success card for the
 * first, second and third SIM, and the card of lines both filled and empty.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { scale } from '../../../theme';
import { SubscriptionsCard } from './SubscriptionsCard';
import { SuccessCard } from './SuccessCard';

/**
 * Both stories have a `render` that takes no args, so the value given here doesn't reach their
 * cards.
 */
const meta = {
  title: 'Registration cards',
  component: SuccessCard,
  parameters: { layout: 'fullscreen' },
  args: { numberOfSIMSAccount: 1 },
} satisfies Meta<typeof SuccessCard>;

export default meta;

type Story = StoryObj<typeof meta>;

const Page = ({ children }: { children: ReactNode }) => (
  <ScrollView contentContainerStyle={{ padding: scale(20), gap: scale(20) }}>{children}</ScrollView>
);

/**
 * Only the second card gets both a code and its benefits.
 */
export const Registered: Story = {
  render: () => (
    <Page>
      <SuccessCard numberOfSIMSAccount={1} />
      <SuccessCard
        numberOfSIMSAccount={2}
        redeemdCode="friend10"
        reedemdBenefits="10 GB for a month"
      />
      <SuccessCard numberOfSIMSAccount={3} />
    </Page>
  ),
};

const lines = [
  { alias: 'Noura', msisdn: '966512345678' },
  { alias: 'Tablet', msisdn: '966512345679' },
];

/**
 * The second card is given no `subscriptions`, falls back to an empty list and so shows the
 * invitation.
 */
export const Lines: Story = {
  render: () => (
    <Page>
      <SubscriptionsCard subscriptions={lines} subscriptionsLimitReached />
      <SubscriptionsCard subscriptionsLimitReached={false} />
    </Page>
  ),
};
