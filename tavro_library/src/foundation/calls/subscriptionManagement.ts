import { hasId, isDone, isListOf, isOptional, isRecord, isValue } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet, httpPatch, httpPost } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';

const subscriptionUrl = (path: string, query?: string) =>
  buildServiceUrl({
    journey: ApiJourneyEnum.SubscriptionManagement,
    path: `subscriptions/${path}`,
    query,
  });

/** A request that goes on in a cart, when there is one for it. */
export interface RequestWithCarts {
  shoppingCart?: { id: string; type?: string }[];
}

const answer = isRecord({ shoppingCart: isOptional(isListOf(hasId)) });

export const updateReactivationState = ({ id, state }: { id: string; state: string }) =>
  httpPatch<RequestWithCarts>(
    subscriptionUrl(`reactivate/${encodeSegment(id)}`, buildQuery({ state })),
    {},
    { answer },
  );

/** Answered with a refusal, whose `referenceError` says why, when a number can't come back. */
export const fetchReactivationValidation = ({ msisdn }: { msisdn: string }) =>
  httpGet(
    subscriptionUrl(
      'reactivate',
      buildQuery({
        type: 'validateSubscription',
        'relatedParty.id': msisdn,
        'relatedParty.role': 'holder',
        state: ['open', 'processing', 'acceptance', 'new_activation', 'new_activation_order'],
      }),
    ),
    { answer: isDone },
  );

export const submitReactivationSubscription = ({ payload }: { payload: object }) =>
  httpPost(subscriptionUrl('reactivate', buildQuery({ type: 'subscription' })), payload, {
    answer: isDone,
  });

/** A number that is to come back. */
export interface ReactivationSubscription extends RequestWithCarts {
  id: string;
  state?: string;
  expirationDate?: string;
  /** The number comes first. */
  relatedParty?: { id: string }[];
}

/** Those that wait for somebody, who has another number. */
export const fetchReactivationSubscription = ({
  msisdn,
  idNumber,
}: {
  msisdn: string;
  idNumber: string;
}) =>
  httpGet<ReactivationSubscription[]>(
    subscriptionUrl(
      'reactivate',
      buildQuery({
        type: 'getSubscription',
        'relatedParty.id': msisdn,
        'relatedParty.role': 'registered',
        'relatedParty.individualIdNumber': idNumber,
      }),
    ),
    {
      answer: isListOf(
        isRecord({
          id: isValue,
          relatedParty: isOptional(isListOf(hasId)),
          shoppingCart: isOptional(isListOf(hasId)),
        }),
      ),
    },
  );

export const createOwnerTransferRequest = (payload: { shoppingCart: object[] }) =>
  httpPost<RequestWithCarts>(subscriptionUrl('owner-transfer'), payload, { answer });

/** The new owner accepts or declines. */
export const updateOwnerTransferRequest = (
  id: string,
  payload: { state: 'new_activation' | 'canceled' },
) =>
  httpPatch<RequestWithCarts>(subscriptionUrl(`owner-transfer/${encodeSegment(id)}`), payload, {
    answer,
  });

/** The new owner accepts, and gets a cart for it. */
export const createOwnerTransferShoppingCart = (id: string) =>
  httpPost<RequestWithCarts>(
    subscriptionUrl('owner-transfer/create-too-shopping-cart'),
    { id },
    { answer },
  );

/** An empty list when the line can be transferred. */
export const validateOwnerTransferSubscription = ({ msisdn }: { msisdn: string }) =>
  httpGet<object[]>(
    subscriptionUrl(
      'owner-transfer',
      buildQuery({ type: 'validateSubscription', 'relatedParty.id': msisdn }),
    ),
    { answer: isListOf() },
  );

/** A line that is offered to somebody, with the carts of who gives it and who gets it. */
export interface OwnerTransferRecord {
  id?: string;
  state?: string;
  expirationDate?: string;
  shoppingCart?: { id?: string; type?: string; relatedParty?: { id: string; type: string }[] }[];
}

const isTransfer = isRecord({
  shoppingCart: isOptional(isListOf(isRecord({ relatedParty: isOptional(isListOf()) }))),
});

/** The lines that somebody is to take over. */
export const fetchOwnerTransferRequestsByRecipient = ({
  idNumber,
  idNumberType,
}: {
  idNumber: string;
  idNumberType: string;
}) =>
  httpGet<OwnerTransferRecord[]>(
    subscriptionUrl(
      'owner-transfer',
      buildQuery({
        'shoppingCart.type': 'activation',
        'shoppingCart.contactMedium.mediumCharacteristic.recipientId': idNumber,
        'shoppingCart.contactMedium.mediumCharacteristic.recipientIdType': idNumberType,
      }),
    ),
    { answer: isListOf(isTransfer) },
  );
