/*
 * Puts the sandbox together and starts it as a Node HTTP server. startSandbox creates one world,
 * createApp builds a Hono app around it, and the gateway's services all read and change that same
 * world. A gateway request passes the CORS headers, the optional delay, the record, the faults,
 * the token renewal and the session check, and the orders are caught up before its service
 * answers. Hono runs handlers in the order they were registered, so the order of the lines in
 * createApp is part of the behaviour.
 */
import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { createAdaptorServer } from '@hono/node-server';
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { HTTPException } from 'hono/http-exception';
import { controlAddress } from './control';
import { catchUp } from './orders';
import { paymentPayfortServices } from './outside/cardGateway';
import { outsideServices } from './outside/index';
import { mapTiles } from './outside/mapTiles';
import { pictureService } from './pictures';
import {
  answerLate,
  playFaults,
  recordCalls,
  refuseEmptyRecords,
  refuseEndedSessions,
  renewTokens,
} from './received';
import { accountServices } from './services/account';
import { campaignServices } from './services/campaign';
import { checkoutServices } from './services/checkout';
import { communicationServices } from './services/communication';
import { contentServices } from './services/content';
import { customerServices } from './services/customer';
import { documentServices } from './services/documents';
import { flagServices } from './services/flags';
import { governmentAuthServices } from './services/governmentAuth';
import { loyaltyContent } from './services/loyaltyContent';
import { orderServices } from './services/order';
import { paymentManagementServices } from './services/paymentManagement';
import { paymentMeanServices } from './services/paymentMean';
import { paymentMethodServices } from './services/paymentMethods';
import { productServices } from './services/product';
import { referenceDataServices } from './services/referenceData';
import { resourceServices } from './services/resource';
import { shoppingCartServices } from './services/shoppingCart';
import { stockOrderServices } from './services/stockOrder';
import { subscriptionServices } from './services/subscription';
import { technicalServices } from './services/technical';
import { troubleTicketServices } from './services/troubleTicket';
import { userServices } from './services/user';
import { textService } from './texts';
import { createWorld, type World } from './world';

type SandboxOptions = {
  /** A free port is taken when none is given. */
  port?: number;
  /** Phones in the same network reach it too; else nobody but this machine. */
  isForNetwork?: boolean;
  /**
   * Called for every 'code' event of the world, with the number and the code.
   */
  onCode?: (msisdn: string, code: string) => void;
  /** Answers whatever is not the sandbox's own, so that the web page can stand on the same port. */
  page?: (request: Request) => Response | Promise<Response>;
  /** The most that an answer takes, in milliseconds. */
  lag?: number;
};

export type Sandbox = {
  /**
   * Names localhost even when the network may reach the server; a phone needs this machine's own
   * address with the same port.
   */
  address: string;
  port: number;
  server: Server;
  /**
   * Cuts open connections too. It rejects if the server is no longer running, for example when
   * called twice.
   */
  close: () => Promise<void>;
};

/** The headers that a browser would otherwise hide from the page. */
const READ_BY_THE_APP = [
  'newlightweighttoken',
  'authenticationtoken',
  'retry-after',
  'x-total-count',
  'x-total-pages',
  'x-total-records',
  'x-returned-count',
];

/**
 * Each key is what follows /gateway in an address. The values are called once for every app with
 * its own world, so this table holds no state that sandboxes would share.
 */
const JOURNEYS: Record<string, (world: World) => Hono> = {
  '/tvr-exp-account-v1': accountServices,
  '/tvr-exp-campaign-v1': campaignServices,
  '/tvr-exp-checkout-management-v1': checkoutServices,
  '/tvr-exp-communication-management-v1': communicationServices,
  '/tvr-exp-customer-management-v1': customerServices,
  '/tvr-exp-delivery-content-v1': contentServices,
  '/tvr-exp-document-v1': documentServices,
  '/tvr-exp-feature-toggle-v1': flagServices,
  '/tvr-exp-gov-auth-v1': governmentAuthServices,
  '/tvr-exp-order-management-v1': orderServices,
  '/tvr-exp-payment-management-v1': paymentManagementServices,
  '/tvr-exp-payment-means-v1': paymentMeanServices,
  '/tvr-exp-payment-methods-v1': paymentMethodServices,
  '/tvr-exp-payment-payfort-v1': paymentPayfortServices,
  '/tvr-exp-product-management-v1': productServices,
  '/tvr-exp-reference-data-v1': referenceDataServices,
  '/tvr-exp-resource-v1': resourceServices,
  '/tvr-exp-shopping-cart-v1': shoppingCartServices,
  '/tvr-exp-stock-order-v1': stockOrderServices,
  '/tvr-exp-subscription-management-v1': subscriptionServices,
  '/tvr-exp-technical-v1': technicalServices,
  '/tvr-exp-trouble-ticket-v1': troubleTicketServices,
  '/tvr-exp-user-v1': userServices,
};

/** Pages of this machine may read the answers; any other website could learn the codes from them. */
const allowOwnPages = (origin: string) => {
  const { hostname } = URL.canParse(origin) ? new URL(origin) : { hostname: '' };
  return ['localhost', '127.0.0.1', '[::1]'].includes(hostname) ? origin : null;
};

const createApp = (world: World, { page, lag }: SandboxOptions) => {
  const app = new Hono();
  // Stands first so that refusals and ordered faults carry the headers as well; without them a
  // page could not read the error. It also answers preflight requests itself, so those never reach
  // the record or the faults.
  app.use(cors({ origin: allowOwnPages, exposeHeaders: READ_BY_THE_APP }));
  // The control address is left out of the loop below, so its calls are not recorded and an
  // ordered fault cannot block the order that would lift it.
  app.use('/_sandbox/*', refuseEmptyRecords);
  app.route('/_sandbox', controlAddress(world));

  for (const own of ['/gateway/*', '/content-server/*', '/texts/*', '/outside/*']) {
    // Registered ahead of the others so that ordered faults take their time too. A lag of 0 adds
    // nothing.
    if (lag) app.use(own, answerLate(lag));
    // The record wraps the faults, and so it shows the status that a fault gave: an ordered 503 is
    // listed as 503.
    app.use(own, recordCalls(world), playFaults(world), renewTokens(world), refuseEmptyRecords);
  }
  // The model is brought up to the clock's present moment on each gateway request that gets past
  // the session check, just before the service reads it. After the clock has been moved forward,
  // the next such request therefore sees the result.
  app.use('/gateway/*', refuseEndedSessions(world), (_, next) => {
    catchUp(world.model, world.clock.now());
    return next();
  });
  for (const [prefix, services] of Object.entries(JOURNEYS))
    app.route(`/gateway${prefix}`, services(world));
  // Two services share this prefix. Where both match a path, the pictures are asked first because
  // they are registered first.
  app.route('/content-server', pictureService());
  app.route('/content-server', loyaltyContent());
  app.route('/texts', textService());
  app.route('/tiles', mapTiles());
  app.route('/outside', outsideServices(world));

  app.notFound((c) => {
    // A prefix counts only as a whole segment: /texts and /texts/en are the sandbox's own,
    // /textsize is the page's. The list has to keep up with the routes above, or a mistyped
    // address under a new prefix would be answered with the web page in place of a JSON 404.
    const isOwn = /^\/(gateway|content-server|texts|tiles|outside|_sandbox)(\/|$)/.test(c.req.path);
    if (page && !isOwn) return page(c.req.raw);
    const errorMessage = `Nothing answers ${c.req.method} ${c.req.path}`;
    return c.json({ errorCode: '404', errorMessage }, 404);
  });
  app.onError((error, c) => {
    // Such an error brings its finished response along, with its own status and body.
    if (error instanceof HTTPException) return error.getResponse();
    // Reading a body that is no valid JSON throws a SyntaxError, which is the caller's mistake and
    // no failure of the sandbox.
    if (error instanceof SyntaxError)
      return c.json({ errorCode: 'APIM-400', errorMessage: error.message }, 400);
    console.error(error);
    return c.json({ errorCode: '500', errorMessage: 'The sandbox failed' }, 500);
  });
  return app;
};

/** Starts the local back end. Each one has a state of its own, so several can run side by side. */
export const startSandbox = async ({
  port = 0,
  isForNetwork = false,
  onCode,
  ...options
}: SandboxOptions = {}): Promise<Sandbox> => {
  const world = createWorld();
  // Connected before the server listens, so that not even the first code is missed.
  if (onCode) world.events.on('code', ({ msisdn, code }) => onCode(msisdn, code));
  const server = createAdaptorServer({
    fetch: createApp(world, options).fetch,
    // The token names every user of the account.
    serverOptions: { maxHeaderSize: 65_536 },
  }) as Server;
  await new Promise<void>((resolve, reject) => {
    // A port that is already in use is reported by this event and not thrown by listen; without
    // the listener the caller's promise would not reject.
    server.once('error', reject);
    // Without a host Node listens on all the addresses of this machine.
    server.listen({ port, host: isForNetwork ? undefined : 'localhost' }, resolve);
  });
  // With port 0 the system chooses, so the number can be read only after the server listens.
  const taken = (server.address() as AddressInfo).port;
  return {
    address: `http://localhost:${taken}`,
    port: taken,
    server,
    close: () =>
      new Promise((resolve, reject) => {
        server.close((error) => (error ? reject(error) : resolve()));
        // close takes no new connections but waits for the open ones, and one kept alive could
        // hold it up for long. Cutting them comes second, when no new one can slip in.
        server.closeAllConnections();
      }),
  };
};
