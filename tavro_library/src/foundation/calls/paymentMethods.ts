/*
 * Lists, adds, changes and removes the cards saved for an account. Listing goes by the account's
 * id, while changing and removing go by the id of a card from that list. The writing calls only
 * report whether they were done, so the list has to be fetched again to see their effect.
 */
import { hasId, isDone, isListOf, orNoContent } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpDelete, httpGet, httpPatch, httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';

/** A card that an account has saved, as the server keeps it. */
export interface SavedPaymentMethod {
  /**
   * Needed to change or delete the card; a list with an entry lacking it is not accepted.
   */
  id: string;
  '@type'?: string;
  preferred?: boolean;
  autoPay?: boolean;
  notify?: boolean;
  used?: boolean;
  /**
   * Not checked on arrival, so each part may be missing.
   */
  details?: {
    /** Masked. */
    cardNumber?: string;
    /** Year and month with two digits each. */
    expirationDate?: string;
    nameOnCard?: string;
    brand?: string;
    /** Stands for the card at the gateway. */
    token?: string;
  };
}

/** What can be changed of it. */
export type SavedCardChange = Partial<Pick<SavedPaymentMethod, 'preferred' | 'autoPay' | 'notify'>>;

const methodUrl = (id: string) =>
  buildServiceUrl({
    journey: ApiJourneyEnum.PaymentMethods,
    path: `paymentMethods/${encodeSegment(id)}`,
  });

/**
 * Sends just the fields given in the change.
 */
export const patchPaymentMethod = (id: string, change: SavedCardChange) =>
  httpPatch(methodUrl(id), change, { answer: isDone });

export const deletePaymentMethod = (id: string) => httpDelete(methodUrl(id), { answer: isDone });

export const createPaymentMethod = (method: object) =>
  httpPost(
    buildServiceUrl({ journey: ApiJourneyEnum.PaymentMethods, path: 'paymentMethods' }),
    method,
    { answer: isDone },
  );

/**
 * Gives undefined, not an empty list, when the server answers without content.
 */
export const fetchSavedPaymentMethods = (accountId: string) =>
  httpGet<SavedPaymentMethod[] | undefined>(
    buildServiceUrl({
      journey: ApiJourneyEnum.PaymentMethods,
      path: 'paymentMethods',
      query: buildQuery({ accountId }),
    }),
    { answer: orNoContent(isListOf(hasId)) },
  );
