import { useEffect } from 'react';
import { AppState } from 'react-native';
import { requestTracking, startAttribution, TrackingStatus } from '../../platform/attribution';
import { requestPushPermission } from '../../platform/push';
import { EnvironmentConfig, secureFor } from '../../settings';

const untilNextOnScreen = () =>
  new Promise<void>((resolve) => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });

/** An app that isn't on screen yet can't ask, and is told at once that nothing is decided. */
async function askForTracking(): Promise<number> {
  const status = await requestTracking();
  if (status !== TrackingStatus.UNDECIDED) return status;
  await untilNextOnScreen();
  return askForTracking();
}

async function startTracking() {
  await requestPushPermission();
  const status = await askForTracking();
  const token = secureFor('ADJUST_ID');
  if (status === TrackingStatus.AUTHORISED && token)
    startAttribution({ token, isSandbox: EnvironmentConfig.ADJUST_SANDBOX === 'true' });
}

/** Asks for the permissions behind notifications and measuring, once there is a screen behind it. */
export function TrackingSetup({ isReady }: { isReady: boolean }) {
  useEffect(() => {
    // Without an answer nothing is measured in this run.
    if (isReady) startTracking().catch(() => {});
  }, [isReady]);
  return null;
}
