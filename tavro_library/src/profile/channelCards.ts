import { randomBytes } from '@noble/ciphers/utils.js';
import type { CustomerContact } from '../foundation/calls/customerManagement';
import type { CommunicationChannelContent } from '../foundation/calls/deliveryContent';
import { getConfigs } from '../foundation/configuration/configs';
import { MediumTypeEnum } from '../foundation/values/profile';
import type { CommunicationPreferencesRecord, ContactMediumPreference } from './channelPreferences';

/** A channel as it is shown, in the customer's order. */
export interface CommunicationChannelCard {
  type: `${MediumTypeEnum}`;
  /** The number, address or account that it is registered under. */
  identifier?: string | undefined;
  isEnabled: boolean;
  title: string;
  description: string;
  /** On the content server. */
  iconUrl: string;
  isConnected: boolean;
  /** The customer registers something for it, and can take that back. */
  canConnect: boolean;
}

const { SMS, EMAIL, PUSH, TWITTER, WHATSAPP } = MediumTypeEnum;
const CONNECTABLE: readonly string[] = [EMAIL, TWITTER, WHATSAPP];
/** The others keep to themselves what they are registered under. */
const IDENTIFIED: readonly string[] = [SMS, PUSH];

/** A channel that nothing is said of is not shown. */
export const buildCommunicationChannelCards = (
  preferences: readonly ContactMediumPreference[] = [],
  contents: readonly CommunicationChannelContent[] = [],
): CommunicationChannelCard[] =>
  preferences.flatMap(({ mediumType: type, identifier, enabled, isConnected }) => {
    const content = contents.find(({ id }) => id === type);
    if (!content) return [];
    const { title = '', description = '', imagePath = '' } = content;
    return {
      type,
      identifier,
      isEnabled: enabled,
      title,
      description,
      iconUrl: imagePath,
      isConnected,
      canConnect: CONNECTABLE.includes(type),
    };
  });

export const mapChannelCardsToPreferences = (
  cards: readonly CommunicationChannelCard[],
): ContactMediumPreference[] =>
  cards.map(({ title, type, isEnabled, isConnected, identifier }, index) => ({
    title,
    mediumType: type,
    enabled: isEnabled,
    priority: index + 1,
    isConnected,
    identifier,
  }));

export const buildContactPreferencesBody = (
  {
    customerId,
    id,
    firstName,
    lastName,
    contactType,
    characteristic,
  }: CommunicationPreferencesRecord,
  preferences: readonly ContactMediumPreference[],
): CustomerContact => ({
  customerId,
  id,
  firstName,
  lastName,
  contactType,
  contactMedium: {
    characteristic,
    preferences: preferences.map(({ title, identifier, ...preference }) => ({
      ...preference,
      ...(IDENTIFIED.includes(preference.mediumType) && { identifier }),
    })),
  },
});

/** Whether two lists have the same channels switched on, in the same order. */
export const areCardsAlike = (
  cards: readonly CommunicationChannelCard[],
  others: readonly CommunicationChannelCard[],
) =>
  cards.length === others.length &&
  cards.every(
    ({ type, isEnabled }, index) =>
      type === others[index]?.type && isEnabled === others[index].isEnabled,
  );

const VERIFIER_LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';

/** Proves that whoever redeems a code is who asked for it. Each of the 64 letters is as likely. */
export const createCodeVerifier = () =>
  Array.from(randomBytes(64), (byte) => VERIFIER_LETTERS[byte % VERIFIER_LETTERS.length]).join('');

/** The page on which the social network asks its user whether Tavro may write. */
export function buildAuthorizationAddress(redirectUrl: string, codeVerifier: string) {
  const { endpoint = '', clientId = '' } = getConfigs().socialNetwork ?? {};
  const query = [
    'response_type=code',
    `client_id=${clientId}`,
    `redirect_uri=${redirectUrl}`,
    'scope=tweet.read%20users.read%20follows.read%20follows.write%20offline.access',
    'state=state',
    `code_challenge=${codeVerifier}`,
    'code_challenge_method=plain',
  ];
  return `${endpoint}/i/oauth2/authorize?${query.join('&')}`;
}
