import { updateAccount } from '../foundation/calls/account';
import { carryOut } from '../foundation/requests/carryOut';
import { raise } from '../foundation/requests/raise';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import { findOwnLine } from '../foundation/session/selectedLine';
import { getSession } from '../foundation/session/sessionStore';
import {
  isUserRegistered,
  RegistrationTypeEnum,
  type UserSession,
} from '../foundation/session/userSession';
import { RegistryRelatedEntityTypeEnum } from '../foundation/values/internal/orders';
import { findRegisteredSession } from './findRegisteredSession';
import type { ServerOrder } from '../foundation/calls/orderLookups';
import { findRegistrationOrder } from './registrationOrder';

/** What is known of the purchase of a line that is to be registered. */
export interface RegisterOrderInformation {
  /** The open orders of the account that it was bought in. */
  deviceOrders: ServerOrder[];
  /** Bought at a point of sale. */
  isOfflineOrder: boolean;
  isRegisteredContact: boolean;
}

const { user, order, customer } = RegistryRelatedEntityTypeEnum;

export function buildRegistryAccountsPayload({
  session,
  orderId,
  isAccountAdmin,
  customerId,
  isRegisteredContact,
  registrationType,
  registrationMsisdn,
}: {
  session: UserSession;
  orderId: string;
  isAccountAdmin: boolean;
  customerId?: string;
  isRegisteredContact: boolean;
  registrationType: RegistrationTypeEnum;
  registrationMsisdn?: string;
}) {
  const { msisdn, SSOId } = session;
  const ownLine = findOwnLine(session);
  if (!ownLine) raise(ErrorCodeEnum.MANDATORY_DATA);
  const product = {
    id: ownLine.id,
    type: 'SIM',
    deviceId: ownLine.deviceId,
    msisdn,
    isAccountAdmin,
    relatedEntities: [
      { id: SSOId, type: user },
      { id: orderId, type: order },
      ...(customerId ? [{ id: customerId, type: customer }] : []),
    ],
    isRegistrationMsisdn: isRegisteredContact,
    registrationType,
    ...(registrationMsisdn && { registrationMsisdn }),
  };
  return { accounts: [{ products: [product] }] };
}

export interface Registration {
  type: RegistrationTypeEnum;
  /** The account to register to, unless it is the one that the line was bought in. */
  accountId?: string;
  customerId?: string;
  /** The number whose owner let the line join. */
  registrationMsisdn?: string;
}

/**
 * Puts the line that signed in into an account, and says what became of that: "elsewhere" when another
 * phone has chosen another account, else with what the back end said against it. Rejects when something
 * is missing for it.
 */
export async function registerLine(
  session: UserSession,
  information: RegisterOrderInformation | undefined,
  isFirstRegistration: boolean,
  { type, accountId, customerId, registrationMsisdn }: Registration,
) {
  const registrationOrder = findRegistrationOrder(information?.deviceOrders ?? [], session.msisdn);
  const isSameAccount = type === RegistrationTypeEnum.SAME_ACCOUNT;
  const isOtherAccount = type === RegistrationTypeEnum.OTHER_ACCOUNT;
  const targetAccountId = isSameAccount ? session.accountId : accountId;
  if (!information || !registrationOrder?.id || !targetAccountId || (isOtherAccount && !customerId))
    raise(ErrorCodeEnum.MANDATORY_DATA);

  const payload = buildRegistryAccountsPayload({
    session,
    orderId: registrationOrder.id,
    isAccountAdmin: isSameAccount ? isFirstRegistration : !isOtherAccount,
    customerId,
    isRegisteredContact: information.isRegisteredContact,
    registrationType: type,
    registrationMsisdn,
  });
  const result = await carryOut<unknown>({
    id: `registration/${session.msisdn}`,
    send: () => updateAccount(targetAccountId, payload),
    look: findRegisteredSession,
  });
  const { SSOStatus, accountId: ownAccountId } = getSession();
  const isElsewhere = isUserRegistered(SSOStatus) && ownAccountId !== targetAccountId;
  const { outcome, refusal } = result;
  return { outcome: outcome === 'done' && isElsewhere ? 'elsewhere' : outcome, refusal } as const;
}
