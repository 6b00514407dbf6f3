import { useEffect, useRef, useState } from 'react';
import { Platform, View } from 'react-native';
import { getConfigs } from 'tavro_library';
import { ToastHost } from '../components/overlay/ToastHost';
import { ErrorIllustration } from '../components/UI/ErrorComponent/ErrorIllustration';
import { useInsets } from '../components/UI-V2/InsetsContainer/useInsets';
import { toasts } from '../components/UI-V2/Toast/useToast';
import { navigationRef, useOpenLink } from '../navigation';
import { logScreenView } from '../platform/analytics';
import { onLink } from '../platform/links';
import { useIsConnected } from '../platform/network';
import { hideSplash } from '../platform/splash';
import { hasOnlyBuiltInTexts, loadTexts } from '../texts';
import { loadFonts } from '../theme';
import { TrackingSetup } from './measuring/TrackingSetup';
import { AppNavigator } from './navigators/AppNavigator';
import { NavigationContainer } from './navigators/NavigationContainer';
import { NetworkError } from './NetworkError';
import { NotificationsSetup } from './push/NotificationsSetup';
import { refreshDynamicConfiguration } from './startUp/dynamicConfiguration';

/** The screens, and what reaches them from outside: links, pushes, the loss of the network. */
export function Routes() {
  const [isNavigationReady, setIsNavigationReady] = useState(false);
  const screen = useRef<string>(undefined);
  const openLink = useOpenLink();
  const { top } = useInsets();

  useEffect(
    () => (isNavigationReady ? onLink(openLink) : undefined),
    [isNavigationReady, openLink],
  );

  const getScreen = () => navigationRef.getCurrentRoute()?.name;
  const start = () => {
    screen.current = getScreen();
    setIsNavigationReady(true);
    // The page's fonts arrive while the screens are drawn behind the start picture.
    void loadFonts().then(hideSplash);
    // Only now: deciphering it keeps a phone busy, and no first screen needs what it gives.
    void refreshDynamicConfiguration();
  };
  const reportScreen = () => {
    const next = getScreen();
    if (next && next !== screen.current) logScreenView(next);
    screen.current = next;
  };

  return (
    <>
      <NavigationContainer onReady={start} onStateChange={reportScreen}>
        <AppNavigator />
      </NavigationContainer>
      <ToastHost source={toasts.source} topOffset={top} />
      {isNavigationReady && <OfflineNotice />}
      <NotificationsSetup
        isNavigationReady={isNavigationReady}
        hasHms={getConfigs().hasHms ?? false}
      />
      <TrackingSetup isReady={isNavigationReady} />
    </>
  );
}

function OfflineNotice() {
  const isConnected = useIsConnected();
  const [{ isShown, showing }, setNotice] = useState({ isShown: false, showing: 0 });
  // It outlasts the loss of the network: the screens below have missed their answers.
  if (isConnected === false && !isShown) setNotice({ isShown: true, showing: showing + 1 });

  const goOn = () => {
    if (hasOnlyBuiltInTexts()) void loadTexts();
    setNotice({ isShown: false, showing });
  };
  return isShown ? <NetworkError key={showing} onTryAgain={goOn} /> : <PreparedPicture />;
}

/** The page fetches its pictures when they are drawn, which without a network is too late. */
const PreparedPicture = () =>
  Platform.OS === 'web' && (
    <View style={{ display: 'none' }}>
      <ErrorIllustration />
    </View>
  );
