import { hasAndroidPermission } from '../../../platform/androidPermissions';

/** Asks the user where Android wants that. */
export const mayWritePictures = (): Promise<boolean> =>
  hasAndroidPermission('android.permission.WRITE_EXTERNAL_STORAGE');
