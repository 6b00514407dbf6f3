/*
 * Serves the choices for a support ticket in one language and stores new tickets in
 * world.model.tickets, beside the routes of careTicketServices. A new ticket is checked for its
 * required parts, then for the caller's own number, then against open tickets with the same notes.
 * Only after that does it get an id and enter the model, so a refused request changes nothing.
 */
import { randomInt } from 'node:crypto';
import { Hono } from 'hono';
import { refuse, refuseMissing } from '../refusal';
import { ticketCategories, ticketFields } from '../seed/ticketCategories';
import { callerOf, type World } from '../world';
import { careTicketServices } from './careTickets';

type TicketRequest = {
  ticketType?: string;
  description?: string;
  relatedParty?: { ssoId?: string; phoneNumber?: string }[];
  relatedEntity?: { '@type': string; value: string }[];
  note?: { '@type': string; text: string }[];
  characteristic?: { phoneNumber?: string; senderId?: string; message?: string }[];
};

export const troubleTicketServices = (world: World) =>
  new Hono()
    .route('/', careTicketServices(world))

    .get('/referenceData', (c) => {
      const { type, value = '', field = '' } = c.req.query();
      const language = c.req.query('language')?.toLowerCase() === 'ar' ? 'ar' : 'en';
      // An unknown field or value arrives as undefined, which the default turns into an empty
      // relatedEntity list rather than an error.
      const toEntries = (options: (typeof ticketCategories)[string] = []) => ({
        relatedEntity: options.map((option) => ({
          name: option.code ?? option.value,
          value: option.value,
          label: option.label[language],
        })),
      });
      if (type === 'dropdown') return c.json(toEntries(ticketFields[field]));
      if (type !== 'triplet') return refuseMissing(['type']);
      // Without filterOut.value in the query this compares with undefined, which no option's value
      // equals, so the whole list stays.
      const isLeft = (option: { value: string }) => option.value !== c.req.query('filterOut.value');
      return c.json(toEntries(ticketCategories[value]?.filter(isLeft)));
    })

    .post('/troubleTicket', async (c) => {
      const caller = callerOf(world, c);
      const ticket = await c.req.json<TicketRequest>();
      const { ticketType = '', description = '', relatedParty = [], relatedEntity = [] } = ticket;
      if (!ticketType || relatedParty.length === 0 || relatedEntity.length === 0)
        return refuseMissing(['ticketType', 'relatedParty', 'relatedEntity']);
      const [party] = relatedParty;
      if (party?.ssoId !== caller.ssoId || party.phoneNumber !== caller.msisdn)
        return refuse(403, { errorCode: '403', errorMessage: 'The number was not proven' });

      const notes = [
        { type: 'description', text: description },
        ...(ticket.note ?? []).map((note) => ({ type: note['@type'], text: note.text })),
        ...(ticket.characteristic ?? []).map((spam) => ({
          type: 'spam',
          text: JSON.stringify(spam),
        })),
      ];
      // Notes are compared as text, so their order counts, and one extra note makes a new ticket.
      // Type and category play no part in the comparison.
      const content = JSON.stringify(notes);
      const isKnown = world.model.tickets.some(
        (other) =>
          other.msisdn === caller.msisdn &&
          other.status === 'open' &&
          JSON.stringify(other.notes) === content,
      );
      if (isKnown)
        return refuse(409, { errorCode: '409', errorMessage: 'Such a ticket is open already' });

      // Missing levels become empty strings and a fourth is dropped: two entities a and b give the
      // category [a, b, ''].
      const [first = '', second = '', third = ''] = relatedEntity.map(({ value }) => value);
      // randomInt leaves out its upper bound, so the number has six digits, from 100000 to 999999.
      const id = `TT-${randomInt(100_000, 1_000_000)}`;
      world.model.tickets.push({
        id,
        msisdn: caller.msisdn,
        type: ticketType,
        category: [first, second, third],
        notes,
        status: 'open',
        createdAt: world.clock.now().toISOString(),
      });
      return c.json({ id });
    });
