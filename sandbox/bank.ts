/*
 * Plays the bank that asks a customer to approve a card payment. Showing the page leaves the
 * payment waiting; the posted answer takes the waiting callback out of the world's map, calls it
 * with the decision and sends the browser on to the card gateway's return address.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import type { World } from './world';

const texts = {
  en: {
    question: 'Approve this payment?',
    over: 'This payment is no longer waiting for you.',
    approved: 'Approve',
    refused: 'Refuse',
  },
  ar: {
    question: 'هل توافق على هذه الدفعة؟',
    over: 'لم تعد هذه الدفعة بانتظارك.',
    approved: 'موافقة',
    refused: 'رفض',
  },
};

/**
 * The answer is a relative address: the page's own path ends in a slash, so "approved" becomes the
 * last part of the path that the second route takes.
 */
const button = (answer: string, label: string, colour: string) =>
  html`<button
    formaction="${answer}"
    style="font: inherit; flex: 1; height: 48px; border: 0; border-radius: 12px; color: #fff; background: ${colour}"
  >
    ${label}
  </button>`;

/** The bank's page, where it asks its customer about a payment by card. */
export const bank = (world: World) =>
  new Hono()
    .get('/:payment/', (c) => {
      const id = c.req.param('payment');
      const language = c.req.query('lang') === 'ar' ? 'ar' : 'en';
      const { question, over, approved, refused } = texts[language];
      const payment = world.model.payments.find((each) => each.id === id);
      // A payment that exists but has been answered already has no entry here, and the page says
      // that it is over.
      const isWaiting = payment && world.atTheBank.has(id);
      return c.html(
        html`<!doctype html>
          <html lang="${language}" dir="${language === 'ar' ? 'rtl' : 'ltr'}">
            <meta charset="utf-8" />
            <meta name="viewport" content="width=device-width" />
            <title>${question}</title>
            <body style="font: 17px/1.5 system-ui; margin: 32px; color: #0b1818; background: #fff">
              <h1 style="font-size: 22px">${isWaiting ? question : over}</h1>
              ${
                isWaiting
                  ? html`<p style="font-size: 32px" dir="ltr">SAR ${payment.amount.toFixed(2)}</p>
                      <form method="post" style="display: flex; gap: 12px">
                        ${button('approved', approved, '#0b7a5c')}
                        ${button('refused', refused, '#68707d')}
                      </form>`
                  : ''
              }
            </body>
          </html>`,
      );
    })
    .post('/:payment/:answer{approved|refused}', (c) => {
      const { payment, answer } = c.req.param();
      const settle = world.atTheBank.get(payment);
      // Removed before it is called, so that a second press finds no callback and can't settle the
      // payment twice.
      world.atTheBank.delete(payment);
      settle?.(answer === 'approved');
      const isPaid = settle && answer === 'approved';
      const outcome = isPaid ? 'status=14&response_code=14000' : 'status=13&response_code=13666';
      // Status 303 makes the browser follow with a GET, although the answer came as a POST.
      return c.redirect(`/outside/card-gateway/return?${outcome}`, 303);
    });
