import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useShopPlansLogic, type ShopPlanCard } from 'tavro_library';
import type { useBasketOutcome } from '../../../../components/BasketOutcome/useBasketOutcome';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { Spinner } from '../../../../components/UI/Spinner/Spinner';
import { openGift } from '../../../../navigation';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { PlanContent } from './PlanContent';
import { PlansFooter } from './PlansFooter';
import { ListShimmer, PlansPageShimmer } from './plansShimmers';
import { getTotal } from './planTotal';
import { PANEL_HEIGHT } from './PurchasePanel';
import { SelectPlansList } from './SelectPlansList';

interface PlansProps {
  /** The shop's own, which also says why a plan didn't get into a basket. */
  outcome: ReturnType<typeof useBasketOutcome>;
  /** Opens the add-ons. */
  handleAddonSelection: () => void;
}

/** The plans of the shop: choose one by its card or by a fling, see what is in it, and buy it. */
export function Plans({ outcome, handleAddonSelection }: PlansProps) {
  const { t: translator, i18n } = useTranslation();
  const drawn = useStyles(styles);
  const logic = useShopPlansLogic({
    language: i18n.language,
    translator,
    onBuyNowSelection: outcome.onBuyNowSelection,
    onAddToCartSelection: outcome.onAddToCartSelection,
  });
  const { error, isPlansListLoading, plans, selectedPlan, selectedPlanId } = logic;
  const selectedPlanIndex = plans.findIndex(({ id }) => id === selectedPlanId);

  /** Stays until the next one is there, so that nothing jumps. */
  const [lastVisitedPlan, setLastVisitedPlan] = useState<ShopPlanCard>();
  const shownPlan = selectedPlan ?? lastVisitedPlan;
  const selectPlan = (id: string) => {
    if (selectedPlan) setLastVisitedPlan(selectedPlan);
    logic.selectPlan(id);
  };
  const selectNeighbour = (isNext: boolean) => {
    const neighbour = plans[selectedPlanIndex + (isNext ? 1 : -1)];
    if (neighbour) selectPlan(neighbour.id);
  };

  const hasListError = error.hasCategoriesError || error.hasProductsError;
  const hasPlanError = error.hasProductError || error.hasAllowanceError;
  if (hasListError) return <ErrorSection image onReload={logic.reload} />;
  return (
    <View style={drawn.page}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={drawn.content}>
        <ListShimmer isLoading={isPlansListLoading}>
          <SelectPlansList
            plans={plans}
            selectPlan={selectPlan}
            selectedPlanId={selectedPlanId}
            selectedPlanIndex={selectedPlanIndex}
          />
        </ListShimmer>
        {hasPlanError ? (
          <ErrorSection onReload={logic.reload} />
        ) : (
          <PlansPageShimmer isLoading={isPlansListLoading || !shownPlan}>
            {shownPlan && (
              <PlanContent
                plan={shownPlan}
                calculateMaxAllowanceValue={logic.calculateMaxAllowanceValue}
                onValidityChange={logic.onValidityChange}
                onSwipe={selectNeighbour}
                onCategoryChange={handleAddonSelection}
              />
            )}
          </PlansPageShimmer>
        )}
      </ScrollView>
      {shownPlan && !hasPlanError && !isPlansListLoading && (
        <PlansFooter
          plan={shownPlan}
          price={{ unitType: shownPlan.price.unitType, value: getTotal(shownPlan.price) }}
          isLoading={!selectedPlan}
          onConfirmAction={(isBuyNow, msisdn) =>
            void outcome.press({ onPress: () => logic.addPlanToBasket(isBuyNow, msisdn) })
          }
          navigateToGift={
            shownPlan.isGift ? () => openGift(logic.getProductInfoForGift()) : undefined
          }
        />
      )}
      {outcome.isPending && <Spinner />}
    </View>
  );
}

const styles = createStyles(({ background }) => ({
  page: { flex: 1, backgroundColor: background },
  content: { gap: scale(14), paddingTop: scale(10), paddingBottom: PANEL_HEIGHT + scale(20) },
}));
