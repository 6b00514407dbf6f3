/*
 * Tests the rules for numbers and forms on their own, then drives the hook through sending a code,
 * checking it and filing the ticket against the sandbox back end. The hook gets a small form held
 * in React state, so that what it clears can be seen. The number in the form, 966500000002,
 * differs from that of the signed-in user, 966500000001, which is how the tests tell whose
 * identity a ticket carries and whether the session is left alone.
 */
import { act, type ReactNode, use, useState } from 'react';
import { startSandbox } from '../../../sandbox/server';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { SessionContext } from '../foundation/session/sessionContext';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import {
  getTroubleshootingInitialValues,
  type TroubleshootingFormValues,
  troubleshootingFormValidationSchema,
} from './ticketForm';
import { validatePhoneNumberByCategory } from './ticketNumbers';
import { useTroubleshootingLogic } from './useTroubleshootingLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

// Each row gives a kind of spam, a kind of sender and numbers with the expected verdict. The same
// number can pass in one row and fail in another: 966501234567 holds for a message from a local
// number, but not for a named sender or without a kind of spam.
test.each([
  ['Commercial Calls', 'Local Landline', { '0112345678': true, '011234567': false, '1234': false }],
  ['Commercial Calls', 'Local Landline', { '920012345': true, '92001234': false, '5123': true }],
  ['Fraudulent Message', 'Whatsapp Local Landline', { '123': true, ['1'.repeat(21)]: false }],
  ['Commercial Message', 'Local Number', { '966501234567': true, '0501234567': false }],
  ['Commercial Calls', 'Whatsapp Local Number', { '966501234567': false }],
  ['Fraudulent Calls', 'International Number', { '001234567': true, '00123456': false }],
  ['Commercial Message', 'Sender', { '966501234567': false }],
  ['', 'Local Number', { '966501234567': false }],
])('%s from a %s', (spamType, senderType, numbers) => {
  // The kind of spam goes in as selectedSenderTypeCategory and the kind of sender as
  // selectedMessageTypeCategory. The argument names do not follow the words of the table, so take
  // care not to swap them.
  const judged = Object.keys(numbers).map((phoneNumber) => [
    phoneNumber,
    validatePhoneNumberByCategory({
      phoneNumber,
      selectedSenderTypeCategory: spamType,
      selectedMessageTypeCategory: senderType,
    }).isValid,
  ]);
  expect(Object.fromEntries(judged)).toEqual(numbers);
});

/**
 * The hook joins the two parts with the prefix first, which gives 966500000002.
 */
const OWN = { tavroNumber: '500000002', tavroNumberIndicative: '966' };
const PROBLEM = { ...OWN, issue: 'No network', additional: 'Since Monday' };
/**
 * Has no number of the sender. That is valid for a named sender, and the last row of the next
 * table shows that it is not for a local number.
 */
const MESSAGE = {
  ...OWN,
  spamType: 'Commercial Message',
  spamSubType: 'Sender',
  spamReportSmsContent: 'Buy now',
};

test.each<[string, boolean, Partial<TroubleshootingFormValues>, boolean]>([
  ['a problem', false, PROBLEM, true],
  ['a problem in blanks', false, { ...PROBLEM, issue: ' ' }, false],
  ['a problem of nobody', false, { ...PROBLEM, tavroNumberIndicative: '' }, false],
  ['a message from a name', true, MESSAGE, true],
  ['a message without its text', true, { ...MESSAGE, spamReportSmsContent: '' }, false],
  ['a message from no number', true, { ...MESSAGE, spamSubType: 'Local Number' }, false],
])('%s can be sent or not', (_, isSpam, values, isValid) => {
  const schema = troubleshootingFormValidationSchema({
    enableTroubleshootingSubType: true,
    isTvr5482Enabled: true,
  });
  // The row is laid over the first values of the form, so a row names just the fields that matter
  // to it.
  const form = { ...getTroubleshootingInitialValues(isSpam), ...values };
  expect(schema.isValidSync(form)).toBe(isValid);
});

/**
 * Opens the hook with the newer code entry and the sub types switched on. Flags given by a test
 * come last and win over these.
 */
async function openForm(values: Partial<TroubleshootingFormValues>, flags: object = {}) {
  const allFlags = {
    ...DEFAULT_FEATURE_TOGGLES_CONTEXT,
    isTvr5493Enabled: true,
    enableTroubleshootingSubType: true,
    ...flags,
  };
  const Providers = ({ children }: { children: ReactNode }) => (
    <FeatureTogglesContext value={allFlags}>
      <SessionProvider>{children}</SessionProvider>
    </FeatureTogglesContext>
  );
  // Stands in for the screen: it owns the values, takes them back through clearForm and shows the
  // session next to the logic. The form counts as valid throughout, so these tests do not depend
  // on the schema.
  const useForm = () => {
    const getFirst = () => getTroubleshootingInitialValues(allFlags.enableSpammerCaseSupport);
    const [formValues, setValues] = useState(() => ({ ...getFirst(), ...values }));
    const logic = useTroubleshootingLogic({
      formValues,
      isFormValid: true,
      // Called without values, the form goes back to its first ones; called with values, it takes
      // those.
      clearForm: (next) => setValues(next ?? getFirst()),
    });
    return { ...logic, formValues, setValues, session: use(SessionContext).session };
  };
  return renderHook(useForm, undefined, Providers);
}

test('a complaint is filed for who proves the number, and the session stays as it was', async () => {
  await signIn(backEnd, '966500000001');
  const { result } = await openForm(PROBLEM);
  const { session } = result();
  const onCreated = jest.fn();

  await act(() => result().onFormSubmission());
  expect(result().isOtpVisible).toBe(true);
  // A wrong code with two attempts left keeps the entry open, so the right code can be given below
  // without having another one sent.
  await act(() => result().onOtpSubmission('0000', onCreated));
  expect(result().otpError).toMatchObject({ status: 'attempts', remainingAttempts: 2 });
  expect(result().isOtpVisible).toBe(true);

  const code = await backEnd.getCode('966500000002');
  await act(() => result().onOtpSubmission(code, onCreated));
  expect(onCreated).toHaveBeenCalledWith(expect.stringMatching(/^TT-/));
  const [ticket] = await backEnd.getCalls('/troubleTicket');
  // The ssoId is that of the proved number, read from the token that the code check returned, and
  // not that of the signed-in user.
  expect(ticket?.body).toMatchObject({
    ticketType: 'caseComplaint',
    source: 'TAVROAPP',
    relatedParty: [{ ssoId: 'sso-0002', phoneNumber: '966500000002', alternatePhoneNumber: '' }],
  });
  expect(result().session).toEqual(session);

  // After a filed ticket, closing the feedback empties the form and resets the ticket status.
  await act(async () => result().handleFeedbackChange());
  expect(result().formValues.issue).toBe('');
  expect(result().isTicketCreated).toBe(false);
});

test('whatever the back end says of the code or the ticket, the user stays signed in', async () => {
  await signIn(backEnd, '966500000001');
  await backEnd.tell('tokens', { always: true });
  const { result } = await openForm(PROBLEM);
  const { session } = result();

  await act(() => result().onFormSubmission());
  // A 401 is the answer that could end a session. It is given once to the code check and once to
  // the ticket, and the session is compared at the end.
  await backEnd.tell('faults', { path: 'users/authenticate', status: 401, times: 1 });
  await act(() => result().onOtpSubmission('0000'));
  await backEnd.tell('faults', { path: 'troubleTicket', status: 401, times: 1 });
  // The failed check left no attempts to use, so a new code has to be sent before the ticket can
  // be tried.
  await act(() => result().onFormSubmission());
  const code = await backEnd.getCode('966500000002');
  await act(() => result().onOtpSubmission(code));
  expect(result().hasError).toBe(true);

  // The last four calls are two sendings and two checks of a code. Earlier ones belong to signing
  // in and are cut off.
  const asked = (await backEnd.getCalls('users/authenticate')).slice(-4);
  expect(asked.filter(({ headers }) => 'authorization' in headers)).toEqual([]);
  expect(result().session).toEqual(session);
});

test('a second press sends nothing more', async () => {
  const { result } = await openForm(PROBLEM);
  // Both calls are made from the same render, before the first has been answered. The second is
  // stopped only because the hook looks at its live state and not at the rendered one.
  const pressTwice = (send: () => Promise<void>) =>
    act(async () => void (await Promise.all([send(), send()])));
  await pressTwice(() => result().onFormSubmission());
  expect(await backEnd.getCalls('users/authenticate')).toHaveLength(1);
  const code = await backEnd.getCode('966500000002');
  await pressTwice(() => result().onOtpSubmission(code));
  expect(result().isTicketCreated).toBe(true);
  expect(await backEnd.getCalls('/troubleTicket')).toHaveLength(1);
});

test('a code that came too late files nothing, and what was typed stays', async () => {
  const { result } = await openForm(PROBLEM);
  await act(() => result().onFormSubmission());
  const code = await backEnd.getCode('966500000002');
  // Moves the back end's clock 600 seconds on, which is enough for the code to have expired.
  await backEnd.tell('clock', { forward: 600 });
  await act(() => result().onOtpSubmission(code));
  expect(result().otpError?.status).toBe('expired');
  await act(async () => result().onCloseOtp());
  // No ticket was filed, so this clears the error but leaves the form as it was typed.
  await act(async () => result().handleFeedbackChange());
  expect(result().hasError).toBe(false);
  expect(result().formValues.issue).toBe('No network');
  expect(await backEnd.getCalls('/troubleTicket')).toEqual([]);
});

test('the older code entry closes on each failure, whose reason the message gives', async () => {
  // With this flag off, the code entry closes on a failed check, whatever attempts are left.
  const { result } = await openForm(PROBLEM, { isTvr5493Enabled: false });
  const file = async (code?: string) => {
    // Each round first puts away the result of the one before and fills the form again, since a
    // filed ticket has emptied it.
    await act(async () => result().handleFeedbackChange());
    await act(async () => result().setValues((values) => ({ ...values, ...PROBLEM })));
    await act(() => result().onFormSubmission());
    const sent = await backEnd.getCode('966500000002');
    await act(() => result().onOtpSubmission(code ?? sent));
    expect(result().isOtpVisible).toBe(false);
    return result().errorMsg;
  };
  expect(await file('wrong')).toBe('otp.v2.errors.invalid.toast.message');
  expect(await file()).toBeUndefined();
  expect(result().isTicketCreated).toBe(true);
  // The third round sends the complaint of the second again and is answered with a conflict. That
  // is a failure of the ticket, not of the code, and the form keeps its text.
  expect(await file()).toBe('create.tickets.failure.error.409');
  expect(result().formValues.issue).toBe('No network');
});

test('senders are asked for once for each kind of spam, and again where that has failed', async () => {
  const values = { ...OWN, spamSubType: 'Sender' };
  const { result, until } = await openForm(values, { enableSpammerCaseSupport: true });
  const choose = async (spamType: string) =>
    act(async () => result().setValues((values) => ({ ...values, spamType })));
  const senders = () =>
    result().troubleshootingFormFields.find(({ field }) => field === 'spamSubType')?.refData;

  // The first request for senders fails. The list then has just its placeholder, and the sender
  // chosen before is cleared.
  await backEnd.tell('faults', { path: 'referenceData', status: 500, times: 1 });
  await choose('Commercial Calls');
  await act(() => backEnd.settle());
  expect(senders()).toEqual([{ id: '', name: '-' }]);
  // Nobody is called by a name.
  expect(result().formValues.spamSubType).toBe('');
  // Message is loaded, Calls is loaded again because it had failed, and the second Message comes
  // from what is kept. With the failed request that makes three calls.
  for (const spamType of ['Commercial Message', 'Commercial Calls', 'Commercial Message']) {
    await choose(spamType);
    // The placeholder alone is one entry, so more than one means that the senders have arrived.
    await until(() => (senders()?.length ?? 0) > 1);
  }
  expect(await backEnd.getCalls('referenceData')).toHaveLength(3);
  expect(result().troubleshootingFormFields.map(({ field }) => field)).toEqual([
    'tavroNumber',
    'spamType',
    'spamSubType',
    'spamReportNumber',
    'spamReportSmsContent',
  ]);
});
