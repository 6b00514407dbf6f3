import { getConfigs } from '../foundation/configuration/configs';
import { secondsBetween } from '../foundation/helpers/dates';
import { getMirelEnrollmentStorageKey } from '../foundation/helpers/mirelEnrollment';

/** A request to join that was accepted, until the account shows. It outlives the app. */
interface MirelEnrollmentRecord {
  requestedAt: string;
}

const SECONDS_TO_APPEAR = 15;

export const saveMirelEnrollmentData = (msisdn: string) => {
  const record: MirelEnrollmentRecord = { requestedAt: new Date().toISOString() };
  return getConfigs().localStorage.set(getMirelEnrollmentStorageKey(msisdn), record);
};

export const deleteMirelEnrollmentData = (msisdn: string) =>
  getConfigs().localStorage.remove(getMirelEnrollmentStorageKey(msisdn));

/** Whether a number's request to join may still show; nothing when it has made none. */
export async function findMirelEnrollment(msisdn: string) {
  const record = (await getConfigs().localStorage.get(getMirelEnrollmentStorageKey(msisdn))) as
    Partial<MirelEnrollmentRecord> | null | undefined;
  if (!record) return undefined;
  const age = secondsBetween(new Date(record.requestedAt ?? NaN), new Date());
  return { isPending: age >= 0 && age <= SECONDS_TO_APPEAR };
}
