import { openOutside } from '../outside';
import { sendToSandbox } from '../sendToSandbox';
import type { GameArguments, LandingPageArguments } from './kitArguments';

/** Whether there is anything that could show a game. */
export const hasGamesKit = true;

/** The page has no kit: it records what is to be played, and opens a page in the games' place. */
function showGames(language: string, record: object, onReturn?: () => void) {
  void sendToSandbox('games/open', { language, ...record });
  void openOutside(`${location.origin}/outside/pages/games-${language.toLowerCase()}.html`);
  if (onReturn) globalThis.addEventListener('focus', onReturn, { once: true });
}

export const loadGame = (...[msisdn, , , language, , , , onReturn]: LandingPageArguments) =>
  showGames(language, { msisdn }, onReturn);

export const loadIndividualGame = (
  ...[msisdn, , , language, , , gameType, gameId, onReturn]: GameArguments
) => showGames(language, { msisdn, gameType, gameId }, onReturn);
