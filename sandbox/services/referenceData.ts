/*
 * Serves fixed lists of reasons, picked by the query's type and named in the caller's language.
 */
import { Hono } from 'hono';
import { refuseUnknown } from '../refusal';
import { cancellationReasons } from '../seed/cancellationReasons';
import { compensationReasons, reactivationReasons, walletReasons } from '../seed/careReasons';
import type { Translated } from '../records/shop';
import { languageOf } from '../world';

type Entry = { code: string; value: string; name: Translated };

const lists: Record<string, Entry[]> = {
  'order-cancellation-reason': cancellationReasons,
  'wallet-adjustment-reason': walletReasons,
  'compensation-reason-list': compensationReasons,
  'reactivation-reason': reactivationReasons,
};

export const referenceDataServices = () =>
  new Hono().get('/referenceData', (c) => {
    // A missing type is refused in the same way as an unknown one.
    const entries = lists[c.req.query('type') ?? ''] ?? refuseUnknown('List');
    const language = languageOf(c);
    // Ids are positions counted from 1, so the third entry gets "3"; reordering a list changes its
    // ids, while code and value stay.
    return c.json(
      entries.map(({ code, value, name }, position) => ({
        id: String(position + 1),
        code,
        value,
        name: name[language],
      })),
    );
  });
