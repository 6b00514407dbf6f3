import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { useFeatureTogglesContext, useRememberSession } from 'tavro_library';
import { loadSession, setSession } from './sessionStore';

/** Signs the remembered user in again, and draws nothing before it is clear who uses the app. */
export function SessionHandler({ children }: { children: ReactNode }) {
  const { isInitiating } = useFeatureTogglesContext();
  const { loadUserData } = useRememberSession({ setUserData: setSession });
  const [isReady, setIsReady] = useState(false);

  const restore = useEffectEvent(() => loadUserData(loadSession).then(() => setIsReady(true)));
  useEffect(() => {
    if (!isInitiating) void restore();
  }, [isInitiating]);

  return isReady && children;
}
