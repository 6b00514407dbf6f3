/*
 * Checks how a terminated number is reactivated, against a sandbox back end with an agent signed
 * in. A form is verified, a code sent to the customer's number confirms it, and the request goes
 * out; then the open request is found, accepted and given a plan. The first test walks that whole
 * path, its later parts living on what the earlier ones left on the server, so their order
 * matters. The others take up single rules: which code and which form count, when a retry may send
 * again, and which message an error becomes.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { updateConfigs } from '../foundation/configuration/configs';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { PlanListTypeEnum } from '../foundation/values/catalogue';
import { resolveReactivationErrorMessage } from './reactivation';
import { signInAgent, signOutAgent } from './testing/agents';
import { useReactivateMsisdnLogic } from './useReactivateMsisdnLogic';
import { useReactivationPlanSelection } from './useReactivationPlanSelection';
import { useReactivationSubscriptions } from './useReactivationSubscriptions';

const backEnd = startBackEnd(startSandbox);
beforeEach(async () => {
  // No template is configured, so the code request checked below carries T1055 without any setting
  // for it.
  updateConfigs({ otpTemplateIds: {} });
  await signInAgent(backEnd);
});
afterEach(signOutAgent);

const TERMINATED = '966500000036';
const DANA = { msisdn: '966500000031', idNumber: '1101234567' };
/**
 * The number is typed with its leading 0, and the prefix 966 stands apart. The code has to go to
 * 966500000031, so the 0 is dropped before the two are joined.
 */
const FORM = {
  reason: 'lost',
  phoneNumberIndicative: '966',
  phoneNumber: '0500000031',
  idNumber: DANA.idNumber,
};

const withFlags = (flags: Partial<typeof DEFAULT_FEATURE_TOGGLES_CONTEXT>) =>
  function Portal({ children }: { children: ReactNode }) {
    return (
      <FeatureTogglesContext value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, ...flags }}>
        <SessionProvider>{children}</SessionProvider>
      </FeatureTogglesContext>
    );
  };

async function openForm(msisdnToReactivate = TERMINATED, isTvr8722Enabled = true) {
  const form = await renderHook(
    useReactivateMsisdnLogic,
    { customerId: DANA.idNumber, msisdnToReactivate },
    withFlags({ isTvr8722Enabled }),
  );
  // Lets the loading at the start finish, or a test would act on a half-loaded form.
  await act(backEnd.settle);
  return form;
}

test('a number comes back once who had it has agreed, with a plan', async () => {
  const { result } = await openForm();
  expect(result()).toMatchObject({ hasError: false, customErrorMessage: undefined });
  expect(result().reasons.filter(({ alertMessage }) => alertMessage)).toEqual([
    expect.objectContaining({
      alertMessage: 'customerCare.reactivateMsisdn.terminated.reason.rr07',
    }),
  ]);

  await act(() => result().verifyNumber(FORM));
  expect(result()).toMatchObject({ isShowingOtp: true, otpError: false });
  const [codeRequest] = await backEnd.getCalls('/otp');
  // Just the last four digits of the id number go into the message: 1101234567 becomes ******4567.
  expect(codeRequest?.body).toMatchObject({
    msisdn: DANA.msisdn,
    templateId: 'T1055',
    content: { placeholder1: TERMINATED, placeholder2: '******4567' },
  });
  await act(() => result().onConfirmOtp('wrong'));
  expect(result()).toMatchObject({ otpError: true, isShowingOtp: true, isSuccess: false });
  await act(async () => result().onTryAgain());
  await act(backEnd.settle);
  const code = await backEnd.getCode(DANA.msisdn);
  // The request is carried out on the server but its reply is lost, and the look-up after it fails
  // as well. The hook cannot know the outcome and says so with isUnclear beside hasError.
  const lost = { method: 'POST', path: 'reactivate', status: 504, isCarriedOut: true, times: 1 };
  await backEnd.tell('faults', lost);
  await backEnd.tell('faults', { method: 'GET', path: 'reactivate', status: 500, times: 1 });
  await act(() => result().onConfirmOtp(code));
  expect(result()).toMatchObject({ isSuccess: false, hasError: true, isUnclear: true });
  // Both faults were set for one time, so trying again now ends in success, without the code being
  // entered once more.
  await act(async () => result().onTryAgain());
  await act(backEnd.settle);
  expect(result()).toMatchObject({ isSuccess: true, otpError: false, hasError: false });

  // The number has been asked for by now, so a newly opened form shows the refusal before anything
  // is typed.
  const again = await openForm();
  expect(again.result()).toMatchObject({
    hasError: true,
    customErrorMessage: 'customerCare.reactivateMsisdn.error.APIM-40004',
  });

  const navigateBackCallback = jest.fn();
  const page = await renderHook(useReactivationSubscriptions, { navigateBackCallback });
  // An id number that does not fit finds no open request and leaves the page at step 1. The right
  // one then finds the request that the form above has made.
  await act(() => page.result().onConfirmIdentification({ ...DANA, idNumber: '1000000000' }));
  expect(page.result()).toMatchObject({
    activeStep: 1,
    reactivationSubscriptionsReqErrors: { noOpenReactivationRequests: true },
  });
  await act(async () => page.result().handleResetTooErrors());
  await act(() => page.result().onConfirmIdentification(DANA));
  const [request] = page.result().reactivationSubscriptionsRequests.data ?? [];
  expect(request).toMatchObject({ requesterNumber: TERMINATED, state: 'open' });
  await act(() => page.result().onConfirmRequest({ id: 'none' }));
  expect(page.result().reactivationSubscriptionsReqErrors).toEqual({ errorAccepting: true });
  const accept = () => page.result().onConfirmRequest({ id: request?.id ?? '' });
  // Two clicks at once have to count as one: both calls start from the same render, and just one
  // acceptance may succeed on the server.
  await act(() => Promise.all([accept(), accept()]));
  expect(page.result()).toMatchObject({ activeStep: 2, selectedNumber: TERMINATED });
  const accepted = (await backEnd.getCalls('reactivate/')).filter(({ status }) => status === 200);
  expect(accepted).toHaveLength(1);

  const { basketData, selectedNumber } = page.result();
  const plans = await renderHook(useReactivationPlanSelection, {
    basketData,
    selectedNumber,
    language: 'en',
  });
  const outcome = { onSuccess: jest.fn(), onError: jest.fn() };
  // No plan is chosen yet, so confirming ends in onError.
  await act(() => plans.result().handleConfirmingPlan(outcome));
  expect(outcome.onError).toHaveBeenCalledTimes(1);
  await act(async () => plans.result().handleChangingSelectedPlanType(PlanListTypeEnum.ESIM));
  await plans.until(({ plansList }) => plansList.length > 0);
  const plan = plans.result().plansList.find(({ name }) => name === 'Smart 30');
  await act(async () => plans.result().handlePlanSelection(plan?.id ?? ''));
  await act(() => plans.result().handleConfirmingPlan(outcome));
  expect(outcome.onSuccess).toHaveBeenCalledTimes(1);
  const cart = JSON.stringify(outcome.onSuccess.mock.lastCall);
  expect([cart.includes('SRV1110007066'), cart.includes(TERMINATED)]).toEqual([true, true]);
  // Confirming a plan also reserves the number, as the last thing asked of /resource.
  expect((await backEnd.getCalls('/resource')).at(-1)?.body).toEqual({
    id: TERMINATED,
    type: 'msisdn',
    action: 'reserve',
    category: '',
  });
});

/**
 * Counts what was sent to reactivate a number; look-ups with GET are left out, as they would spoil
 * the count.
 */
const countRequests = async () =>
  (await backEnd.getCalls('subscriptions/reactivate')).filter(({ method }) => method === 'POST')
    .length;

test('a code counts only for the number that it was sent to', async () => {
  const { result } = await openForm();
  await act(() => result().onConfirmOtp('1234'));
  expect(result().otpError).toBe(true);
  await act(() => result().verifyNumber(FORM));
  const code = await backEnd.getCode(DANA.msisdn);
  await act(async () => result().onCancelOtp());
  expect(result()).toMatchObject({ isShowingOtp: false, otpError: false });
  await backEnd.tell('faults', { path: 'otp', status: 500, times: 1 });
  await act(() => result().verifyNumber(FORM));
  // This code was sent for the first verification. Cancelling and the failed sending have ended
  // it, so typing it now must not send the request.
  await act(() => result().onConfirmOtp(code));
  expect(result()).toMatchObject({ otpError: true, isSuccess: false });
  expect(await countRequests()).toBe(0);
});

test('after a refusal nothing is sent for another form, or another number, before its code is there', async () => {
  const { result, rerender } = await openForm();
  const confirm = async () => {
    await act(() => result().verifyNumber(FORM));
    const code = await backEnd.getCode(DANA.msisdn);
    await act(() => result().onConfirmOtp(code));
  };
  const refusal = { status: 400, body: { errorCode: 'SUM-019' } };
  // Without times the refusal holds for the rest of the test, so the count grows with every POST
  // and none succeeds.
  await backEnd.tell('faults', { method: 'POST', path: 'reactivate', ...refusal });
  await confirm();
  expect([result().hasError, await countRequests()]).toEqual([true, 1]);
  await act(async () => result().onTryAgain());
  await act(backEnd.settle);
  // The form whose code was right may go out again without a new code: the count rises from 1 to
  // 2.
  expect(await countRequests()).toBe(2);

  await act(() => result().verifyNumber({ ...FORM, reason: 'stolen' }));
  // Another reason makes it another form, whose code has not been entered, so trying again has to
  // leave the count at 2.
  await act(async () => result().onTryAgain());
  await act(backEnd.settle);
  expect(await countRequests()).toBe(2);

  await confirm();
  expect([result().hasError, await countRequests()]).toEqual([true, 3]);
  // The confirmed form belonged to the old number. With the new one it has to be forgotten, its
  // error message too, so the count stays at 3.
  await rerender({ customerId: DANA.idNumber, msisdnToReactivate: '966500000037' });
  await act(async () => result().onTryAgain());
  await act(backEnd.settle);
  expect(result()).toMatchObject({ isShowingOtp: false, customErrorMessage: undefined });
  expect(await countRequests()).toBe(3);
});

test('what is tried again is the form whose code was right, whatever was verified since', async () => {
  const { result } = await openForm();
  await act(() => result().verifyNumber(FORM));
  const code = await backEnd.getCode(DANA.msisdn);
  const refusal = { status: 400, body: { errorCode: 'SUM-019' }, times: 1 };
  await backEnd.tell('faults', { method: 'POST', path: 'reactivate', ...refusal });
  await backEnd.tell('faults', { path: 'customerthreesixty', delay: 150, times: 1 });
  // Both actions come from the same render and overlap, helped by the slowed reply. The second
  // verifies a form with another reason, which must not take the place of the confirmed one: both
  // requests sent say 'lost'.
  await act(async () => {
    const confirmed = result().onConfirmOtp(code);
    await Promise.all([confirmed, result().verifyNumber({ ...FORM, reason: 'stolen' })]);
  });
  await act(async () => result().onTryAgain());
  await act(backEnd.settle);
  const calls = await backEnd.getCalls('subscriptions/reactivate');
  const sent = calls.filter(({ method }) => method === 'POST').map(({ body }) => body);
  expect(sent).toMatchObject([{ reason: 'lost' }, { reason: 'lost' }]);
});

const ERROR = 'customerCare.reactivateMsisdn.error.';

// The type of nativeCode decides: the number 1201 marks the field in the form and has its own
// message, while the text '1201' becomes a general error without one.
test.each([
  [{ errorCode: '400', nativeCode: 1201 }, `${ERROR}number.verification`, true],
  [{ errorCode: '400', nativeCode: '1201' }, undefined, false],
])('an identity that is refused with %j is told as %s', async (body, message, isFormError) => {
  await backEnd.tell('faults', { path: 'validateMsisdn', status: 400, body, times: 1 });
  const { result } = await openForm(TERMINATED, false);
  await act(() => result().verifyNumber(FORM));
  expect(result()).toMatchObject({
    customErrorMessage: message,
    formValidationErrors: { verifyRegistedNumber: isFormError },
    hasError: !isFormError,
    isShowingOtp: false,
  });
  await act(async () => result().onTryAgain());
  expect(result().hasError).toBe(false);
});

test('an agent is told whose number it is, with no customer open', async () => {
  const { result } = await openForm(TERMINATED, false);
  await act(() => result().verifyNumber({ ...FORM, phoneNumber: '0500000001' }));
  expect(result().customErrorMessage).toBe(`${ERROR}number.verification`);
  await act(() => result().verifyNumber(FORM));
  expect(result()).toMatchObject({ isShowingOtp: true, hasError: false });
});

test('a number goes to nobody but who had it', async () => {
  const { result } = await openForm();
  await act(() => result().verifyNumber({ ...FORM, idNumber: '1023456789' }));
  expect(result()).toMatchObject({ customErrorMessage: `${ERROR}v2.SUM-019`, isShowingOtp: false });
  // The id number is checked before a code is sent, so a refused form leaves no call to /otp.
  expect(await backEnd.getCalls('/otp')).toEqual([]);
});

// When both codes are there, the one from validating the number to reactivate wins over the one
// from verifying the registered number. Codes without a message give undefined, and the text
// '1201' is one of these.
test.each([
  [
    {
      validateNumberForReactivationErrorCode: 'APIM-40003',
      verifyRegisteredNumberErrorCode: 'SUM-019',
    },
    'APIM-40003',
  ],
  [{ verifyRegisteredNumberErrorCode: 'SUM-019' }, 'SUM-019'],
  [{ reactivationErrorCode: 'SUM-019', isTvr8722Enabled: true }, 'SUM-019'],
  [{ reactivationErrorCode: 'X', verifyRegisteredNumberErrorCode: '1201' }, undefined],
])('of %j the agent reads %s', (errors, key) => {
  // The && keeps an undefined key as it is, where plain joining would make a text ending in
  // 'undefined'.
  expect(resolveReactivationErrorMessage(errors)).toBe(key && ERROR + key);
});
