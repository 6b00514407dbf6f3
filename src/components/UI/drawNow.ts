/** Carries out a change that has to be drawn before the next press is heard. */
export const drawNow = (change: () => void) => change();
