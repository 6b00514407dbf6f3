/*
 * Shows the carousel in its two uses, for paying and for adding a card. The carousel keeps no
 * selection itself, so the stories are drawn through a wrapper that holds the index in state.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { CreditCardCarousel } from './CreditCardCarousel';
import { exampleCard } from './exampleCard';

function WithState({ selectedItem, ...carousel }: ComponentProps<typeof CreditCardCarousel>) {
  const [selected, select] = useState(selectedItem);
  return <CreditCardCarousel {...carousel} selectedItem={selected} setSelectedItem={select} />;
}

const meta = {
  title: 'CreditCardCarousel',
  component: CreditCardCarousel,
  parameters: { layout: 'padded' },
  args: {
    cards: [exampleCard, { ...exampleCard, id: '2', cardType: 'Mada' }],
    selectedItem: 0,
    // Satisfies the required prop only; `WithState` puts its own setter after the spread, which
    // replaces this one.
    setSelectedItem: () => {},
  },
  render: (args) => <WithState {...args} />,
} satisfies Meta<typeof CreditCardCarousel>;

export default meta;

type Story = StoryObj<typeof meta>;

export const ToPayWith: Story = { args: { hasCheckMark: true, onPayNow: () => {} } };
export const ToAddTo: Story = { args: { canAddCard: true } };
