/*
 * Checks how addresses are put together from service, journey, path and query, and that values
 * from outside can't change their structure. The settings are shared by the whole module, so tests
 * that build service addresses first set what they depend on. The encoding tests need no settings
 * and judge the finished text or what `URL` makes of it.
 */
import { SystemEnum } from '../configuration/clientValues';
import { updateConfigs } from '../configuration/configs';
import { ApiJourneyEnum } from './journeys';
import { buildServiceUrl, ExternalServiceEnum } from './serviceUrl';
import { buildQuery, encodeSegment } from './urlEncoding';

/**
 * Two different hosts, so the expected address shows which setting was used.
 */
const services = {
  apiGatewayEndpoint: 'https://gateway',
  adobeExperienceManagerApiEndpoint: 'https://content',
};

const { Account, DeliveryContent, FeatureToggles, TroubleTicket } = ApiJourneyEnum;
const { ApiContentAem } = ExternalServiceEnum;
const { AppAndroid, WebPortal } = SystemEnum;

// Parts are joined as they are, so a path with its own slash gives two. For delivery content the
// host follows the service and the prefix follows the journey: in the last row the portal's prefix
// stands behind the gateway's host, because no other service is named.
test.each([
  [
    AppAndroid,
    { journey: Account, path: 'accounts/7' },
    'https://gateway/tvr-exp-account-v1/accounts/7',
  ],
  [AppAndroid, { path: 'health', query: 'all=true' }, 'https://gateway/health?all=true'],
  [AppAndroid, {}, 'https://gateway'],
  [AppAndroid, { journey: FeatureToggles }, 'https://gateway/tvr-exp-feature-toggle-v1/'],
  [
    AppAndroid,
    { journey: TroubleTicket, path: '/citc' },
    'https://gateway/tvr-exp-trouble-ticket-v1//citc',
  ],
  [
    AppAndroid,
    { journey: DeliveryContent, path: 'a', externalService: ApiContentAem },
    'https://gateway/tvr-exp-delivery-content-v1/a',
  ],
  [
    WebPortal,
    { journey: DeliveryContent, path: 'a', externalService: ApiContentAem },
    'https://content/bin/mvc.do/a',
  ],
  [WebPortal, { journey: DeliveryContent, path: 'a' }, 'https://gateway/bin/mvc.do/a'],
])('%s: the address of %j', (system, address, expected) => {
  updateConfigs({ system, services });
  expect(buildServiceUrl(address)).toBe(expected);
});

test("a developer's machine stands in only for a developer, and what is missing is named once", () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  updateConfigs({ services: {} });
  expect(buildServiceUrl({ path: 'a' })).toMatch(/^http:\/\/localhost/);
  expect(warn).not.toHaveBeenCalled();

  updateConfigs({ env: 'PROD' });
  const addresses = [buildServiceUrl({ path: 'a' }), buildServiceUrl({ path: 'b' })];
  // `URL` gives host names in lower case. Names under `.invalid` are reserved and never resolve,
  // so such a request can't reach a server by accident.
  expect(addresses.map((address) => new URL(address).hostname)).toEqual(
    Array(2).fill('services.apigatewayendpoint.invalid'),
  );
  // Two addresses were built, but the missing setting is reported in a single warning.
  expect(warn.mock.calls).toEqual([[expect.stringContaining('`services.apiGatewayEndpoint`')]]);
});

test.each(['../users', '..', '.', 'a?b=c', 'a#b', 'a%2Fb'])(
  '%s stays one step of a path',
  (value) => {
    // `URL` resolves dots and splits off query and fragment as a client would. Plain `..` would
    // remove the step `x`, and `a?b=c` would end the path early.
    const { pathname, search, hash } = new URL(`https://gateway/x/${encodeSegment(value)}/y`);
    expect(pathname.split('/')).toEqual(['', 'x', expect.any(String), 'y']);
    expect(search + hash).toBe('');
  },
);

test('builds queries in order, with nothing a value could add', () => {
  // Covers what is easily lost: 0 and false are values and stay, undefined goes, the list keeps
  // its order and its bare comma, and `&` or `=` within a value are encoded.
  const fields = { id: ['B1', 'A2'], page: 0, none: undefined, name: 'a&b=c d', isNew: false };
  expect(buildQuery(fields)).toBe('id=B1,A2&page=0&name=a%26b%3Dc+d&isNew=false');
});
