/** For the browser's own rooms: saves a file where downloads go. */
export function download(name: string, content: Blob): void {
  const address = URL.createObjectURL(content);
  Object.assign(document.createElement('a'), { href: address, download: name }).click();
  // The download needs the address a little longer than the press.
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
}
