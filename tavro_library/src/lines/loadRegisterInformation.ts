/*
 * Gathers what registering a line needs to know about its purchase: the open orders of the
 * account, whether the line's order came through a dealer, and whether its contact is registered.
 * The order is looked up first, and the contact is checked only once one is found.
 */
import { fetchContact, fetchCustomerByPhoneNumber } from '../foundation/calls/customerManagement';
import type { FeatureFlags } from '../foundation/flags/featureFlags';
import {
  HttpStatusCodeEnum,
  ResponseStatusEnum,
  unwrapResponse,
} from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import type { UserSession } from '../foundation/session/userSession';
import { ProductOrderStateEnum, RelatedPartyTypeEnum } from '../foundation/values/internal/orders';
import { findRegisteredSession } from './findRegisteredSession';
import { fetchOrdersByRelatedEntity } from '../foundation/calls/orderLookups';
import type { RegisterOrderInformation } from './registerLine';
import { findRegistrationOrder, isDealerChannelOrder } from './registrationOrder';

type RegistrationFlags = Pick<FeatureFlags, 'isTvr2551Enabled' | 'isTvr2775Enabled'>;

const REGISTERED_CONTACT = 'Registered Contact';

/**
 * Only a not-found answer means no. Any other failure rejects, so that an outage isn't mistaken
 * for an unknown number.
 */
async function isNumberOfCustomer(msisdn: string) {
  const { status, statusCode } = await fetchCustomerByPhoneNumber(msisdn);
  if (status === ResponseStatusEnum.SUCCESS) return true;
  return statusCode === HttpStatusCodeEnum.NOT_FOUND ? false : raise();
}

async function checkRegisteredContact(
  { msisdn, SSOId }: UserSession,
  { isTvr2551Enabled, isTvr2775Enabled }: RegistrationFlags,
) {
  // The first flag decides alone when it is on; the contact type is fetched only with the second
  // flag on and the first off.
  if (isTvr2551Enabled) return isNumberOfCustomer(msisdn);
  if (!isTvr2775Enabled) return false;
  const { data } = await unwrapResponse(fetchContact(SSOId));
  return data?.contactType === REGISTERED_CONTACT;
}

/**
 * Finds out how the line that signed in was bought. Gives nothing when it is registered already, as
 * after a try whose answer was lost; rejects when all that stays unclear.
 */
export async function loadRegisterInformation(
  session: UserSession,
  flags: RegistrationFlags,
): Promise<RegisterOrderInformation | undefined> {
  const orders = await requireAnswer(
    fetchOrdersByRelatedEntity({
      relatedEntitiesType: RelatedPartyTypeEnum.Account,
      relatedEntitiesReference: session.accountId,
      state: [ProductOrderStateEnum.OPEN_PROCESSING_PONR],
    }),
  );
  const deviceOrders = orders ?? [];
  const order = findRegistrationOrder(deviceOrders, session.msisdn);
  // An order without an id counts as none. A registered session then explains its absence;
  // otherwise the call rejects.
  if (!order?.id) return (await findRegisteredSession()) ? undefined : raise();
  return {
    deviceOrders,
    isOfflineOrder: isDealerChannelOrder(order),
    isRegisteredContact: await checkRegisteredContact(session, flags),
  };
}
