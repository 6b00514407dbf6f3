import { EventEmitter } from 'node:events';
import type { Context } from 'hono';
import { FEATURE_FLAG_KEYS } from 'tavro_library';
import { createClock, type Clock } from './clock';
import { createCodeDesk, type CodeDesk, type CodePurpose } from './codes';
import { cartById, createModel, lineByNumber, mayReadLine } from './model';
import type { Agent, AgentRight } from './records/agents';
import type { Model } from './records/model';
import type { Person } from './records/people';
import { refuse, refuseMissing, refuseUnknown } from './refusal';
import { OFF_AT_FIRST } from './seed/flags';
import { createTokenDesk, type TokenDesk } from './tokens';
import { addOfferedLines } from './transfers';

/** A call as it was received; the answer's status is there once it was given. */
export type ReceivedCall = {
  method: string;
  path: string;
  query: string;
  headers: Record<string, string>;
  body: unknown;
  status?: number;
};

export type Fault = {
  method?: string;
  path: string;
  status?: number;
  body?: unknown;
  headers?: Record<string, string>;
  /** The call does its work all the same; only its answer is this one. */
  isCarriedOut?: boolean;
  delay?: number;
  times?: number;
};

/** What a reset brings back to its beginning. */
type State = {
  model: Model;
  codes: CodeDesk;
  tokens: TokenDesk;
  flags: Record<string, boolean>;
  /** Gives new tokens with every good answer, not only when they are asked for. */
  newTokensAlways: boolean;
  /** Payments that wait for the bank's customer, by their ids: takes the answer, gives where to lead then. */
  atTheBank: Map<string, (isApproved: boolean) => string | undefined>;
  /** Changes that wait for a code, by their carts. */
  waitingForCode: Map<string, () => void>;
  /** Let their owners into the live chat under their names. */
  chatTokens: Set<string>;
  /** What users of the social network have agreed to, by the codes given for it. */
  socialConsents: Map<string, { challenge: string; redirectUri: string }>;
  calls: ReceivedCall[];
  faults: Fault[];
};

export type SentPush = {
  token: string;
  data: Record<string, string>;
  /** The user has tapped it; else it only arrives. */
  isTapped?: boolean;
};

/** What page and tests can listen to: what is sent to a number, to a person or to a device. */
type Events = {
  code: [{ msisdn: string; code: string }];
  approval: [{ idNumber: string; numberToPick: string }];
  push: [SentPush];
};

export type World = State & {
  clock: Clock;
  events: EventEmitter<Events>;
  reset: () => void;
};

const flagsAtFirst = () => {
  const off: string[] = OFF_AT_FIRST.map((name) => FEATURE_FLAG_KEYS[name]);
  return Object.fromEntries(
    Object.values(FEATURE_FLAG_KEYS).map((key) => [key, !off.includes(key)]),
  );
};

export const createWorld = (): World => {
  const clock = createClock();
  const events = new EventEmitter<Events>().setMaxListeners(0);
  const freshState = (): State => ({
    model: addOfferedLines(createModel(clock.now()), clock.now()),
    codes: createCodeDesk(clock, (msisdn, code) => events.emit('code', { msisdn, code })),
    tokens: createTokenDesk(clock),
    flags: flagsAtFirst(),
    newTokensAlways: false,
    atTheBank: new Map(),
    waitingForCode: new Map(),
    chatTokens: new Set(),
    socialConsents: new Map(),
    calls: [],
    faults: [],
  });
  const world: World = {
    ...freshState(),
    clock,
    events,
    reset: () => {
      clock.reset();
      Object.assign(world, freshState());
    },
  };
  return world;
};

export const visitorOf = (world: World, c: Context): Person | undefined =>
  world.tokens.ownerOf(world.model, c.req.header('Authorization') ?? '');

export const refuseSession = () =>
  refuse(401, { errorCode: '401', errorMessage: 'The session has ended or never began' });

/** The person whose token came with the call; without one the call is refused. */
export const callerOf = (world: World, c: Context): Person =>
  visitorOf(world, c) ?? refuseSession();

export const agentOf = (world: World, c: Context): Agent | undefined =>
  world.tokens.agentOf(c.req.header('Authorization') ?? '');

/** The agent who calls, also in a customer's place; nobody else may, nor one without the right. */
export const callingAgent = (world: World, c: Context, right?: AgentRight): Agent => {
  const agent = agentOf(world, c);
  if (!agent) return refuse(401, { errorCode: '401', errorMessage: 'No agent is signed in' });
  if (right && !agent.rights.includes(right))
    return refuse(403, { errorCode: '403', errorMessage: `The agent lacks the right: ${right}` });
  return agent;
};

/** In which language whoever calls wants the names of things. */
export const languageOf = (c: Context) =>
  c.req.header('Accept-Language')?.startsWith('ar') ? 'ar' : 'en';

/** The account in the address, which must exist and be the caller's own; agents see them all. */
export const callersAccount = (world: World, c: Context) => {
  const agent = agentOf(world, c);
  const caller = agent ? undefined : callerOf(world, c);
  const id = c.req.param('accountId');
  const account = world.model.accounts.find((each) => each.id === id) ?? refuseUnknown('Account');
  if (caller && lineByNumber(world.model, caller.msisdn)?.accountId !== account.id)
    refuse(403, { errorCode: '403', errorMessage: "This account is not the caller's" });
  return account;
};

/** The number that the query asks about, once the caller may read what belongs to it. */
export const numberAskedFor = (world: World, c: Context) => {
  const caller = callerOf(world, c);
  const msisdn = c.req.query('phoneNumber') ?? refuseMissing(['phoneNumber']);
  if (!mayReadLine(world.model, caller, msisdn))
    refuse(403, { errorCode: '403', errorMessage: "The line is not the caller's" });
  return msisdn;
};

/** Makes the change of a cart, once, when the code for it is right. */
export const confirmWithCode = (
  world: World,
  purpose: CodePurpose,
  cartId: string,
  { code = '', transactionId = '' }: { code?: string; transactionId?: string } = {},
) => {
  const change = world.waitingForCode.get(cartId) ?? refuseUnknown('Cart');
  world.codes.redeem(purpose, transactionId, code);
  world.waitingForCode.delete(cartId);
  change();
};

/** A product that the account has or had. */
export const findProduct = (world: World, accountId: string, id: string | undefined) =>
  world.model.products.find((each) => each.id === id && each.accountId === accountId) ??
  refuseUnknown('Product');

/** A cart of the caller's own, or a guest's; agents see them all. */
export const findCart = (world: World, c: Context, id: string) => {
  const cart = cartById(world.model, id) ?? refuseUnknown('Cart');
  if (cart.owner && cart.owner.id !== visitorOf(world, c)?.ssoId && !agentOf(world, c))
    refuse(403, { errorCode: '403', errorMessage: "The cart is somebody else's" });
  return cart;
};

/** New tokens travel in the headers of an answer, whatever the call was. */
export const giveNewTokens = (world: World, c: Context) => {
  const [person, agent] = [visitorOf(world, c), agentOf(world, c)];
  if (person) {
    const { token, auth } = world.tokens.issue(world.model, person, agent);
    c.header('newlightweighttoken', token);
    // Who acts for a customer keeps the counterpart of their own.
    if (!agent) c.header('authenticationtoken', auth);
  } else if (agent) c.header('newlightweighttoken', world.tokens.issueForAgent(agent).token);
};
