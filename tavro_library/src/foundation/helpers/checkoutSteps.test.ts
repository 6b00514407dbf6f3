/*
 * Checks the rules that decide which checkout steps and delivery options are on show, when payment
 * counts as done and which step is current. Two bare steps, one of them tied to transfer of
 * ownership, serve all the step tests.
 */
import { CheckoutJourneyStatus, CheckoutStepIdentifierEnum } from '../values/checkout';
import {
  getCurrentCheckoutStep,
  isCheckoutStepEnabled,
  isDeliveryOptionOffered,
  isPaymentStepComplete,
} from './checkoutSteps';

const payment = { id: CheckoutStepIdentifierEnum.Payment };
const submitSummary = { id: CheckoutStepIdentifierEnum.SubmitSummary };

// The payment step doesn't depend on the flag; the summary step appears only with it.
test.each([
  [payment, false, true],
  [submitSummary, false, false],
  [submitSummary, true, true],
])('step %p with transfer of ownership %p: %p', (step, enableTransferOfOwnership, enabled) => {
  expect(isCheckoutStepEnabled({ step, enableTransferOfOwnership })).toBe(enabled);
});

// "False" passes because case is ignored. An option that lacks `inStore`, or has no
// characteristics, is not offered.
test.each([
  [[{ name: 'inStore', value: 'False' }], true],
  [[{ name: 'inStore', value: 'true' }], false],
  [[{ name: 'email', value: 'false' }], false],
  [undefined, false],
])('a delivery option with %p is offered: %p', (characteristic, offered) => {
  expect(isDeliveryOptionOffered({ characteristic })).toBe(offered);
});

test('a checkout is paid once it has a payment step and the details of a payment', () => {
  const summary = { paymentDetails: { id: '1' } };
  expect(isPaymentStepComplete({ steps: [submitSummary, payment], summary })).toBe(true);
  expect(isPaymentStepComplete({ steps: [payment], summary: {} })).toBe(false);
  expect(isPaymentStepComplete({ steps: [submitSummary], summary })).toBe(false);
});

// Indexes count from 0, so 1 is the second step and 2 is past the end. A completed checkout has no
// current step even when its index is valid.
test.each([
  [CheckoutJourneyStatus.Steps, 1, submitSummary],
  [CheckoutJourneyStatus.Steps, 2, undefined],
  [CheckoutJourneyStatus.Steps, undefined, undefined],
  [CheckoutJourneyStatus.Complete, 1, undefined],
])('in status %s, step %p is %p', (checkoutStatus, currentStepIndex, step) => {
  const checkoutSteps = [payment, submitSummary];
  // `toBe` compares identity: the step comes back as the very object from the list, not as a copy.
  expect(getCurrentCheckoutStep({ checkoutStatus, checkoutSteps, currentStepIndex })).toBe(step);
});
