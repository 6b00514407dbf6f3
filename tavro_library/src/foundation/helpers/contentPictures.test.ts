/*
 * Runs the picture helpers against a real local HTTP server, so that the headers that are sent can
 * be checked. The server notes the authorization header of each request, and the configured
 * content host decides whether a token goes along. Each test starts from the right host and an
 * empty list of tokens.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { updateConfigs } from '../configuration/configs';
import { setDefaultHeaders } from '../requests/httpClient';
import { ImageParser } from './contentPictures';

const animation = { v: '5.7.0', layers: [] };
const tokensSeen: (string | undefined)[] = [];
/**
 * The 404 answer carries the same valid animation, so a missing result can only come from the
 * status.
 */
const server = createServer(({ url, headers }, response) => {
  tokensSeen.push(headers.authorization);
  response.writeHead(url === '/content/wave.json' ? 200 : 404, {
    'Content-Type': 'application/json',
  });
  response.end(JSON.stringify(animation));
});
let host = '';

beforeAll(async () => {
  // Port 0 lets the system pick a free port, which is why `host` can be set only once the server
  // is listening.
  await new Promise<void>((resolve) => server.listen(0, resolve));
  host = `http://localhost:${(server.address() as AddressInfo).port}`;
  setDefaultHeaders({ Authorization: 'Bearer token' });
});
beforeEach(() => {
  // Needed before each test, as one of them changes the host.
  updateConfigs({ services: { hostname: host } });
  // Emptied in place, since the server's handler holds on to this same array.
  tokensSeen.length = 0;
});
afterAll(() => new Promise((resolve) => server.close(resolve)));

test('gives a picture full addresses, and the same ones when it is read again', () => {
  const picture = { textAlt: 'A wave', renditions: [{ path: '/content/wave.json' }] };
  const parsed = { textAlt: 'A wave', renditions: [{ path: `${host}/content/wave.json` }] };
  expect(ImageParser.parseRenditionImages(picture)).toEqual(parsed);
  // The second pass would show the host twice if the first had changed `picture`.
  expect(ImageParser.parseRenditionImages(picture)).toEqual(parsed);
  expect(ImageParser.parseRenditionImages({})).toEqual({ renditions: [] });
});

test('fetches an animation, with the token from the content server only', async () => {
  const path = `${host}/content/wave.json`;
  expect(await ImageParser.fetchImageJSON([{ path }])).toEqual(animation);
  // The address now only begins like the content server's.
  updateConfigs({ services: { hostname: host.slice(0, -1) } });
  // Cutting the last digit of the port leaves a host that is still a prefix of the address, but
  // the next character is a digit and not "/". The request still succeeds, without the token.
  expect(await ImageParser.fetchImageJSON([{ path }])).toEqual(animation);
  expect(tokensSeen).toEqual(['Bearer token', undefined]);
});

test('has no animation when the request fails', async () => {
  expect(await ImageParser.fetchImageJSON([{ path: `${host}/gone.json` }])).toBeUndefined();
  expect(await ImageParser.fetchImageJSON([])).toBeUndefined();
});
