import { toHijriIsoDate } from 'tavro_library';
import type { Model } from '../model';
import { refuse } from '../refusal';
import { refusedIdentities } from '../seed/identities';

const MONTH = 'YYYY-MM'.length;

/** A person's month of birth as the checks send it: by either calendar. */
const monthsOf = (birthDate: string) => {
  const dayFirst = birthDate.split('-').reverse().join('/');
  return [birthDate, toHijriIsoDate(dayFirst)].map((date) => date.slice(0, MONTH));
};

export const checkIdentity = (
  { people }: Model,
  { id, birthDate }: { id: string; birthDate: string },
) => {
  const refusal = refusedIdentities[id];
  if (refusal) refuse(400, { errorCode: refusal.errorCode, errorMessage: refusal.reason });
  const person = people.find(({ identity }) => identity.id === id);
  if (person && !monthsOf(person.birthDate).includes(birthDate.slice(0, MONTH)))
    refuse(400, { errorCode: 'COJ-E033', errorMessage: 'The birth date is another one' });
};
