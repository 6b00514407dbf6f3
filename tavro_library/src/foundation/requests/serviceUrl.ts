/*
 * Builds the address of a back-end call from a service, a journey, a path and a query.
 * `buildServiceUrl` reads the settings at each call, looks up the base address in a table and
 * appends the other parts as they come. Delivery content is the special case: on the web portal
 * both its host and its prefix may differ, and both choices ask `portalContentAddress`, so they
 * can't disagree about whether the portal has an address of its own.
 */
import { findAddress } from '../configuration/addresses';
import { BUILT_IN_ADDRESSES } from '../configuration/builtInSettings';
import { getConfigs, isAppSystem } from '../configuration/configs';
import type { ServiceSettings } from '../configuration/libraryConfig';
import { ApiJourneyEnum, journeyPaths } from './journeys';

export enum ExternalServiceEnum {
  ApiGateway = 'api-gateway',
  /** The content server itself. */
  Aem = 'aem',
  MicroServicesCluster = 'microservice-clusters',
  Esb = 'esb',
  Mockserver = 'mockserver',
  /** Content behind the gateway; the web portal may have an address of its own for it. */
  ApiContentAem = 'api-content-aem',
  MockLocalServer = 'mocklocalserver',
}

const PORTAL_CONTENT_PREFIX = '/bin/mvc.do';

/**
 * Serves the gateway itself and content that has no address of its own. The first argument is the
 * name of the setting, which appears in the warning when it is missing.
 */
const gatewayAddress = ({ apiGatewayEndpoint }: ServiceSettings) =>
  findAddress('services.apiGatewayEndpoint', apiGatewayEndpoint, BUILT_IN_ADDRESSES.apiGateway);

/**
 * Apps get none even when the setting is filled, so their content goes through the gateway.
 */
const portalContentAddress = (services: ServiceSettings) =>
  isAppSystem() ? undefined : services.adobeExperienceManagerApiEndpoint;

/**
 * Functions, not texts, because settings can change while the program runs. Only the service asked
 * for is looked up, so a missing setting is no matter until its service is used. A new member of
 * the enum needs an entry here to compile.
 */
const baseAddresses: Record<ExternalServiceEnum, (services: ServiceSettings) => string> = {
  [ExternalServiceEnum.ApiGateway]: gatewayAddress,
  [ExternalServiceEnum.Aem]: ({ hostname }) =>
    findAddress('services.hostname', hostname, BUILT_IN_ADDRESSES.contentServer),
  [ExternalServiceEnum.MicroServicesCluster]: ({ microServicesEndpoint }) =>
    findAddress(
      'services.microServicesEndpoint',
      microServicesEndpoint,
      BUILT_IN_ADDRESSES.microServices,
    ),
  [ExternalServiceEnum.Esb]: ({ esbServicesEndpoint }) =>
    findAddress('services.esbServicesEndpoint', esbServicesEndpoint, BUILT_IN_ADDRESSES.serviceBus),
  [ExternalServiceEnum.Mockserver]: ({ mockServerEndpoint }) =>
    findAddress('services.mockServerEndpoint', mockServerEndpoint, BUILT_IN_ADDRESSES.mockServer),
  // An empty setting counts as missing, hence `||` and not `??`.
  [ExternalServiceEnum.ApiContentAem]: (services) =>
    portalContentAddress(services) || gatewayAddress(services),
  [ExternalServiceEnum.MockLocalServer]: () => BUILT_IN_ADDRESSES.localMockServer,
};

function getJourneyPrefix(services: ServiceSettings, journey?: ApiJourneyEnum) {
  if (!journey) return '';
  // Depends on the journey and the system, not on the service named: on a portal with a content
  // address, this prefix is also used behind the gateway's host.
  if (journey === ApiJourneyEnum.DeliveryContent && portalContentAddress(services))
    return PORTAL_CONTENT_PREFIX;
  return journeyPaths[journey];
}

/**
 * Every part may be missing; an empty object gives the bare address of the gateway.
 */
interface ServiceAddress {
  journey?: ApiJourneyEnum;
  /** Joined as it is: encode what users or links bring with `encodeSegment`. */
  path?: string;
  /** Joined as it is: build it with `buildQuery`. */
  query?: string;
  /** The gateway, unless another service is named. */
  externalService?: ExternalServiceEnum;
}

export function buildServiceUrl({
  journey,
  path,
  query,
  externalService = ExternalServiceEnum.ApiGateway,
}: ServiceAddress) {
  const services = getConfigs().services ?? {};
  // `join` turns undefined into nothing, and an empty path or query adds neither slash nor
  // question mark. Path `health` with query `all=true` gives `/health?all=true` after the base
  // address, which should not end in a slash itself.
  return [
    baseAddresses[externalService](services),
    getJourneyPrefix(services, journey),
    path && `/${path}`,
    query && `?${query}`,
  ].join('');
}
