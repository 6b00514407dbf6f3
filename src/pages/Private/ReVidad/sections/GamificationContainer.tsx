/*
 * Draws a shortcut to the games, a shimmer while they load, or nothing when there are none. The
 * hook supplies the list, the credentials for opening a game and a `reload`, which goes to the
 * games' loaders and, through the ref, to the parent.
 */
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { useGamificationLogic } from 'tavro_library';
import { GiftIcon } from '../../../../assets';
import { Shortcut } from '../../../../components/Shortcut/Shortcut';
import { loadGame, loadIndividualGame } from '../../../../platform/games';
import { useTranslation } from '../../../../texts';
import { Colors, Metrics, scale } from '../../../../theme';
import { GamificationContainerShimmer } from './GamificationContainerShimmer';

export interface GamificationHandle {
  /** Asks again which games there are. */
  reload: () => void;
}

/** Leads to the operator's games: straight to the only one, or to the page with all of them. */
export function GamificationContainer({ ref }: { ref?: Ref<GamificationHandle> }) {
  const { t, i18n } = useTranslation();
  const { activeGameList, payload, isLoading, reload } = useGamificationLogic({
    language: i18n.language,
  });
  // The first load is under way when the page asks for it.
  useImperativeHandle(ref, () => ({ reload: () => !isLoading && reload() }), [isLoading, reload]);

  if (isLoading) return <GamificationContainerShimmer isLoading />;
  // No game leaves `game` undefined and draws nothing. One leaves `otherGames` empty and leads
  // straight to it; two or more lead to the common page.
  const [game, ...otherGames] = activeGameList;
  if (!game) return null;

  const { msisdn, apimUrl, authorizationToken, clientToken } = payload;
  // The loaders get the language in capitals, while the hook above gets it unchanged.
  const language = i18n.language.toUpperCase();
  const allGames = {
    title: t('gamificationContainer.title'),
    description: t('gamificationContainer.description'),
    open: () =>
      loadGame(msisdn, apimUrl, '1', language, authorizationToken, '', clientToken, reload),
  };
  // `open` follows the spread so that it wins over a field of that name in the game.
  const onlyGame = {
    ...game,
    open: () =>
      loadIndividualGame(
        msisdn,
        apimUrl,
        '',
        language,
        authorizationToken,
        clientToken,
        game.gameType,
        game.partnerId,
        reload,
      ),
  };
  // A game without a title or description gets empty strings.
  const { title = '', description = '', open } = otherGames.length > 0 ? allGames : onlyGame;
  return (
    <Shortcut
      source={GiftIcon}
      title={title}
      description={description}
      backgroundColor={oldGold}
      borderColor={oldGold}
      tintColor={Colors.palette.grey.white}
      onPress={open}
      style={styles.card}
    />
  );
}

/**
 * Stands below the component that uses it, which works because the component runs after the module
 * has loaded.
 */
const { oldGold } = Colors.palette.secondary;

const styles = StyleSheet.create({
  card: { width: Metrics.screen.width * 0.9, marginBottom: scale(16) },
});
