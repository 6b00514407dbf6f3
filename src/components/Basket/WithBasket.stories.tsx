/*
 * Shows WithBasket in Storybook as it stands around a step of a checkout, with two items and a
 * discount. One label is long, to show how a line that wraps looks beside its price.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { View } from 'react-native';
import { CurrencyEnum } from 'tavro_library';
import { scale } from '../../theme';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { WithBasket } from './WithBasket';

/**
 * readMode picks the branch that draws CheckoutBasket; without it the shop's basket would come out
 * and the summary would go unused. The prices are finished texts, which WithBasket hands on as
 * they are.
 */
const meta = {
  title: 'WithBasket',
  component: WithBasket,
  parameters: { layout: 'fullscreen' },
  args: {
    readMode: true,
    readModeSummaryData: {
      currencySymbol: CurrencyEnum.SAR,
      total: { priceFormatted: '3046.93' },
      items: [
        { id: '1', label: 'Family plan', priceFormatted: '150' },
        {
          id: '2',
          label: 'Phone with a name that takes more than one line',
          priceFormatted: '2499.50',
        },
      ],
      discountData: {
        id: '3',
        name: 'promo',
        pricing: { dutyFreeAmount: { unit: CurrencyEnum.SAR, value: '15' } },
      },
    },
    children: (
      <View style={{ padding: scale(20) }}>
        <Typography type={TypographyType.H3}>A step of the checkout</Typography>
      </View>
    ),
  },
} satisfies Meta<typeof WithBasket>;

export default meta;

type Story = StoryObj<typeof meta>;

export const InCheckout: Story = {};
