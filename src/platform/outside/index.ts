import { Linking } from 'react-native';

/** Opens an address outside the app, when the system says that it can. */
export async function openOutside(address: string): Promise<void> {
  try {
    if (await Linking.canOpenURL(address)) await Linking.openURL(address);
  } catch {
    // An address that can't be opened leaves the app as it is.
  }
}
