/*
 * Lets a customer put together a plan that comes with a SIM: its type, data, minutes and validity,
 * with the price following each choice. One hook holds the plan and its virtual basket, and the
 * controls write to it and draw what it returns. A purchase runs through the basket outcome, whose
 * errors appear in an overlay over the page. An error of the plan itself replaces the page and can
 * only be left by starting over through the parent.
 */
import { useState } from 'react';
import { Image, ScrollView, View } from 'react-native';
import {
  AnalyticsEventNamesEnum,
  AnalyticsHelper,
  getAmountSize,
  isVariantSoldOut,
  useAnalytics,
  useShopByopLogic,
  type BundleExtra,
  type ProductContent,
  type ProductData,
  type ValidityOption,
} from 'tavro_library';
import { MoreVerticalIcon } from '../../../../assets';
import { ProductDetailsModal } from '../../../../components/ProductDetailsModal/ProductDetailsModal';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Spinner } from '../../../../components/UI/Spinner/Spinner';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { BasketErrorOverlay } from '../basketOutcome/BasketErrorOverlay';
import { useBasketOutcome } from '../basketOutcome/useBasketOutcome';
import type { AllowanceCard } from './PlanCarouselItem';
import { PillContainerByop } from './PillContainerByop';
import { PlansAllowanceCarousel } from './PlansAllowanceCarousel';
import { PANEL_HEIGHT, PurchasePanel } from './PurchasePanel';
import { BYOPErrorEnum, SIMBYOPError } from './SIMBYOPError';
import { SIMPlansBYOPShimmer } from './SIMPlansBYOPShimmer';
import { SimTypes } from './SimTypes';
import { ValidityCarousel } from './ValidityCarousel';

interface SIMBYOPContentProps {
  product: ProductData;
  /** The list that it comes from doesn't know all of it; its plan needn't wait for the rest. */
  isParentLoading: boolean;
  /** Puts the plan together from its beginning. */
  onStartOver: () => void;
}

/**
 * Gives an extra the shape of the cards in the allowance row. The amount turns into text, so 5
 * becomes '5', and only the first asset is kept as the picture. Missing assets or content stay
 * undefined, and the title falls back to an empty one.
 */
const mapByopExtraToPlanAllowance = ({
  id,
  allowance = '',
  assets,
  content,
  unit = '',
}: BundleExtra): AllowanceCard => ({
  id,
  title: content?.title ?? '',
  inPlan: true,
  planValue: { value: String(allowance), unitType: unit },
  assets: assets?.[0],
  content,
});

/** What can be chosen of the plan, with the price of the choice and the buttons that buy it. */
export function SIMBYOPContent({ product, isParentLoading, onStartOver }: SIMBYOPContentProps) {
  const { t: translator, i18n } = useTranslation();
  const { logECommerce } = useAnalytics();
  const drawn = useStyles(styles);
  const outcome = useBasketOutcome();

  const { canShowVariants = false, variants } = product;
  // Only these can be bought. The list of SIM types below still receives all the variants, the
  // sold-out ones among them.
  const offered = variants.filter((variant) => !isVariantSoldOut(variant));
  const [pressedId, setPressedId] = useState<string>();
  // Derived on each render rather than stored, so a choice that sells out can't linger. With a and
  // b on offer, pressing b gives b; an id that isn't on offer, or no press yet, gives a. With
  // nothing on offer it is undefined.
  const variant = offered.find(({ productId }) => productId === pressedId) ?? offered[0];

  const plan = useShopByopLogic({
    productCatalog: product,
    variantIdSelected: variant?.productId,
    language: i18n.language,
    translator,
    onBuyNowSelection: outcome.onBuyNowSelection,
    onAddToCartSelection: outcome.onAddToCartSelection,
  });
  const { selectedPills, totalBasket, validities = [] } = plan;
  // A pill that is missing counts as 0. Buying is blocked only when both amounts are nothing: data
  // of 5 with no minutes is still a plan.
  const isEmpty = [selectedPills.data, selectedPills.voice].every(
    (pill) => !getAmountSize(pill?.selected.allowance.value ?? 0),
  );
  // A product without variants has none to sell out, so the length is checked first.
  const isSoldOut = variants.length > 0 && !variant;

  const [details, setDetails] = useState<ProductContent>();
  // Separate from the content, so that closing hides the modal without taking away what it shows.
  const [areDetailsShown, setAreDetailsShown] = useState(false);
  const showDetails = (content: ProductContent | undefined) => {
    setDetails(content);
    setAreDetailsShown(true);
  };

  // The event is logged on the press, for both buttons alike and before the basket has answered.
  const buy = (isBuyNow: boolean) => {
    logECommerce(
      AnalyticsEventNamesEnum.ADD_TO_CART,
      AnalyticsHelper.catalogProductToECommerceEvent(product),
    );
    void outcome.press({ onPress: () => plan.addByopToBasket(isBuyNow) });
  };

  // Comes before the check for loading, so that a failure shows even while the parent is still
  // fetching. If both errors are set, that of the product is the one reported.
  if (plan.hasProductError || plan.hasBasketError)
    return (
      <SIMBYOPError
        errorType={
          plan.hasProductError
            ? BYOPErrorEnum.GET_BYOP_DETAILS
            : BYOPErrorEnum.UPDATE_VIRTUAL_BASKET
        }
        onReload={onStartOver}
      />
    );
  // The hooks above have already run by now, so the plan loads alongside the parent's request and
  // not after it.
  if (plan.isLoading || isParentLoading) return <SIMPlansBYOPShimmer />;
  // The fragment adds no view of its own, so the panel, which is placed absolutely, sits at the
  // bottom of whatever view the parent puts this in. It stays outside the scroll view, or it would
  // move with the content.
  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={drawn.content}>
        <View style={drawn.header}>
          <Typography type={TypographyType.H3} weight="Medium" role="heading" align="left">
            {translator('shop.simPlans.title')}
          </Typography>
          <OptionsContainer navigateToPlanDetails={() => showDetails(product.content)} />
        </View>
        {canShowVariants && variants.length > 0 && (
          <SimTypes variants={variants} selectedId={variant?.productId} onSelect={setPressedId} />
        )}
        <PillContainerByop selectedPills={selectedPills} updatePill={plan.updatePill} />
        <Validities
          productId={product.id}
          validities={validities}
          selectedId={plan.selectedValidity?.value.id}
          onSelect={plan.updateValidity}
        />
        <View style={drawn.extras}>
          <PlansAllowanceCarousel
            disableAddOns
            allowances={plan.extras?.map(mapByopExtraToPlanAllowance)}
            itemAction={showDetails}
          />
        </View>
      </ScrollView>
      <PurchasePanel
        price={{ unitType: totalBasket.unit, value: totalBasket.value }}
        isLoading={plan.isUpdatingBasket}
        isDisabled={isEmpty || isSoldOut}
        isDelivered={plan.isDelivered}
        onPress={buy}
      />
      {outcome.isPending && <Spinner />}
      {details && (
        <ProductDetailsModal
          isVisible={areDetailsShown}
          content={details}
          closeModal={() => setAreDetailsShown(false)}
        />
      )}
      <BasketErrorOverlay
        basketErrorHandling={outcome.basketErrorHandling}
        onClose={outcome.resetBasketError}
      />
    </>
  );
}

function OptionsContainer({ navigateToPlanDetails }: { navigateToPlanDetails: () => void }) {
  const { t } = useTranslation();
  const { userActionsBar } = useTheme().theme;
  const drawn = useStyles(styles);
  return (
    <Touchable
      label={t('common.actions.moreInfo')}
      onPress={navigateToPlanDetails}
      drawnSize={{ width: scale(25), height: scale(25) }}
    >
      <Image
        source={MoreVerticalIcon}
        resizeMode="contain"
        style={[drawn.more, { tintColor: userActionsBar.iconMore }]}
      />
    </Touchable>
  );
}

interface ValiditiesProps {
  productId: string;
  validities: readonly ValidityOption[];
  selectedId: string | undefined;
  onSelect: (validity: ValidityOption) => void;
}

/** How long the plan runs, to choose where there is a choice. */
function Validities({ productId, validities, selectedId = '', onSelect }: ValiditiesProps) {
  const { t } = useTranslation();
  const { text } = useTheme().theme;
  const title = t('shop.plans.validity');
  const unitType = t('shopPage.plans.days');
  // Splitting off the first option separates three cases: none draws nothing, one is plain text
  // because there is nothing to choose, and two or more become a carousel.
  const [only, ...others] = validities;
  if (!only) return null;
  if (others.length > 0)
    return (
      <ValidityCarousel
        planId={productId}
        planValidity={{ title, unitType, values: validities.map(({ value }) => value) }}
        selectedValidityId={selectedId}
        onValidityChange={(id) => {
          // The carousel reports only an id, while the hook wants the whole option, so it is
          // looked up again. An id that isn't in the list is ignored.
          const validity = validities.find(({ value }) => value.id === id);
          if (validity) onSelect(validity);
        }}
      />
    );
  return (
    <View>
      <Typography type={TypographyType.L3Button} weight="Bold" uppercase color={text.altGrey}>
        {`${title} ${unitType}`}
      </Typography>
      <Typography type={TypographyType.H3Money} weight="Bold">
        {only.value.value}
      </Typography>
    </View>
  );
}

/**
 * The content keeps 168 units free at its end, 148 for the panel and 20 as a gap.
 */
const styles = createStyles(() => ({
  content: { gap: scale(20), paddingBottom: PANEL_HEIGHT + scale(20) },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 30,
  },
  more: { width: scale(25), height: scale(25) },
  extras: { marginHorizontal: 30 },
}));
