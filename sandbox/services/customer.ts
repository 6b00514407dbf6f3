import { Hono } from 'hono';
import type { SavedAddress } from 'tavro_library';
import { personByNumber } from '../model';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { callerOf, type World } from '../world';

type AddressChange = { id?: string; contactMedium?: Partial<SavedAddress> };

const refuseStranger = () =>
  refuse(403, { errorCode: '403', errorMessage: 'The contact is somebody else' });

export const customerServices = (world: World) =>
  new Hono()
    .get('/contact/:ssoId', (c) => {
      const { ssoId, name, email, msisdn, contactType } = callerOf(world, c);
      if (c.req.param('ssoId') !== ssoId) return refuseStranger();
      return c.json({ id: ssoId, name, email, phoneNumber: msisdn, contactType });
    })

    .get('/contact/:ssoId/address', (c) => {
      const { ssoId } = callerOf(world, c);
      if (c.req.param('ssoId') !== ssoId) return refuseStranger();
      const own = world.model.addresses.filter((address) => address.ssoId === ssoId);
      return c.json({ contactMedium: own.map(({ ssoId: _, ...medium }) => medium) });
    })

    .patch('/address', async (c) => {
      const { ssoId } = callerOf(world, c);
      const { id, contactMedium } = await c.req.json<AddressChange>();
      if (!id || !contactMedium?.id || !contactMedium.characteristic)
        return refuseMissing(['id', 'contactMedium']);
      if (id !== ssoId) return refuseStranger();
      const own = world.model.addresses.filter((address) => address.ssoId === ssoId);
      const changed = own.find((address) => address.id === contactMedium.id);
      if (!changed) return refuseUnknown('Address');
      if (contactMedium.preferred) for (const address of own) address.preferred = false;
      Object.assign(changed, contactMedium);
      return c.json({});
    })

    .get('/customer/:msisdn/validate', (c) => {
      callerOf(world, c);
      const person = personByNumber(world.model, c.req.param('msisdn'));
      if (!person || person.identity.id !== c.req.query('id'))
        return refuse(400, { errorCode: '1201', errorMessage: 'The document has another number' });
      return c.json({ id: person.customerId });
    })

    .get('/customer', (c) => {
      callerOf(world, c);
      const number = c.req.query('phoneNumber1') ?? refuseMissing(['phoneNumber1']);
      const person = personByNumber(world.model, number);
      return person?.contactType === 'Registered Contact'
        ? c.json({ id: person.customerId, contactType: person.contactType })
        : refuseUnknown('Customer');
    });
