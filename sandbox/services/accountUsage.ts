/*
 * Answers what the lines of an account have used, in three shapes chosen by the type parameter.
 * Each request first finds the caller's account and narrows its records by line, day and the right
 * to read. With "filters" it lists the kinds and offers that occur, with "detail" it gives one
 * page of single records with balances before and after, and otherwise it adds the amounts up into
 * one total a kind. When nothing is left to show, each shape answers 204 without a body.
 */
import { Hono, type Context } from 'hono';
import { typedObjectEntries } from 'tavro_library';
import { localDateTime } from '../clock';
import { linesOfAccount, mayReadLine } from '../model';
import { walletAfter } from '../movements';
import { leftAround } from '../plans';
import type { Account } from '../records/people';
import type { UsageRecord } from '../records/plans';
import { callerOf, callersAccount, type World } from '../world';

const RECORDED_UNITS = { DATA: 'KB', VOICE: 'SECONDS', SMS: 'SMS', MMS: 'MMS', VAS: 'VAS' };
/**
 * Kinds in answers are filtered out of this list, so they follow its order and not that of the
 * records.
 */
const KINDS = typedObjectEntries(RECORDED_UNITS).map(([kind]) => kind);
const HOME = 'KSA';

/**
 * A missing parameter gives undefined, which callers take as no filter. "DATA,,SMS" gives DATA and
 * SMS, while an empty parameter gives an empty list, which lets no record through.
 */
const listed = (c: Context, field: string) => c.req.query(field)?.split(',').filter(Boolean);

export const accountUsageServices = (world: World) => {
  const productOf = ({ productId }: UsageRecord) =>
    world.model.products.find((product) => product.id === productId);

  /** The account's records that the caller may see, of the range and the line asked for. */
  const recordsFor = (c: Context, account: Account) => {
    const caller = callerOf(world, c);
    const phoneNumber = c.req.query('phoneNumber');
    const from = c.req.query('startDate') ?? '';
    // Days are compared as text, so the defaults leave the range open: every day sorts after ''
    // and a day such as 2025-03-01 sorts before 9999.
    const to = c.req.query('endDate') ?? '9999';
    // A number that is not in the account, or that the caller may not read, leaves this list
    // empty, so the answer has no records instead of a refusal.
    const lineIds = linesOfAccount(world.model, account.id)
      .filter(({ msisdn }) => mayReadLine(world.model, caller, msisdn))
      .filter(({ msisdn }) => !phoneNumber || msisdn === phoneNumber)
      .map(({ id }) => id);
    return world.model.usage.filter((record) => {
      // The day is cut from the local time and not from the stored moment, so a record near
      // midnight counts for the local day. Both ends of the range are included.
      const day = localDateTime(new Date(record.at)).slice(0, 10);
      return lineIds.includes(record.lineId) && day >= from && day <= to;
    });
  };

  const detail = (record: UsageRecord, account: Account) => {
    const { kind, amount, direction, abroad, cost = 0 } = record;
    // The balance is worked out for the moment of the record, and the one before it by adding the
    // cost back: with 45 left after a cost of 5, initialBalance is 50.
    const remainderBalance = walletAfter(world.model, account, record.at);
    const own = world.model.lines.find(({ id }) => id === record.lineId)?.msisdn;
    const product = productOf(record);
    // The first of the pair is the allowance before the record and the second the one after it.
    // Without a product both stay undefined, and JSON leaves them out.
    const left = product && leftAround(world.model, product, record);
    // Records name only the other side in "with", so the direction decides which end is the
    // account's own number.
    const isIncoming = direction === 'in';
    return {
      id: record.id,
      transactionId: record.id,
      '@subType': kind,
      transactionType: kind,
      time: localDateTime(new Date(record.at)),
      duration: kind === 'VOICE' ? amount : undefined,
      callType: kind === 'VOICE' ? direction : undefined,
      // Messages have their number in place of a unit.
      usedAmount: { amount, unit: kind === 'SMS' ? String(amount) : RECORDED_UNITS[kind] },
      relatedEntity: product ? [{ id: product.offerId }] : [],
      originCountry: abroad ?? HOME,
      originPhoneNumber: isIncoming ? record.with : own,
      destinationCountry: record.with && HOME,
      destinationPhoneNumber: isIncoming ? own : record.with,
      chargedAmount: cost,
      initialBalance: remainderBalance + cost,
      remainderBalance,
      initialAllowance: left?.[0]?.toString(),
      remainderAllowance: left?.[1]?.toString(),
      channel: kind === 'DATA' ? '5G' : undefined,
      destinationDataUsage: kind === 'DATA' ? '5G' : undefined,
    };
  };

  /** One bar a day, or one an hour when the range is a single day. */
  const total = (kind: UsageRecord['kind'], records: UsageRecord[], isOneDay: boolean) => {
    const bars = new Map<string, number>();
    for (const { at, amount } of records) {
      const time = localDateTime(new Date(at));
      // For 2025-03-01T09:15:00 the bar is "9" on a single day, as going through Number drops the
      // leading zero, and "2025-03-01" on a longer range.
      const bar = isOneDay ? String(Number(time.slice(11, 13))) : time.slice(0, 10);
      // Bars arise only where there are records, so hours or days without use are absent, and they
      // stand in the order in which the records first reach them.
      bars.set(bar, (bars.get(bar) ?? 0) + amount);
    }
    return {
      '@subType': kind,
      totalAmount: {
        amount: records.reduce((sum, { amount }) => sum + amount, 0),
        unit: RECORDED_UNITS[kind],
      },
      usedAmount: {
        summaryUnit: isOneDay ? 'Hours' : 'Days',
        details: [...bars].map(([summaryValue, value]) => ({ summaryValue, value })),
      },
    };
  };

  return new Hono().get('/accounts/:accountId/usage', (c) => {
    const account = callersAccount(world, c);
    const records = recordsFor(c, account);
    const kinds = KINDS.filter((kind) => records.some((record) => record.kind === kind));

    if (c.req.query('type') === 'filters') {
      if (!records.length) return c.body(null, 204);
      // Records without a known product add nothing here, and the set keeps an offer once however
      // many records share it.
      const offerIds = new Set(records.flatMap((record) => productOf(record)?.offerId ?? []));
      return c.json({
        relatedEntity: [
          { '@type': 'usageType', name: 'usageType', value: kinds },
          { '@type': 'consumedOffers', name: 'consumedOffers', value: [...offerIds] },
        ],
      });
    }

    if (c.req.query('type') === 'detail') {
      const wantedKinds = listed(c, 'usageType');
      const wantedOffers = listed(c, 'consumedOffers');
      const limit = Number(c.req.query('limit') ?? 10);
      // The care portal counts pages, not records.
      const start = Number(c.req.query('start') ?? limit * (Number(c.req.query('page') ?? 1) - 1));
      const wanted = records
        .filter(({ kind }) => !wantedKinds || wantedKinds.includes(kind))
        .filter((each) => !wantedOffers || wantedOffers.includes(productOf(each)?.offerId ?? ''));
      const page = wanted.slice(start, start + limit);
      // This counts all matching records before the page is cut, so a client can tell how many
      // pages there are. Both headers are set even when the page is past the end and the answer is
      // 204.
      c.header('x-total-records', String(wanted.length));
      c.header('x-returned-count', String(page.length));
      return page.length
        ? c.json(page.map((record) => detail(record, account)))
        : c.body(null, 204);
    }

    // Two missing dates would be equal as well, so the first test keeps an open range from being
    // drawn in hours.
    const isOneDay =
      c.req.query('startDate') !== undefined && c.req.query('startDate') === c.req.query('endDate');
    return records.length
      ? c.json(
          kinds.map((kind) =>
            total(
              kind,
              records.filter((record) => record.kind === kind),
              isOneDay,
            ),
          ),
        )
      : c.body(null, 204);
  });
};
