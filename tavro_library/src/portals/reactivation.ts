/*
 * Turns fetched subscriptions into line requests, and the error codes of a failed reactivation
 * into one translated text. The two halves share no state. The mapping pairs each subscription
 * with its reactivation cart, while the error half ranks the codes, keeps one key and looks up its
 * text.
 */
import type { ReactivationSubscription } from '../foundation/calls/subscriptionManagement';
import { getConfigs } from '../foundation/configuration/configs';
import { isIdentityMismatchError } from '../foundation/helpers/errorCodes';
import { BasketTypeEnum } from '../foundation/values/basket';
import { findEnumValue } from '../foundation/values/findEnumValue';
import { IdentityVerificationErrorCodeEnum } from '../foundation/values/internal/identity';
import {
  ReactivationErrorCodeEnum,
  ReactivationValidationErrorCodeEnum,
} from '../foundation/values/internal/reactivation';
import { findCartOfType, type LineRequest, mapLineRequest } from '../lines/lineRequests';

/** A number that is to come back to who had it. */
export type ReactivationRequest = LineRequest;

/** Leaves out those that can't go on. */
export const mapReactivationRequests = (
  subscriptions: readonly ReactivationSubscription[],
  now: Date,
): ReactivationRequest[] =>
  subscriptions.flatMap((subscription) => {
    const cart = findCartOfType(BasketTypeEnum.REACTIVATION, subscription);
    // The first related party is the number itself, as buildReactivationRequest writes it there.
    // Without parties the id is undefined.
    return mapLineRequest(subscription, cart?.id, subscription.relatedParty?.[0]?.id, now);
  });

function findReactivationErrorKey({
  validateNumberForReactivationErrorCode: validationCode,
  verifyRegisteredNumberErrorCode: verificationCode,
  reactivationErrorCode,
  isTvr8722Enabled,
}: ReactivationErrors) {
  const validation = findEnumValue(ReactivationValidationErrorCodeEnum, validationCode);
  if (validation) return validation;
  // Tested before the general mismatch check, so this code gets the same key with the toggle on or
  // off.
  if (verificationCode === IdentityVerificationErrorCodeEnum.NUMBER_DID_NOT_MATCH)
    return 'number.verification';
  if (isIdentityMismatchError(verificationCode))
    return `${isTvr8722Enabled ? 'v2.' : ''}${verificationCode}`;
  // A numeric code is compared as text. An absent one becomes the text "undefined".
  return findEnumValue(ReactivationErrorCodeEnum, String(reactivationErrorCode));
}

interface ReactivationErrors {
  validateNumberForReactivationErrorCode?: string;
  verifyRegisteredNumberErrorCode?: string | number;
  reactivationErrorCode?: string | number;
  isTvr8722Enabled?: boolean;
}

/** Nothing for what has no text of its own. */
export function resolveReactivationErrorMessage(errors: ReactivationErrors) {
  const key = findReactivationErrorKey(errors);
  // Without a key nothing is translated, so no path ending in "undefined" is looked up.
  return key && getConfigs().translate(`customerCare.reactivateMsisdn.error.${key}`);
}
