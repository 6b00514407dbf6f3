/** All features are switched on at first, except these. */
export const OFF_AT_FIRST = [
  'enableHideMgmFunctions',
  'enableGoogleMapsMock',
  'enableQuestgameOnReVidad',
  'isTvr4769Enabled',
  'isTvr6622Enabled',
  'isTvr8684Enabled',
  'isTvr9886Enabled',
] as const;

/** The flag whose value tells the app which iteration the back end has reached. */
export const ITERATION = { key: 'iteration', value: 81 };
