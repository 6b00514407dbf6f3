import { noteForRestart, takeNote } from './restartNotes';

// A phone names the link or the push that opened the app again when the app starts itself anew, as
// for another language. This note tells the next start that it has been followed.
const NOTE = 'launchFollowed';

/** The app has heard of what opened it. */
export const noteLaunchFollowed = () => noteForRestart(NOTE, 'true');

/** Whether what opened the app was followed before the app started itself anew. */
export const wasLaunchFollowed = takeNote(NOTE).then(Boolean);
