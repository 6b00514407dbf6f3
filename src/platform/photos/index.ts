import { download } from '../download';

/** Saves a PNG picture where the user finds it again: a browser has no photo library. */
export async function savePicture(
  name: string,
  picture: Uint8Array<ArrayBuffer>,
): Promise<boolean> {
  download(name, new Blob([picture], { type: 'image/png' }));
  return true;
}

/**
 * Hands a PNG picture on to another app. False when the user has thought better of it; rejects when
 * it can't be handed on. Browsers that share no files save it.
 */
export async function sharePicture(
  name: string,
  picture: Uint8Array<ArrayBuffer>,
  title: string,
): Promise<boolean> {
  const files = [new File([picture], name, { type: 'image/png' })];
  if (!navigator.canShare?.({ files })) return savePicture(name, picture);
  try {
    await navigator.share({ files, title });
    return true;
  } catch (error) {
    if (error instanceof DOMException && error.name === 'AbortError') return false;
    throw error;
  }
}
