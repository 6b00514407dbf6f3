import { Linking } from 'react-native';

// Browsers skip blanks and control characters when they read an address, so they count for nothing.
const IGNORED = /[\u0000-\u0020]/g;
const RUNS_CODE = /^(javascript|vbscript|data|blob):/i;

/**
 * Opens an address outside the app; one that would run code in the page, or can't be opened, does
 * nothing. The system isn't asked first: Android denies most apps that it would open.
 */
export async function openOutside(address: string): Promise<void> {
  if (RUNS_CODE.test(address.replace(IGNORED, ''))) return;
  try {
    await Linking.openURL(address);
  } catch {
    // No app on this phone knows the address.
  }
}

/** Opens the system's page about this app; a browser has none, which is told. */
export async function openAppSettings(): Promise<boolean> {
  try {
    await Linking.openSettings();
    return true;
  } catch {
    return false;
  }
}
