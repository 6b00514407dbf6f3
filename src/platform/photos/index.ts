/** Saves a PNG picture where the user finds it again: a browser has no photo library. */
export async function savePicture(
  name: string,
  picture: Uint8Array<ArrayBuffer>,
): Promise<boolean> {
  const address = URL.createObjectURL(new Blob([picture], { type: 'image/png' }));
  Object.assign(document.createElement('a'), { href: address, download: name }).click();
  // The download needs the address a little longer than the press.
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
  return true;
}
