/*
 * Puts the shop's basket, with its editing and its two buttons, into a bottom sheet. The basket is
 * read from context, while opening and closing stay with the parent.
 */
import { use } from 'react';
import { View } from 'react-native';
import {
  AnalyticsEventNamesEnum,
  AnalyticsHelper,
  ShopBasketContext,
  useAnalytics,
} from 'tavro_library';
import { useTranslation } from '../../texts';
import { useInsets } from '../UI-V2/InsetsContainer/useInsets';
import { BasketEdit } from './BasketEdit';
import { BottomSummary } from './BottomSummary';

interface ShopBasketSheetProps {
  /**
   * The parent keeps the sheet mounted while this is false, until `onClosed` reports that it is
   * out of sight.
   */
  isOpen: boolean;
  /** Opens the checkout. */
  onProceed: () => void;
  /** One of its own buttons was pressed. */
  onLeave: () => void;
  /**
   * Closing without a button, as by a drag or a press beside the sheet.
   */
  onClose: () => void;
  /** The sheet is out of sight. */
  onClosed: () => void;
}

/** The shop's basket, open to be changed. */
export function ShopBasketSheet({ onProceed, onLeave, ...sheet }: ShopBasketSheetProps) {
  const { t } = useTranslation();
  const { basket } = use(ShopBasketContext);
  const { logECommerce } = useAnalytics();
  const { bottom } = useInsets();
  return (
    <BottomSummary {...sheet} label={t('basketContainer.text.yourBasket')}>
      <View
        style={{ flexShrink: 1, paddingBottom: bottom }}
        onLayout={() =>
          logECommerce(
            AnalyticsEventNamesEnum.VIEW_CART,
            AnalyticsHelper.basketToECommerceEvent(basket),
          )
        }
      >
        <BasketEdit
          basketData={basket}
          handleProceed={{
            title: t('basketContainer.buttons.proceedOrder'),
            // `onProceed` isn't relied on to close the sheet, so `onLeave` follows; `ShopBasket`
            // then sets the status that marks it as closed by a button.
            action: () => {
              onProceed();
              onLeave();
            },
          }}
          handleCancel={{ title: t('basketContainer.buttons.continueShopping'), action: onLeave }}
        />
      </View>
    </BottomSummary>
  );
}
