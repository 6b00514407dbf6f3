/*
 * Puts the account home together and decides when its sections are mounted and when they load
 * again. Plans and add-ons come from useReVidadLogic with their errors, while the header, the
 * quest, the games and the usage history are told to reload through refs. Gaining focus reloads
 * only the quest, games and history; the frame's refresh and a return after a long absence also
 * load the plans and the wallet.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useFeatureTogglesContext, useReVidadLogic } from 'tavro_library';
import { ReVidadErrorPage } from '../../../components/ReVidadErrorPage/ReVidadErrorPage';
import {
  UserAccountHeader,
  type UserAccountHeaderHandle,
} from '../../../components/UserAccountHeader/UserAccountHeader';
import { useAppStateListener } from '../../../components/useAppStateListener';
import { hasGamesKit } from '../../../platform/games';
import type { QuestViewHandle } from '../../../platform/games/questViewProps';
import { useTranslation } from '../../../texts';
import { HomeFrame } from './frame/HomeFrame';
import { ReVidadPageShimmer } from './frame/ReVidadPageShimmer';
import { Divider } from './frame/Section';
import { DetailsModal, type Details } from './plans/DetailsModal';
import { HomePlans } from './plans/HomePlans';
import { Quest } from './Quest';
import type { GamificationHandle } from './sections/GamificationContainer';
import { GamificationContainerShimmer } from './sections/GamificationContainerShimmer';
import type { HistorySectionHandle } from './sections/HistorySection';
import {
  AddonSection,
  GamificationContainer,
  HistorySection,
  SDFSection,
} from './sections/laterSections';

/** In milliseconds: a phone keeps an app open for days, but a glance elsewhere changes nothing. */
const LONG_AWAY = 60_000;

/** The account home of registered customers: each of its sections loads and fails on its own. */
export function HomePage() {
  const { t, i18n } = useTranslation();
  // The quest depends on its toggle alone; the games need theirs and hasGamesKit as well.
  const { enableQuestgameOnReVidad, enableCMSGamificationOnReVidad } = useFeatureTogglesContext();
  const { plans, addons, isLoading, areDetailsLoading, error, reload, refresh } = useReVidadLogic({
    language: i18n.language,
    translator: t,
  });
  // Keeps the pressed content together with its plan; undefined means that no details are open.
  const [details, setDetails] = useState<Details>();

  // The plans are what customers open the home for: nothing else is fetched before they can be read.
  const [areSectionsDue, setAreSectionsDue] = useState(false);
  // A timer without a delay moves the sections to a later task, after the update that ends the
  // loading. The cleanup cancels it if loading starts again or the page goes away first. The flag
  // is never lowered, so a later reload leaves the games and the history mounted.
  useEffect(() => {
    if (isLoading) return undefined;
    const timer = setTimeout(() => setAreSectionsDue(true));
    return () => clearTimeout(timer);
  }, [isLoading]);

  const accountHeader = useRef<UserAccountHeaderHandle>(null);
  const quest = useRef<QuestViewHandle>(null);
  const games = useRef<GamificationHandle>(null);
  const usage = useRef<HistorySectionHandle>(null);
  /** What may have changed while the user was elsewhere. */
  const refreshSections = useCallback(() => {
    // A ref is null until its section is mounted, because of a toggle or because the sections are
    // not due yet; the optional calls then skip it.
    usage.current?.getTotalData();
    games.current?.reload();
    quest.current?.reload();
  }, []);
  // useFocusEffect runs again whenever it gets a new function while the screen is focused. The
  // empty dependency list of refreshSections keeps it the same one, or each render would reload
  // the sections.
  useFocusEffect(refreshSections);
  // The caller picks how the plans are loaded: reload for the frame's refresh, refresh after a
  // long absence. The wallet and the sections follow in both cases without waiting for the plans.
  const refreshAround = (loadPlans: () => void) => {
    loadPlans();
    accountHeader.current?.fetchWallet();
    refreshSections();
  };
  useAppStateListener({
    onFocusBack: (away) => {
      // The limit itself does not count: 60000 ms away changes nothing, 60001 ms refreshes.
      if (away > LONG_AWAY) refreshAround(refresh);
    },
  });

  // Failed plans are replaced by an error page within the frame, so the header, the games and the
  // history remain. Add-ons come from the same hook as the plans and therefore also wait until
  // those have loaded without an error; SDFSection and HistorySection wait for areSectionsDue
  // alone. While details are loading, HomePlans gets no handler to open them with.
  return (
    <HomeFrame
      header={<UserAccountHeader ref={accountHeader} isParentLoading={isLoading} />}
      onRefresh={() => refreshAround(reload)}
      isLoading={isLoading}
    >
      {enableQuestgameOnReVidad && <Quest ref={quest} />}
      {enableCMSGamificationOnReVidad &&
        hasGamesKit &&
        (areSectionsDue ? (
          <GamificationContainer ref={games} />
        ) : (
          <GamificationContainerShimmer isLoading />
        ))}
      {error.hasPlansError ? (
        <ReVidadErrorPage reload={reload} />
      ) : (
        <ReVidadPageShimmer isLoading={isLoading}>
          <HomePlans
            plans={plans}
            handleDetailsModal={
              areDetailsLoading ? undefined : (content, plan) => setDetails({ content, plan })
            }
            reload={reload}
            errors={error}
          />
          {details && (
            <DetailsModal
              {...details}
              hasError={error.hasDetailsError}
              onClose={() => setDetails(undefined)}
              reload={reload}
            />
          )}
        </ReVidadPageShimmer>
      )}
      <Divider />
      {areSectionsDue && !isLoading && !error.hasPlansError && (
        <AddonSection addons={addons} hasError={error.hasAddonsError} reload={reload} />
      )}
      {areSectionsDue && (
        <>
          <SDFSection />
          <HistorySection ref={usage} />
        </>
      )}
    </HomeFrame>
  );
}
