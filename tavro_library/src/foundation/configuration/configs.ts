import { setDefaultHeaders } from '../requests/httpClient';
import { BUILT_IN_AGENT_ID_NUMBER, BUILT_IN_APP_STORE, BUILT_IN_CIPHER } from './builtInSettings';
import { DEFAULT_CACHE_RULES } from './cacheRules';
import { EnvEnum, LanguageEnum, SystemEnum } from './clientValues';
import type { LibraryConfig } from './libraryConfig';

export const DEFAULT_CONFIGS: Readonly<LibraryConfig> = {
  env: EnvEnum.DEV,
  system: SystemEnum.WebPortal,
  cachedDescriptors: DEFAULT_CACHE_RULES,
  shop: {
    plansCategoryNameIdentifier: 'Plans',
    simPlansCategoryIdentifier: 'e799c2d1-0b5b-4508-8fa8-6f874729e61b',
    boostersCategoryNameIdentifier: 'Boosters',
    addonsCategoryName: 'Add-Ons',
  },
  timeoutRequestsInMilliseconds: 60_000,
  analytics: { logEvent: () => {} },
  agentIdNumber: BUILT_IN_AGENT_ID_NUMBER,
  translate: (key) => key,
  language: LanguageEnum.EN,
  localStorage: {
    get: async () => undefined,
    set: async () => true,
    remove: async () => true,
  },
  defaultBirthDayFor2Fa: '15',
  cipher: BUILT_IN_CIPHER,
  appStore: BUILT_IN_APP_STORE,
};

const UNTOLD: Readonly<LibraryConfig> = { ...DEFAULT_CONFIGS };

let liveConfigs = UNTOLD;
let isInitialised = false;

/** A field given without a value leaves the present one in force. */
function withFieldsOf(
  present: Readonly<LibraryConfig>,
  given: Partial<LibraryConfig>,
): LibraryConfig {
  const fields = Object.entries(given).filter(([, value]) => value !== undefined && value !== null);
  return { ...present, ...Object.fromEntries(fields) };
}

/** The configuration as it is now. Read it when you need it: `updateConfigs` replaces the record. */
export const getConfigs = () => liveConfigs;

/** Whether the host has said anything yet. */
export const isConfigured = () => liveConfigs !== UNTOLD;

export function updateConfigs(configs: Partial<LibraryConfig>) {
  liveConfigs = withFieldsOf(liveConfigs, configs);
}

const APP_SYSTEMS: readonly `${SystemEnum}`[] = [SystemEnum.AppAndroid, SystemEnum.AppIOS];

export const isAppSystem = () => APP_SYSTEMS.includes(liveConfigs.system);

/** Sets the configuration once for the whole process; later calls only report that it is ready. */
export function init(configs: Partial<LibraryConfig>, onReady?: () => void) {
  if (!isInitialised) {
    isInitialised = true;
    liveConfigs = withFieldsOf(DEFAULT_CONFIGS, configs);
    setDefaultHeaders({
      'client-token': configs.services?.apiGatewayKey,
      'X-App-Version': isAppSystem() ? configs.version : undefined,
    });
    if (!isAppSystem()) Object.freeze(liveConfigs);
  }
  onReady?.();
}
