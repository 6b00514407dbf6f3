import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform, View } from 'react-native';
import { getConfigs, useFeedbackOperations, useAwaitedOrders } from 'tavro_library';
import { ErrorBoundary } from '../components/ErrorBoundary/ErrorBoundary';
import { later } from '../components/ErrorBoundary/later';
import { ToastHost } from '../components/overlay/ToastHost';
import { useIsTyping } from '../components/UI/Controls/TextEntry/typing';
import { ErrorIllustration } from '../components/UI/ErrorComponent/ErrorIllustration';
import { useInsets } from '../components/UI-V2/InsetsContainer/useInsets';
import { ToastType } from '../components/UI-V2/Toast/Toast';
import { toasts, useToast } from '../components/UI-V2/Toast/useToast';
import { findFirstPage, getStateOfLink, navigationRef, useOpenLink } from '../navigation';
import { logScreenView } from '../platform/analytics';
import { getLaunchLink, onLink } from '../platform/links';
import { useIsConnected } from '../platform/network';
import { hideSplash } from '../platform/splash';
import { hasOnlyBuiltInTexts, reloadTexts, useTranslation } from '../texts';
import { loadFonts } from '../theme';
import { TrackingSetup } from './measuring/TrackingSetup';
import { AppNavigator } from './navigators/AppNavigator';
import { NavigationContainer } from './navigators/NavigationContainer';
import { useVisitor } from './navigators/useVisitor';
import { NetworkError } from './NetworkError';
import { PaidESim } from './PaidESim';
import { NotificationsSetup } from './push/NotificationsSetup';
import { usePageControls } from './pageControls';
import { refreshDynamicConfiguration } from './startUp/dynamicConfiguration';

/** The screens, and what reaches them from outside: links, pushes, the loss of the network. */
export function Routes() {
  const [isNavigationReady, setIsNavigationReady] = useState(false);
  const screen = useRef<string>(undefined);
  const openLink = useOpenLink();
  const visitor = useVisitor();
  const [initialState] = useState(() =>
    getStateOfLink({ ...visitor, link: { url: getLaunchLink() } }),
  );
  const { top } = useInsets();
  usePageControls(isNavigationReady);

  useEffect(
    () => (isNavigationReady ? onLink(openLink) : undefined),
    [isNavigationReady, openLink],
  );

  const getScreen = () => {
    const route = navigationRef.getCurrentRoute();
    return route && findFirstPage(route.name, visitor);
  };
  const start = () => {
    // The first screen isn't reported, apart from that of another tab, which a link has led to.
    const tabs = navigationRef.getRootState()?.routes[0]?.state;
    if (!tabs?.index) screen.current = getScreen();
    setIsNavigationReady(true);
    // The page's fonts arrive while the screens are drawn behind the start picture.
    void loadFonts().then(hideSplash);
    // Only when the first screen stands: deciphering it keeps a phone busy, and that needs nothing of it.
    setTimeout(() => void refreshDynamicConfiguration(), 1000);
  };
  const reportScreen = () => {
    const next = getScreen();
    if (next && next !== screen.current) logScreenView(next);
    screen.current = next;
  };

  return (
    <>
      <NavigationContainer initialState={initialState} onReady={start} onStateChange={reportScreen}>
        <AppNavigator />
      </NavigationContainer>
      <ToastHost source={toasts.source} topOffset={top} />
      {isNavigationReady && <PaidESim />}
      {isNavigationReady && <OfflineNotice />}
      {isNavigationReady && <AwaitedOrders />}
      <NotificationsSetup
        isNavigationReady={isNavigationReady}
        hasHms={getConfigs().hasHms ?? false}
      />
      <TrackingSetup isReady={isNavigationReady} />
    </>
  );
}

/** Nearly every start does without. */
const OrderNews = later(() => import('./OrderNews').then((news) => news.OrderNews));

/** Stays once it was needed: what it has told goes with the session. */
function AwaitedOrders() {
  const isAwaited = useAwaitedOrders().length > 0;
  const [isNeeded, setNeeded] = useState(false);
  if (isAwaited && !isNeeded) setNeeded(true);
  return (
    isNeeded && (
      <ErrorBoundary fallback={() => null}>
        <OrderNews />
      </ErrorBoundary>
    )
  );
}

function OfflineNotice() {
  const isOffline = useIsConnected() === false;
  const isTyping = useIsTyping();
  useOfflineToast(isOffline && isTyping);
  const { showLoading, hideLoading } = useFeedbackOperations();
  const [{ isShown, showing }, setNotice] = useState(() => ({
    // Without its texts the app has nothing else to say.
    isShown: hasOnlyBuiltInTexts(),
    showing: 0,
  }));
  // It outlasts the loss of the network: the screens below have missed their answers.
  if (isOffline && !isTyping && !isShown) setNotice({ isShown: true, showing });

  const goOn = async () => {
    if (hasOnlyBuiltInTexts()) {
      showLoading();
      await reloadTexts();
      hideLoading();
    }
    setNotice({ isShown: hasOnlyBuiltInTexts(), showing: showing + 1 });
  };
  return isShown ? (
    <NetworkError key={showing} onTryAgain={() => void goOn()} />
  ) : (
    <PreparedPicture />
  );
}

/** Says it where someone is typing, whose page has to stay. */
function useOfflineToast(isWanted: boolean) {
  const { t } = useTranslation();
  const { showToast, hideToast } = useToast();
  const show = useEffectEvent(() =>
    showToast(
      {
        type: ToastType.WARNING,
        title: t('error.network.title'),
        message: t('error.network.subtitle'),
      },
      { autoHide: false },
    ),
  );
  useEffect(() => {
    if (!isWanted) return undefined;
    show();
    return hideToast;
  }, [isWanted, hideToast]);
}

/** The page fetches its pictures when they are drawn, which without a network is too late. */
const PreparedPicture = () =>
  Platform.OS === 'web' && (
    <View style={{ display: 'none' }}>
      <ErrorIllustration />
    </View>
  );
