import { File, Paths } from 'expo-file-system';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { Platform } from 'react-native';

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
