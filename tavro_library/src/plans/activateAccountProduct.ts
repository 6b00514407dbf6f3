import { isDone } from '../foundation/requests/answers';
import { ApiJourneyEnum } from '../foundation/requests/journeys';
import { httpPost } from '../foundation/requests/sendRequest';
import { buildServiceUrl } from '../foundation/requests/serviceUrl';
import { buildQuery, encodeSegment } from '../foundation/requests/urlEncoding';

interface ActivatedProduct {
  /** The purchase. */
  id: string;
  /** The offer. */
  name: string;
  type: string;
  /** The line that it belongs to, by its number. */
  relatedEntity?: { type: 'subscription'; publicIdentifier: string };
}

/** Starts a plan that waits for it. */
export const activateAccountProduct = ({
  accountId,
  payload,
  activationTarget,
}: {
  accountId: string;
  payload: ActivatedProduct;
  activationTarget: 'account' | 'subscription';
}) =>
  httpPost(
    buildServiceUrl({
      journey: ApiJourneyEnum.Account,
      path: `accounts/${encodeSegment(accountId)}/activate`,
      query: buildQuery({ type: activationTarget }),
    }),
    payload,
    { answer: isDone },
  );
