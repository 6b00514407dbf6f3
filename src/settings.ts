import Constants from 'expo-constants';
import type values from '../settings.json';

type PublicValues = typeof values.public;
type SecretValues = typeof values.secret;

interface BuildValues {
  public: PublicValues;
  secret: Partial<SecretValues>;
  hasGoogleServices: boolean;
}

const build = Constants.expoConfig?.extra as BuildValues;

/** The web page is served by the sandbox; phones are told of it with the code. */
const origin =
  (globalThis as { location?: Location }).location?.origin ??
  process.env.EXPO_PUBLIC_SANDBOX_ADDRESS ??
  '';

/** Addresses without a host of their own lie on the sandbox. */
const complete = (value: string) => (value.startsWith('/') ? origin + value : value);

/** The build's public values; all are texts. */
export const EnvironmentConfig = Object.fromEntries(
  Object.entries(build.public).map(([name, value]) => [name, complete(value)]),
) as PublicValues;

/**
 * A secret value of the build, empty where it belongs to another environment. Read it when it is
 * needed and keep no copy.
 */
export const secureFor = (name: keyof SecretValues): string => build.secret[name] ?? '';

/** Whether the build has Google's services: their packages can't even be loaded without. */
export const { hasGoogleServices } = build;
