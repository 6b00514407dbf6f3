import { getStoredText, removeStorageData, storeText } from './storage';

// A phone names the link or the push that opened the app again when the app starts itself anew, as
// for another language. These notes tell the next start that it has been followed.
const KEY = 'launchFollowed';

let isFollowed = false;

/** The app has heard of what opened it. */
export const noteLaunchFollowed = () => void (isFollowed = true);

/** To be waited for before the app starts itself anew. */
export async function keepLaunchNote(): Promise<void> {
  if (isFollowed) await storeText(KEY, 'true');
}

async function takeLaunchNote(): Promise<boolean> {
  if (!(await getStoredText(KEY))) return false;
  await removeStorageData(KEY);
  return true;
}

/** Whether what opened the app was followed before the app started itself anew. */
export const wasLaunchFollowed = takeLaunchNote();
