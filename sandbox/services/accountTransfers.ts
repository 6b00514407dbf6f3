/*
 * Moves a line from its account to a new one or to the account of another number. Both ways first
 * look the line up for the caller and check that it may leave, then end in the shared move. A new
 * account, or an agent's call, moves the line at once. Otherwise a code goes to the target number
 * and the move waits in world.waitingForCode under a cart id, which the submit route hands to
 * confirmWithCode.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { addAccount, checkJoin, checkLeaving } from '../accountLines';
import { leaveAccount } from '../belongings';
import { lineByNumber, mayReadLine } from '../model';
import type { Account, Line, Person } from '../records/people';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { agentOf, callerOf, confirmWithCode, type World } from '../world';

type TransferRequest = {
  source?: { phoneNumber?: string; accountNewAdmin?: string };
  target?: { accountType?: string; phoneNumber?: string };
};

export const accountTransferServices = (world: World) => {
  const findLine = (caller: Person, msisdn: string) => {
    // The lines after this use the result without a test, so a refusal has to throw and not
    // return.
    const line = lineByNumber(world.model, msisdn) ?? refuseUnknown('Line');
    if (!mayReadLine(world.model, caller, msisdn))
      refuse(403, { errorCode: '403', errorMessage: "The line is not the caller's" });
    return line;
  };

  const move = (line: Line, account: Account, successor?: string) => {
    const moment = world.clock.now().toISOString();
    leaveAccount(world.model, line, 'moved', { moment, account, successor });
  };

  return new Hono()
    .post('/accounts/subscriptions/transfer', async (c) => {
      const caller = callerOf(world, c);
      const { source = {}, target = {} } = await c.req.json<TransferRequest>();
      const { phoneNumber = '', accountNewAdmin } = source;
      const line = findLine(caller, phoneNumber);
      const isNew = target.accountType === 'new';
      // This stands before the branch, so the rules for leaving hold for a new account and for an
      // existing one alike.
      const stay = checkLeaving(world.model, world.clock.now(), line, accountNewAdmin);
      if (isNew) {
        // An empty list is refused before addAccount runs, so a refused call leaves no unused
        // account behind.
        if (stay.length === 0)
          refuse(400, { errorCode: 'ACM-E013', errorMessage: 'The account has no other line' });
        move(line, addAccount(world.model, '', caller.customerId), accountNewAdmin);
        return c.json({ status: 'Success' });
      }

      const number = target.phoneNumber ?? refuseMissing(['target.phoneNumber']);
      const { accountId } = checkJoin(world.model, line, number);
      const account = world.model.accounts.find(({ id }) => id === accountId);
      // For an agent nobody has to agree by a code.
      if (account && agentOf(world, c)) {
        move(line, account, accountNewAdmin);
        return c.json({ status: 'Success' });
      }
      const shoppingCartId = randomUUID();
      // Who takes the line agrees by telling the code.
      const { transactionId } = world.codes.send('transfer', number);
      // Nothing has moved when this request is answered. The callback keeps the caller, the
      // numbers and the successor, since the submit request brings only the code and the cart id.
      world.waitingForCode.set(shoppingCartId, () => {
        // It may have gone meanwhile, or others have come.
        checkJoin(world.model, findLine(caller, phoneNumber), number);
        if (account) move(line, account, accountNewAdmin);
      });
      return c.json({ otp: { transactionId }, shoppingCartId });
    })

    .post('/accounts/subscriptions/transfer/:cartId/submit', async (c) => {
      callerOf(world, c);
      const { otp } = await c.req.json<{ otp?: { code?: string; transactionId?: string } }>();
      confirmWithCode(world, 'transfer', c.req.param('cartId'), otp);
      return c.json({ status: 'Success' });
    });
};
