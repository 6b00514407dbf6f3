import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { refuseUnknown } from '../refusal';
import type { World } from '../world';
import { questionPage } from './questionPage';

const texts = {
  en: { title: 'Confirm your identity', confirm: 'Confirm' },
  ar: { title: 'تأكيد هويتك', confirm: 'تأكيد' },
};

/** The government's login page, which ends where the app has asked it to, with a token. */
export const nationalLogin = (world: World) => {
  const find = (id?: string) =>
    world.model.identityLogins.find(({ sessionId }) => sessionId === id) ??
    refuseUnknown('Session');
  return (
    new Hono()
      .get('/', (c) => {
        const { sessionId, idNumber } = find(c.req.query('sessionId'));
        const language = c.req.query('lang') === 'ar' ? 'ar' : 'en';
        const { title, confirm } = texts[language];
        const address = `national-login/${sessionId}`;
        return c.html(
          questionPage({
            language,
            title,
            subject: idNumber,
            answers: [{ address, label: confirm, isGood: true }],
          }),
        );
      })
      .post('/:session', (c) => {
        const login = find(c.req.param('session'));
        login.token = randomUUID();
        return c.redirect(`${login.returnsTo}?iamtoken=${login.token}`, 303);
      })
      // The app leaves as soon as it sees the address.
      .get('/done', (c) => c.html(''))
  );
};
