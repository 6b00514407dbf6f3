/*
 * Opens and closes accounts and moves a line from one account to another. A move needs a right to
 * the target first: either POST /accounts opens one for the same customer, or validate-join sends
 * a code to a number in the target and submit-join redeems it. The PATCH route then checks that
 * right and the open registration order, and carries out the move. Between these calls the state
 * is kept in the model, in the joins and in openedFor of the new account.
 */
import { Hono } from 'hono';
import { addAccount, checkJoin, checkRoom, countRegisteredLines } from '../accountLines';
import { leaveAccount } from '../belongings';
import {
  findRegistrationOrder,
  lineByNumber,
  linesOfAccount,
  personByNumber,
  noteRegistration,
} from '../model';
import type { Line, Person } from '../records/people';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { callerOf, callersAccount, callingAgent, type World } from '../world';

type JoinRequest = {
  /**
   * Not read by the routes below, which take the caller's own line as the source.
   */
  source?: { phoneNumber?: string };
  target?: { phoneNumber?: string };
  otp?: { transactionId?: string; code?: string };
};

/**
 * Of these lists the PATCH route reads the first product of the first account and nothing else.
 */
type RegistrationRequest = {
  accounts?: {
    products?: {
      id?: string;
      relatedEntities?: { id: string; type: string }[];
    }[];
  }[];
};

export const accountRegistrationServices = (world: World) => {
  // Turns the signed-in person into the line that is to move; a person without a line is refused.
  const lineOf = (person: Person) =>
    lineByNumber(world.model, person.msisdn) ?? refuseUnknown('Line');

  const subscriptionStats = (target: Line, source: Line) => [
    {
      lifeCycleStatus: 'active',
      count: countRegisteredLines(world.model, target.accountId, source),
    },
  ];

  return new Hono()
    .post('/accounts/:accountId/terminate', (c) => {
      callingAgent(world, c, 'moveMoney');
      const account = callersAccount(world, c);
      // Checked before the mark is set, so that no line is left in a closed account.
      if (linesOfAccount(world.model, account.id).length > 0)
        return refuse(409, { errorCode: '409', errorMessage: 'The account still has lines' });
      // The account is marked and stays in the model, so it can still be found there.
      account.isTerminated = true;
      return c.json({ status: 'success' });
    })

    .get('/accounts', (c) => {
      callerOf(world, c);
      const msisdn = c.req.query('msisdn') ?? refuseMissing(['msisdn']);
      const { id, accountId } = lineByNumber(world.model, msisdn) ?? refuseUnknown('Account');
      const isToBeRegistered = personByNumber(world.model, msisdn)?.status === 'created';
      // A line not registered yet still belongs to its old account, so the one opened for it is
      // looked up by the mark that POST /accounts leaves.
      const opened = world.model.accounts.find(({ openedFor }) => openedFor === id);
      // Falls back to the line's present account if the person is registered already or no account
      // was opened.
      return c.json({ id: (isToBeRegistered && opened?.id) || accountId, product: [{ id }] });
    })

    .post('/accounts', async (c) => {
      const caller = callerOf(world, c);
      const { name } = await c.req.json<{ name?: string }>();
      if (name === undefined) return refuseMissing(['name']);
      const account = addAccount(world.model, name, caller.customerId);
      account.openedFor = lineOf(caller).id;
      return c.json({ id: account.id }, 201);
    })

    .post('/accounts/subscriptions/validate-join', async (c) => {
      const source = lineOf(callerOf(world, c));
      const { target } = await c.req.json<JoinRequest>();
      const number = target?.phoneNumber ?? refuseMissing(['target.phoneNumber']);
      const line = checkJoin(world.model, source, number);
      const stats = { subscriptionStats: subscriptionStats(line, source) };
      // The number asked for is the caller's own line, so there is nobody else whose consent a
      // code could prove.
      if (line === source) return c.json({ target: stats });
      // The code goes to the number in the target account and not to the caller, so its holder has
      // to pass it on.
      const { transactionId, expiresIn } = world.codes.send('join', number);
      return c.json({ otp: { transactionId, otpExpiresIn: expiresIn }, target: stats });
    })

    .post('/accounts/subscriptions/submit-join', async (c) => {
      const source = lineOf(callerOf(world, c));
      const { otp } = await c.req.json<JoinRequest>();
      // Redeeming gives back the number that the code was sent to. The target is therefore taken
      // from there, and a caller cannot name a different one in this second step.
      const number = world.codes.redeem('join', otp?.transactionId ?? '', otp?.code ?? '');
      // Checked again because the model may have changed since the code was sent.
      const { accountId } = checkJoin(world.model, source, number);
      // This notes the consent and no more: the line stays where it is until the PATCH below.
      world.model.joins.push({ lineId: source.id, accountId });
      const account = world.model.accounts.find(({ id }) => id === accountId);
      return c.json({ target: { accountId, customerId: account?.customerId } });
    })

    .patch('/accounts/:accountId', async (c) => {
      const caller = callerOf(world, c);
      const line = lineOf(caller);
      const { accounts, joins } = world.model;
      const account =
        accounts.find(({ id }) => id === c.req.param('accountId')) ?? refuseUnknown('Account');
      const product = (await c.req.json<RegistrationRequest>()).accounts?.[0]?.products?.[0];
      // A missing product and a line that is not the caller's are refused alike, so a user can
      // move no line but their own.
      if (product?.id !== line.id) return refuseMissing(['accounts.products.id']);

      const isOwn = account.customerId === caller.customerId;
      // Both ids have to match: consent given to another line, or for another account, does not
      // count.
      const hasJoined = joins.some(
        (join) => join.lineId === line.id && join.accountId === account.id,
      );
      if (!isOwn && !hasJoined)
        return refuse(403, { errorCode: '403', errorMessage: 'The account has not agreed' });

      const order = findRegistrationOrder(world.model, line.msisdn);
      // The request must name the order that is open for this line, so an outdated id is refused
      // even while another order is open.
      const named = product.relatedEntities?.find(({ type }) => type === 'order')?.id;
      if (!order || order.id !== named)
        return refuse(400, { errorCode: 'APIM-400', errorMessage: 'No open order for this line' });

      // The last check before anything changes. It has to stay above leaveAccount, or a refusal
      // would come after the line had already left.
      checkRoom(world.model, account.id, line);
      leaveAccount(world.model, line, 'moved', {
        moment: world.clock.now().toISOString(),
        account,
      });
      noteRegistration(order, line);
      // From here on GET /accounts no longer looks for an account opened for this line and answers
      // with the one it belongs to.
      caller.status = 'active';
      caller.contactType = 'Registered Contact';
      return c.json({ id: account.id });
    });
};
