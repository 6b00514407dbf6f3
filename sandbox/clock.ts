/** The sandbox's own time, which a test can move: every date, expiry and lock follows it. */
export type Clock = {
  now: () => Date;
  forward: (seconds: number) => void;
  reset: () => void;
};

export const createClock = (): Clock => {
  let ahead = 0;
  return {
    now: () => new Date(Date.now() + ahead),
    forward: (seconds) => {
      ahead += seconds * 1000;
    },
    reset: () => {
      ahead = 0;
    },
  };
};

const DAY = 24 * 60 * 60 * 1000;

/** A moment so many days from the given one; a negative distance lies in the past. */
export const daysFrom = (moment: Date, days: number) =>
  new Date(moment.getTime() + days * DAY).toISOString();

/** A moment as the back end writes it in histories: local date and time, without a zone. */
export const localDateTime = (moment: Date) =>
  new Date(moment.getTime() - moment.getTimezoneOffset() * 60_000)
    .toISOString()
    .slice(0, 19)
    .replace('T', ' ');
