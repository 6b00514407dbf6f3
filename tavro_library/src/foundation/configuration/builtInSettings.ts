import type { AppStoreSettings, CipherSettings } from './libraryConfig';

/** Values that hold as long as the host configures none of its own; they suit a developer's machine. */
const LOCAL_BACK_END = 'http://localhost:8080';

export const BUILT_IN_ADDRESSES = {
  apiGateway: `${LOCAL_BACK_END}/gateway`,
  contentServer: `${LOCAL_BACK_END}/content-server`,
  microServices: `${LOCAL_BACK_END}/outside/micro-services`,
  serviceBus: `${LOCAL_BACK_END}/outside/service-bus`,
  mockServer: `${LOCAL_BACK_END}/outside/mock-server`,
  flagPictures: `${LOCAL_BACK_END}/outside/flags`,
  cardGateway: `${LOCAL_BACK_END}/outside/card-gateway/FortAPI/paymentPage`,
  maps: `${LOCAL_BACK_END}/outside/places`,
  localMockServer: 'http://localhost:3001',
};

/** The care agent in whose name identities are checked when the host names no one. */
export const BUILT_IN_AGENT_ID_NUMBER = '1000000008';

/** What the local back end enciphers with. Every other one has its own, which the host configures. */
export const BUILT_IN_CIPHER: CipherSettings = {
  passPhrase: '7c1e0f5a9b3d4826e4a7305d1c8f62b9',
  salt: '3f8a1c5e7d20b4961e6c9a0d58f7b243',
  initialisationVector: 'a4d17e0c936b5f28c0e35a917d4f6b82',
  hash: 'sha256',
};

/** Apple knows the merchant by it. */
export const BUILT_IN_APPLE_MERCHANT_ID = 'merchant.sa.tavro.sandbox';

export const BUILT_IN_APP_STORE: AppStoreSettings = {
  lookupAddress: `${LOCAL_BACK_END}/outside/app-store/lookup`,
  appId: '1',
};
