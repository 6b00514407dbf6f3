import { CheckoutStepIdentifierEnum } from '../values/checkout';
import { isCheckoutStepEnabled, isDeliveryOptionOffered } from './checkoutSteps';

const payment = { id: CheckoutStepIdentifierEnum.Payment };
const submitSummary = { id: CheckoutStepIdentifierEnum.SubmitSummary };

test.each([
  [payment, false, true],
  [submitSummary, false, false],
  [submitSummary, true, true],
])('step %p with transfer of ownership %p: %p', (step, enableTransferOfOwnership, enabled) => {
  expect(isCheckoutStepEnabled({ step, enableTransferOfOwnership })).toBe(enabled);
});

test.each([
  [[{ name: 'inStore', value: 'False' }], true],
  [[{ name: 'inStore', value: 'true' }], false],
  [[{ name: 'email', value: 'false' }], false],
  [undefined, false],
])('a delivery option with %p is offered: %p', (characteristic, offered) => {
  expect(isDeliveryOptionOffered({ characteristic })).toBe(offered);
});
