/*
 * Finds the games that can be offered to the signed-in user and gathers what is needed to start
 * them. A load asks for the user's games first and for the shortcuts second, then joins the two on
 * the shortcut's `partnerId`. The hook turns the outcome into a list and separate error flags: a
 * failed games request rejects the whole load, while missing shortcuts only set a flag. The access
 * data comes from the session and the configuration and doesn't wait for the load.
 */
import { v4 as createUuid } from 'uuid';
import { contentUrl } from '../foundation/calls/deliveryContent';
import { getConfigs } from '../foundation/configuration/configs';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { isListOf, isOptional, isRecord } from '../foundation/requests/answers';
import { unwrapResponse } from '../foundation/requests/apiResponse';
import { ApiJourneyEnum } from '../foundation/requests/journeys';
import { raise } from '../foundation/requests/raise';
import { httpGet, httpPost } from '../foundation/requests/sendRequest';
import { buildServiceUrl } from '../foundation/requests/serviceUrl';
import { buildQuery } from '../foundation/requests/urlEncoding';
import { useSession } from '../foundation/session/sessionContext';
import type { UserSession } from '../foundation/session/userSession';
import { useSelectionLoad } from '../foundation/useSelectionLoad';

interface GameInfo {
  gameId: string;
  gameType?: string;
}

interface GamesAnswer {
  /** "SUCCESS", or why there are no games. */
  respDesc?: string;
  responseDetail?: { games?: GameInfo[] };
}

interface ServerGameShortcut {
  /** The game that it advertises. */
  partnerId: string;
  title?: string;
  description?: string;
  label?: string;
  disabled?: boolean;
}

/**
 * Here the type is always a string: it is empty when the game comes without one.
 */
export interface GameShortcut extends ServerGameShortcut {
  gameType: string;
}

/**
 * The check lets `responseDetail` and `games` be absent, but they must be a record and a list if
 * they are there. Each call gets its own request id, and the language goes out in capitals, "ar"
 * as "AR".
 */
const requestGamesList = (language: string, msisdn: string) =>
  httpPost<GamesAnswer>(
    buildServiceUrl({ journey: ApiJourneyEnum.Campaign, path: 'games' }),
    {
      requestId: createUuid(),
      timestamp: String(Date.now()),
      keyword: 'ListGames',
      queryParams: [
        { key: msisdn, keyType: 'Msisdn' },
        { key: language.toUpperCase(), keyType: 'LANG' },
      ],
    },
    {
      headers: { entityId: '201', version: 'v1' },
      answer: isRecord({
        responseDetail: isOptional(isRecord({ games: isOptional(isListOf()) })),
      }),
    },
  );

const fetchGameShortcuts = (language: string) =>
  httpGet<ServerGameShortcut[]>(contentUrl('cms/game-shortcuts', buildQuery({ lang: language })), {
    answer: isListOf(),
  });

/**
 * Keeps the order of the shortcuts, not of the games. With shortcuts for games 2, 3 and 1, where 3
 * isn't among the games and 1 is disabled, only 2 is left.
 */
const selectActiveGames = (
  shortcuts: readonly ServerGameShortcut[],
  games: readonly GameInfo[],
): GameShortcut[] =>
  shortcuts.flatMap((shortcut) => {
    const game = games.find(({ gameId }) => gameId === shortcut.partnerId);
    return game && !shortcut.disabled ? { ...shortcut, gameType: game.gameType ?? '' } : [];
  });

/** Rejects without games; without shortcuts there are games, but no way to show them. */
async function loadActiveGames(language: string, msisdn: string) {
  const { data: answer } = await unwrapResponse(requestGamesList(language, msisdn));
  // A list that comes with any other description is ignored and counts as no games.
  const games = answer?.respDesc === 'SUCCESS' ? (answer.responseDetail?.games ?? []) : [];
  if (games.length === 0) raise();
  // Asked for only once there are games. An empty list of shortcuts is no error: the flag is set
  // only when no data came at all.
  const { data: shortcuts } = await unwrapResponse(fetchGameShortcuts(language));
  return {
    activeGameList: selectActiveGames(shortcuts ?? [], games),
    hasShortcutsError: !shortcuts,
  };
}

/** What the games need to start. */
export function getGamesAccess({
  msisdn,
  requestsToken,
}: Pick<UserSession, 'msisdn' | 'requestsToken'>) {
  // Read anew on each call; a value that isn't configured becomes an empty string.
  const { services } = getConfigs();
  return {
    msisdn,
    apimUrl: services?.apiGatewayEndpoint ?? '',
    authorizationToken: requestsToken.token,
    clientToken: services?.apiGateway6DSdkKey ?? '',
  };
}

export interface GamificationOptions extends LoadingCallbacks {
  language: string;
}

/** The games that the user can open, and what the games themselves need to start. */
export function useGamificationLogic({
  language,
  onLoadingStart,
  onLoadingDone,
}: GamificationOptions) {
  const { session } = useSession();
  const { msisdn } = session;
  // An empty number is passed on as undefined, so that it doesn't stand as a selection of its own.
  const { result, isLoading, hasFailed, reload } = useSelectionLoad(msisdn || undefined, () =>
    loadActiveGames(language, msisdn),
  );
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });

  // An earlier result is held back during a load and after a failure, so old games are never shown
  // beside an error.
  const shown = isLoading || hasFailed ? undefined : result;
  return {
    activeGameList: shown?.activeGameList ?? [],
    payload: getGamesAccess(session),
    error: {
      hasGameListError: hasFailed,
      hasShortcutsError: shown?.hasShortcutsError ?? false,
      /** The quests load by themselves, and show their own errors. */
      hasQuestgameError: false,
    },
    isLoading,
    reload,
  };
}
