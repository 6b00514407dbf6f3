/*
 * Makes up a person's documents from the model at each call, without storing them. It starts from
 * the person's line, turns the charged movements of past months into invoices, and adds the papers
 * of the line itself, some of them only for certain lines. Each document carries its page as plain
 * data: titles, rows and, where needed, sentences or a QR code. Moments are handled as ISO text,
 * so cutting off the end gives the day or month, and comparing text compares time.
 */
import type { DocumentTypeEnum } from 'tavro_library';
import { findOffer, withVat } from './catalogue';
import { cartById, lineByNumber } from './model';
import { movementsOfLine } from './movements';
import type { Page } from './pdf';
import type { Model } from './records/model';
import type { Person } from './records/people';
import { DATA_LINE } from './seed/people';

/** What a customer can read about a line. */
export interface CustomerDocument {
  /**
   * Put together from the number and, for an invoice, the month, so the same document has the same
   * id each time the list is made.
   */
  id: string;
  /**
   * The template type accepts the enum's values as plain strings, so the enum is needed for its
   * type only and not at run time.
   */
  type: `${DocumentTypeEnum}`;
  /** The day on which it was made. */
  date: string;
  page: Page;
}

const dayOf = (moment: string) => moment.slice(0, 10);
const write = (amount: number) => `SAR ${amount.toFixed(2)}`;
const firstOfNextMonth = (month: string) => {
  // The month in the text counts from 1 but Date.UTC counts from 0, so passing it on unchanged
  // already means the next month. "2024-03" gives "2024-04-01", and "2024-12" rolls over to
  // "2025-01-01".
  const [year = 0, position = 0] = month.split('-').map(Number);
  return dayOf(new Date(Date.UTC(year, position, 1)).toISOString());
};

/** One for each month that has ended and in which something was charged. */
const invoicesOf = (model: Model, { msisdn, name }: Person, now: Date): CustomerDocument[] => {
  const thisMonth = now.toISOString().slice(0, 7);
  // Refunds stay in, as their charge is negative: 100 paid in March and refunded in April shows as
  // 100 on one invoice and -100 on the other. Sorting is done on a filtered copy and leaves the
  // model as it is.
  const payments = movementsOfLine(model, msisdn)
    .filter(({ charged }) => charged !== 0)
    .sort((one, other) => one.paidAt.localeCompare(other.paidAt));
  const months = new Set(payments.map(({ paidAt }) => paidAt.slice(0, 7)));
  return [...months]
    .filter((month) => month < thisMonth)
    .map((month) => {
      const paid = payments.filter(({ paidAt }) => paidAt.startsWith(month));
      const total = paid.reduce((sum, { charged }) => sum + charged, 0);
      return {
        id: `INV-${msisdn}-${month}`,
        type: 'INVOICE',
        date: firstOfNextMonth(month),
        page: {
          title: 'Invoice',
          subtitle: `${name}, ${msisdn}, ${month}`,
          rows: [
            ...paid.map((payment): [string, string] => {
              // Only the first item of the cart names the payment; without a cart or a known offer
              // the row just says "Payment".
              const [item] = cartById(model, payment.cartId)?.cartItem ?? [];
              const bought = findOffer(item?.product?.id ?? '')?.title.en ?? 'Payment';
              return [dayOf(payment.paidAt), `${write(payment.charged)}   ${bought}`];
            }),
            ['Total', write(total)],
            ['VAT in it', write(total - total / withVat(1))],
          ],
        },
      };
    });
};

/** Everything there is about a person's line, the newest first. */
export const documentsOf = (model: Model, person: Person, now: Date): CustomerDocument[] => {
  const { msisdn, name, identity } = person;
  const line = lineByNumber(model, msisdn);
  // Without a line there are no documents at all, not even invoices for what the number has paid.
  if (!line) return [];
  const date = dayOf(line.startedAt);
  const about = (title: string, more: Omit<Page, 'title' | 'subtitle'>): Page => ({
    title,
    subtitle: `${name}, ${msisdn}`,
    ...more,
  });
  const documents: CustomerDocument[] = [
    ...invoicesOf(model, person, now),
    {
      id: `CON-${msisdn}`,
      type: 'Contract',
      date,
      page: about('Your contract', {
        rows: [
          ['Owner', name],
          ['Identity document', `******${identity.id.slice(-4)}`],
          ['Number', msisdn],
          ['Begins', date],
        ],
        sentences: [
          'This line is yours for as long as you want it. You can end it on any day.',
          'What you buy for it is paid in advance. Prices are shown with VAT before you pay.',
        ],
      }),
    },
    {
      id: `ACT-${msisdn}`,
      type: 'ContractActivation',
      date,
      page: about('Activation of your line', {
        rows: [
          ['Number', msisdn],
          ['Serial number of the SIM', line.iccid],
          ['Active since', date],
        ],
      }),
    },
  ];
  if (line.activationCode)
    documents.push({
      id: `QRC-${msisdn}`,
      type: 'QRCODE',
      date,
      page: about('Your eSIM', {
        rows: [['Activation code', line.activationCode]],
        sentences: ['Scan this with the camera of the phone that is to get the eSIM.'],
        qrCode: line.activationCode,
      }),
    });
  if (line.offering.id === DATA_LINE)
    documents.push({
      id: `DEV-${msisdn}`,
      type: 'DEVICE',
      date,
      page: about('Your device', {
        rows: [
          ['Device', line.alias ?? 'Device'],
          ['Number', line.deviceId],
          ['Guaranteed for', '24 months'],
        ],
      }),
    });
  // Equal dates keep the order in which they were added, since sorting is stable: the contract
  // stays ahead of the activation made on the same day.
  return documents.sort((one, other) => other.date.localeCompare(one.date));
};
