/*
 * Answers what became of an account's products, as a list of dated events. Nothing is stored as
 * history: on each request every product is turned into up to four events from its own dates, and
 * those stay that have happened and fall within the days asked for. Products of lines that the
 * caller may not read are left out.
 */
import { Hono } from 'hono';
import { localDateTime } from '../clock';
import { linesOfAccount, mayReadLine } from '../model';
import { allowancesOf, offerOf, UNITS } from '../plans';
import type { AccountProduct } from '../records/plans';
import { callerOf, callersAccount, type World } from '../world';

/** When what became of a product; what still lies ahead isn't history. */
const eventsOf = ({ waitsForStart, boughtAt, startsAt, pausedAt, endsAt }: AccountProduct) => [
  { status: 'Pre-Active', at: boughtAt },
  { status: 'Active', at: waitsForStart ? undefined : startsAt },
  { status: 'Suspended', at: pausedAt },
  { status: 'Inactive', at: endsAt },
];

export const accountPlanHistoryServices = (world: World) =>
  new Hono().get('/accounts/:accountId/offers', (c) => {
    const account = callersAccount(world, c);
    const caller = callerOf(world, c);
    const language = c.req.query('language') === 'ar' ? 'ar' : 'en';
    const phoneNumber = c.req.query('phoneNumber');
    // Days are compared as text, so the defaults leave both ends open: an empty string sorts
    // before 2024-05-01 and '9999' after it.
    const from = c.req.query('startDate') ?? '';
    const to = c.req.query('endDate') ?? '9999';
    const lines = linesOfAccount(world.model, account.id).filter(({ msisdn }) =>
      mayReadLine(world.model, caller, msisdn),
    );
    const now = world.clock.now().toISOString();

    const relatedEntity = world.model.products
      .filter(({ accountId }) => accountId === account.id)
      .flatMap((product) => {
        const { lineId } = product;
        // Undefined for a product of the whole account, but also for a line that the caller may
        // not read; the check of lineId below tells the two apart.
        const line = lines.find(({ id }) => id === lineId);
        // What belongs to the whole account is everybody's.
        if (lineId && (!line || (phoneNumber && line.msisdn !== phoneNumber))) return [];
        const { id, title } = offerOf(product);
        return eventsOf(product).flatMap(({ status, at }) => {
          // Whether it has happened is decided by comparing ISO strings, while the day that is
          // filtered on comes from the local time. A missing or future moment becomes empty and
          // drops out below.
          const eventDate = at && at <= now ? localDateTime(new Date(at)) : '';
          const day = eventDate.slice(0, 10);
          if (!day || day < from || day > to) return [];
          return {
            id,
            name: title[language],
            status,
            eventDate,
            ...(line && { phoneNumber: line.msisdn, subscriptionId: line.id }),
            allowance: allowancesOf(product).map((allowance) => ({
              name: allowance.title[language],
              unit: UNITS[allowance.kind].sold,
            })),
          };
        });
      });
    return relatedEntity.length > 0 ? c.json({ relatedEntity }) : c.body(null, 204);
  });
