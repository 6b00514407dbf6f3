/*
 * Serves contacts, addresses, referrals and customer checks from world.model, changing its records
 * in place. Contact and address routes that are given an ssoId find the caller with callerOf and
 * then ask isReadableBy, so a stranger is refused before anything is read out or changed. Contacts
 * pass between two shapes: contactOf turns a stored person into the answer, and changePerson
 * checks what was sent and writes it back. Addresses of all people share one list, in which
 * preferOnly clears the other preferred marks of the same person.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { type CustomerContact, isEmailValid, type SavedAddress } from 'tavro_library';
import {
  changeChannels,
  channelsOf,
  registerChannel,
  type Registration,
  setChannel,
} from '../channels';
import { checkIdentity } from '../checkout/checkIdentity';
import { invitationCodeOf } from '../loyalty';
import { mayReadLine, personByNumber, personBySsoId } from '../model';
import { checkPortIn } from '../numbers';
import type { Address, Person } from '../records/people';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { registeredHome } from '../seed/addresses';
import { FRIENDS_REWARD, OWN_REWARD } from '../seed/loyalty';
import { agentOf, callerOf, numberAskedFor, type World } from '../world';
import { customerOverviewServices } from './customerOverview';

/**
 * The outer id is the ssoId of the person; the id of the address itself is inside contactMedium.
 */
type AddressChange = { id?: string; contactMedium?: Partial<SavedAddress> };

const refuseStranger = () =>
  refuse(403, { errorCode: '403', errorMessage: 'The contact is somebody else' });

const contactOf = (person: Person): CustomerContact => {
  const { ssoId, customerId, name, birthDate, email, msisdn, contactType } = person;
  // The first word is the first name and the rest the last name: 'Anna Maria Berg' gives 'Anna'
  // and 'Maria Berg'. A name of one word leaves the last name empty.
  const [firstName, ...lastNames] = name.split(' ');
  return {
    id: ssoId,
    customerId,
    firstName,
    lastName: lastNames.join(' '),
    contactType,
    name,
    // Day first, as older records have it.
    birthDate: birthDate.split('-').reverse().join('/'),
    contactMedium: {
      characteristic: { emailAddress: email, phoneNumber1: msisdn },
      preferences: channelsOf(person),
    },
  };
};

const refuseValue = (field: string) =>
  refuse(400, { errorCode: 'APIM-400', errorMessage: `Not a ${field}` });

/** The name and the number belong to the line and stay as they are. */
const changePerson = (
  person: Person,
  { birthDate = person.birthDate, contactMedium }: CustomerContact,
  now: Date,
) => {
  // Both forms are accepted, since contactOf sends dates with slashes and apps may send them back:
  // '17/05/1990' becomes '1990-05-17', the form that is stored.
  const date = birthDate.includes('/') ? birthDate.split('/').reverse().join('-') : birthDate;
  // The comparison is negated on purpose of NaN: '1990-13-01' fits the pattern but is an invalid
  // date, for which any comparison is false, so it is refused along with dates to come.
  if (!/^\d{4}-\d\d-\d\d$/.test(date) || !(new Date(date) < now)) return refuseValue('birth date');
  // Checked before anything is written, so a refused change leaves the person as it was. A birth
  // date that is left out keeps its stored value, whereas an email that is left out is stored as
  // undefined.
  const email = contactMedium?.characteristic?.emailAddress;
  if (email && !isEmailValid(email)) return refuseValue('email address');
  changeChannels(person, contactMedium?.preferences ?? []);
  Object.assign(person, { birthDate: date, email });
};

export const customerServices = (world: World) => {
  /** Everyone has a contact of their own, and those who look after an account its lines' too. */
  const isReadableBy = (caller: Person, ssoId: string) => {
    // An unknown ssoId gives false, so it is answered like somebody else's contact.
    const owner = world.model.people.find((person) => person.ssoId === ssoId);
    return owner !== undefined && mayReadLine(world.model, caller, owner.msisdn);
  };

  const preferOnly = (preferred: Address) => {
    // An address that is not preferred leaves the marks of the others alone, so a person may also
    // have no preferred address.
    if (!preferred.preferred) return;
    // Compares by identity, so a stored address must be passed as the very object from the list; a
    // copy would lose the mark on the original as well.
    for (const address of world.model.addresses)
      if (address.ssoId === preferred.ssoId) address.preferred = address === preferred;
  };

  return new Hono()
    .route('/', customerOverviewServices(world))

    .get('/contact/:ssoId', (c) => {
      const ssoId = c.req.param('ssoId');
      if (!isReadableBy(callerOf(world, c), ssoId)) return refuseStranger();
      return c.json(contactOf(personBySsoId(world.model, ssoId) ?? refuseUnknown('Contact')));
    })

    .patch('/contact', async (c) => {
      const { id = refuseMissing(['id']), ...contact } = await c.req.json<CustomerContact>();
      if (!isReadableBy(callerOf(world, c), id)) return refuseStranger();
      const person = personBySsoId(world.model, id) ?? refuseUnknown('Contact');
      // The result of changePerson is not used, so a refusal in it has to leave by throwing, or
      // the route would answer as if the change had been made.
      changePerson(person, contact, world.clock.now());
      return c.json(contactOf(person));
    })

    .patch('/contact/registration', async (c) => {
      const person = callerOf(world, c);
      const body = await c.req.json<Registration>();
      registerChannel({ world, person, body, query: c.req.query() });
      return c.json({ status: 'Success' });
    })

    .patch('/contact/unregister', (c) => {
      // Unregistering is setting the channel of the given type to undefined.
      setChannel(callerOf(world, c), c.req.query('type') ?? '', undefined);
      return c.json({ status: 'Success' });
    })

    .get('/contact/:ssoId/address', (c) => {
      const ssoId = c.req.param('ssoId');
      if (!isReadableBy(callerOf(world, c), ssoId)) return refuseStranger();
      const own = world.model.addresses.filter((address) => address.ssoId === ssoId);
      // The ssoId ties an address to its person in the shared list and is taken off before the
      // answer.
      return c.json({ contactMedium: own.map(({ ssoId: _, ...medium }) => medium) });
    })

    .post('/address', async (c) => {
      const { id: ssoId, contactMedium } = await c.req.json<AddressChange>();
      if (!ssoId || !contactMedium?.characteristic) return refuseMissing(['id', 'contactMedium']);
      if (!isReadableBy(callerOf(world, c), ssoId)) return refuseStranger();
      const id = `ADR-${randomUUID().slice(0, 8)}`;
      const { characteristic } = contactMedium;
      // The order of the spread decides who wins: the body may override preferred, but not the id
      // made here or the ssoId that was checked.
      const address = { preferred: false, ...contactMedium, characteristic, id, ssoId };
      preferOnly(address);
      // New addresses go to the front, so a person's latest one is listed first.
      world.model.addresses.unshift(address);
      return c.json({ id });
    })

    .get('/address', (c) => {
      // The register of the state, unlike the other calls of this path.
      const { id = '', birthDate = '', language } = c.req.query();
      // The date arrives day first with dashes and is turned round for the check: '17-05-1990'
      // becomes '1990-05-17'.
      checkIdentity(world.model, { id, birthDate: birthDate.split('-').reverse().join('-') });
      // The id must belong to a person of the model, yet the address returned depends on the
      // language alone.
      const isKnown = world.model.people.some(({ identity }) => identity.id === id);
      if (!isKnown) return refuseUnknown('Person');
      return c.json({ address: [registeredHome(language === 'A' ? 'ar' : 'en')] });
    })

    .patch('/address', async (c) => {
      const { id: ssoId, contactMedium } = await c.req.json<AddressChange>();
      if (!ssoId || !contactMedium?.id || !contactMedium.characteristic)
        return refuseMissing(['id', 'contactMedium']);
      if (!isReadableBy(callerOf(world, c), ssoId)) return refuseStranger();
      // Matching the person as well as the address id keeps the change to addresses of the ssoId
      // that was checked above.
      const changed = world.model.addresses.find(
        (address) => address.ssoId === ssoId && address.id === contactMedium.id,
      );
      if (!changed) return refuseUnknown('Address');
      // Merges the change, so fields left out keep their values. It has to run before preferOnly,
      // which reads the preferred mark just written.
      Object.assign(changed, contactMedium);
      preferOnly(changed);
      return c.json({});
    })

    .delete('/address/:id', (c) => {
      const { addresses } = world.model;
      // An unknown id gives position -1, where the array holds undefined, so it is refused before
      // splice could remove the last address instead.
      const position = addresses.findIndex(({ id }) => id === c.req.param('id'));
      const address = addresses[position] ?? refuseUnknown('Address');
      // The request names no person, so the right to delete is judged by the owner of the address
      // found.
      if (!isReadableBy(callerOf(world, c), address.ssoId)) return refuseStranger();
      addresses.splice(position, 1);
      return c.json({});
    })

    .get('/referral/:msisdn', (c) => {
      const msisdn = c.req.param('msisdn');
      if (!mayReadLine(world.model, callerOf(world, c), msisdn)) return refuseStranger();
      return c.json({ referralCode: invitationCodeOf(msisdn) });
    })

    .get('/referral', (c) => {
      const msisdn = numberAskedFor(world, c);
      // This route reads 'language' and expects capital 'AR'; anything else gives English rewards.
      const language = c.req.query('language') === 'AR' ? 'ar' : 'en';
      return c.json(
        world.model.referrals
          .filter((referral) => referral.msisdn === msisdn)
          .map(({ friend, invitedAt, acceptedAt }) => ({
            generationDate: invitedAt,
            phoneNumber: friend,
            status: acceptedAt ? 'Activated' : 'Available',
            rewards: [
              { '@type': 'referrer', id: 'POINTS', message: OWN_REWARD[language] },
              { '@type': 'referee', id: 'DATA', message: FRIENDS_REWARD[language] },
            ],
          })),
      );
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
      // An agent passes without being a caller; for anyone else callerOf is run for its check, and
      // its result is not needed.
      if (!agentOf(world, c)) callerOf(world, c);
      const person = personByNumber(world.model, c.req.param('msisdn'));
      // An unknown number and a document that does not match get the same answer.
      if (!person || person.identity.id !== c.req.query('id'))
        return refuse(400, {
          errorCode: '1201',
          nativeCode: 1201,
          errorMessage: 'The document has another number',
        });
      return c.json({ id: person.customerId });
    })

    .get('/customer/validate', (c) => {
      const msisdn = c.req.query('msisdn') ?? refuseMissing(['msisdn']);
      if (c.req.query('type') !== 'mnp') return refuseMissing(['type']);
      // Its result is not used: the empty answer below means that the check let the number pass.
      checkPortIn(world.model, msisdn, c.req.query('operatorId'));
      return c.json({});
    })

    .get('/customer', (c) => {
      callerOf(world, c);
      // A number whose person is not a 'Registered Contact' is answered like an unknown number.
      const number = c.req.query('phoneNumber1') ?? refuseMissing(['phoneNumber1']);
      const person = personByNumber(world.model, number);
      return person?.contactType === 'Registered Contact'
        ? c.json({ id: person.customerId, contactType: person.contactType })
        : refuseUnknown('Customer');
    });
};
