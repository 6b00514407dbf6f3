/*
 * Lists the barring services of a line and changes them in two steps. Validate turns the requested
 * features into changes, sends a code and parks the work as a closure under a new shopping cart
 * id. Submit passes that id and the code to confirmWithCode, and until then the line stays as it
 * was.
 */
import { randomUUID } from 'node:crypto';
import { Hono, type Context } from 'hono';
import { lineByNumber, mayReadLine } from '../model';
import type { Line } from '../records/people';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { callerOf, confirmWithCode, type World } from '../world';

const BARRINGS: Record<string, string> = { voice: 'SRV1110006554', sms: 'SRV1110006555' };

type ValidationRequest = {
  feature?: {
    id: string;
    featureCharacteristic?: { value?: { incomingBarring?: string; offerInstanceId?: string }[] }[];
  }[];
};

type SubmitRequest = {
  otp?: { code?: string; transactionId?: string };
  shoppingCartId?: string;
};

/** What bars the calls and messages of a line. */
export const lineServices = (world: World) => {
  // Permission comes before existence: a number that the caller may not read gives 403, and only a
  // permitted one without a line ends as unknown.
  const lineAskedFor = (c: Context): Line => {
    const msisdn = c.req.param('msisdn') ?? '';
    if (!mayReadLine(world.model, callerOf(world, c), msisdn))
      refuse(403, { errorCode: '403', errorMessage: "The line is not the caller's" });
    return lineByNumber(world.model, msisdn) ?? refuseUnknown('Line');
  };

  return new Hono()
    .get('/subscription/:msisdn/products', (c) => {
      const { services = [] } = lineAskedFor(c);
      return c.json({
        products: services.map(({ id, offerId, listType, countries, numbers }) => ({
          id,
          name: offerId,
          category: 'BARRING',
          listType,
          countryList: countries,
          phoneNumberList: numbers,
        })),
      });
    })

    .post('/subscriptions/:msisdn/service/validate', async (c) => {
      const line = lineAskedFor(c);
      const { feature = [] } = await c.req.json<ValidationRequest>();
      if (feature.length === 0) return refuseMissing(['feature']);
      const changes = feature.map(({ id, featureCharacteristic }) => {
        const { incomingBarring, offerInstanceId } = featureCharacteristic?.[0]?.value?.[0] ?? {};
        // The whole list is translated before a code is sent, so one unknown feature id refuses
        // the request with nothing parked.
        const offerId = BARRINGS[id] ?? refuseUnknown('Feature');
        return { offerId, isOn: incomingBarring === 'enabled', offerInstanceId };
      });
      const shoppingCartId = randomUUID();
      const { transactionId } = world.codes.send('callControl', line.msisdn);
      // The closure reads the services when it runs, not now, so what changes between the two
      // steps is kept. With services A and B and instance id A, switching on leaves B plus a new
      // instance, and switching off leaves B alone.
      world.waitingForCode.set(shoppingCartId, () => {
        for (const { offerId, isOn, offerInstanceId } of changes) {
          const others = (line.services ?? []).filter(({ id }) => id !== offerInstanceId);
          line.services = isOn ? [...others, { id: `INS-${randomUUID()}`, offerId }] : others;
        }
      });
      return c.json({ otp: { transactionId }, shoppingCartId });
    })

    .post('/subscriptions/:msisdn/service/submit', async (c) => {
      // Called for its refusals alone: the line must be the caller's before the code is looked at.
      lineAskedFor(c);
      const { otp, shoppingCartId = '' } = await c.req.json<SubmitRequest>();
      confirmWithCode(world, 'callControl', shoppingCartId, otp);
      return c.json({ status: 'Success' });
    });
};
