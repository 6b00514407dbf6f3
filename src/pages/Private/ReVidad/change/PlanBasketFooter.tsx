/*
 * Draws the bar that ends a plan change, with three prices on one half and the proceed button on
 * the other, or placeholders while the prices are unknown. The prices go through the same helpers
 * as in ConfirmationModal, so equal values read the same in both places.
 */
import { View } from 'react-native';
import { useBasketFlagRoom } from '../../../../components/Basket/useBasketFlagRoom';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { PlaceholderRow } from '../../../../components/UI/Shimmer/PlaceholderRow';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { formatPlanPrice, getBalanceLabel, type PlanBasketPrices } from './planBasketPrices';
import { PriceRow } from './PriceRow';

interface PlanBasketFooterProps {
  planBasketPrices: PlanBasketPrices;
  onPressProceed: () => void;
  /**
   * Apart from isLoading: this turns off the button while the prices stay visible.
   */
  disableProceed: boolean;
  /** Nothing is known of the prices yet. */
  isLoading: boolean;
}

/** What the plan costs, and will cost, with the way on. */
export function PlanBasketFooter({
  planBasketPrices: { priceToPay, currentPlanPrice, newPlanPrice, currency },
  onPressProceed,
  disableProceed,
  isLoading,
}: PlanBasketFooterProps) {
  const { t } = useTranslation();
  const { text } = useTheme().theme;
  const drawn = useStyles(styles);
  const flagRoom = useBasketFlagRoom();
  // Has to stay below the hooks, since React needs the same hooks in the same order on every
  // render, loading or not.
  if (isLoading) return <PlanBasketFooterShimmer />;
  return (
    <View style={[drawn.bar, { paddingBottom: BAR_PADDING + flagRoom }]}>
      <View style={drawn.half}>
        <PriceRow
          label={t('reVidadPage.upgradeDowngrade.basketFooter.currentPlan')}
          amount={formatPlanPrice(currentPlanPrice, currency)}
          color={text.altGrey}
        />
        <PriceRow
          label={t('reVidadPage.upgradeDowngrade.basketFooter.newPlan')}
          amount={formatPlanPrice(newPlanPrice, currency)}
        />
        <PriceRow
          label={getBalanceLabel(priceToPay, t)}
          amount={formatPlanPrice(priceToPay, currency)}
        />
      </View>
      <View style={drawn.half}>
        <Button
          title={t('reVidadPage.upgradeDowngrade.basketFooter.proceed')}
          disabled={disableProceed}
          onPress={onPressProceed}
          style={drawn.button}
        />
      </View>
    </View>
  );
}

/**
 * Shares the bar and its halves with the real footer, so the columns stay where they are when the
 * prices arrive. Each of the three rows has two boxes, for a label and its amount; the names in
 * the list serve only as keys.
 */
function PlanBasketFooterShimmer() {
  const drawn = useStyles(styles);
  return (
    <View style={drawn.bar}>
      <View style={drawn.half}>
        {['now', 'new', 'balance'].map((price) => (
          <PlaceholderRow key={price} count={2} box={drawn.price} style={drawn.prices} />
        ))}
      </View>
      <View style={drawn.half}>
        <PlaceholderRow count={1} box={drawn.buttonPlaceholder} />
      </View>
    </View>
  );
}

/**
 * Used twice, because the paddingBottom set while rendering replaces the bottom part of the
 * style's padding. The base has to be in that sum: a flag room of 30 gives BAR_PADDING plus 30,
 * and 0 leaves the bar even all round.
 */
const BAR_PADDING = scale(20);

const styles = createStyles(({ modal }) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(20),
    padding: BAR_PADDING,
    borderTopStartRadius: scale(12),
    borderTopEndRadius: scale(12),
    backgroundColor: modal.modalBackground,
  },
  half: { flex: 1, gap: scale(6) },
  button: { width: '100%' },
  prices: { justifyContent: 'space-between' },
  price: { width: scale(60), height: scale(16), borderRadius: scale(4) },
  buttonPlaceholder: { flex: 1, height: scale(44), borderRadius: scale(22) },
}));
