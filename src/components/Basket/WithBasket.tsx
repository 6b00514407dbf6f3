import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFeatureTogglesContext } from 'tavro_library';
import { handleCheckoutNavigation } from '../../navigation/checkout';
import { useKeyboardShown } from '../UI/useKeyboardShown';
import { CheckoutBasket } from './CheckoutBasket';
import type { CheckoutSummaryToPresent } from './checkoutSummaryToPresent';
import { ShopBasket } from './ShopBasket';

interface WithBasketProps {
  children: ReactNode;
  /** For the steps of a checkout: shows what is bought, below the screen, and lets nothing be changed. */
  readMode?: boolean;
  /** What is bought in that checkout. */
  readModeSummaryData?: CheckoutSummaryToPresent;
  /** Leaves the basket out, as long as something stands over the screen. */
  hideBasket?: boolean;
}

/**
 * Stands around the tab bar, above which the shop's basket comes out, and around the steps of a
 * checkout. What it holds stays where it is, whatever becomes of the basket.
 */
export function WithBasket({
  children,
  readMode = false,
  readModeSummaryData,
  hideBasket = false,
}: WithBasketProps) {
  const { isTvr4930Enabled } = useFeatureTogglesContext();
  const isKeyboardShown = useKeyboardShown();
  const [isBarInSight, setIsBarInSight] = useState(true);

  if (readMode)
    return (
      <View style={styles.whole}>
        <View style={styles.whole}>{children}</View>
        {!hideBasket && !isKeyboardShown && <CheckoutBasket summary={readModeSummaryData} />}
      </View>
    );
  return (
    <View onLayout={({ nativeEvent }) => setIsBarInSight(nativeEvent.layout.height > 0)}>
      {children}
      {!hideBasket && (
        <ShopBasket
          hasBar={isBarInSight}
          onProceed={() => handleCheckoutNavigation({ navigateToNewCheckout: isTvr4930Enabled })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
