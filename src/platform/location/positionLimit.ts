/** Who waits longer has gone on by hand. */
export const POSITION_LIMIT_MS = 2000;
