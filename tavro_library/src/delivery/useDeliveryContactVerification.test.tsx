/*
 * Drives the hook with two numbers against a sandbox back end that can tell which code it sent to
 * a number. The steps go through create and submit, and the outcome is read from hasOtpError, the
 * calls of onProceedCallback and the requests to the back end. The cases cover wrong, repeated and
 * foreign codes, and a purpose without a message template.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { updateConfigs } from '../foundation/configuration/configs';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { useDeliveryContactVerification } from './useDeliveryContactVerification';

const backEnd = startBackEnd(startSandbox);
const [ONE, OTHER] = ['966512345671', '966512345672'];

/**
 * Passing an empty object leaves the delivery contact without a template, which the last test
 * needs. The configuration is set before the hook is mounted.
 */
async function open(otpTemplateIds = { deliveryContact: 'T1' } as { deliveryContact?: string }) {
  updateConfigs({ otpTemplateIds });
  const onProceedCallback = jest.fn();
  const { result } = await renderHook(useDeliveryContactVerification, {
    onProceedCallback,
    language: 'en',
  });
  return {
    result,
    onProceedCallback,
    create: (number: string, onSent?: () => void) => act(() => result().createOtp(number, onSent)),
    submit: (code: string) => act(() => result().submitOtp(code)),
  };
}

test('goes on once the code is right, also after a wrong one and a new one', async () => {
  const { result, onProceedCallback, create, submit } = await open();
  // No code was created yet, so there is no transaction to submit against and no request may go
  // out.
  await submit('1234');
  expect(await backEnd.getCalls('/otp')).toEqual([]);

  const onSent = jest.fn();
  await create(ONE, onSent);
  expect(onSent).toHaveBeenCalledTimes(1);
  const code = await backEnd.getCode(ONE);
  // Picks a code that is sure to be wrong: 0000, or 1111 if 0000 happens to be the real one.
  await submit(code === '0000' ? '1111' : '0000');
  expect(result().hasOtpError).toBe(true);
  await create(ONE);
  // Asking for a new code puts the submission back to waiting, which removes the error of the
  // wrong one.
  expect(result().hasOtpError).toBe(false);
  const newCode = await backEnd.getCode(ONE);
  await act(async () => {
    const { submitOtp } = result();
    // Both calls start in the same tick from the same render. The second sees the first in
    // progress and returns, so the callback runs once.
    await Promise.all([submitOtp(newCode), submitOtp(newCode)]);
  });
  expect(onProceedCallback).toHaveBeenCalledTimes(1);
  expect(result().hasOtpError).toBe(false);
});

test('the code of one number does not prove another, to which none could be sent', async () => {
  const { result, onProceedCallback, create, submit } = await open();
  await create(ONE);
  // The fault holds for one request, so the creation for the second number fails while later calls
  // get through.
  await backEnd.tell('faults', { path: '/otp', status: 500, times: 1 });
  await create(OTHER);
  expect(result().hasOtpError).toBe(true);
  // Choosing the other number dropped the transaction of the first, so its code, though right,
  // leads nowhere.
  await submit(await backEnd.getCode(ONE));
  expect(onProceedCallback).not.toHaveBeenCalled();
});

test('nothing is sent where there is no message for it', async () => {
  const { result, create } = await open({});
  await create(ONE);
  expect(result().requestsStatus.otpCreationStatus).toBe('error');
  expect(await backEnd.getCalls('/otp')).toEqual([]);
});
