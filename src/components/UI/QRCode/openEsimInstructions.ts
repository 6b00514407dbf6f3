import { openOutside } from '../../../platform/outside';
import { EnvironmentConfig } from '../../../settings';

/** Opens the page that says how an eSIM is installed. */
export async function openEsimInstructions(isArabic: boolean): Promise<void> {
  const address = isArabic
    ? EnvironmentConfig.ESIM_PROFILE_DOWNLOAD_INSTRUCTIONS_URL_AR
    : EnvironmentConfig.ESIM_PROFILE_DOWNLOAD_INSTRUCTIONS_URL_EN;
  if (address) await openOutside(address);
}
