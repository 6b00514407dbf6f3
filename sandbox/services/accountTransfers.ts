import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { addAccount, checkJoin, checkLeaving, joinAccount } from '../accountLines';
import { lineByNumber, mayReadLine, personByNumber } from '../model';
import type { Account, Line } from '../records/people';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { agentOf, callerOf, confirmWithCode, type World } from '../world';

type TransferRequest = {
  source?: { phoneNumber?: string; accountNewAdmin?: string };
  target?: { accountType?: string; phoneNumber?: string };
};

export const accountTransferServices = (world: World) => {
  const move = (line: Line, account: Account, newAdmin?: string) => {
    const successor = newAdmin && personByNumber(world.model, newAdmin);
    if (successor) successor.group = '/admin';
    joinAccount(world.model, line, account);
  };

  return new Hono()
    .post('/accounts/subscriptions/transfer', async (c) => {
      const caller = callerOf(world, c);
      const { source = {}, target = {} } = await c.req.json<TransferRequest>();
      const { phoneNumber = '', accountNewAdmin } = source;
      const line = lineByNumber(world.model, phoneNumber) ?? refuseUnknown('Line');
      if (!mayReadLine(world.model, caller, phoneNumber))
        refuse(403, { errorCode: '403', errorMessage: "The line is not the caller's" });
      const isNew = target.accountType === 'new';
      const stay = checkLeaving(world.model, world.clock.now(), line, accountNewAdmin);
      if (isNew) {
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
      world.waitingForCode.set(shoppingCartId, () => {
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
