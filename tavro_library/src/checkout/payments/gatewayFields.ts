import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { EnvEnum } from '../../foundation/configuration/clientValues';
import { getConfigs } from '../../foundation/configuration/configs';
import type { GatewayService } from '../../foundation/configuration/libraryConfig';
import { warnOnce } from '../../foundation/configuration/warnings';
import {
  formatCardExpiry,
  formatCreditCardSecurity,
  maskCreditCardNumber,
} from '../../foundation/helpers/cards';
import { PayforServiceCommandEnum } from '../../foundation/values/payments';
import { encryptGatewayField } from './gatewayCipher';

/** A card as it was typed. It lives in memory only, and goes to nobody but the gateway. */
export interface CardDetails {
  /** Without blanks. */
  cardNumber: string;
  expiryDate: { month: number; /** With two digits. */ centuryYear: number };
  securityCode: string;
  cardOwner: string;
  /** The customer wants the card saved. */
  rememberMe: boolean;
  cardType?: string;
}

/** What may be kept of a card that was paid with. */
export const hideCardData = (card: CardDetails): CardDetails => ({
  ...card,
  cardNumber: maskCreditCardNumber(card.cardNumber, card.cardType),
  securityCode: formatCreditCardSecurity(card.securityCode),
});

export interface GatewayRequest extends CardDetails {
  language: string;
  /** By which the gateway's answer is found again. */
  paymentId: string;
  accessCode?: string;
}

interface FieldOptions {
  /** The flag `enableAllServicePayfortAccessCodesEqual`. */
  areAccessCodesEqual: boolean;
  /** For fields that travel in an address. */
  isEncrypted?: boolean;
}

/** In the order in which they are sent. */
type PayfortRequestFields = Record<string, string>;

/** What is the customer's own stays out of the signature. */
const SIGNATURE_EXCLUDED_FIELDS = [
  'card_security_code',
  'card_number',
  'expiry_date',
  'card_holder_name',
  'remember_me',
];

const credentialsOf: Partial<Record<EnvEnum, 'uat' | 'prod'>> = {
  [EnvEnum.PROD]: 'prod',
  [EnvEnum.UAT]: 'uat',
};

/** What the gateway knows this environment by, purpose by purpose. */
export function getGatewayServiceSettings(): GatewayService[] {
  const { env, payfort } = getConfigs();
  return payfort?.services?.[credentialsOf[env] ?? 'dev'] ?? [];
}

/** Payments end in a state, never in an error: whoever builds on the library would hear nothing of it. */
function raise(text: string, missing: string): never {
  warnOnce(`${missing} is not configured, and no card can pay without it.`);
  throw new Error(text);
}

function signFields(fields: PayfortRequestFields, areAccessCodesEqual: boolean) {
  const phrase = areAccessCodesEqual
    ? getConfigs().payfort?.shaRequestPhrase
    : getGatewayServiceSettings().find(({ accessCode }) => accessCode === fields.access_code)
        ?.shaRequestPhrase;
  if (!phrase)
    raise(
      'No phrase to sign with',
      areAccessCodesEqual
        ? '`payfort.shaRequestPhrase`'
        : `\`payfort.services\` with the access code "${fields.access_code}"`,
    );
  const pairs = Object.keys(fields)
    .filter((name) => !SIGNATURE_EXCLUDED_FIELDS.includes(name))
    .sort()
    .map((name) => `${name}=${fields[name]}`);
  return bytesToHex(sha256(utf8ToBytes(phrase + pairs.join('') + phrase)));
}

const { AUTHORIZATION, PURCHASE, CREATE_TOKEN } = PayforServiceCommandEnum;

/** The signed fields of a request to the card gateway. */
export function buildPayfortRequestFields(
  { language, paymentId, accessCode, ...card }: GatewayRequest,
  command: PayforServiceCommandEnum,
  { areAccessCodesEqual, isEncrypted = false }: FieldOptions,
): PayfortRequestFields {
  const { payfort } = getConfigs();
  if (!payfort) raise('no Payfort Configured', '`payfort`');
  const cover = (text: string) =>
    isEncrypted && text ? encryptGatewayField(text, payfort.encryptionKey) : text;
  const isPaying = command === AUTHORIZATION || command === PURCHASE;

  const fields = {
    service_command: command,
    access_code: (areAccessCodesEqual ? payfort.accessCode : accessCode) ?? '',
    merchant_identifier: payfort.merchantIdentifier ?? '',
    merchant_reference: paymentId,
    language,
    expiry_date: cover(formatCardExpiry(card.expiryDate)),
    card_number: cover(card.cardNumber),
    card_security_code: command === CREATE_TOKEN ? '' : cover(card.securityCode),
    card_holder_name: cover(card.cardOwner),
    remember_me: isPaying ? (card.rememberMe ? 'YES' : 'NO') : '',
    return_url: payfort.purchaseReturnUrl ?? '',
  };
  const optional = ['card_security_code', 'card_holder_name', 'remember_me', 'return_url'];
  const present = Object.fromEntries(
    Object.entries(fields).filter(([name, value]) => value || !optional.includes(name)),
  );
  return { ...present, signature: signFields(present, areAccessCodesEqual) };
}
