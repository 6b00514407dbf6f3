/*
 * Shows the invoice in Storybook, with its rows and with the total alone.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { CurrencyEnum } from 'tavro_library';
import { InvoiceSummary } from './InvoiceSummary';

/**
 * The amounts agree: 15% of 150 + 2499.50 is 397.43 when rounded, and with shipping 15 and coupon
 * -15 the total is 3046.93.
 */
const meta = {
  title: 'InvoiceSummary',
  component: InvoiceSummary,
  args: {
    currency: CurrencyEnum.SAR,
    itemRows: [
      { id: '1', label: 'Family plan with a long name', priceFormatted: '150', image: none() },
      { id: '2', label: 'Phone', priceFormatted: '2499.50', image: none() },
    ],
    totalShipping: { id: '3', label: 'STANDARD', priceFormatted: '15' },
    totalVat: { id: '4', label: 'VAT 15%', priceFormatted: '397.43' },
    totalCouponPromo: { id: '5', label: 'promo', priceFormatted: '-15' },
    total: { priceFormatted: '3046.93' },
  },
} satisfies Meta<typeof InvoiceSummary>;

/**
 * A function declaration is hoisted, so `meta` above can already call it.
 */
function none() {
  return { renditions: [] };
}

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
/**
 * Written out as undefined, because args left out would be taken from `meta`.
 */
export const TotalAlone: Story = {
  args: {
    itemRows: undefined,
    totalShipping: undefined,
    totalVat: undefined,
    totalCouponPromo: undefined,
  },
};
