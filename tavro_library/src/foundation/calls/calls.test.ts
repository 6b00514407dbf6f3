/*
 * Runs the service calls against a real HTTP server on this machine and compares what arrives with
 * what the services expect. The configs point both the gateway and the content host at that
 * server, which notes each request in a shared variable and answers with an empty body. Each test
 * sends one request, waits for it and then reads the note, so sends must not overlap. The last
 * test needs no server, as it only builds a text.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { updateConfigs } from '../configuration/configs';
import { fetchAccountOffers, fetchAccountProducts, fetchSimHistoryProducts } from './account';
import { fetchMirelTransactions } from './campaign';
import { designateTargetSubscription, submitCheckoutLanguage } from './checkoutManagement';
import { fetchCommunicationMessages, uploadBulkTagLinksFile } from './communicationManagement';
import { fetchMirelContent } from './contentServer';
import { buildCartContextQuery } from './contexts';
import { fetchCustomerMsisdnValidation } from './customerManagement';
import {
  browseGuestCategoryOffers,
  browseProductOffers,
  fetchProductOffer,
  fetchProductOfferInContext,
  fetchRecommendedOffers,
} from './productManagement';
import { reserveResource } from './resource';
import { validateOwnerTransferSubscription } from './subscriptionManagement';
import {
  fetchCitcComplaint,
  fetchTicketDropdownRefData,
  fetchTicketTripletRefData,
  fetchTroubleTicket,
  fetchTroubleTickets,
  updateCitcComplaint,
} from './troubleTicket';

let server: Server;
/**
 * Holds the latest request only; the next one overwrites it.
 */
let received: { call: string; body: string; headers: Record<string, unknown> };

beforeAll(async () => {
  // The body is read in full before the response ends, so once a call has its answer, the note is
  // complete and the assertions can read it.
  server = createServer(async (request, response) => {
    const { method, url, headers } = request;
    received = { call: `${method} ${url}`, body: await text(request), headers };
    response.end();
  });
  // Port 0 lets the system pick a free one, which is known only once the server listens. That is
  // why the address is put together after this wait.
  await new Promise<void>((resolve) => server.listen(0, resolve));
  const address = `http://localhost:${(server.address() as AddressInfo).port}`;
  updateConfigs({ services: { apiGatewayEndpoint: address, hostname: address } });
});

// A listening server keeps the Node process alive, so it has to be closed when the tests are done.
afterAll(() => new Promise((resolve) => server.close(resolve)));

/**
 * The fifth of March, as months count from 0; the history of plans expects it as 2026-03-05.
 */
const day = new Date(2026, 2, 5);
/**
 * Path prefixes that the expected calls below share.
 */
const account = '/tvr-exp-account-v1/accounts';
const offers = '/tvr-exp-product-management-v1/products/offers';
const tickets = '/tvr-exp-trouble-ticket-v1';

// Each row holds a title, a call and the exact request line it must produce, so the order of the
// query and its encoding matter too. Typed values must stay inside their place: "5/../6" arrives
// as 5%2F..%2F6 and can not change the path, and "10&x=1" as 10%26x%3D1 adds no parameter. Filters
// of the same name are repeated, not merged, as with the two msisdn values. Empty values drop out,
// such as the phone number of the plan history, and when both a tag and codes are given, only the
// tag is sent as the filter.
test.each<[string, () => Promise<unknown>, string]>([
  [
    'the plans of an account, under both types',
    () => fetchAccountProducts({ accountId: 'A1', type: ['groupOffer', 'subscriptionOffer'] }),
    `GET ${account}/A1/products?type=groupOffer,subscriptionOffer`,
  ],
  [
    'whether a document holds a number, which can not lead elsewhere',
    () =>
      fetchCustomerMsisdnValidation({
        idNumber: '10&x=1',
        idNumberType: '1',
        phoneNumberIndicative: '966',
        phoneNumber: '5/../6',
      }),
    'GET /tvr-exp-customer-management-v1/customer/9665%2F..%2F6/validate?type=validateMsisdn&id=10%26x%3D1&idType=1',
  ],
  [
    'the history of SIM cards, with filters under one name',
    () =>
      fetchSimHistoryProducts('A1', [
        { type: 'msisdn', value: '9665' },
        { type: 'msisdn', value: '9666' },
      ]),
    `GET ${account}/A1/products?type=SIM&includeHistory=true&msisdn=9665&msisdn=9666`,
  ],
  [
    'the history of plans until a day',
    () => fetchAccountOffers('A1', { selectedEndDate: day }, 'en', ''),
    `GET ${account}/A1/offers?language=en&endDate=2026-03-05`,
  ],
  [
    'an offer for a customer',
    () =>
      fetchProductOfferInContext({
        productId: 'BND1',
        context: {
          customerType: 'EXISTING',
          campaignSegment: undefined,
          isCareCompensation: 'true',
        },
        expand: 'allowance',
      }),
    'GET /tvr-exp-product-management-v1/products/offers/BND1?context=CUSTOMER_TYPE%3DEXISTING%7CIS_CARE_COMPENSATION%3Dtrue&expand=allowance',
  ],
  [
    'an offer whose id comes from a link',
    () => fetchProductOfferInContext({ productId: '../../users?x=', context: {} }),
    'GET /tvr-exp-product-management-v1/products/offers/..%2F..%2Fusers%3Fx%3D?context=',
  ],
  [
    'an offer as guests see it',
    () => fetchProductOffer('BND1'),
    `GET ${offers}/BND1?context=CUSTOMER_TYPE=GUEST&expand=allowance`,
  ],
  [
    'the offers of a category, by the first filter that is set',
    () =>
      browseProductOffers({
        categoryId: 'C1',
        context: { customerType: 'GUEST' },
        filter: { productTag: 'SIM', productCode: ['A', 'B'] },
      }),
    `GET ${offers}/browse?path=C1&context=CUSTOMER_TYPE%3DGUEST&filter=productTag%3DSIM`,
  ],
  [
    'offers of the whole shop by their ids',
    () => browseProductOffers({ context: {}, filter: { productCode: ['A', 'B'] } }),
    `GET ${offers}/browse?context=&filter=productCode%3DA%2CB`,
  ],
  [
    'the steps of a plan that hold for a month',
    () => browseGuestCategoryOffers('C1', '30'),
    `GET ${offers}/browse?path=C1&context=CUSTOMER_TYPE=GUEST&expand=allowance&filter=validity=30`,
  ],
  [
    'what goes with an offer and a cart',
    () =>
      fetchRecommendedOffers({
        session: { isUserAuthenticated: true },
        productOfferId: 'A',
        shoppingCartId: 'B&offers=C',
      }),
    `GET ${offers}/recommendations?offers=A&shoppingCartId=B%26offers%3DC&addOns=true&context=CUSTOMER_TYPE=EXISTING`,
  ],
  [
    'the messages to a number, by pages',
    () => fetchCommunicationMessages({ phoneNumber: '9665', page: 1 }),
    'GET /tvr-exp-communication-management-v1/communicationMessage?type=SMS&page=1&phoneNumber=9665',
  ],
  [
    'whether a typed number can change its owner',
    () => validateOwnerTransferSubscription({ msisdn: '+9665' }),
    'GET /tvr-exp-subscription-management-v1/subscriptions/owner-transfer?type=validateSubscription&relatedParty.id=%2B9665',
  ],
  [
    'the points of a typed number',
    () => fetchMirelTransactions('9665&type=other'),
    'GET /tvr-exp-campaign-v1/loyaltyAccount?phoneNumber=9665%26type%3Dother&type=mirelTransactions',
  ],
  [
    'the loyalty pages, from the content server',
    () => fetchMirelContent({ language: 'ar' }),
    'GET /content/tavro/ar/loyalty/jcr:content/root/responsivegrid/loyalty.model.json',
  ],
  [
    'tickets by the filters that are set',
    () => fetchTroubleTickets({ ssoId: '', status: 'Closed', page: 1 }),
    `GET ${tickets}/troubleTicket?status=Closed&page=1`,
  ],
  ['one ticket', () => fetchTroubleTicket({ id: '7' }), `GET ${tickets}/troubleTicket/7`],
  [
    'a complaint',
    () => fetchCitcComplaint({ id: '7', language: 'ar' }),
    `GET ${tickets}/troubleTicket/citc/7?type=citcCase&language=ar`,
  ],
  [
    'what a field of tickets can be',
    () => fetchTicketDropdownRefData({ field: 'priority' }),
    `GET ${tickets}/referenceData?type=dropdown&field=priority&subType=Cases`,
  ],
  [
    'what a category of tickets divides into, whatever its name',
    () =>
      fetchTicketTripletRefData({
        value: 'Apps & more',
        subType: 'Category_1',
        filterOut: { name: 'Category_2', value: 'Fraud' },
        hierarchy: false,
      }),
    `GET ${tickets}/referenceData?type=triplet&value=Apps%20%26%20more&subType=Category_1&filterOut.name=Category_2&filterOut.value=Fraud&hierarchy=false`,
  ],
  ['a changed complaint', () => updateCitcComplaint({}), `PATCH ${tickets}//citc`],
])('asks for %s', async (_what, send, call) => {
  // The result is ignored, since the server's empty answer says nothing; only the request that it
  // noted counts.
  await send();
  expect(received.call).toBe(call);
});

// These calls are checked by their bodies, and %# puts the row's index in the title. The phone
// number is renamed to id, and the reservation gains its action while keeping an empty type. The
// language of a designation is not part of its body, whereas submitCheckoutLanguage sends it as a
// key and value under details.
test.each<[() => Promise<unknown>, object]>([
  [
    () => reserveResource({ phoneNumber: '9665', type: '', category: 'gold' }),
    { id: '9665', type: '', action: 'reserve', category: 'gold' },
  ],
  [
    () => designateTargetSubscription({ shoppingCartId: 'C', msisdn: '9665', language: 'ar' }),
    { shoppingCartId: 'C', target: [{ id: '9665', type: 'msisdn' }] },
  ],
  [
    () => submitCheckoutLanguage({ shoppingCartId: 'C', language: 'ar' }),
    { shoppingCartId: 'C', details: [{ key: 'language', value: 'ar' }] },
  ],
])('sends what the service expects: %#', async (send, body) => {
  await send();
  // Compares parsed values, so the order of the keys is free, but an additional key in the body
  // would fail the test.
  expect(JSON.parse(received.body)).toEqual(body);
});

test('uploads a file as a form', async () => {
  const formData = new FormData();
  formData.append('file', new Blob(['9665']), 'numbers.csv');
  await uploadBulkTagLinksFile({ formData });
  // The boundary differs between requests, so only the start of the header is matched. It has to
  // be there, because the receiver splits the parts of the form by it.
  expect(received.headers['content-type']).toMatch(/^multipart\/form-data; boundary=/);
  expect(received.body).toContain('filename="numbers.csv"');
});

// Names turn into upper case with underscores, the pairs keep their order and are joined by "|",
// and the empty isCareCompensation leaves no trace. The result is not yet encoded, unlike the
// context in the request of an offer for a customer above, where "=" and "|" arrive as %3D and
// %7C.
test('tells a cart its phase, and leaves out what has no value', () => {
  expect(
    buildCartContextQuery({
      customerType: 'GUEST',
      salesProcessPhase: 'CHECKOUT',
      isCareCompensation: '',
    }),
  ).toBe('CUSTOMER_TYPE=GUEST|SALES_PROCESS_PHASE=CHECKOUT');
});
