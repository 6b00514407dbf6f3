import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import type { SavedAddress } from 'tavro_library';
import { checkIdentity } from '../checkout/checkIdentity';
import { mayReadLine, personByNumber, personBySsoId } from '../model';
import { checkPortIn } from '../numbers';
import type { Address, Person } from '../records/people';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { registeredHome } from '../seed/addresses';
import { callerOf, type World } from '../world';

type AddressChange = { id?: string; contactMedium?: Partial<SavedAddress> };

const refuseStranger = () =>
  refuse(403, { errorCode: '403', errorMessage: 'The contact is somebody else' });

export const customerServices = (world: World) => {
  /** Everyone has a contact of their own, and those who look after an account its lines' too. */
  const isReadableBy = (caller: Person, ssoId: string) => {
    const owner = world.model.people.find((person) => person.ssoId === ssoId);
    return owner !== undefined && mayReadLine(world.model, caller, owner.msisdn);
  };

  const preferOnly = (preferred: Address) => {
    if (!preferred.preferred) return;
    for (const address of world.model.addresses)
      if (address.ssoId === preferred.ssoId) address.preferred = address === preferred;
  };

  return new Hono()
    .get('/contact/:ssoId', (c) => {
      const { ssoId, name, email, msisdn, contactType } = callerOf(world, c);
      if (c.req.param('ssoId') !== ssoId) return refuseStranger();
      return c.json({ id: ssoId, name, email, phoneNumber: msisdn, contactType });
    })

    .get('/contact/:ssoId/address', (c) => {
      const ssoId = c.req.param('ssoId');
      if (!isReadableBy(callerOf(world, c), ssoId)) return refuseStranger();
      const own = world.model.addresses.filter((address) => address.ssoId === ssoId);
      return c.json({ contactMedium: own.map(({ ssoId: _, ...medium }) => medium) });
    })

    .post('/address', async (c) => {
      const { id: ssoId, contactMedium } = await c.req.json<AddressChange>();
      if (!ssoId || !contactMedium?.characteristic) return refuseMissing(['id', 'contactMedium']);
      if (!isReadableBy(callerOf(world, c), ssoId)) return refuseStranger();
      const id = `ADR-${randomUUID().slice(0, 8)}`;
      const { characteristic } = contactMedium;
      const address = { preferred: false, ...contactMedium, characteristic, id, ssoId };
      preferOnly(address);
      world.model.addresses.unshift(address);
      return c.json({ id });
    })

    .get('/address', (c) => {
      // The register of the state, unlike the other calls of this path.
      const { id = '', birthDate = '', language } = c.req.query();
      checkIdentity(world.model, { id, birthDate: birthDate.split('-').reverse().join('-') });
      const isKnown = world.model.people.some(({ identity }) => identity.id === id);
      if (!isKnown) return refuseUnknown('Person');
      return c.json({ address: [registeredHome(language === 'A' ? 'ar' : 'en')] });
    })

    .patch('/address', async (c) => {
      const { id: ssoId, contactMedium } = await c.req.json<AddressChange>();
      if (!ssoId || !contactMedium?.id || !contactMedium.characteristic)
        return refuseMissing(['id', 'contactMedium']);
      if (!isReadableBy(callerOf(world, c), ssoId)) return refuseStranger();
      const changed = world.model.addresses.find(
        (address) => address.ssoId === ssoId && address.id === contactMedium.id,
      );
      if (!changed) return refuseUnknown('Address');
      Object.assign(changed, contactMedium);
      preferOnly(changed);
      return c.json({});
    })

    .delete('/address/:id', (c) => {
      const { addresses } = world.model;
      const position = addresses.findIndex(({ id }) => id === c.req.param('id'));
      const address = addresses[position] ?? refuseUnknown('Address');
      if (!isReadableBy(callerOf(world, c), address.ssoId)) return refuseStranger();
      addresses.splice(position, 1);
      return c.json({});
    })

    .get('/customer/contacts', (c) => {
      const caller = callerOf(world, c);
      const person = personBySsoId(world.model, c.req.query('ssoId') ?? '');
      if (!person?.email) return refuseUnknown('Contact');
      if (!mayReadLine(world.model, caller, person.msisdn)) return refuseStranger();
      const characteristic = [
        { name: 'email', value: person.email },
        { name: 'phoneNumber', value: person.msisdn },
      ];
      return c.json({ contact: [{ characteristic }] });
    })

    .get('/customer/:msisdn/validate', (c) => {
      callerOf(world, c);
      const person = personByNumber(world.model, c.req.param('msisdn'));
      if (!person || person.identity.id !== c.req.query('id'))
        return refuse(400, { errorCode: '1201', errorMessage: 'The document has another number' });
      return c.json({ id: person.customerId });
    })

    .get('/customer/validate', (c) => {
      const msisdn = c.req.query('msisdn') ?? refuseMissing(['msisdn']);
      if (c.req.query('type') !== 'mnp') return refuseMissing(['type']);
      checkPortIn(world.model, msisdn, c.req.query('operatorId'));
      return c.json({});
    })

    .get('/customer', (c) => {
      callerOf(world, c);
      const number = c.req.query('phoneNumber1') ?? refuseMissing(['phoneNumber1']);
      const person = personByNumber(world.model, number);
      return person?.contactType === 'Registered Contact'
        ? c.json({ id: person.customerId, contactType: person.contactType })
        : refuseUnknown('Customer');
    });
};
