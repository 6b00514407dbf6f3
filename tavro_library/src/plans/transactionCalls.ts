/*
 * Loads payments, their totals and the available filters from the payment service and passes them
 * to the mappers that prepare them for display. All three go through one fetch helper and differ
 * in the path, the rule that the answer must meet and the mapper. The rules check what the entries
 * must hold before mapping begins.
 */
import type { Translate } from '../foundation/configuration/libraryConfig';
import {
  type AnswerRule,
  isListOf,
  isOptional,
  isRecord,
  isValue,
  isWholeListOf,
  orNoContent,
} from '../foundation/requests/answers';
import { ApiJourneyEnum } from '../foundation/requests/journeys';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { httpGet } from '../foundation/requests/sendRequest';
import { buildServiceUrl } from '../foundation/requests/serviceUrl';
import { mapTransactionFilters, type ServerTransactionFilter } from './transactionFilters';
import { groupTransactionsByDate, type ServerPayment } from './transactions';
import { mapTransactionTotals, type ServerTransactionTotal } from './transactionTotals';
import { TransactionDirectionEnum } from './transactionValues';

/**
 * A missing date fails too: `undefined` becomes the text "undefined", which doesn't parse.
 */
const isDate: AnswerRule = (data) => !Number.isNaN(Date.parse(String(data)));

const isDirection: AnswerRule = (data) =>
  data === TransactionDirectionEnum.IN || data === TransactionDirectionEnum.OUT;

/** `path` brings its query; nothing is answered where there are no payments. */
const fetchPayments = async <Entry>(path: string, list: AnswerRule) => {
  const url = buildServiceUrl({ journey: ApiJourneyEnum.PaymentManagement, path });
  const answer = orNoContent(list);
  // An answer without content becomes an empty list, so the mappers need no case for it.
  return (await requireAnswer(httpGet<Entry[] | undefined>(url, { answer }))) || [];
};

export const loadTransactions = async (path: string, translator: Translate) =>
  groupTransactionsByDate(
    await fetchPayments<ServerPayment>(
      path,
      isListOf(isRecord({ paymentDate: isDate, paymentItem: isOptional(isListOf()) })),
    ),
    translator,
  );

/**
 * `items` may be absent, but where present its entries need a start date that can be parsed.
 */
export const loadTransactionTotals = async (path: string, translator: Translate) =>
  mapTransactionTotals(
    await fetchPayments<ServerTransactionTotal>(
      path,
      isWholeListOf(
        isRecord({
          direction: isDirection,
          items: isOptional(isWholeListOf(isRecord({ startDate: isDate }))),
        }),
      ),
    ),
    translator,
  );

/**
 * A filter needs a name; its `lov` may be left out.
 */
export const loadTransactionFilters = async (path: string, translator: Translate) =>
  mapTransactionFilters(
    await fetchPayments<ServerTransactionFilter>(
      path,
      isListOf(isRecord({ name: isValue, lov: isOptional(isListOf(isValue)) })),
    ),
    translator,
  );
