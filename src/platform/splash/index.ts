// The page brings its start picture along in its own HTML.
const findSplash = () => globalThis.document?.getElementById('splash');

/** Leaves the start picture on screen until the app has something to show. */
export const keepSplash = () => findSplash()?.classList.add('kept');

/** Fades the start picture out; does nothing when it has gone already. */
export const hideSplash = () => findSplash()?.classList.remove('kept');
