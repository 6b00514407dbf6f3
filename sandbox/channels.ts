/*
 * Keeps the channels a person can be reached by: their defaults, their switches and priorities,
 * and the proof that a newly registered one takes. Changes go through channelsOf, which stores the
 * defaults on the person at the first reading, so that later changes alter the stored entries in
 * place. registerChannel looks the proof up by type, runs it and hands its result to setChannel.
 */
import type { ContactPreference } from 'tavro_library';
import type { Person } from './records/people';
import { refuse, refuseMissing } from './refusal';
import type { World } from './world';

type Channel = ContactPreference['mediumType'];

/** As they are for who has never changed them. */
const firstChannels = ({ msisdn, email }: Person): ContactPreference[] => [
  { mediumType: 'sms', enabled: true, priority: 1, identifier: msisdn },
  { mediumType: 'email', enabled: Boolean(email), priority: 2, identifier: email },
  { mediumType: 'push', enabled: true, priority: 3, identifier: msisdn },
  { mediumType: 'whatsapp', enabled: false, priority: 4 },
  { mediumType: 'twitter', enabled: false, priority: 5 },
];

/** In no order: whoever shows them sorts them by their priority. */
export const channelsOf = (person: Person) => (person.channels ??= firstChannels(person));

/** What a channel is registered under is no part of such a change. */
export const changeChannels = (person: Person, sent: readonly ContactPreference[]) => {
  for (const { mediumType, enabled, priority } of sent) {
    const channel = channelsOf(person).find((each) => each.mediumType === mediumType);
    // A priority of 0 counts as missing too; the defaults start at 1.
    if (!channel || !priority) return refuseMissing(['mediumType', 'priority']);
    Object.assign(channel, { enabled, priority });
  }
};

/**
 * Without an identifier the channel is switched off and loses the old one; its priority stays.
 */
export const setChannel = (person: Person, type: string, identifier: string | undefined) => {
  const channel = channelsOf(person).find(({ mediumType }) => mediumType === type);
  Object.assign(channel ?? refuseMissing(['type']), {
    identifier,
    enabled: identifier !== undefined,
  });
};

export type Registration = {
  otp?: string;
  otpTransactionId?: string;
  preferedLanguage?: string;
  contactType?: string;
};

type Proof = {
  world: World;
  person: Person;
  body: Registration;
  query: Record<string, string>;
};

/** Each gives what the channel is registered under, once that is proven. */
const proofs: Partial<Record<Channel, (proof: Proof) => string>> = {
  // Whatever makes redeem throw reaches the caller as the same 400.
  email: ({ world, body: { otpTransactionId = '', otp = '' } }) => {
    try {
      return world.codes.redeem('journey', otpTransactionId, otp);
    } catch {
      return refuse(400, { errorCode: 'APIM-400', errorMessage: 'The code is wrong' });
    }
  },
  whatsapp: ({ person, body }) =>
    body.preferedLanguage ? person.msisdn : refuseMissing(['preferedLanguage']),
  twitter: ({ world, query: { code = '', codeVerifier, redirectUri } }) => {
    const consent = world.socialConsents.get(code);
    if (consent?.challenge !== codeVerifier || consent?.redirectUri !== redirectUri)
      return refuse(400, { errorCode: 'APIM-401', errorMessage: 'Nobody has agreed to this' });
    // The consent is spent once it has been matched.
    world.socialConsents.delete(code);
    return 'tavro_customer';
  },
};

export const registerChannel = (proof: Proof) => {
  const type = proof.query.type as Channel;
  const prove = proofs[type] ?? refuseMissing(['type']);
  // The proof is an argument, so it runs before setChannel; when it refuses, the channel keeps
  // what it had.
  setChannel(proof.person, type, prove(proof));
};
