/*
 * Shows a price by itself, on a product card with its old price, and on the same card with the
 * feature toggle that draws the riyal sign.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { DEFAULT_FEATURE_TOGGLES_CONTEXT, FeatureTogglesContext } from 'tavro_library';
import { TypographyType } from '../Typography/Typography';
import { CurrencyValue } from './CurrencyValue';

const meta = {
  title: 'CurrencyValue',
  component: CurrencyValue,
  args: {
    value: '129.50',
    currency: 'SAR',
    currencySymbolDirection: 'start',
    textTypes: { currency: TypographyType.L2, value: TypographyType.H3Money },
    color: 'primary',
    bottomLabel: 'VAT included',
  },
} satisfies Meta<typeof CurrencyValue>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
/**
 * Both args are needed, since `priorPromoValue` is ignored unless `isProductCard` is set.
 */
export const OnAProductCard: Story = { args: { isProductCard: true, priorPromoValue: '150' } };
/**
 * Shares the args of the story before, so that the two differ in the toggle alone and can be
 * compared side by side.
 */
export const WithRiyalSign: Story = {
  args: OnAProductCard.args,
  decorators: [
    (Story) => (
      <FeatureTogglesContext value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, isTvr9668Enabled: true }}>
        <Story />
      </FeatureTogglesContext>
    ),
  ],
};
