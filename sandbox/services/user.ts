/*
 * Signs customers and agents in by code, and serves what rests on a known identity, such as naming
 * an admin or acting for a customer. Signing in takes two calls to one address: the first sends a
 * code and returns its transaction id as temporaryToken, the second brings both back for tokens.
 * Those codes are sent and redeemed as 'login', while /otp uses 'journey' for codes of other
 * steps. A known device remembers the number that a customer last signed in with on it.
 */
import { Hono, type Context } from 'hono';
import { isVouchedFor } from '../approvals';
import { makeAdmin } from '../belongings';
import { mayReadLine, personByNumber, personBySsoId } from '../model';
import type { Person } from '../records/people';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { agents } from '../seed/agents';
import { agentOf, callerOf, callingAgent, type World } from '../world';

type Credentials = {
  email?: string;
  password?: string;
  msisdn?: string;
  otp?: string;
  temporaryToken?: string;
  otpTransactionId?: string;
};

/** Numbers of those who sell at the door, without what stands before them. */
const AGENTS = ['555000001', '555000002'];

export const userServices = (world: World) => {
  // A missing or unknown device-key gives undefined; the sign-in then still succeeds, but no
  // device remembers it.
  const deviceOf = (c: Context) =>
    world.model.devices.find(({ id }) => id === c.req.header('device-key'));

  const signIn = (c: Context, person: Person) => {
    const device = deviceOf(c);
    if (device) device.msisdn = person.msisdn;
    const { token, auth } = world.tokens.issue(world.model, person);
    return c.json({ authorization: { token }, authenticationToken: auth });
  };

  // A deleted person counts as unknown. Callers use the result as a person without checking it, so
  // a refusal has to end the request here.
  const personWith = (msisdn: string) => {
    const person = personByNumber(world.model, msisdn);
    return person && person.status !== 'deleted' ? person : refuseUnknown('Number');
  };

  /** Who has proven any number in a checkout can order with it. */
  const addGuest = (msisdn: string) => {
    // The ssoId is built from the number, so 555000009 gets sso-555000009.
    const guest: Person = {
      ssoId: `sso-${msisdn}`,
      msisdn,
      customerId: '',
      name: 'Guest',
      userType: 'guest',
      status: 'active',
      group: '/initial',
      contactType: 'Subscriber Contact',
      birthDate: '',
      identity: { id: '', type: '1', nationality: '' },
      about: 'Came by a checkout',
    };
    // A token names its owner by ssoId, so the guest must be among the people before the token can
    // lead back to anyone.
    world.model.people.push(guest);
    return guest;
  };

  /** Agents sign in at the same address as customers. */
  const askAgentForCode = (c: Context, { email, password }: Credentials) => {
    // A wrong channel, address or password gets the same answer, which therefore doesn't tell
    // which of them failed.
    const agent = agents.find((each) => each.email === email && each.password === password);
    if (c.req.header('channel') !== 'care' || !agent)
      return refuse(401, { errorCode: '401', errorMessage: 'Unknown address or wrong password' });
    const { transactionId, expiresIn } = world.codes.send('login', agent.msisdn);
    return c.json({ temporaryToken: transactionId, otpExpiresIn: expiresIn });
  };

  const signInWithCode = (c: Context, transactionId: string, otp: string) => {
    // The number comes from the redeemed code, so the second call need not name it. Agents are
    // looked up first: a number that is both an agent's and a customer's signs in as the agent,
    // and no device is updated.
    const msisdn = world.codes.redeem('login', transactionId, otp);
    const agent = agents.find((each) => each.msisdn === msisdn);
    if (!agent) return signIn(c, personWith(msisdn));
    const { token, auth } = world.tokens.issueForAgent(agent);
    return c.json({ authorization: { token }, authenticationToken: auth });
  };

  return new Hono()
    .post('/users/authenticate', async (c) => {
      const credentials = await c.req.json<Credentials>();
      const { msisdn, otp, temporaryToken, otpTransactionId } = credentials;
      // The second step has to be tried first: a request that also carried an email or a number
      // would otherwise be sent a new code instead of being signed in.
      if (otp && temporaryToken) return signInWithCode(c, temporaryToken, otp);
      if (credentials.email) return askAgentForCode(c, credentials);
      if (!msisdn) return refuseMissing(['msisdn']);

      // Here a code was checked beforehand, so none is sent. The transaction must fit the number,
      // and a number that nobody has becomes a guest.
      if (otpTransactionId)
        return world.codes.claimRedeemed(otpTransactionId, msisdn)
          ? signIn(c, personByNumber(world.model, msisdn) ?? addGuest(msisdn))
          : refuse(400, { errorCode: '400', errorMessage: 'No code was checked for this number' });

      const person = personWith(msisdn);
      // Asked only after the branch for checked codes, which therefore stays open to people who
      // refuse login codes.
      if (person.refusesCodes)
        return refuse(403, {
          errorCode: '403',
          errorMessage: 'The number uses the guest programme',
        });
      const { transactionId, expiresIn } = world.codes.send('login', msisdn);
      return c.json({ temporaryToken: transactionId, otpExpiresIn: expiresIn });
    })

    .patch('/users/:id', async (c) => {
      const caller = callerOf(world, c);
      const id = c.req.param('id');
      // The path may hold an ssoId or a number; the ssoId is tried first, and only when both fail
      // is the request refused.
      const user = personBySsoId(world.model, id) ?? personWith(id);
      const { groups } = await c.req.json<{ groups?: string[] }>();
      if (groups?.[0] !== '/admin') return refuseMissing(['groups']);
      if (caller.group !== '/admin' || !mayReadLine(world.model, caller, user.msisdn))
        return refuse(403, { errorCode: '403', errorMessage: 'Only an admin can name another' });
      makeAdmin(world.model, user);
      return c.json({ status: 'Success' });
    })

    .post('/otp', async (c) => {
      const body = await c.req.json<{
        msisdn?: string;
        email?: string;
        otp?: string;
        otpTransactionId?: string;
      }>();
      if (c.req.query('action') === 'submit') {
        world.codes.redeem('journey', body.otpTransactionId ?? '', body.otp ?? '');
        return c.json({ status: 'Success' });
      }
      // The number wins when both are given, and the email is then ignored.
      const receiver = body.msisdn ?? body.email;
      if (typeof receiver !== 'string') return refuseMissing(['msisdn']);
      const { transactionId, expiresIn } = world.codes.send('journey', receiver);
      return c.json({ otpTransactionId: transactionId, otpExpiresIn: expiresIn });
    })

    .get('/referral/validation', (c) => {
      const code = c.req.query('value') ?? refuseMissing(['value']);
      // Only the ending is compared, so both 0555000001 and 966555000001 count as 555000001.
      const isAgent = AGENTS.some((number) => code.endsWith(number));
      return isAgent ? c.json({ status: 'Success' }) : refuseUnknown('Agent');
    })

    .patch('/validateBiometricData', async (c) => {
      callingAgent(world, c);
      const proof = await c.req.json<{
        customerIdNumber?: string;
        iamAppToken?: string;
        msisdn?: string;
      }>();
      // The identity on record must match twice: in the approval behind the app's token, and in
      // the number that the agent sent.
      const person = personWith(proof.msisdn ?? refuseMissing(['msisdn']));
      return isVouchedFor(world.model, proof.iamAppToken, person.identity.id) &&
        person.identity.id === proof.customerIdNumber
        ? c.json({ status: 'success' })
        : refuse(400, { errorCode: '400', errorMessage: 'The customer has not approved' });
    })

    .post('/users/impersonate', async (c) => {
      const agent = callingAgent(world, c, 'actForCustomers');
      const { msisdn } = await c.req.json<{ msisdn?: string }>();
      const person = personWith(msisdn ?? refuseMissing(['msisdn']));
      // Passing the agent adds an agentId to the customer's claims, so the token acts as the
      // customer and still tells which agent uses it.
      return c.json({ token: world.tokens.issue(world.model, person, agent).token });
    })

    .delete('/users/session', (c) => {
      // The number must be read before signOut, because a signed-out token no longer leads to
      // anybody.
      const msisdn = agentOf(world, c)?.msisdn ?? callerOf(world, c).msisdn;
      world.tokens.signOut(c.req.header('Authorization') ?? '');
      // Somebody else may have signed in on the phone since.
      const device = deviceOf(c);
      if (device?.msisdn === msisdn) delete device.msisdn;
      return c.body(null, 204);
    });
};
