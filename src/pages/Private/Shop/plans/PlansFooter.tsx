/*
 * Connects the purchase panel of a plan with the question of which line the plan is for. A press
 * either buys at once or, if the line isn't settled, remembers the button and opens the modal;
 * confirming there finishes the purchase that was begun. Where the plan can be given, a label on
 * the panel's edge and the modal both lead to the gift.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useLineChoice, type ShopPlanCard } from 'tavro_library';
import { GiftPlusIcon } from '../../../../assets';
import { useTranslation } from '../../../../texts';
import { scale, useTheme } from '../../../../theme';
import { AnimatedLabel } from '../controls/AnimatedLabel';
import { PlanConfirmationModal } from './PlanConfirmationModal';
import { PurchasePanel } from './PurchasePanel';

interface PlansFooterProps {
  /** With tax. */
  price: { unitType: string; value: number | string };
  plan: Pick<ShopPlanCard, 'isSubscriptionLevel'>;
  /** The price is on its way, so that nothing can be bought yet. */
  isLoading: boolean;
  onConfirmAction: (isBuyNow: boolean, msisdn?: string) => void;
  /** Only for a plan that can be given. */
  navigateToGift?: (() => void) | undefined;
}

/** What a plan costs, and the ways to buy it. */
export function PlansFooter({
  price,
  plan: { isSubscriptionLevel },
  isLoading,
  onConfirmAction,
  navigateToGift,
}: PlansFooterProps) {
  const { t } = useTranslation();
  const { icons } = useTheme().theme;
  const line = useLineChoice(isSubscriptionLevel);
  /** Which button waits for the choice of a line. */
  const [asking, setAsking] = useState<'buyNow' | 'add'>();

  // A missing line counts as well: the modal then explains the problem, and the purchase goes no
  // further.
  const needsAnswer = line.isLineMissing || line.linesToChoose.length > 0;
  const press = (isBuyNow: boolean) => {
    // What is stored here gives back the same flag on confirming: 'buyNow' becomes true and 'add'
    // becomes false.
    if (needsAnswer) setAsking(isBuyNow ? 'buyNow' : 'add');
    else onConfirmAction(isBuyNow, line.msisdn);
  };
  // Stays undefined where there is no gift, which the modal reads as not giftable.
  const give =
    navigateToGift &&
    (() => {
      // The footer may stay mounted behind the gift page, and the question would then still be
      // open on coming back.
      setAsking(undefined);
      navigateToGift();
    });

  return (
    <PurchasePanel
      price={price}
      isLoading={isLoading}
      isDisabled={price.value === '0'}
      onPress={press}
    >
      <PlanConfirmationModal
        isVisible={asking !== undefined}
        line={line}
        onClose={() => setAsking(undefined)}
        onConfirmAction={() => onConfirmAction(asking === 'buyNow', line.msisdn)}
        navigateToGift={give}
      />
      {navigateToGift && (
        <View style={styles.gift}>
          <AnimatedLabel
            text={t('shopPage.plans.sendAsGift')}
            icon={
              <Image
                source={GiftPlusIcon}
                resizeMode="contain"
                style={[styles.giftIcon, { tintColor: icons.primary }]}
              />
            }
            width={85}
            action={isLoading ? undefined : navigateToGift}
          />
        </View>
      )}
    </PurchasePanel>
  );
}

/**
 * Half of the label's 36 units lie above the panel, hence the 18, so it straddles the upper edge.
 */
const styles = StyleSheet.create({
  gift: { position: 'absolute', top: -scale(18), start: scale(25), height: scale(36) },
  giftIcon: { width: scale(25), height: scale(25) },
});
