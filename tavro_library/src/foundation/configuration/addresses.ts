import { EnvEnum } from './clientValues';
import { getConfigs, isConfigured } from './configs';
import { warnOnce } from './warnings';

/** Whether a developer's own machine stands in for the services that aren't configured. */
export const hasLocalServices = () => getConfigs().env === EnvEnum.DEV;

/** Where a service is: as configured by the `setting`, or on a developer's machine. */
export function findAddress(setting: string, configured: string | undefined, local: string) {
  if (!isConfigured())
    warnOnce('`init` has not been called yet: a sandbox on this machine is asked, without texts.');
  if (configured) return configured;
  if (hasLocalServices()) return local;
  warnOnce(`\`${setting}\` is not configured, and has to be unless \`env\` is "DEV".`);
  // Nothing ever answers there, so that the request fails as any other.
  return `https://${setting}.invalid`;
}
