/*
 * Checks complaints from the form to the ticket and back to the status page. The first tests and
 * the last call the mapping functions directly; those between them render the hooks against a
 * sandbox back end that all tests share. Faults are laid there for a set number of requests, so
 * the order in which a test lays faults and sends requests decides which request fails. The
 * helpers at the top supply one line and one filled form, and each test changes only what it is
 * about.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn } from '../foundation/testing/signIn';
import { complaintFieldIdFromPath, getSubTypeFields } from './complaintFields';
import {
  CREATE_COMPLAINT_INITIAL_VALUES,
  createComplaintFormHelper,
  createComplaintValidationSchema,
  handleTouchOnFieldsOnSubTypeChange,
  untouchableFieldsOnSubTypeChange,
} from './complaintForm';
import { mapComplaintStatus } from './complaintStatus';
import { buildComplaintTicket } from './complaintTicket';
import { signInAgent, signOutAgent } from './testing/agents';
import { useCreateComplaint } from './useCreateComplaint';
import { useViewComplaintStatus } from './useViewComplaintStatus';

const backEnd = startBackEnd(startSandbox);
afterEach(signOutAgent);

const line = { idNumber: '1023456789', idType: '1', serviceNumber: '966500000001' };
/**
 * The session id matters: the form reports an error when it is empty.
 */
const locationFields = { ...line, sessionId: 'S1' };
const language = 'en';

/**
 * The translate function hands its key back, so no translations are needed to build the fields.
 */
const subTypeOf = (id: string) => ({
  id,
  name: id,
  ...getSubTypeFields(id, (key) => key),
});

/**
 * Fields of the kind of complaint keep their initial values here; a test that needs more spreads
 * its own values over these.
 */
const filled = (subType?: ReturnType<typeof subTypeOf>) => ({
  ...CREATE_COMPLAINT_INITIAL_VALUES(line, subType),
  fullname: 'Noura Al-Harbi',
  phoneNumberIndicative: '966',
  phoneNumber: '500000001',
  complaintType: 'Network',
  complaintSubType: subType?.id ?? 'Slow answers',
  areaCode: 'A1',
  subAreaCode: 'A1-1',
  userComments: 'It hurts',
});

// With a selector, the selected value comes first and the leaf follows with a capital: 'service'
// and 'designation' give serviceDesignation. In a nested path the parent is left out, so
// coordinate.x of 'location' becomes locationX.
test.each([
  ['$.accountNumber', 'accountNumber'],
  ['$.characteristic[*].designation[name = service]', 'serviceDesignation'],
  ['$.characteristic[*].coordinate.x[name = location]', 'locationX'],
  ['$.relatedParty[*].simahStatus[@type = customer]', 'customerSimahStatus'],
  [
    '$.attachment[*].content[attachmentType = previousAddingBalance]',
    'previousAddingBalanceContent',
  ],
])('the field of %s is called %s', (path, id) => {
  expect(complaintFieldIdFromPath(path)).toBe(id);
});

test('what a kind of complaint asks for ends where the regulator looks for it', () => {
  const quality = subTypeOf('Service disconnection');
  const values = {
    ...filled(quality),
    locationX: '46.6',
    locationY: '24.7',
    isServiceDisconnected: 'Yes',
    disconnectedPeriodDateFrom: '2026-01-01',
    disconnectedPeriodDateTo: '2026-01-02',
  };
  // Four values end up in two entries, because fields with the same selector share one. In
  // toMatchObject a list must have exactly the given length while objects may hold more, so a
  // second 'location' entry would fail here.
  expect(buildComplaintTicket(values, language, quality)).toMatchObject({
    isServiceDisconnected: 'Yes',
    characteristic: [
      { name: 'location', coordinate: { x: '46.6', y: '24.7' } },
      { name: 'disconnectedPeriod', dateFrom: '2026-01-01', dateTo: '2026-01-02' },
    ],
  });

  const suspension = subTypeOf(
    'Temporary suspension or cancellation Request Not Done service or service number',
  );
  // The last argument switches the alternate number on; without it 511111111 would not be sent
  // even though it is filled in.
  const ticket = buildComplaintTicket(
    {
      ...filled(suspension),
      delegate: 'true',
      delegationNumber: '12',
      customerSimahStatus: 'No',
      applicationDate: '2026-01-01',
      cancelContent: 'JVBERi0=',
      cancelContentName: 'request.pdf',
      alternatePhoneNumberIndicative: '966',
      alternatePhoneNumber: '511111111',
    },
    language,
    suspension,
    true,
  );
  // Shows the ways a value can be written: cardNumber straight on the ticket, simahStatus into the
  // customer entry that is already there, and the date into a new 'application' entry behind it.
  // Both phone numbers are the prefix and the number joined, as in '966' and '511111111'.
  expect(ticket).toMatchObject({
    ticketType: 'citcCase',
    delegationNumber: '12',
    cardNumber: '',
    relatedParty: [
      {
        '@type': 'customer',
        phoneNumber: '966500000001',
        alternatePhoneNumber: '966511111111',
        simahStatus: 'No',
      },
      { '@type': 'application', date: '2026-01-01' },
    ],
    attachment: [{ attachmentType: 'cancel', content: 'JVBERi0=', name: 'request.pdf' }],
    relatedEntity: [
      { value: 'Complaint' },
      { value: 'CITC L1' },
      { value: 'Network' },
      { '@type': 'Category_4', value: suspension.id },
    ],
  });
});

test('the place of a poor service is shown on a map, which fills in its fields', () => {
  const [customer, complaint] = createComplaintFormHelper(
    filled(),
    subTypeOf('Service Poor Quality'),
  );
  // The filled form has delegate 'false', so the delegation number, last in its section, is
  // neither required nor open.
  expect(customer?.sectionFields.at(-1)).toMatchObject({
    id: 'delegationNumber',
    required: false,
    disabled: true,
  });
  // The first two fields are the dropdowns for type and subtype; the variable ones start after
  // them, with the map in front of locationX.
  expect(complaint?.sectionFields.slice(2)).toMatchObject([
    { id: 'siteCoordinates', type: 'map', associatedFields: ['locationX', 'locationY'] },
    { id: 'locationX', type: 'numberInput', disabled: true, required: true },
    { id: 'locationY', disabled: true },
  ]);
});

/**
 * One day is 24 * 60 * 60 * 1000 = 86,400,000 milliseconds. The value is taken once, when the
 * module loads.
 */
const TOMORROW = new Date(Date.now() + 86_400_000).toISOString();

// The first row shows that the initial values, with an amount of 20, already pass. Each further
// row changes one thing from there. A delegation number of 'x' fails even without a delegate,
// since being optional does not lift the rule that it must be a number.
test.each([
  [{}, true],
  [{ delegate: 'true' }, false],
  [{ delegate: 'true', delegationNumber: '7' }, true],
  [{ delegationNumber: 'x' }, false],
  [{ fullname: ' ' }, false],
  [{ discountAmount: '' }, false],
  [{ discountAmount: '-1' }, false],
  [{ deductionDate: TOMORROW }, false],
  [{ deductionDate: '' }, false],
  [{ cardNumber: 'card' }, false],
])('with %j a complaint can be sent: %s', (changes, isValid) => {
  const subType = subTypeOf('Deduction from Credit');
  // The changes come last so that they win, and the same values go into building the schema, which
  // reads the delegate from them.
  const values = { ...filled(subType), discountAmount: '20', ...changes };
  expect(createComplaintValidationSchema(values, subType).isValidSync(values)).toBe(isValid);
});

test('a page that stays open overnight takes the date of the new day', () => {
  // The clock moves on after the modules were loaded. A bound worked out at load time would still
  // be the day before and refuse the date; the schema built below takes its bound from the new
  // clock, and a date equal to the bound passes.
  jest.useFakeTimers({ now: new Date(TOMORROW) });
  const subType = subTypeOf('Deduction from Credit');
  const values = { ...filled(subType), discountAmount: '20', deductionDate: TOMORROW };
  expect(createComplaintValidationSchema(values, subType).isValidSync(values)).toBe(true);
  // Later tests wait for answers of the back end and need the real clock.
  jest.useRealTimers();
});

test('another kind of complaint takes the fields of the one before away', () => {
  const values = { fullname: 'N', alternatePhoneNumberIndicative: '966', cardNumber: '1' };
  expect(untouchableFieldsOnSubTypeChange(values)).toEqual({
    fullname: 'N',
    alternatePhoneNumberIndicative: '966',
  });
  // The prefix of the alternate number keeps its value but not its touched mark, which is the one
  // difference between the two filters.
  expect(handleTouchOnFieldsOnSubTypeChange(values)).toEqual({ fullname: 'N' });
});

/**
 * Turns the flag for labels on, so a type is offered as 'Network and coverage' while its id stays
 * 'Network'.
 */
const Portal = ({ children }: { children: ReactNode }) => (
  <FeatureTogglesContext value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, isTvr4942Enabled: true }}>
    <SessionProvider>{children}</SessionProvider>
  </FeatureTogglesContext>
);

test('a complaint is made, closed and opened again with a reason', async () => {
  const form = await renderHook(useCreateComplaint, { locationFields, language }, Portal);
  // The types arrive from the back end after the first render, so the test waits for both before
  // it reads them.
  await form.until(({ dropdownOptions }) => dropdownOptions.complaintType?.length === 2);
  expect(form.result().dropdownOptions.complaintType?.[0]).toEqual({
    id: 'Network',
    name: 'Network and coverage',
    areaCode: 'A1',
  });
  await act(async () => form.result().onChangeComplaintType('Network'));
  await act(async () => form.result().onChangeComplaintSubType('Service disconnection'));
  expect(form.result().dropdownOptions.isServiceDisconnected).toHaveLength(2);
  await act(async () => form.result().onChangeComplaintType('Billing'));
  // Choosing another type does not clear the chosen subtype by itself; a change of the line does,
  // as checked next.
  expect(form.result().currentSecondLayer?.id).toBe('Service disconnection');
  // Another line's complaint begins without it.
  const next = { ...locationFields, serviceNumber: '966500000002' };
  await form.rerender({ locationFields: next, language });
  expect(form.result()).toMatchObject({
    currentSecondLayer: undefined,
    dropdownOptions: { complaintSubType: [] },
  });

  const created: string[] = [];
  const submit = () =>
    act(async () => {
      // Two submissions start together, like a double click, and must lead to one complaint.
      const send = () => form.result().submitComplaint(filled(), (id) => void created.push(id));
      await Promise.all([send(), send()]);
    });
  // The fault covers one request only. If both submissions sent one, the second would get through
  // and created would not stay empty.
  await backEnd.tell('faults', { path: 'troubleTicket', status: 500, times: 1 });
  await submit();
  expect([form.result().hasError, created]).toEqual([true, []]);
  // Trying again only clears the error here; the complaint is sent by the next submission.
  await act(async () => form.result().tryAgain());
  expect(form.result().hasError).toBe(false);
  await submit();
  const [complaintId = ''] = created;
  expect(created).toHaveLength(1);

  const page = await renderHook(useViewComplaintStatus, { complaintId, isCitc: true }, Portal);
  const { result, until } = page;
  // Presses a button by the last part of its title. If no such button is offered nothing happens,
  // and the expectations that follow have to notice it.
  const press = (title: string) =>
    act(async () =>
      result()
        .complaintActions.find((each) => each.title === `complaints.actions.${title}`)
        ?.action(),
    );
  // The third part of a title is its short name: 'complaints.actions.close' gives 'close'.
  const titles = () => result().complaintActions.map(({ title }) => title.split('.')[2]);
  await until(({ complaintData }) => complaintData !== undefined);
  expect(result().complaintData).toMatchObject({
    caseNumber: complaintId,
    status: 'Open',
    allowedActions: ['close'],
  });
  // The label flag is on, yet the plain value shows, as it does for an entity without a label.
  expect(result().complaintData?.fields.slice(0, 2)).toEqual([
    { title: 'complaints.status.type', value: 'Network' },
    { title: 'complaints.status.subType', value: 'Slow answers' },
  ]);

  // Closing takes two steps: the first press only swaps the buttons for cancel and confirm.
  await press('close');
  expect(titles()).toEqual(['cancel', 'confirm']);
  await press('confirm');
  await until(({ areActionsLoading }) => !areActionsLoading);
  expect(result().isConfirmationPopUpOpen).toMatchObject({ isOpen: true, wasSuccessful: true });
  // By now 'close' is the button of the pop-up with the outcome. The new status is awaited after
  // it.
  await press('close');
  await until(({ complaintData }) => complaintData?.status === 'Closed');

  await press('reopen');
  // The last button stays disabled while there is no reason.
  expect(result().complaintActions.at(-1)).toMatchObject({ disabled: true });
  // A blank is enough for the form to go on, but the request is then turned down, which gives the
  // test its error.
  await act(async () => result().setComplaintReason(' '));
  await press('save');
  await press('confirm');
  await until(({ areActionsLoading }) => !areActionsLoading);
  expect(result()).toMatchObject({ hasError: true, errorMessage: 'complaints.error.TTM-001' });
  // Cancelling leads back to the step with the reason and keeps what was typed, so it can be
  // corrected.
  await press('cancel');
  expect([titles(), result().complaintReason]).toEqual([['cancel', 'save'], ' ']);
  await act(async () => result().setComplaintReason('It is back'));
  await press('save');
  // The retry sends the corrected reason without another confirm.
  await act(async () => result().retryConfirmationPopUp());
  await until(({ areActionsLoading }) => !areActionsLoading);
  expect(result()).toMatchObject({ hasError: false, errorMessage: undefined });
  await press('close');
  await until(({ complaintData }) => complaintData?.status === 'Opened again');
  const changes = (await backEnd.getCalls('//citc')).map(({ body }) => body);
  // The list also holds earlier calls, so only the last one is compared: the status for reopening,
  // with the reason as a note of type 'feedback'.
  expect(changes.at(-1)).toEqual({
    id: complaintId,
    status: 'Re_Opened',
    note: [{ text: 'It is back', '@type': 'feedback' }],
  });
});

// The columns are who files, how they sign in, the start of the number they are told, the message
// at the end, and the answers to the POST requests. The agent can look the complaint up, so one
// POST is enough. The visitor has to send again, and the 409 shows that the complaint was already
// there.
test.each([
  ['an agent, who hears its number', () => signInAgent(backEnd), 'TT-', undefined, [504]],
  [
    'a visitor, who may not look',
    async () => {},
    '',
    'create.tickets.failure.error.409',
    [504, 409],
  ],
])(
  'a complaint is filed once by %s, when its answer was lost',
  async (_, enter, told, message, answers) => {
    await enter();
    const form = await renderHook(useCreateComplaint, { locationFields, language }, Portal);
    await act(backEnd.settle);
    let created = '';
    const submit = () =>
      act(() => form.result().submitComplaint(filled(), (id) => void (created = id)));
    // The complaint is filed although the answer is a 504, so the sender cannot tell from the
    // answer whether it arrived.
    await backEnd.tell('faults', {
      path: 'troubleTicket',
      method: 'POST',
      status: 504,
      isCarriedOut: true,
      times: 1,
    });
    // What is there already can be read, but not whether the complaint has joined it.
    await backEnd.tell('faults', { path: 'troubleTicket', method: 'GET', times: 1 });
    // Laid second, this fault meets the second read. The one before it has no status and lets the
    // first read through, so order matters here.
    await backEnd.tell('faults', { path: 'troubleTicket', method: 'GET', status: 500, times: 1 });
    await submit();
    // As the second read failed, the outcome is neither success nor plain failure, and the form
    // says so with a message of its own.
    expect(form.result()).toMatchObject({
      hasError: true,
      isUnclear: true,
      errorMessage: 'complaints.create.unclear',
    });
    await act(async () => form.result().tryAgain());
    await submit();
    expect(form.result()).toMatchObject({ isUnclear: false, errorMessage: message });
    // The visitor is told no number, so created stays '' and so does its slice.
    expect(created.slice(0, 3)).toBe(told);
    // Reads go to the same path, and only the POST requests show how often the complaint was sent.
    const sent = (await backEnd.getCalls('troubleTicket')).filter(
      ({ method }) => method === 'POST',
    );
    expect(sent.map(({ status }) => status)).toEqual(answers);
  },
);

// Here the second complaint is really refused. The agent could find the first one, with the same
// words, but it must not be taken for the answer to the second.
test.each([409, 500])(
  'an earlier complaint in the same words is not this one: %s',
  async (status) => {
    await signInAgent(backEnd);
    const form = await renderHook(useCreateComplaint, { locationFields, language }, Portal);
    await act(backEnd.settle);
    const created: string[] = [];
    const submit = () =>
      act(() => form.result().submitComplaint(filled(), (id) => void created.push(id)));
    // Files the earlier complaint, before the fault is laid, so this one succeeds.
    await submit();
    await backEnd.tell('faults', { path: 'troubleTicket', method: 'POST', status, times: 1 });
    await submit();
    // Still one number after two submissions: the second reported none.
    expect(created).toHaveLength(1);
    expect(form.result().hasError).toBe(true);
  },
);

test('a form without its line, or without the kinds of complaint, can only be tried again', async () => {
  // An empty list of kinds counts as a failure. The fault holds for one request, so the next
  // attempt gets the real list.
  await backEnd.tell('faults', { path: 'referenceData', body: { relatedEntity: [] }, times: 1 });
  const props = { locationFields, language };
  const { result, until, rerender } = await renderHook(useCreateComplaint, props, Portal);
  await until(({ hasError }) => hasError);
  await act(async () => result().tryAgain());
  await until(({ hasError }) => !hasError);
  // The kinds are loaded by now, so the missing session alone brings the error back.
  await rerender({ ...props, locationFields: { ...locationFields, sessionId: '' } });
  expect(result().hasError).toBe(true);
});

test("a customer's own ticket waits for the login", async () => {
  const props = { complaintId: 'TT-1', isCitc: false };
  const { result, until } = await renderHook(useViewComplaintStatus, props, Portal);
  expect(result()).toMatchObject({ shouldShowLoginOverlay: true, complaintActions: [] });
  // Nothing may be requested before the login; the overlay alone would not prove that.
  expect(await backEnd.getCalls('troubleTicket')).toEqual([]);
  await act(() => signIn(backEnd, line.serviceNumber));
  // After the login the overlay goes and the request for this ticket ends in an error, which shows
  // that the page went on to ask for it.
  await until(({ hasError }) => hasError);
  expect(result().shouldShowLoginOverlay).toBe(false);
});

test('a complaint shows what there is of it, and what may be done', () => {
  // Leaves gaps on purpose: one entity gives no subtype, the description is empty, and no date of
  // resolution is set. With the alternate contact switched off, three of the eight rows remain.
  const serverComplaint = {
    id: '1',
    relatedEntity: [{ name: 'Category_1', value: 'V', label: 'L' }],
    relatedParty: [{ phoneNumber: '9665', alternatePhoneNumber: '9666' }],
    statusChange: [{ status: 'open', changeDate: '2026-01-01' }],
    note: [{ '@type': 'description', text: '' }],
    allowedStatus: ['Closed', 'Re_Opened'],
  };
  const flags = { alternativeContactEnabled: false, isTvr4942Enabled: false };
  const status = { serverComplaint, complaintStatusContent: '', ...flags };
  expect(mapComplaintStatus(status)).toMatchObject({
    allowedActions: ['reopen', 'close'],
    fields: [{ value: 'V' }, { value: '9665' }, { title: 'complaints.status.openDate' }],
  });
  // Without any entity there is no type to show, and the mapping throws instead of returning a
  // view with gaps.
  const unknown = { ...status, serverComplaint: { ...serverComplaint, relatedEntity: [] } };
  expect(() => mapComplaintStatus(unknown)).toThrow();
});
