/*
 * Lets agents list, open and change tickets, and takes complaints from anyone. A new or changed
 * ticket passes through write, which lays the sent fields over the stored ones, and record turns a
 * stored ticket into the shape that clients read. Requests that aren't for this service, such as
 * other reference data or a customer's ordinary ticket, are passed on with next. Changes are made
 * to the ticket objects in world.model, so they hold as soon as write returns.
 */
import { randomInt } from 'node:crypto';
import { type Context, Hono } from 'hono';
import { daysFrom } from '../clock';
import { lineByNumber, personBySsoId } from '../model';
import type { Ticket } from '../records/service';
import type { Translated } from '../records/shop';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { complaintTypes } from '../seed/complaintTypes';
import { ticketFields } from '../seed/ticketCategories';
import { agentOf, callingAgent, visitorOf, type World } from '../world';

const DAYS_TO_SETTLE = 5;
const COMPLAINT = 'citcCase';

type CareTicket = {
  id?: string;
  ticketType?: string;
  description?: string;
  serviceNumber?: string;
  queue?: string;
  priority?: string;
  status?: string;
  source?: string;
  relatedParty?: { '@type': string; phoneNumber?: string; username?: string }[];
  relatedEntity?: { '@type': string; value: string }[];
  note?: { '@type': string; text: string }[];
};

const languageOf = (c: Context): keyof Translated =>
  c.req.query('language')?.toLowerCase() === 'ar' ? 'ar' : 'en';

/** Agents send what they have chosen in words. */
const codeOf = (field: string, words = '') =>
  ticketFields[field]?.find(({ value }) => value === words)?.code ?? words;

/** What agents do with tickets, and complaints that go to the regulator. */
export const careTicketServices = (world: World) => {
  // Tickets are found by id alone, so whoever must not see one has to be stopped by checkReader
  // afterwards.
  const findTicket = (id?: string) =>
    world.model.tickets.find((ticket) => ticket.id === id) ?? refuseUnknown('Ticket');

  // The values an agent set are spread after the description and before the status, so the
  // ticket's own status wins. A complaint's first two categories are cut off: of four, the third
  // becomes Category_1 and the fourth Category_2.
  const record = (ticket: Ticket) => {
    const { id, msisdn, type, category, notes, status, createdAt, care } = ticket;
    // The number may belong to no line. Then no account matches and accountName is left out,
    // without an error.
    const line = lineByNumber(world.model, msisdn);
    return {
      id,
      name: id,
      description: notes.find((note) => note.type === 'description')?.text,
      ...care,
      status,
      creationDate: createdAt,
      // The regulator's own kinds stand below those of all tickets.
      relatedEntity: (type === COMPLAINT ? category.slice(2) : category).map((value, position) => ({
        name: `Category_${position + 1}`,
        value,
        label: value,
      })),
      note: notes.map((note) => ({ '@type': note.type, text: note.text })),
      relatedParty: [
        {
          phoneNumber: msisdn,
          accountName: world.model.accounts.find((account) => account.id === line?.accountId)?.name,
          username: care?.creator,
        },
      ],
      statusChange: [{ status: 'open', changeDate: createdAt }],
      expectedResolutionDate: daysFrom(new Date(createdAt), DAYS_TO_SETTLE),
      allowedStatus: [status === 'closed' ? 'Re_Opened' : 'Closed'],
    };
  };

  const checkReader = (c: Context, ticket: Ticket) => {
    // One of three is enough: the ticket is a complaint, the caller is an agent, or the ticket is
    // about the visitor's own number. Without a visitor the last comparison is with undefined and
    // fails.
    const mayRead =
      ticket.type === COMPLAINT ||
      agentOf(world, c) ||
      visitorOf(world, c)?.msisdn === ticket.msisdn;
    if (!mayRead) refuse(403, { errorCode: '403', errorMessage: "The ticket is somebody else's" });
  };

  // Only what was sent is changed, so the same method fills a new ticket and updates an old one.
  // It changes the ticket it is given and returns that same object.
  const write = (ticket: Ticket, sent: CareTicket) => {
    const agent = sent.relatedParty?.find((party) => party['@type'] === 'agent');
    // A missing status comes back from codeOf as '', and the || then keeps the old one. Words that
    // aren't in the list pass unchanged, so a code can be sent as well.
    ticket.status = codeOf('status', sent.status) || ticket.status;
    // The whole list is replaced, not added to, so a change has to send all the categories.
    if (sent.relatedEntity) ticket.category = sent.relatedEntity.map(({ value }) => value);
    // A ticket holds one note a type: a new usercomment takes the place of the earlier one and
    // goes to the end. If one request sends two of a type, the last stays.
    for (const { '@type': type, text } of sent.note ?? [])
      ticket.notes = [...ticket.notes.filter((note) => note.type !== type), { type, text }];
    // Spreading an empty or missing value adds no key, so a field that wasn't sent keeps what it
    // had.
    ticket.care = {
      ...ticket.care,
      ...(sent.queue && { queue: codeOf('case_queue_c', sent.queue) }),
      ...(sent.priority && { priority: codeOf('priority', sent.priority) }),
      ...(sent.source && { source: codeOf('source', sent.source) }),
      ...(agent?.username && { creator: codeOf('case_creator_c', agent.username) }),
    };
    return ticket;
  };

  return (
    new Hono()
      .get('/referenceData', (c, next) => {
        // Any other filter is left to whichever handler is registered after this one for the same
        // address.
        if (c.req.query('filter') !== 'CITC') return next();
        const language = languageOf(c);
        // The second code is made from the position, counted from 1: the third kind below area 7
        // gets 7-3. Changing the order of the seeded kinds therefore changes their codes.
        const relatedEntity = complaintTypes.map(({ value, label, areaCode, subTypes }) => ({
          value,
          label: label[language],
          areaCode,
          relatedEntity: subTypes.map((subType, position) => ({
            value: subType.value,
            label: subType.label[language],
            subAreaCode: `${areaCode}-${position + 1}`,
          })),
        }));
        return c.json({ relatedEntity: [{ value: 'CITC L1', relatedEntity }] });
      })

      .get('/troubleTicket', (c) => {
        callingAgent(world, c);
        const { ssoId, dateFrom = '', dateTo = '9', status } = c.req.query();
        // An unknown ssoId gives undefined here. The filter below tests ssoId and not the number,
        // so such a search finds nothing instead of everything.
        const msisdn = personBySsoId(world.model, ssoId ?? '')?.msisdn;
        return c.json(
          world.model.tickets
            .filter((ticket) => !ssoId || ticket.msisdn === msisdn)
            .filter((ticket) => !status || ticket.status === status)
            .filter(({ createdAt }) => createdAt >= dateFrom && createdAt <= dateTo)
            .map(record),
        );
      })
      .get('/troubleTicket/citc/:id', (c) => {
        const ticket = findTicket(c.req.param('id'));
        return c.json(record(ticket.type === COMPLAINT ? ticket : refuseUnknown('Complaint')));
      })
      .get('/troubleTicket/:id', (c) => {
        const ticket = findTicket(c.req.param('id'));
        checkReader(c, ticket);
        return c.json(record(ticket));
      })

      .post('/troubleTicket', async (c, next) => {
        const sent = await c.req.json<CareTicket>();
        const { ticketType = '', serviceNumber, description } = sent;
        // Hono keeps a body it has parsed, so the handler that follows can read it again.
        if (ticketType !== COMPLAINT && !agentOf(world, c)) return next();
        const customer = sent.relatedParty?.find((party) => party['@type'] === 'customer');
        // The service number wins over the customer's phone number when both are sent.
        const msisdn = serviceNumber ?? customer?.phoneNumber;
        if (!msisdn || !sent.relatedEntity?.length) return refuseMissing(['relatedParty']);
        // What a complaint is about, its customer says in a note.
        const said =
          description ?? sent.note?.find((note) => note['@type'] === 'usercomment')?.text;
        // The categories are joined into one text, a and b into "a,b", so two tickets match only
        // with the same values in the same order.
        const category = String(sent.relatedEntity.map(({ value }) => value));
        const isKnown = world.model.tickets.some(
          (ticket) =>
            ticket.msisdn === msisdn &&
            ticket.status === 'open' &&
            String(ticket.category) === category &&
            ticket.notes.some(
              ({ type, text }) => ['description', 'usercomment'].includes(type) && text === said,
            ),
        );
        // Without any words there is nothing to compare, so such a ticket is never held for a
        // repeat.
        if (said && isKnown)
          return refuse(409, { errorCode: '409', errorMessage: 'Such a ticket is open already' });
        // The upper bound of randomInt is excluded, so the number has six digits. The category
        // starts empty because write fills it from the sent entities, and a sent status replaces
        // "open".
        const ticket: Ticket = {
          id: `TT-${randomInt(100_000, 1_000_000)}`,
          msisdn,
          type: ticketType,
          category: [],
          notes: description ? [{ type: 'description', text: description }] : [],
          status: 'open',
          createdAt: world.clock.now().toISOString(),
        };
        // The ticket enters the list only once write has completed it.
        world.model.tickets.push(write(ticket, sent));
        return c.json({ id: ticket.id }, 201);
      })

      // Its address has a second slash.
      .patch('/*', async (c) => {
        // The pattern catches every PATCH that reaches this service, so other addresses are turned
        // away before the body is read.
        if (!c.req.path.endsWith('//citc')) return refuseUnknown('Address');
        const sent = await c.req.json<CareTicket>();
        const ticket = findTicket(sent.id);
        checkReader(c, ticket);
        // Reopening needs a reason in the first note, and spaces alone don't count. The test comes
        // before write, so a refused ticket stays as it was.
        if (sent.status === 'Re_Opened' && !sent.note?.[0]?.text.trim())
          return refuse(400, {
            errorCode: '400',
            errorMessage: 'Nobody says why',
            referenceError: 'TTM-001',
          });
        return c.json(record(write(ticket, sent)));
      })
  );
};
