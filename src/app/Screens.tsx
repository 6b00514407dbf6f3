import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useFeedbackOperations } from 'tavro_library';
import { BadgeContextProvider } from '../components/BadgeContext/BadgeContext';
import { BasketManager } from '../components/Basket/BasketManager';
import { KeptBasket } from '../components/Basket/KeptBasket';
import { OverlayHost } from '../components/overlay/OverlayHost';
import { Spinner } from '../components/UI/Spinner/Spinner';
import { useOnLedAway } from '../navigation';
import { Routes } from './Routes';
import { VersionCheck } from './startUp/VersionCheck';

export { loadFirstPage } from './navigators/firstPages';

/** What is drawn once it is clear who uses the app. */
export function Screens() {
  const { isLoading, hideLoading } = useFeedbackOperations();
  // What the page that is left still waits for must not cover the next one.
  useOnLedAway(hideLoading);
  return (
    <>
      <OverlayHost>
        <BasketManager>
          <KeptBasket />
          <VersionCheck>
            <BadgeContextProvider>
              <SafeAreaProvider>
                <Routes />
              </SafeAreaProvider>
            </BadgeContextProvider>
          </VersionCheck>
        </BasketManager>
      </OverlayHost>
      {isLoading && <Spinner />}
    </>
  );
}
