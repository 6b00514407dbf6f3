import { v4 as createUuid } from 'uuid';
import { findAddress } from '../../foundation/configuration/addresses';
import { BUILT_IN_ADDRESSES } from '../../foundation/configuration/builtInSettings';
import { EnvEnum } from '../../foundation/configuration/clientValues';
import { getConfigs } from '../../foundation/configuration/configs';
import { requestCardToken } from '../../foundation/calls/paymentPayfort';
import { mapSearchParamsFromObj } from '../../foundation/helpers/queryTexts';
import {
  GatewayServicePurposeEnum,
  PayforServiceCommandEnum,
} from '../../foundation/values/payments';
import {
  buildPayfortRequestFields,
  type CardDetails,
  type GatewayRequest,
  getGatewayServiceSettings,
} from './gatewayFields';

/** What the card gateway answers, as texts. */
export interface PayfortResponse {
  /** "18": the card has a token now. "52": so it has, for a card to be saved. "14": the bank agreed. */
  status?: string;
  /** The outcome in detail. */
  response_code?: string;
  /** Stands for the card from now on. */
  token_name?: string;
  [field: string]: string | undefined;
}

/** The card was tokenised. */
export const PAYFORT_TOKENIZATION_SUCCESS_RESPONSE_CODE = '18';
/** A token was created for a card to be saved. */
export const PAYFORT_CREATE_TOKEN_SUCCESS_RESPONSE_CODE = '52';
/** The bank's customer has agreed. */
export const PAYFORT_3DSECURE_SUCCESS_RESPONSE_CODE = '14';

/** Whether the gateway has given the card a token. */
export const isCardTaken = ({ status }: PayfortResponse = {}) =>
  status === PAYFORT_TOKENIZATION_SUCCESS_RESPONSE_CODE ||
  status === PAYFORT_CREATE_TOKEN_SUCCESS_RESPONSE_CODE;

const entities: Record<string, string> = { '&': '&amp;', '"': '&quot;', '<': '&lt;', '>': '&gt;' };
const escapeHtml = (text: string) => text.replace(/[&"<>]/g, (sign) => entities[sign] ?? sign);

/** The gateway's page that takes a card. */
export function getPaymentPageAddress() {
  const { env, payfort } = getConfigs();
  const setting = env === EnvEnum.PROD ? 'productionPaymentPage' : 'testPaymentPage';
  return findAddress(`payfort.${setting}`, payfort?.[setting], BUILT_IN_ADDRESSES.cardGateway);
}

/** A page that sends itself and the card to the gateway as soon as it is shown. */
export function buildPayfortAutoSubmitForm(
  request: GatewayRequest,
  command: PayforServiceCommandEnum,
  areAccessCodesEqual: boolean,
): string {
  const fields = buildPayfortRequestFields(request, command, { areAccessCodesEqual });
  const inputs = Object.entries(fields).map(
    ([name, value]) =>
      `<input type="text" name="${name}" id="${name}" value="${escapeHtml(value)}">`,
  );
  return `<!DOCTYPE html>
<html><head><meta charset="utf-8"></head><body><main>
<form id="payfort-form" method="POST" action="${escapeHtml(getPaymentPageAddress())}">
${inputs.join('\n')}
<button type="submit">Submit</button>
</form></main>
<script>
addEventListener('DOMContentLoaded', () => document.getElementById('payfort-form').submit());
</script></body></html>`;
}

/** The answer that a return page of the gateway holds in its script. */
export function parseReturnUrlParams(page: string): PayfortResponse | undefined {
  const line = page.split('\n').find((each) => each.includes('returnUrlParams')) ?? '';
  const [text] = /\{.*?\}(?=;)/.exec(line) ?? [];
  try {
    const answer: PayfortResponse = JSON.parse(text ?? '{}');
    return Object.keys(answer).length ? answer : undefined;
  } catch {
    return undefined;
  }
}

const { CREATE_TOKEN } = PayforServiceCommandEnum;

/** For a card that is to be saved and pays nothing. */
const createSaveRequest = (card: CardDetails, language: string): GatewayRequest => ({
  ...card,
  language,
  paymentId: createUuid(),
  accessCode: getGatewayServiceSettings().find(
    ({ name }) => name === GatewayServicePurposeEnum.TOP_UP,
  )?.accessCode,
});

/** The page that has the gateway save a card. */
export const buildSaveCardForm = (
  card: CardDetails,
  language: string,
  areAccessCodesEqual: boolean,
) =>
  buildPayfortAutoSubmitForm(createSaveRequest(card, language), CREATE_TOKEN, areAccessCodesEqual);

/**
 * Has a card saved without a web page. Rejects where the card could not be hidden: it travels in the
 * address.
 */
export async function requestSaveCardToken(
  card: CardDetails,
  language: string,
  areAccessCodesEqual: boolean,
) {
  const fields = buildPayfortRequestFields(createSaveRequest(card, language), CREATE_TOKEN, {
    areAccessCodesEqual,
    isEncrypted: true,
  });
  return requestCardToken(mapSearchParamsFromObj(fields));
}
