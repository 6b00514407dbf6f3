import { hasId, isListOf, isOptional, isRecord } from '../requests/answers';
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
