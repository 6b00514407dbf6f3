/*
 * Runs the plans page of the shop, joining the logic of fixed plans with that of plans that the
 * customer puts together. Both report to the outcome passed in from the shop, and the kind of plan
 * on show decides which of them supplies the price and fills the basket. While a newly chosen plan
 * loads, the one before it can stay on show with buying held back. A failed list replaces the
 * page, whereas a failed plan replaces only its own content and the footer.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import {
  useShopPlansByop,
  useShopPlansLogic,
  type CatalogueCategory,
  type ShopPlanCard,
} from 'tavro_library';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { Spinner } from '../../../../components/UI/Spinner/Spinner';
import { openGift } from '../../../../navigation';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import type { useBasketOutcome } from '../basketOutcome/useBasketOutcome';
import { PlanContent } from './PlanContent';
import { PlansFooter } from './PlansFooter';
import { ListShimmer, PlansPageShimmer } from './plansShimmers';
import { getTotal } from './planTotal';
import { PANEL_HEIGHT } from './PurchasePanel';
import { SelectPlansList } from './SelectPlansList';

interface PlansProps {
  /** The shop's. */
  categories: CatalogueCategory[];
  /** The shop's own, which also says why a plan didn't get into a basket. */
  outcome: ReturnType<typeof useBasketOutcome>;
  /** Opens the add-ons. */
  handleAddonSelection: () => void;
}

/** The plans of the shop: choose one by its card or by a fling, see what is in it, and buy it. */
export function Plans({ categories, outcome, handleAddonSelection }: PlansProps) {
  const { t: translator, i18n } = useTranslation();
  const drawn = useStyles(styles);
  // Shared by both hooks, so that either way of buying ends in the same outcome handlers.
  const options = {
    language: i18n.language,
    translator,
    onBuyNowSelection: outcome.onBuyNowSelection,
    onAddToCartSelection: outcome.onAddToCartSelection,
  };
  const logic = useShopPlansLogic({ ...options, categories });
  const { error, isPlansListLoading, plans, selectedPlan, selectedPlanId } = logic;
  // It is -1 while the selected id isn't in the list, for instance before the list has loaded.
  const selectedPlanIndex = plans.findIndex(({ id }) => id === selectedPlanId);

  const byop = useShopPlansByop({
    ...options,
    plan: selectedPlan,
    selectedVarietyId: selectedPlan?.selectedValidityId ?? '',
  });

  /** Stays until the next one is there, so that nothing jumps. */
  const [lastVisitedPlan, setLastVisitedPlan] = useState<ShopPlanCard>();
  // The remembered plan counts only while there is no selected one; as soon as that arrives it
  // takes over, without the memory having to be cleared.
  const shownPlan = selectedPlan ?? lastVisitedPlan;
  // Cards and flings both come through here. If another plan is picked before the last pick has
  // loaded, selectedPlan is undefined and the plan remembered earlier stays on show. Leaving a
  // plan that was put together clears the memory instead, which brings up the shimmer.
  const selectPlan = (id: string) => {
    // The steppers of one that is put together go with it.
    if (selectedPlan) setLastVisitedPlan(selectedPlan.isByop ? undefined : selectedPlan);
    logic.selectPlan(id);
  };
  const selectNeighbour = (isNext: boolean) => {
    // Past either end the index finds nothing, and the fling is ignored: from plan 0 back gives
    // plans[-1], and from plan 2 of three on gives plans[3], both undefined.
    const neighbour = plans[selectedPlanIndex + (isNext ? 1 : -1)];
    if (neighbour) selectPlan(neighbour.id);
  };

  // Taken from the plan on show rather than the selected one, so that price and content belong to
  // the same plan while the next one loads.
  const isByop = shownPlan?.isByop ?? false;
  const price = isByop
    ? { unitType: byop.totalBasket.unit, value: byop.totalBasket.value }
    : {
        unitType: shownPlan?.price.unitType ?? '',
        value: shownPlan ? getTotal(shownPlan.price) : 0,
      };

  const hasListError = error.hasCategoriesError || error.hasProductsError;
  // Must stay below the hooks, since React needs them to run in the same order on each render,
  // with or without an error.
  if (hasListError) return <ErrorSection image onReload={logic.reload} />;
  // The first match wins. A plan that failed to load is fetched again by the logic it belongs to,
  // while a basket error is only cleared and brings its own message.
  const getFailure = () => {
    if (error.hasProductError || error.hasAllowanceError) return { onReload: logic.reload };
    if (byop.hasProductError) return { onReload: byop.reload };
    if (!byop.hasBasketError) return undefined;
    const message = translator('error.basket.addToBasket.subTitle');
    return { onReload: byop.clearBasketError, message };
  };
  // One plan that can't be had leaves the others, and the rest of the shop.
  const failure = getFailure();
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
        {failure ? (
          <ErrorSection {...failure} />
        ) : (
          <PlansPageShimmer isLoading={isPlansListLoading || !shownPlan}>
            {shownPlan && (
              <PlanContent
                plan={shownPlan}
                plansByopProps={byop}
                calculateMaxAllowanceValue={logic.calculateMaxAllowanceValue}
                onValidityChange={selectedPlan && logic.onValidityChange}
                onSwipe={selectNeighbour}
                onCategoryChange={handleAddonSelection}
              />
            )}
          </PlansPageShimmer>
        )}
      </ScrollView>
      {shownPlan && !failure && !isPlansListLoading && (
        <PlansFooter
          plan={shownPlan}
          price={price}
          isLoading={!selectedPlan || byop.isLoading || byop.isUpdatingBasket}
          onConfirmAction={(isBuyNow, msisdn) => {
            // The footer is loading, and its buttons disabled, as long as selectedPlan is missing,
            // so a press on them can't start a purchase for the remembered plan.
            const add = isByop ? byop.addByopPlanToBasket : logic.addPlanToBasket;
            void outcome.press({ onPress: () => add(isBuyNow, msisdn) });
          }}
          navigateToGift={
            // As a gift, a plan would lose what was put together.
            shownPlan.isGift && !isByop ? () => openGift(logic.getProductInfoForGift()) : undefined
          }
        />
      )}
      {outcome.isPending && <Spinner />}
    </View>
  );
}

/**
 * The panel lies over the end of the page, so the content leaves its 148 units free and 20 more;
 * otherwise the last rows couldn't be scrolled out from under it.
 */
const styles = createStyles(({ background }) => ({
  page: { flex: 1, backgroundColor: background },
  content: { gap: scale(14), paddingTop: scale(10), paddingBottom: PANEL_HEIGHT + scale(20) },
}));
