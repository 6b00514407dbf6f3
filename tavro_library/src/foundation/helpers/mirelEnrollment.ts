/** Where the device remembers a request to join that the programme hasn't carried out yet. */
export const getMirelEnrollmentStorageKey = (msisdn: string) => `MIREL_ENROLLMENT_DATA_${msisdn}`;
