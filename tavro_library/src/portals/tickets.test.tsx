/*
 * Runs the ticket list and ticket editing hooks against a sandbox server, with an agent acting for
 * a customer. A test usually opens the list, hands its reference data to the ticket hook, acts
 * through that hook and then checks its state and the calls that the server recorded. Faults told
 * to the server make answers late, lost or malformed. The back end is shared by the tests, while
 * the sessions are made before each one and cleared after it.
 */
import { act, type ComponentType, type ReactNode, StrictMode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { changeUser, getSession } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { TicketRelatedEntityCategoryEnum } from '../foundation/values/tickets';
import type { EditedTicket } from './careTicketRequests';
import { actForCustomer, signOutAgent } from './testing/agents';
import { useTicketList } from './useTicketList';
import { useTicketManagementLogic } from './useTicketManagementLogic';

const backEnd = startBackEnd(startSandbox);
// NOURA is declared further down, which works because the callback only runs once the whole module
// has been evaluated.
beforeEach(() => actForCustomer(backEnd, NOURA));
afterEach(signOutAgent);

const NOURA = '966500000001';
const HUDA = '966500000010';
const { CATEGORY_1, CATEGORY_2 } = TicketRelatedEntityCategoryEnum;

const Portal = ({ children }: { children: ReactNode }) => (
  <FeatureTogglesContext
    value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, enableAlternativeContactCaseCreation: true }}
  >
    <SessionProvider>{children}</SessionProvider>
  </FeatureTogglesContext>
);

const StrictPortal = ({ children }: { children: ReactNode }) => (
  <StrictMode>
    <Portal>{children}</Portal>
  </StrictMode>
);

async function openList(props: Parameters<typeof useTicketList>[0] = {}) {
  const list = await renderHook(useTicketList, props, Portal);
  // The reference data is read from the result straight afterwards, so the list has to be loaded
  // first.
  await list.until(({ status }) => status === 'success');
  return list;
}

/**
 * Opens a list first because the ticket hook needs its reference data, which also means one list
 * request before any ticket call. The returned array is the one that the callback fills, so ids
 * told later show up in it.
 */
async function openTicket(
  baseTicket: EditedTicket,
  Providers: ComponentType<{ children: ReactNode }> = Portal,
) {
  const { result } = await openList();
  const told: unknown[] = [];
  const ticket = await renderHook(
    useTicketManagementLogic,
    {
      baseTicket,
      defaultTicketRefData: result().ticketRefData,
      createTicketCallback: (id?: string) => void told.push(id),
    },
    Providers,
  );
  return { ...ticket, told };
}

/**
 * Decoded, so that expected queries can be written with the plain colons of a time.
 */
const listQueries = async () =>
  (await backEnd.getCalls('troubleTicket'))
    .filter(({ method }) => method === 'GET')
    .map(({ query }) => decodeURIComponent(query));

const CASE: EditedTicket = {
  msisdn: NOURA,
  description: '<p>No network</p>',
  priority: 'P1',
  status: 'open',
  caseQueue: 'Tavro_Level_2',
  source: 'TAVROCARE',
  category1: 'Complaint',
  category2: 'Network',
  portalComment: 'Called twice',
  alternatePhoneNumber: '511111111',
};

test('an agent writes a ticket, finds it and changes it', async () => {
  const { result, told } = await openTicket(CASE);
  // The second submission starts before the first is finished. Both must end in a single ticket
  // and a single call of the callback.
  await act(async () => {
    const first = result().submitCreateTicket('966');
    await Promise.all([first, result().submitCreateTicket('966')]);
  });
  const [id] = told as string[];
  expect(told).toHaveLength(1);
  const sent = (await backEnd.getCalls('troubleTicket')).find(({ method }) => method === 'POST');
  // The form's values go out translated: Tavro_Level_2 becomes "Second line", P1 becomes "High",
  // and 511111111 with the indicative 966 becomes 966511111111.
  expect(sent?.body).toMatchObject({
    queue: 'Second line',
    priority: 'High',
    ticketType: 'case',
    relatedParty: [
      {
        '@type': 'customer',
        ssoId: getSession().SSOId,
        phoneNumber: NOURA,
        alternatePhoneNumber: '966511111111',
      },
      { '@type': 'agent' },
    ],
    relatedEntity: [
      { value: 'Complaint', '@type': 'Category_1' },
      { value: 'Network', '@type': 'Category_2' },
    ],
    note: [{ text: 'Called twice', '@type': 'portal_comment' }],
    isLegacyFramework: false,
  });
  // Only the reports of unwanted messages, tested below, carry a characteristic.
  expect(sent?.body).not.toHaveProperty('characteristic');
  // Sent again after the first is finished, the same ticket is refused as a conflict instead of
  // being written twice.
  await act(() => result().submitCreateTicket());
  expect(result().hasError.createTicket).toMatchObject({
    hasError: true,
    errorMsg: 'create.tickets.failure.error.409',
  });

  // Development mode loads it twice at once, and asks for both categories before either is there.
  await backEnd.tell('faults', { path: 'type=triplet', delay: 100 });
  // Only the id is given, so the values checked below must have been loaded. Queue and priority
  // have to come back as the form's own values, the reverse of what was sent.
  const edited = await openTicket({ id }, StrictPortal);
  await edited.until(({ ticket }) => ticket.category1 !== undefined);
  expect(edited.result().ticket).toMatchObject({ id, caseQueue: 'Tavro_Level_2', priority: 'P1' });
  const { category2, category3, category4 } = edited.result().categoryOptions;
  // The ticket has a second category but no third. Options for the third are therefore offered,
  // and none for the fourth.
  expect([category2.length > 0, category3.length > 0, category4]).toEqual([true, true, []]);
  // Kept in an act of its own, so that the hook has rendered with the closed status before
  // submitEditTicket is taken from its result.
  await act(async () => edited.result().setTicket({ ...edited.result().ticket, status: 'closed' }));
  await act(() => edited.result().submitEditTicket());
  expect(edited.told).toEqual([id]);

  const list = await openList();
  // The list shows the description without its paragraph tags and the status under its label.
  expect(list.result().ticketList).toMatchObject([
    {
      id,
      description: 'No network',
      status: 'Closed',
      queue: 'Second line',
      category1: 'Complaint',
    },
  ]);
  const counts = list.result().statusValuesMapped.filter(({ value }) => value > 0);
  expect(counts).toEqual([{ label: 'Closed', value: 1 }]);
});

test('a ticket whose answer is lost is written once', async () => {
  const { result, told } = await openTicket(CASE);
  const path = 'troubleTicket';
  // The ticket is written, but the answer is a 504. A lookup that also gets a 504 leaves the page
  // unable to tell, hence the unclear error.
  await backEnd.tell('faults', { method: 'POST', path, status: 504, isCarriedOut: true, times: 1 });
  await backEnd.tell('faults', { method: 'GET', path, times: 1 });
  await backEnd.tell('faults', { method: 'GET', path, status: 504, times: 1 });
  await act(() => result().submitCreateTicket());
  expect(result().hasError.createTicket).toMatchObject({ hasError: true, isUnclear: true });
  // The second try reports the ticket although the server has seen only one POST, so it found the
  // first one instead of sending another.
  await act(() => result().submitCreateTicket());
  expect(told).toHaveLength(1);
  const sent = (await backEnd.getCalls(path)).filter(({ method }) => method === 'POST');
  expect(sent).toHaveLength(1);
});

test('the number of a new ticket is told to no other customer’s page', async () => {
  const { result, told } = await openTicket(CASE);
  // The user changes while the creation is still under way, so its answer arrives when another
  // customer is open.
  await act(async () => {
    const created = result().submitCreateTicket();
    changeUser({ ...getSession(), msisdn: HUDA });
    await created;
  });
  expect(told).toEqual([]);
});

// Each row pairs form fields with the characteristic expected from them. A sender's name leaves
// the number empty, even with "5" typed in. A local 512345678 with 966 becomes +966512345678, and
// so does 966512345678 without an indicative. A landline stays as typed, and an international
// number has its leading 00 replaced by a plus.
test.each([
  [
    { category4: 'Sender', spamReportSenderId: 'SHOP', spamReportNumber: '5' },
    { name: 'spam', senderId: 'SHOP', phoneNumber: '' },
  ],
  [
    {
      category4: 'Local Number',
      spamReportNumber: '512345678',
      spamReportNumberIndicative: '966',
      spamReportSmsContent: 'Buy',
    },
    { name: 'spam', phoneNumber: '+966512345678', message: 'Buy' },
  ],
  [
    { category4: 'Local Landline', spamReportNumber: '0112345678' },
    { name: 'spam', phoneNumber: '0112345678' },
  ],
  [
    { category4: 'Local Number', spamReportNumber: '966512345678' },
    { name: 'spam', phoneNumber: '+966512345678' },
  ],
  [
    { category4: 'International Number', spamReportNumber: '00442012345678' },
    { name: 'spam', phoneNumber: '+442012345678' },
  ],
])('unwanted messages are reported with who sent them: %j', async (spam, characteristic) => {
  const { result } = await openTicket({
    msisdn: NOURA,
    category1: 'Complaint',
    category3: 'Commercial Message',
    ...spam,
  });
  await act(() => result().submitCreateTicket());
  const sent = (await backEnd.getCalls('troubleTicket')).at(-1);
  expect(sent?.body).toMatchObject({ ticketType: 'spamComplaint' });
  // Compared with toEqual, so a filled field that doesn't belong to the row, such as a message,
  // fails the test.
  expect((sent?.body as { characteristic: object[] }).characteristic).toEqual([characteristic]);
});

test('the list is that of its filters, whatever is answered last', async () => {
  // Months count from zero, so this is 5 January at local midnight.
  const dateFrom = new Date(2026, 0, 5);
  const { rerender, result, until } = await openList({ noContext: true, selectedFilters: {} });
  // The answer for open tickets is held back for 150 ms, so that it comes after the filters have
  // moved on to closed ones.
  await backEnd.tell('faults', {
    path: 'status=open',
    body: [{ id: 'late' }],
    delay: 150,
    times: 1,
  });
  await rerender({ noContext: true, selectedFilters: { status: 'open' } });
  await rerender({ noContext: true, selectedFilters: { status: 'closed', dateFrom } });
  await until(({ status }) => status === 'success');
  // The late answer has to be in before the check, or an empty list would prove nothing.
  await act(backEnd.settle);
  expect(result().ticketListServer).toEqual([]);
  // Three hours are added before the time is written in UTC. On a machine at UTC+3, local midnight
  // is 21:00 UTC the day before, and becomes 2026-01-05T00:00:00.000Z.
  const shifted = new Date(dateFrom.getTime() + 3 * 3_600_000).toISOString();
  expect(await listQueries()).toEqual(['', 'status=open', `dateFrom=${shifted}&status=closed`]);
});

test("a list whose names can't be read has failed, and waits for nothing", async () => {
  await backEnd.tell('faults', { path: 'type=dropdown', status: 500, times: 1 });
  // Rendered directly, because openList waits for a success that doesn't come here.
  const { result, until } = await renderHook(useTicketList, {}, Portal);
  await until(({ status }) => status === 'error');
  expect(result().dropdownsLoading).toBe(false);
  // No ticket request goes out when the names have failed.
  expect(await listQueries()).toEqual([]);
});

test('a ticket in another shape fails the list, not the page', async () => {
  // The null stands where an entity is expected, so reading a field of it would throw.
  const body = [{ id: 'T1', relatedEntity: [null] }];
  await backEnd.tell('faults', { path: 'troubleTicket.ssoId', body, times: 1 });
  const { until } = await renderHook(useTicketList, {}, Portal);
  await until(({ status }) => status === 'error');
});

test('a category offers what lies below it, and only that', async () => {
  const { result } = await openTicket({});
  await act(() => result().onChangeCategory(CATEGORY_1, 'Complaint'));
  await act(() => result().onChangeCategory(CATEGORY_2, 'Network'));
  expect(result().categoryOptions.category3).toHaveLength(2);
  // Two choices overlap. The options must be those of the later one, "Request", and the third
  // level left from "Network" must be emptied.
  await act(async () => {
    const late = result().onChangeCategory(CATEGORY_1, 'Complaint');
    await Promise.all([late, result().onChangeCategory(CATEGORY_1, 'Request')]);
  });
  // Arrays in toMatchObject must have the same length, so exactly these two options may be there.
  expect(result().categoryOptions).toMatchObject({
    category2: [{ id: 'Account' }, { id: 'SIM' }],
    category3: [],
  });
});
