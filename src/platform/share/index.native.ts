import { File, Paths } from 'expo-file-system';
import Share from 'react-native-share';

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
