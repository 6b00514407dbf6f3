/**
 * Writes to one record go through one of these: each starts when the one before has ended, well or
 * badly, so that none overtakes another or works on what the other is changing.
 */
export function createWriteQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(write: () => Promise<Result>): Promise<Result> => {
    const result = last.then(write);
    last = result.catch(() => {});
    return result;
  };
}
