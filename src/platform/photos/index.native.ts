import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { Platform } from 'react-native';
import Share from 'react-native-share';

/** Saves a PNG picture in the photo library; false when it may not, or can't. */
export async function savePicture(
  name: string,
  picture: Uint8Array<ArrayBuffer>,
): Promise<boolean> {
  try {
    // Android asks by itself, and only where it has to: see `hasAndroidPermission`.
    if (Platform.OS === 'ios' && !(await requestPermissionsAsync(true)).granted) return false;
    const file = new File(Paths.cache, name);
    file.create({ overwrite: true });
    file.write(picture);
    await Asset.create(file.uri);
    file.delete();
    return true;
  } catch {
    return false;
  }
}

/**
 * Hands a PNG picture on to another app. False when the user has thought better of it; rejects when
 * it can't be handed on.
 */
export async function sharePicture(
  name: string,
  picture: Uint8Array<ArrayBuffer>,
  title: string,
): Promise<boolean> {
  // Who gets it may read it later, so it stays until the phone empties the cache.
  const file = new File(Paths.cache, name);
  file.create({ overwrite: true });
  file.write(picture);
  const { success, dismissedAction } = await Share.open({
    url: file.uri,
    title,
    type: 'image/png',
    failOnCancel: false,
  });
  return success && !dismissedAction;
}
