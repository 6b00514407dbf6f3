/*
 * Grows an account to a wished size by copying the line and person of one number, with new ids and
 * numbers for each copy.
 */
import { lineByNumber, linesOfAccount, personByNumber } from './model';
import type { Model } from './records/model';
import { refuseUnknown } from './refusal';

/** Fills the account of a number up to so many lines, each with a user of its own. */
export const fillAccount = (model: Model, msisdn: string, count: number) => {
  const line = lineByNumber(model, msisdn) ?? refuseUnknown('Line');
  const person = personByNumber(model, msisdn) ?? refuseUnknown('Person');
  // Counting starts after the lines already there, so a count that isn't higher adds nothing.
  for (
    let number = linesOfAccount(model, line.accountId).length + 1;
    number <= count;
    number += 1
  ) {
    const digits = String(number).padStart(5, '0');
    const own = { msisdn: `9665010${digits}`, about: `Line ${number} of ${person.name}` };
    model.people.push({ ...person, ...own, ssoId: `sso-${digits}`, group: '/users' });
    model.lines.push({
      ...line,
      id: `SUB-${digits}`,
      msisdn: own.msisdn,
      alias: `Line ${number}`,
      deviceId: `DEV-${digits}`,
      iccid: `89966000000000${digits}`,
      imsi: `4209900000${digits}`,
    });
  }
};
