import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { type SavedCard } from 'tavro_library';
import { CreditCardCarousel } from './CreditCardCarousel';

function WithState({ selectedItem, ...carousel }: ComponentProps<typeof CreditCardCarousel>) {
  const [selected, select] = useState(selectedItem);
  return <CreditCardCarousel {...carousel} selectedItem={selected} setSelectedItem={select} />;
}

const card: SavedCard = {
  id: '1',
  cardType: 'Visa',
  cardNumber: '400555******0001',
  securityCode: '***',
  expiryDate: { month: 5, centuryYear: 2031 },
  cardOwner: 'Noura Al Harbi',
  notifyMe: false,
  type: 'creditCard',
};

const meta = {
  title: 'CreditCardCarousel',
  component: CreditCardCarousel,
  parameters: { layout: 'padded' },
  args: {
    cards: [card, { ...card, id: '2', cardType: 'Mada' }],
    selectedItem: 0,
    setSelectedItem: () => {},
  },
  render: (args) => <WithState {...args} />,
} satisfies Meta<typeof CreditCardCarousel>;

export default meta;

type Story = StoryObj<typeof meta>;

export const ToPayWith: Story = { args: { hasCheckMark: true, onPayNow: () => {} } };
export const ToAddTo: Story = { args: { canAddCard: true } };
