/** Values that hold as long as the host configures none of its own; they suit a developer's machine. */
const LOCAL_BACK_END = 'http://localhost:8080';

export const BUILT_IN_ADDRESSES = {
  apiGateway: `${LOCAL_BACK_END}/gateway`,
  contentServer: `${LOCAL_BACK_END}/content-server`,
  microServices: `${LOCAL_BACK_END}/outside/micro-services`,
  serviceBus: `${LOCAL_BACK_END}/outside/service-bus`,
  mockServer: `${LOCAL_BACK_END}/outside/mock-server`,
  localMockServer: 'http://localhost:3001',
};

/** The care agent in whose name identities are checked when the host names no one. */
export const BUILT_IN_AGENT_ID_NUMBER = '1000000008';
