import { LanguageEnum } from 'tavro_library';
import { hasAndroidPermission } from '../../../platform/androidPermissions';
import { openOutside } from '../../../platform/outside';
import { savePicture } from '../../../platform/photos';
import { EnvironmentConfig } from '../../../settings';
import { drawQrPicture } from './qrPicture';

const WRITE_PICTURES = 'android.permission.WRITE_EXTERNAL_STORAGE';

/**
 * Saves an activation code as a picture of its QR code. Where the instructions for it can be opened,
 * the next press does that.
 */
export async function handleSaveQrCode(
  language: LanguageEnum,
  activationCode: string,
  isSaved: boolean,
  setSaved: (isSaved: boolean) => void,
  hasInstructions: boolean,
): Promise<void> {
  if (hasInstructions && isSaved) {
    const { ESIM_PROFILE_DOWNLOAD_INSTRUCTIONS_URL_EN, ESIM_PROFILE_DOWNLOAD_INSTRUCTIONS_URL_AR } =
      EnvironmentConfig;
    const address =
      language === LanguageEnum.EN
        ? ESIM_PROFILE_DOWNLOAD_INSTRUCTIONS_URL_EN
        : ESIM_PROFILE_DOWNLOAD_INSTRUCTIONS_URL_AR;
    return address ? openOutside(address) : undefined;
  }
  if (!activationCode || !(await hasAndroidPermission(WRITE_PICTURES))) return undefined;
  const hasWorked = await savePicture('tavro-esim.png', drawQrPicture(activationCode));
  if (!hasWorked) setSaved(false);
  else if (hasInstructions) setSaved(true);
  return undefined;
}
