import { fetchAccountsByMsisdn } from '../foundation/calls/account';
import type { ApiResponse } from '../foundation/requests/apiResponse';
import { carryOut, type Change, findEarlierOutcome } from '../foundation/requests/carryOut';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';

interface LineInAccount {
  msisdn: string;
  /** A number of the account that it goes to; not given for one of its own. */
  destination?: string | undefined;
  /** The account that it leaves: the session may name the next one already. */
  accountId: string;
}

const describeChange = <Data>(
  { msisdn, accountId, destination = 'new' }: LineInAccount,
  send: () => Promise<ApiResponse<Data>>,
): Change<Data | true> => ({
  id: `account/${accountId}/${msisdn}/${destination}`,
  send,
  look: async () => {
    const { id = raise() } = await requireAnswer(fetchAccountsByMsisdn(msisdn));
    return id !== accountId || undefined;
  },
});

/**
 * Takes a line out of the account, once: after a lost answer it is looked up where the line is. Gives
 * that answer, or `true` for a line that was found elsewhere.
 */
export const changeAccount = <Data>(line: LineInAccount, send: () => Promise<ApiResponse<Data>>) =>
  carryOut(describeChange(line, send));

/** What became of a try whose answer was lost, without another one. */
export const findAccountChange = (line: LineInAccount) =>
  findEarlierOutcome(describeChange(line, raise));
