/*
 * Plays the authorizing side of an OAuth 2 code flow with a code challenge. The GET shows a page
 * with two buttons, which post to addresses of their own with the request's whole query attached,
 * so nothing is remembered between the question and the answer. A yes stores the question under a
 * fresh code in the world, and either answer redirects to the address that came with the request.
 */
import { randomUUID } from 'node:crypto';
import { Hono, type Context } from 'hono';
import { refuseMissing } from '../refusal';
import type { World } from '../world';
import { questionPage } from './questionPage';

/**
 * An empty value counts as missing, and a response type other than 'code' is refused in the same
 * way.
 */
const readQuestion = (c: Context) => {
  const { response_type, client_id, redirect_uri, code_challenge } = c.req.query();
  return response_type === 'code' && client_id && redirect_uri && code_challenge
    ? { redirectUri: redirect_uri, challenge: code_challenge }
    : refuseMissing(['response_type', 'client_id', 'redirect_uri', 'code_challenge']);
};

/** The social network asks its user, and leads on with a code for a yes or with a refusal. */
export const socialNetwork = (world: World) => {
  const leadOn = (c: Context, redirectUri: string, answer: Record<string, string>) => {
    const address = new URL(redirectUri);
    // The state is spread last, so no answer can replace it; without one in the query it goes back
    // empty.
    for (const [name, value] of Object.entries({ ...answer, state: c.req.query('state') ?? '' }))
      address.searchParams.set(name, value);
    // With 303 the browser follows its POST with a GET.
    return c.redirect(address.href, 303);
  };

  return (
    new Hono()
      .get('/i/oauth2/authorize', (c) => {
        // Called just for its refusal, so that an incomplete request does not get the page.
        readQuestion(c);
        const { search } = new URL(c.req.url);
        return c.html(
          questionPage({
            language: 'en',
            title: 'May Tavro send you messages?',
            answers: [
              { address: `authorize/yes${search}`, label: 'Allow', isGood: true },
              { address: `authorize/no${search}`, label: 'Refuse', isGood: false },
            ],
          }),
        );
      })
      .post('/i/oauth2/authorize/yes', (c) => {
        const question = readQuestion(c);
        const code = randomUUID();
        world.socialConsents.set(code, question);
        return leadOn(c, question.redirectUri, { code });
      })
      .post('/i/oauth2/authorize/no', (c) =>
        leadOn(c, readQuestion(c).redirectUri, { error: 'access_denied' }),
      )
      // With a code the app leaves as soon as it sees the address.
      .get('/done', (c) =>
        c.html(
          questionPage({
            language: 'en',
            title: c.req.query('error') ? 'Nothing was connected. You can close this page.' : '',
          }),
        ),
      )
  );
};
