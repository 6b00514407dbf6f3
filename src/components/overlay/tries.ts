let endNotice = () => {};

/** For a notice that tells why a try has failed: it is out of date as soon as the next one begins. */
export const endWithNextTry = (end: () => void) => {
  endNotice = end;
};

/** Something was pressed, or a code is complete. */
export const beginTry = () => endNotice();
