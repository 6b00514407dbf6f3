/*
 * Shows a price in riyals and in points, with and without an old price, and in each text style
 * that Price accepts.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { View } from 'react-native';
import { scale } from '../../../theme';
import { Price, PriceStateEnum, PriceTypographyTypeEnum } from './Price';

const meta = {
  title: 'Price',
  component: Price,
  args: { price: 129.5, typographyType: PriceTypographyTypeEnum.H2 },
  argTypes: {
    typographyType: { control: 'select', options: Object.values(PriceTypographyTypeEnum) },
    state: { control: 'select', options: Object.values(PriceStateEnum) },
  },
} satisfies Meta<typeof Price>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Riyals: Story = {};
export const Reduced: Story = { args: { oldPrice: 150, state: PriceStateEnum.DISCOUNT } };
/**
 * In points the old price stands before the current one, in riyals after it.
 */
export const Points: Story = { args: { currency: 'MRP', oldPrice: 150 } };
/**
 * `typographyType` follows the spread, so each row's own style replaces the one from the args.
 */
export const Scale: Story = {
  render: (args) => (
    <View style={{ gap: scale(8) }}>
      {Object.values(PriceTypographyTypeEnum).map((type) => (
        <Price key={type} {...args} typographyType={type} oldPrice={150} />
      ))}
    </View>
  ),
};
