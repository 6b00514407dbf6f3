/*
 * Asks a bank's customer to approve or refuse a card payment, then sends the browser on with the
 * outcome in the query. The GET changes nothing: it asks while the payment is both in the model
 * and in `world.atTheBank`, and otherwise says that it is over. The POST takes the payment's
 * callback from that map, calls it with the answer and redirects to the address it returns.
 */
import { Hono } from 'hono';
import type { World } from '../world';
import { questionPage } from './questionPage';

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

/** The bank's page, where it asks its customer about a payment by card. */
export const bank = (world: World) =>
  new Hono()
    .get('/:payment/', (c) => {
      const id = c.req.param('payment');
      const language = c.req.query('lang') === 'ar' ? 'ar' : 'en';
      const { question, over, approved, refused } = texts[language];
      const payment = world.model.payments.find((each) => each.id === id);
      const isWaiting = payment && world.atTheBank.has(id);
      const sum = payment?.amount.toFixed(2);
      return c.html(
        questionPage({
          language,
          title: isWaiting ? question : over,
          ...(isWaiting && {
            subject: language === 'ar' ? `${sum} ر.س` : `SAR ${sum}`,
            answers: [
              { address: 'approved', label: approved, isGood: true },
              { address: 'refused', label: refused, isGood: false },
            ],
          }),
        }),
      );
    })
    .post('/:payment/:answer{approved|refused}', (c) => {
      const { payment, answer } = c.req.param();
      const settle = world.atTheBank.get(payment);
      // Removed before the callback runs, so a second post for the same payment finds none and
      // ends as refused at the default address, whatever its answer.
      world.atTheBank.delete(payment);
      const returnUrl = settle?.(answer === 'approved') ?? '/outside/card-gateway/return';
      const isPaid = settle && answer === 'approved';
      const outcome = isPaid ? 'status=14&response_code=14000' : 'status=13&response_code=13666';
      return c.redirect(`${returnUrl}?${outcome}`, 303);
    });
