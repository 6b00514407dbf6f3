import { Hono } from 'hono';
import { personByNumber } from '../model';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { callerOf, type World } from '../world';

export const customerServices = (world: World) =>
  new Hono()
    .get('/contact/:ssoId', (c) => {
      const { ssoId, name, email, msisdn, contactType } = callerOf(world, c);
      if (c.req.param('ssoId') !== ssoId)
        return refuse(403, { errorCode: '403', errorMessage: 'The contact is somebody else' });
      return c.json({ id: ssoId, name, email, phoneNumber: msisdn, contactType });
    })

    .get('/customer', (c) => {
      callerOf(world, c);
      const number = c.req.query('phoneNumber1') ?? refuseMissing(['phoneNumber1']);
      const person = personByNumber(world.model, number);
      return person?.contactType === 'Registered Contact'
        ? c.json({ id: person.customerId, contactType: person.contactType })
        : refuseUnknown('Customer');
    });
