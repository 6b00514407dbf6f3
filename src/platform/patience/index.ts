/** How long a start waits for what it can do without. */
const LONGEST_WAIT = 3000;

/** What a promise gives, or nothing when it takes longer than a start can wait. */
export const inTime = <Value>(promise: Promise<Value>) =>
  new Promise<Value | undefined>((resolve, reject) => {
    const timer = setTimeout(() => resolve(undefined), LONGEST_WAIT);
    promise.then(resolve, reject).finally(() => clearTimeout(timer));
  });
