/*
 * Plays two ways of proving who someone is, both writing to the shared world. On the approval path
 * a POST returns a transaction id and a number to pick, and the caller then repeats the GET with
 * that id until it gets a token or a 400 for a refusal. The session path records a login with its
 * return address and hands back a session id.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import type { getNafathAuthRequest } from 'tavro_library';
import { askForApproval } from '../approvals';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import type { World } from '../world';

const SECONDS_TO_NEXT_QUESTION = '3';

export const governmentAuthServices = (world: World) =>
  new Hono()
    .post('/identityAuthorization', async (c) => {
      const { id, characteristic } =
        await c.req.json<Partial<ReturnType<typeof getNafathAuthRequest>>>();
      // Characteristics come as a list of name and value pairs. A missing list, name or value
      // reads as undefined, and an empty value is refused below like a missing one.
      const read = (wanted: string) => characteristic?.find(({ name }) => name === wanted)?.value;
      if (!id || !read('sourceTransactionId') || !read('service'))
        return refuseMissing(['id', 'sourceTransactionId', 'service']);
      // The order id is optional, but one that is sent has to belong to an order of the model.
      const orderId = read('deliveryOrderId');
      if (orderId && !world.model.orders.some((order) => order.id === orderId))
        refuse(400, {
          errorCode: '202',
          referenceError: '004',
          errorMessage: 'The order waits for no approval',
        });
      const { transactionId, numberToPick } = askForApproval(world, id);
      return c.json({ transactionId, verificationCode: numberToPick });
    })

    .get('/identityAuthorization', (c) => {
      const { state, token } =
        world.model.identityChecks.find(
          ({ transactionId }) => transactionId === c.req.query('transactionId'),
        ) ?? refuseUnknown('Approval');
      if (state === 'rejected')
        refuse(400, { errorCode: '400', errorMessage: 'The person has refused' });
      // Without a token the reply is still a success, so the header tells the caller to wait three
      // seconds before asking again.
      if (!token) c.header('retry-after', SECONDS_TO_NEXT_QUESTION);
      return c.json({ iamAppToken: token });
    })

    .post('/session', async (c) => {
      const { customerIdNumber, Msisdn, callbackurl } =
        await c.req.json<Partial<Record<'customerIdNumber' | 'Msisdn' | 'callbackurl', string>>>();
      if (!customerIdNumber || !Msisdn || !callbackurl)
        return refuseMissing(['customerIdNumber', 'Msisdn', 'callbackurl']);
      const sessionId = randomUUID();
      world.model.identityLogins.push({
        sessionId,
        idNumber: customerIdNumber,
        returnsTo: callbackurl,
      });
      return c.json({
        createSessionResponse: { createSession_output: { sessionId, status: { status: 'OK' } } },
      });
    });
