/*
 * Checks how useCheckoutStepsValidation turns the server's answer to a validation into steps or an
 * error. Each test plants an answer with `answer` and then runs `validate`, in that order, because
 * the request goes out during validate.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { createEmptyBasket } from '../foundation/holders/clientBasket';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { BasketTypeEnum } from '../foundation/values/basket';
import { useCheckoutStepsValidation } from './useCheckoutStepsValidation';

const backEnd = startBackEnd(startSandbox);
const basket = { ...createEmptyBasket(), id: 'B1' };

/**
 * Everything in an option except its id becomes a characteristic: { id: 'PICKUP', inStore: 'true'
 * } gives the option PICKUP with one characteristic, inStore, whose value is 'true'.
 */
const step = (id: string, ...options: Record<string, string>[]) => ({
  id,
  required: true,
  completed: false,
  availableOptions: options.map(({ id: optionId, ...characteristics }) => ({
    id: optionId,
    price: {},
    characteristic: Object.entries(characteristics).map(([name, value]) => ({ name, value })),
  })),
});

const answer = (body: unknown, status = 200) =>
  backEnd.tell('faults', { path: 'checkout/validate', body, status, times: 1 });

async function validate(type = BasketTypeEnum.BASKET) {
  const hook = await renderHook(useCheckoutStepsValidation, { language: LanguageEnum.EN });
  // Awaited inside act so that the state set by the answer is rendered before the result is read;
  // the return below calls result() again to get that later render.
  await act(async () => void (await hook.result().validateCheckout({ ...basket, type })));
  return hook.result();
}

test('keeps the steps that are needed and known, in the order of a purchase', async () => {
  await answer([
    step('payment', { id: 'CC' }, { id: 'DELIVERY' }),
    step(
      'delivery_method',
      { id: 'PICKUP', inStore: 'true' },
      { id: 'STANDARD', inStore: 'FALSE', contactPhoneNumber: '966500000001' },
    ),
    step('identity_id_validation', { id: '1' }, { id: '2', isGuestSimSwap: 'TRUE' }),
    { ...step('otp'), required: false },
    step('fingerprint'),
    step('submit_summary'),
  ]);
  // Six steps go in and three come out: otp isn't required, while fingerprint and submit_summary
  // are dropped although they are. Payment moves from first to last, and PICKUP disappears because
  // its inStore is 'true'. The mixed 'TRUE' and 'FALSE' check that the case of a flag doesn't
  // matter.
  const { steps } = await validate(BasketTypeEnum.CARE_COMPENSATION);
  expect(steps).toMatchObject([
    { id: 'identity_id_validation', isGuestSimSwap: true },
    {
      id: 'delivery_method',
      availableDeliveryMethods: [
        {
          id: 'STANDARD',
          showAgentReferralCodefield: false,
          deliveryInformation: { phoneNumber: '966500000001', email: '' },
        },
      ],
    },
    { id: 'payment', availablePaymentMethods: [{ id: 'CC' }, { id: 'DELIVERY' }] },
  ]);
  expect(steps).toHaveLength(3);
  const [call] = await backEnd.getCalls('checkout/validate');
  // The basket type reaches the server inside the query's context, which is decoded first because
  // its equals sign may arrive percent-encoded.
  expect(decodeURIComponent(call?.query ?? '')).toContain('context=IS_CARE_COMPENSATION=true');
});

// The second row is answered with 200 and must still fail: its option has neither price nor
// characteristics. In both rows no steps are left beside the error.
test.each([
  ['the server’s refusal', 422, { errorCode: 'COJ-E034' }, 'COJ-E034'],
  [
    'an option that says nothing of itself',
    200,
    [{ ...step('delivery_method'), availableOptions: [{ id: 'STANDARD' }] }],
    'An unexpected error has ocurred.',
  ],
])('fails with %s', async (_what, status, body, errorCode) => {
  await answer(body, status);
  expect(await validate()).toMatchObject({ status: 'error', error: { errorCode }, steps: [] });
});
