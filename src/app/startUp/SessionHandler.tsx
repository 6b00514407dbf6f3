import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import {
  preloadAccountPlans,
  preloadAccountProducts,
  useFeatureTogglesContext,
  useRememberSession,
} from 'tavro_library';
import { useTranslation } from '../../texts';
import { loadSession, setSession } from './sessionStore';

/** Signs the remembered user in again, and draws nothing before it is clear who uses the app. */
export function SessionHandler({ children }: { children: ReactNode }) {
  const { t: translator, i18n } = useTranslation();
  const flags = useFeatureTogglesContext();
  const { isInitiating } = flags;
  const { loadUserData } = useRememberSession({ setUserData: setSession });
  const [isReady, setIsReady] = useState(false);

  const restore = useEffectEvent(() =>
    loadUserData(loadSession, preloadAccountProducts).then(() => {
      preloadAccountPlans({ flags, language: i18n.language, translator });
      setIsReady(true);
    }),
  );
  useEffect(() => {
    if (!isInitiating) void restore();
  }, [isInitiating]);

  return isReady && children;
}
