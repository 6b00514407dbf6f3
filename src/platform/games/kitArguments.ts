/** Opens the page with all games. The kit wants its arguments in this order. */
export type LandingPageArguments = [
  msisdn: string,
  gateway: string,
  entry: '1',
  /** In capitals. */
  language: string,
  token: string,
  unused: '',
  clientToken: string,
  /** The user comes back from the games. */
  onReturn?: () => void,
];

/** Opens one game. */
export type GameArguments = [
  msisdn: string,
  gateway: string,
  entry: '',
  language: string,
  token: string,
  clientToken: string,
  gameType: string,
  gameId: string,
  onReturn?: () => void,
];
