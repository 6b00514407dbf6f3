import { DEFAULT_SAUDI_COUNTRY_ID } from '../values/nationalities';

/** Who has a Saudi national id isn't asked for a nationality. */
export const resolveTransferNationality = (
  { nationality }: { nationality: string },
  isSaudiId: boolean,
) => (isSaudiId ? DEFAULT_SAUDI_COUNTRY_ID : nationality);
