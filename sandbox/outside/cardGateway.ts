import { createDecipheriv, createHash, randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { html, raw } from 'hono/html';
import settings from '../../settings.json';
import type { Cart } from '../records/carts';
import { cardOutcomes } from '../seed/testCards';

type Fields = Record<string, string>;

/** As the app's build takes them. */
const readSetting = (name: keyof typeof settings.secret) =>
  process.env[name] ?? settings.secret[name];

const TOKENISED = { TOKENIZATION: '18', CREATE_TOKEN: '52' };
const REFUSED = '00';

const UNSIGNED = [
  'card_security_code',
  'card_number',
  'expiry_date',
  'card_holder_name',
  'remember_me',
  'signature',
];

const listServices = (): { name: string; accessCode: string; shaRequestPhrase: string }[] =>
  JSON.parse(readSetting('PAYFORT_SERVICES_DEV'));

/** The gateway tells by it what is paid for. */
export const accessCodeFor = ({ type }: Pick<Cart, 'type'>) =>
  listServices().find(({ name }) => name === (type === 'recharge' ? 'topUp' : 'handset'))
    ?.accessCode;

const phraseOf = (accessCode = '') => {
  if (accessCode === readSetting('PAYFORT_ACCESS_CODE')) return readSetting('PAYFORT_SHA_PHRASE');
  return listServices().find((service) => service.accessCode === accessCode)?.shaRequestPhrase;
};

const isSigned = (fields: Fields) => {
  const phrase = phraseOf(fields.access_code);
  const signed = Object.keys(fields)
    .filter((name) => !UNSIGNED.includes(name))
    .sort()
    .map((name) => `${name}=${fields[name]}`)
    .join('');
  const signature = createHash('sha256').update(`${phrase}${signed}${phrase}`).digest('hex');
  return phrase !== undefined && signature === fields.signature;
};

/** What the gateway answers for a card; nothing for one that it never comes to an end with. */
const tokenise = (fields: Fields): Fields | undefined => {
  const {
    service_command: command = '',
    card_number: number = '',
    merchant_reference = '',
  } = fields;
  if (!isSigned(fields)) return { status: REFUSED, response_code: '00008', merchant_reference };
  const outcome = cardOutcomes[number.slice(-4)];
  if (outcome === 'gatewaySilent') return undefined;
  const status = TOKENISED[command as keyof typeof TOKENISED];
  return status === undefined || outcome === 'refusedByGateway'
    ? { status: REFUSED, response_code: '10030', merchant_reference }
    : { status, response_code: `${status}000`, token_name: randomUUID(), merchant_reference };
};

/** A text in a script of a page, which it must not be able to end. */
const toScript = (fields: Fields) => raw(JSON.stringify(fields).replaceAll('<', '\\u003c'));

const returnPage = (answer: Fields) =>
  html`<!doctype html>
    <script>
      const returnUrlParams = ${toScript(answer)};
      window.payfortValues = returnUrlParams;
    </script>`;

/** Leads on as gateways do: by a form that sends itself. */
const leadOn = (answer: Fields, address: string) =>
  html`<!doctype html>
    <form id="answer" action="${address}">
      ${Object.entries(answer).map(
        ([name, value]) => html`<input type="hidden" name="${name}" value="${value}" />`,
      )}
    </form>
    <script>
      document.getElementById('answer').submit();
    </script>`;

/** The vendor that takes cards and gives tokens for them. It keeps nothing of a card. */
export const cardGateway = () =>
  new Hono()
    .post('/FortAPI/paymentPage', async (c) => {
      const fields = (await c.req.parseBody()) as Fields;
      const answer = tokenise(fields);
      if (!answer) return c.html('<!doctype html><p>One moment</p>');
      return c.html(fields.return_url ? leadOn(answer, fields.return_url) : returnPage(answer));
    })
    .get('/return', (c) => c.html(returnPage(c.req.query())));

const decrypt = (text: string) => {
  const bytes = Buffer.from(text, 'base64');
  const salted = [Buffer.from(readSetting('PAYFORT_ENCRYPTION_KEY')), bytes.subarray(8, 16)];
  const blocks: Buffer[] = [];
  for (let block = Buffer.alloc(0); blocks.length < 3; blocks.push(block))
    block = createHash('md5')
      .update(Buffer.concat([block, ...salted]))
      .digest();
  const derived = Buffer.concat(blocks);
  const cipher = createDecipheriv('aes-256-cbc', derived.subarray(0, 32), derived.subarray(32));
  return Buffer.concat([cipher.update(bytes.subarray(16)), cipher.final()]).toString();
};

const ENCRYPTED = ['card_number', 'expiry_date', 'card_holder_name'];

/** The same through the operator's own gateway, where the card comes encrypted. */
export const paymentPayfortServices = () =>
  new Hono().post('/token', (c) => {
    const fields = Object.fromEntries(
      Object.entries(c.req.query())
        .filter(([name]) => name !== 'type')
        .map(([name, value]) => [name, ENCRYPTED.includes(name) ? decrypt(value) : value]),
    );
    return c.html(returnPage(tokenise(fields) ?? {}));
  });
