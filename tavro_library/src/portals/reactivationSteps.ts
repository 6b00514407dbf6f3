/*
 * Checks whether a number may come back to an identity and asks for its return, giving a
 * RequestState each time. Two checks look at the other number and at the last owner, and the
 * submission sends the form. They share nothing but the Reactivation passed in, and the submission
 * doesn't run the checks itself, so their order is up to the caller.
 */
import {
  fetchCustomerMsisdnValidation,
  fetchCustomerThreeSixty,
} from '../foundation/calls/customerManagement';
import {
  fetchReactivationSubscription,
  submitReactivationSubscription,
} from '../foundation/calls/subscriptionManagement';
import { numberCleanup } from '../foundation/helpers/phoneNumbers';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { carryOut } from '../foundation/requests/carryOut';
import {
  FAILED,
  type RequestState,
  SUCCESS,
  toFailure,
  UNCLEAR,
} from '../foundation/requests/requestState';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RelatedEntityType } from '../foundation/values/cart';
import { ReactivationErrorCodeEnum } from '../foundation/values/internal/reactivation';

/** Who a number is to come back to. */
export interface ReactivationFormValues {
  reason: string;
  /** Of another number of theirs, which gets the code. */
  phoneNumberIndicative: string;
  phoneNumber: string;
  idNumber: string;
  nationalityIsoCode?: string;
}

interface Reactivation {
  form: ReactivationFormValues;
  /** Of the identity document. */
  idNumberType: string;
  /** The number that is to come back. */
  msisdn: string;
}

/**
 * The identity check, the request and the later lookup all take the number from here, so they
 * agree on its form.
 */
export const getRegisteredNumber = ({
  phoneNumberIndicative,
  phoneNumber,
}: ReactivationFormValues) => numberCleanup({ msisdn: phoneNumberIndicative + phoneNumber });

/** Whether the identity has the other number too; a refusal says why not. */
export async function checkRegisteredNumber({
  form,
  idNumberType,
}: Reactivation): Promise<RequestState> {
  const response = await fetchCustomerMsisdnValidation({
    idNumber: form.idNumber,
    idNumberType,
    nationalityIsoCode: form.nationalityIsoCode,
    phoneNumber: getRegisteredNumber(form),
  });
  return response.status === ResponseStatusEnum.ERROR ? toFailure(response) : SUCCESS;
}

/** Whether the number was that identity's. */
export async function checkLastOwner({ form, msisdn }: Reactivation): Promise<RequestState> {
  const response = await fetchCustomerThreeSixty({
    searchParams: { msisdn },
    includeArchived: 'true',
  });
  // A lookup that failed says nothing about the owner, so the mismatch code is left to the case
  // below.
  if (response.status === ResponseStatusEnum.ERROR) return FAILED;
  // Number and identity must match on the same line. An empty list gives false, and so counts as a
  // mismatch.
  const isTheirs = response.data.some(
    (line) => line.msisdn === msisdn && line.nationalId === form.idNumber,
  );
  const errorCode = ReactivationErrorCodeEnum.NATIONAL_ID_DOES_NOT_MATCH_REQUEST;
  return isTheirs ? SUCCESS : { ...FAILED, error: { errorCode } };
}

/**
 * The order of the parties matters: submitReactivation and mapReactivationRequests both read the
 * number from the first one.
 */
const buildReactivationRequest = ({ form, idNumberType, msisdn }: Reactivation) => ({
  reason: form.reason,
  relatedParty: [
    { id: msisdn, type: RelatedEntityType.MSISDN, role: 'holder' },
    {
      id: getRegisteredNumber(form),
      type: RelatedEntityType.MSISDN,
      role: 'registered',
      individualIdNumber: form.idNumber,
      individualIdType: idNumberType,
    },
  ],
});

/** Asks for the number once, however often it is tried. */
export async function submitReactivation(reactivation: Reactivation): Promise<RequestState> {
  const { form, msisdn } = reactivation;
  // The id holds only the number, so a new try with another reason or contact number still goes by
  // the same id.
  const result = await carryOut<unknown>({
    id: `reactivation/${msisdn}`,
    send: () => submitReactivationSubscription({ payload: buildReactivationRequest(reactivation) }),
    // Finds out whether an earlier try got through, by searching what is open for the registered
    // number and identity for this number.
    look: async () => {
      const open = await requireAnswer(
        fetchReactivationSubscription({
          msisdn: getRegisteredNumber(form),
          idNumber: form.idNumber,
        }),
      );
      return open.find(({ relatedParty }) => relatedParty?.[0]?.id === msisdn);
    },
  });
  if (result.outcome === 'done') return SUCCESS;
  // A refusal is passed on with its error. Any other outcome stays unclear, since the request may
  // have been carried out.
  return result.outcome === 'notDone' ? { ...FAILED, error: result.refusal } : UNCLEAR;
}
