import { PermissionsAndroid, Platform, type Permission } from 'react-native';

/** From here on, apps save pictures without being allowed to. */
const SAVES_FREELY = 33;

/** Whether the permission may be used; the user is asked when that isn't settled yet. */
export async function hasAndroidPermission(permission: Permission): Promise<boolean> {
  const { PERMISSIONS, RESULTS, check, request } = PermissionsAndroid;
  if (permission === PERMISSIONS.WRITE_EXTERNAL_STORAGE && Number(Platform.Version) >= SAVES_FREELY)
    return true;
  return (await check(permission)) || (await request(permission)) === RESULTS.GRANTED;
}
