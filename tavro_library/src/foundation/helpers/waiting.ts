/**
 * The promise is settled by a timer alone: it can't be cancelled and never rejects.
 */
export const waitMilliseconds = (milliseconds: number) =>
  new Promise<void>((resolve) => {
    setTimeout(resolve, milliseconds);
  });
