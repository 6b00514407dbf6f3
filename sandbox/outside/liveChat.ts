/*
 * Holds chat conversations and serves each as a web page without scripts. A client opens a room
 * and gets its id, the page at that id shows the conversation, and its form posts back to the same
 * address, which stores the message and redirects to the page again. Rooms live in a map inside
 * the router, so they are lost on a restart.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { html } from 'hono/html';
import { refuse, refuseUnknown } from '../refusal';
import type { World } from '../world';

const TEXTS = {
  en: {
    title: 'Chat with Tavro',
    // An empty name adds no space either: `Hello, how can we help?` as against `Hello Sara, how
    // can we help?`.
    greet: (name: string) => `Hello${name && ` ${name}`}, how can we help?`,
    reply: 'Thank you. Somebody is with you in a moment.',
    field: 'Your message',
    send: 'Send',
  },
  ar: {
    title: 'محادثة مع تافرو',
    greet: (name: string) => `أهلًا${name && ` ${name}`}، كيف نساعدك؟`,
    reply: 'شكرًا لك. سيكون معك أحد زملائنا بعد لحظات.',
    field: 'رسالتك',
    send: 'إرسال',
  },
};

type Room = { language: keyof typeof TEXTS; name: string; messages: string[] };

/** The vendor of the live chat, with a page for its conversations. */
export const liveChat = (world: World) => {
  const rooms = new Map<string, Room>();
  // Callers take the room's fields without a check, so this relies on `refuseUnknown` never
  // returning.
  const findRoom = (id: string) => rooms.get(id) ?? refuseUnknown('Conversation');

  return (
    new Hono()
      // Who brings no token stays unknown.
      .post('/rooms', async (c) => {
        const { token, alias = '', language } = await c.req.json<Partial<Record<string, string>>>();
        // Only a token that is given but unknown is refused; a missing or empty one passes.
        if (token && !world.chatTokens.has(token))
          return refuse(401, { errorCode: '401', errorMessage: 'Nobody was given this token' });
        const id = randomUUID();
        // An alias counts only together with a token. Without one the name stays empty, even if an
        // alias was sent, and the greeting names nobody.
        rooms.set(id, {
          language: language === 'ar' ? 'ar' : 'en',
          name: token ? alias : '',
          messages: [],
        });
        return c.json({ id });
      })

      .post('/leave', (c) => c.body(null, 204))

      .post('/rooms/:id', async (c) => {
        // A form field can also arrive as a file, hence the check for a string. An empty message
        // is dropped before the room is looked up, so an unknown id then shows only at the page
        // that follows.
        const { message } = await c.req.parseBody();
        if (typeof message === 'string' && message)
          findRoom(c.req.param('id')).messages.push(message);
        // The 303 makes the browser fetch the page with a GET, so that reloading it doesn't send
        // the message again.
        return c.redirect(c.req.path, 303);
      })

      .get('/rooms/:id', (c) => {
        // Replies aren't stored: the page puts the same one after each message, so two messages
        // give four paragraphs below the greeting.
        const { language, name, messages } = findRoom(c.req.param('id'));
        const texts = TEXTS[language];
        return c.html(
          html`<!doctype html>
            <html lang="${language}" dir="${language === 'ar' ? 'rtl' : 'ltr'}">
              <meta charset="utf-8" />
              <meta name="viewport" content="width=device-width" />
              <title>${texts.title}</title>
              <style>
                body {
                  max-width: 420px;
                  margin: 0 auto;
                  padding: 24px;
                  font: 16px/1.5 system-ui;
                }
                p {
                  width: fit-content;
                  margin: 8px 0;
                  padding: 8px 14px;
                  border-radius: 12px;
                  background: #f1efea;
                }
                .own {
                  margin-inline-start: auto;
                  background: #ffd9c2;
                }
                form {
                  display: flex;
                  gap: 8px;
                  margin-top: 24px;
                }
                input {
                  flex: 1;
                  min-width: 0;
                }
                input,
                button {
                  padding: 10px;
                  font: inherit;
                }
              </style>
              <h1>${texts.title}</h1>
              <p>${texts.greet(name)}</p>
              ${messages.map(
                (message) =>
                  html`<p class="own">${message}</p>
                    <p>${texts.reply}</p>`,
              )}
              <form method="post">
                <input name="message" aria-label="${texts.field}" autofocus required />
                <button>${texts.send}</button>
              </form>
            </html>`,
        );
      })
  );
};
