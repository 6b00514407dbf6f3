/*
 * Lets agents search accounts and check a customer's document. Both routes call callingAgent
 * before they look anything up. A search keeps the accounts that meet every query parameter, using
 * the tests in SEARCHES, and entriesOf then spreads an account into rows.
 */
import { Hono } from 'hono';
import { linesOfAccount, personByNumber } from '../model';
import type { Account } from '../records/people';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { callingAgent, type World } from '../world';

/** How agents find customers, whoever they act for at the moment. */
export const customerOverviewServices = (world: World) => {
  const peopleOf = ({ customerId }: Account) =>
    world.model.people.filter((person) => person.customerId === customerId);

  // The keys are the query parameters that are understood, and also what is reported as missing
  // when there are none.
  const SEARCHES: Record<string, (account: Account, wanted: string) => boolean> = {
    accountId: ({ id }, wanted) => id === wanted,
    customerId: ({ customerId }, wanted) => customerId === wanted,
    // Ended numbers are searched even without includeArchived, so an active account can be found
    // by a number that its rows do not list.
    msisdn: ({ id }, wanted) =>
      [...world.model.lines, ...world.model.terminatedNumbers].some(
        (number) => number.msisdn === wanted && number.accountId === id,
      ),
    idNumber: (account, wanted) => peopleOf(account).some(({ identity }) => identity.id === wanted),
    name: (account, wanted) =>
      peopleOf(account).some(({ name }) => name.toLowerCase().includes(wanted.toLowerCase())),
  };

  const entriesOf = (account: Account, isWithArchive: boolean) => {
    const { id: accountId, name, customerId, isTerminated } = account;
    const entry = { accountId, name, customerId, status: isTerminated ? 'terminated' : 'active' };
    const lines = linesOfAccount(world.model, accountId);
    const ended = isWithArchive
      ? world.model.terminatedNumbers.filter((number) => number.accountId === accountId)
      : [];
    // The account has a row of its own before those of its numbers: two lines and one ended number
    // give four rows with the archive and three without.
    return [
      entry,
      ...lines.map(({ msisdn, alias }) => ({ ...entry, msisdn, alias })),
      ...ended.map(({ msisdn, idNumber }) => ({ ...entry, msisdn, nationalId: idNumber })),
    ];
  };

  return new Hono()
    .get('/customerthreesixty', (c) => {
      callingAgent(world, c);
      // includeArchived is taken out because it widens a search but is none by itself; sent alone
      // it is refused. A parameter that SEARCHES does not know matches no account, so the result
      // is empty.
      const { includeArchived, ...wanted } = c.req.query();
      const searches = Object.entries(wanted);
      if (searches.length === 0) return refuseMissing(Object.keys(SEARCHES));
      return c.json(
        world.model.accounts
          .filter(({ isTerminated }) => !isTerminated || includeArchived === 'true')
          .filter((account) => searches.every(([key, value]) => SEARCHES[key]?.(account, value)))
          .flatMap((account) => entriesOf(account, includeArchived === 'true')),
      );
    })

    .get('/customer/validation', (c) => {
      callingAgent(world, c);
      const { phoneNumber = '', nationalId } = c.req.query();
      const person = personByNumber(world.model, phoneNumber) ?? refuseUnknown('Customer');
      return person.identity.id === nationalId
        ? c.json({})
        : refuse(400, { errorCode: '1201', errorMessage: 'The document has another number' });
    });
};
