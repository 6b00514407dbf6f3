/*
 * Shows BasketEdit in three states: with a promo code, refused, and empty. The args of meta hold
 * for a story unless it gives its own, and a story's basketData takes the place of the shared one
 * as a whole.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import {
  BasketCouponTypeEnum,
  BasketItemValidationTypeEnum,
  BasketMessagesErrorCodeEnum,
  BasketValidationMessageTypeEnum,
  emptyBasket,
} from 'tavro_library';
import { BasketEdit } from './BasketEdit';
import { exampleBasket, exampleLine } from './exampleBasket';

/**
 * Both lines come from exampleLine and so share their contents, which makes BasketEdit tell them
 * apart by a count; the active coupon locks the second one's counter.
 */
const meta = {
  title: 'BasketEdit',
  component: BasketEdit,
  args: {
    basketData: {
      ...exampleBasket,
      basketItems: [exampleLine, { ...exampleLine, quantity: 3, coupon: { active: true } }],
      coupon: {
        coupons: [
          {
            code: 'WELCOME10',
            type: BasketCouponTypeEnum.promo,
            isValid: true,
            pricing: exampleLine.pricing,
          },
        ],
      },
    },
    handleProceed: { title: 'Go to checkout', action: () => {} },
    handleCancel: { title: 'Keep shopping', action: () => {} },
  },
} satisfies Meta<typeof BasketEdit>;

export default meta;

type Story = StoryObj<typeof meta>;

export const WithPromoCode: Story = {};
/**
 * Refused at both levels: the second line carries its own message, and validationResult puts one
 * above the list.
 */
export const Refused: Story = {
  args: {
    basketData: {
      ...exampleBasket,
      basketItems: [
        exampleLine,
        {
          ...exampleLine,
          validation: { type: BasketItemValidationTypeEnum.INCOMPATIBLE_PRODUCT },
        },
      ],
      validationResult: {
        code: BasketMessagesErrorCodeEnum.ERROR_011,
        type: BasketValidationMessageTypeEnum.ERROR,
      },
    },
  },
};
export const Empty: Story = { args: { basketData: emptyBasket } };
