import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import {
  onSessionEnd,
  preloadAccountPlans,
  preloadAccountProducts,
  preloadShopCategories,
  useFeatureTogglesContext,
  useRememberSession,
} from 'tavro_library';
import { isLinkToShopList } from '../../navigation/links/parseLink';
import { getLaunchLink } from '../../platform/links';
import { leaveLiveChat } from '../../platform/liveChat';
import { useTranslation } from '../../texts';
import { LongStart } from './LongStart';
import { SessionFailure } from './SessionFailure';
import { loadSession, setSession } from './sessionStore';

interface SessionHandlerProps {
  children: ReactNode;
  /** Prepares what will be drawn. It is called once the remembered account has been asked for. */
  prepare: () => Promise<void>;
}

/** What the phone and its vendors hold of a user. */
function leaveNothing() {
  leaveLiveChat();
  // Loaded only now: the start does without.
  import('../../platform/documents')
    .then(({ removeDocuments }) => removeDocuments())
    .catch(() => {});
}

/** Signs the remembered user in again, and draws nothing before it is clear who uses the app. */
export function SessionHandler({ children, prepare }: SessionHandlerProps) {
  const { t: translator, i18n } = useTranslation();
  const flags = useFeatureTogglesContext();
  const { isInitiating } = flags;
  const { loadUserData } = useRememberSession({ setUserData: setSession });
  const [state, setState] = useState<'starting' | 'failed' | 'tryingAgain' | 'ready'>('starting');

  useEffect(() => onSessionEnd(leaveNothing), []);

  /** What the first page needs of the account; a link leads past the home. */
  const preload = (accountId: string) => {
    const link = getLaunchLink();
    if (!link) preloadAccountProducts(accountId);
    else if (isLinkToShopList(link)) preloadShopCategories(accountId, i18n.language);
  };
  const restore = () =>
    loadUserData(loadSession, (accountId) => {
      preload(accountId);
      // Not before these calls have left.
      setTimeout(() => void prepare().catch(() => {}));
    }).then((isClear) => {
      if (isClear && !getLaunchLink())
        preloadAccountPlans({ flags, language: i18n.language, translator });
      setState(isClear ? 'ready' : 'failed');
    });
  const start = useEffectEvent(restore);
  useEffect(() => {
    if (!isInitiating) void start();
  }, [isInitiating]);

  if (state === 'starting') return <LongStart />;
  if (state === 'ready') return children;
  return (
    <SessionFailure
      isTrying={state === 'tryingAgain'}
      onTryAgain={() => {
        setState('tryingAgain');
        void restore();
      }}
      onGoOn={() => setState('ready')}
    />
  );
}
