import type { GameArguments, LandingPageArguments } from './kitArguments';

/** No kit that shows the operator's games is to be had. */
export const hasGamesKit = false;

export const loadGame = (..._: LandingPageArguments) => {};

export const loadIndividualGame = (..._: GameArguments) => {};
