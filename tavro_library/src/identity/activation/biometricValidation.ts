/*
 * Sends a customer's proof of identity for an order and says whether it was accepted. The request
 * is built from the login token, the SIM, the form and the configuration, then sent through
 * `carryOut`, which can look at the order when the answer is lost. Refusal codes are mapped to
 * known error types.
 */
import { v4 as createUuid } from 'uuid';
import { fetchOrder, sendBiometricData } from '../../foundation/calls/orderManagement';
import { getConfigs } from '../../foundation/configuration/configs';
import { getCharacteristicValue } from '../../foundation/helpers/entries';
import { mapOrderValidationCode } from '../../foundation/helpers/orderValidation';
import { carryOut } from '../../foundation/requests/carryOut';
import { requireAnswer } from '../../foundation/requests/requireAnswer';
import type { ShoppingCartOrderValidationEnum } from '../../foundation/values/checkout';
import { BiometricValidationStatusEnum } from '../../foundation/values/internal/identity';
import type { ActivationForm } from './activationForm';

interface OrderedSim {
  orderId: string;
  msisdn: string;
  iccid: string;
  imsi: string;
}

interface IdentityProof {
  /** What the login with the national identity has given. */
  iamToken: string;
  order: OrderedSim;
  form: ActivationForm;
  /** The login was in the government's app, not on its web page. */
  isNafath: boolean;
  /** The form has the region's code. */
  regionName?: string;
}

export interface BiometricValidationResult {
  success: boolean;
  /** Why not, where there is a text for it. */
  errorType?: ShoppingCartOrderValidationEnum;
}

/**
 * Gives an object to spread into the request: with the address under one key, or empty when the
 * form has no part of an address.
 */
function buildNationalAddress(form: ActivationForm, regionName?: string) {
  const { zipCode, buildingNumber, region, streetName, city, unitNumber } = form;
  const { additionalNumber, district } = form;
  const address = {
    zipCode,
    buildingNumber,
    region: regionName || region,
    streetName,
    city,
    unitNumber,
    additionalNumber,
    district,
  };
  // The test uses the form's own region in place of the name, so a `regionName` alone doesn't make
  // an address.
  return Object.values({ ...address, region }).some(Boolean) ? { nationalAddress: address } : {};
}

/**
 * The region goes out twice: as the form's code at the top level and, where known, by its name
 * inside the address. The `transactionId` is drawn here, once for each request built, so sending
 * the same request again repeats it.
 */
export function buildBiometricValidationRequest({
  iamToken,
  order: { msisdn, imsi, iccid },
  form,
  isNafath,
  regionName,
}: IdentityProof) {
  const { agentIdNumber, selfActivation = {} } = getConfigs();
  return {
    agentIdNumber,
    agentIdType: selfActivation.agentIdType ?? '1',
    branchName: selfActivation.branchName ?? '1',
    transactionId: createUuid(),
    referenceNumber: selfActivation.referenceNumber,
    region: form.region,
    // The service wants the card here, not an address.
    clientIP: iccid,
    sourceType: selfActivation.sourceType ?? '6',
    msisdn,
    imsi,
    iccid,
    customerIdType: form.idNumberType,
    customerIdNumber: form.idNumber,
    nationality: form.nationality,
    exceptionFlag: isNafath ? '11' : '9',
    ...(isNafath ? { iamAppToken: iamToken } : { iamToken }),
    ...buildNationalAddress(form, regionName),
  };
}

const { SUCCESS } = BiometricValidationStatusEnum;

/**
 * Ignores letter case, so "SUCCESS" and "success" both count; a missing status doesn't.
 */
const isSuccess = (status?: string) => status?.toLowerCase() === SUCCESS;

/** The order keeps what it has accepted, so a lost answer is looked up there. */
export async function validateOrderBiometricData(
  orderId: string,
  request: ReturnType<typeof buildBiometricValidationRequest>,
): Promise<BiometricValidationResult> {
  const validation = await carryOut({
    id: `biometricData/${orderId}`,
    // Sends the request as already built, so each call of this function carries the same
    // transaction id.
    send: () => sendBiometricData(orderId, request),
    // Answers in the shape of a successful validation, so that the code below treats both alike.
    // Undefined says that the order shows no accepted identity.
    look: async () => {
      const { attrs } = await requireAnswer(fetchOrder(orderId, { phoneNumber: request.msisdn }));
      const status = getCharacteristicValue('authenticationStatus', attrs);
      return isSuccess(status) ? { status: SUCCESS } : undefined;
    },
  });
  // Being done only means that there is an answer; its status still decides about success.
  if (validation.outcome === 'done') return { success: isSuccess(validation.data.status) };
  // A validation that isn't done may come without a refusal, and then fails without an
  // `errorType`.
  const { errorCode } = validation.refusal ?? {};
  const errorType = errorCode && mapOrderValidationCode(String(errorCode));
  // The key is left out for an unknown code, so that its presence means there is a reason to show.
  return { success: false, ...(errorType && { errorType }) };
}

/** Has a customer's identity vouch for an order. */
export const submitBiometricValidation = (proof: IdentityProof) =>
  validateOrderBiometricData(proof.order.orderId, buildBiometricValidationRequest(proof));
