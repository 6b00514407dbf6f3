/*
 * Checks which text a refusal ends with, depending on the payment, the delivery and what is known
 * of the order. The patterns match translation keys and are tied to the end, where the outcome
 * stands after the reason.
 */
import { renderHook } from '@testing-library/react-native';
import { CurrencyEnum, emptyBasket, PaymentMethodEnum } from 'tavro_library';
import { useRefusalText } from './useRefusalText';

const delivered = {
  id: 'delivery',
  name: 'Delivery',
  label: '',
  pricing: { dutyFreeAmount: { unit: CurrencyEnum.SAR, value: '0' }, taxRate: '15' },
};

// The fourth value is `isOrderOpen`: false means that the rest is cancelled too, while undefined
// means that nobody knows, which must not promise a refund.
test.each([
  ['an eSIM alone', PaymentMethodEnum.ApplePay, undefined, true, /refund\.applePay$/],
  [
    'a parcel that goes with it',
    PaymentMethodEnum.ApplePay,
    delivered,
    false,
    /allCancelled order\.refund\.applePay$/,
  ],
  [
    'one to be paid at the door',
    PaymentMethodEnum.PayOnDelivery,
    delivered,
    false,
    /allCancelled order\.refund\.nothing$/,
  ],
  // Its courier still asks for money.
  [
    'one that comes all the same',
    PaymentMethodEnum.PayOnDelivery,
    delivered,
    true,
    /refused\.restUnderWay$/,
  ],
  [
    'one of which nothing is known',
    PaymentMethodEnum.PayOnDelivery,
    delivered,
    undefined,
    /refused\.restUnclear$/,
  ],
])(
  'a refusal tells what becomes of %s',
  (_what, paymentMethod, pricingShipping, isOrderOpen, told) => {
    const basket = { ...emptyBasket, pricingShipping, payment: { paymentMethod } };
    // No `errorCode` is given, so the reason comes from the key passed below.
    const { result } = renderHook(() => useRefusalText(basket, { hasError: true, isOrderOpen }));
    expect(result.current('general')).toMatch(told);
  },
);
