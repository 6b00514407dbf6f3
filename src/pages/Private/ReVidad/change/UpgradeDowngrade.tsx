/*
 * Lets the user change the pills of the plan handed over with the screen's parameters, and takes
 * the change to the checkout once it is confirmed. usePillsLogic supplies the pill values and the
 * prices; the component itself keeps two flags, one for the confirmation and one for loading.
 * Proceed in the footer just opens the modal. Confirming there closes it and calls
 * addPlanToBasket, and the hook's onBasketBuyNow leads on to the checkout. A basket error or
 * pending orders replace the whole screen, while hasError replaces only what lies below the
 * actions bar.
 */
import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView, View } from 'react-native';
import {
  ActionButtonIdEnum,
  CurrencyHelper,
  useFeedbackOperations,
  usePillsLogic,
} from 'tavro_library';
import { SectionName } from '../../../../components/UI/ErrorComponent/sectionName';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { SafeArea } from '../../../../components/UI/SafeArea/SafeArea';
import { UserAccountHeader } from '../../../../components/UserAccountHeader/UserAccountHeader';
import { PillEditUserActionsBar } from '../../../../components/UserActionsBar/PillEditUserActionsBar';
import { handleCheckoutNavigation, useScreenParams } from '../../../../navigation';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { PlanFailure } from '../PlanFailure';
import { AccountPlanStatusBar } from '../plans/AccountPlanStatusBar';
import { ConfirmationModal } from './ConfirmationModal';
import { PillsWithHistory } from './PillsWithHistory';
import { PlanBasketFooter } from './PlanBasketFooter';
import type { PlanBasketPrices } from './planBasketPrices';
import { UpgradeDowngradeShimmer } from './UpgradeDowngradeShimmer';

/** Changes how much a plan holds, and shows what that does to its price. */
export function UpgradeDowngrade() {
  const { t, i18n } = useTranslation();
  const drawn = useStyles(styles);
  const navigation = useNavigation<
    NavigationProp<ParamListBase> & { push?: (name: string) => void }
  >();
  // productData is read with ?. throughout, so the screen can be drawn without it. pillsData stays
  // as it came and serves as the old state in the modal, while the user's choices come from
  // plan.selectedPills.
  const { productData, pillsData, actions } = useScreenParams<'upgradeDowngrade'>();
  const { isLoading: isBusy, showLoading, hideLoading } = useFeedbackOperations();
  // While this is true the pills are disabled, so the values can't change under a confirmation
  // that is showing their price.
  const [isOpen, setIsOpen] = useState(false);
  // Starts as true, so the first render shows the skeleton instead of prices that aren't loaded
  // yet. It turns false only through onLoadingDone; until then the page doesn't scroll either.
  const [isLoading, setIsLoading] = useState(true);
  // Has to run on each render, before the early return below, because React needs hooks in the
  // same order every time. Without productData it still gets fallback ids and a price of 0. The
  // two loading callbacks keep their identity between renders through useCallback, so an effect
  // that depends on them isn't started again by a render alone.
  const plan = usePillsLogic({
    planId: productData?.id ?? '',
    instanceId: productData?.instanceId ?? '',
    initialPrice: productData?.purchasePrice ?? 0,
    recurringPeriodType: productData?.recurringPeriodType,
    stepIds: productData?.stepIds,
    pillsData,
    language: i18n.language,
    translator: t,
    onLoadingStart: useCallback(() => setIsLoading(true), []),
    onLoadingDone: useCallback(() => setIsLoading(false), []),
    onUpdatingBasketStart: showLoading,
    onUpdatingBasketDone: hideLoading,
    onBasketBuyNow: ({ basketId, basketData }) =>
      handleCheckoutNavigation({
        navigation,
        basketBuyNowId: basketId,
        basketData,
        navigateToNewCheckout: false,
      }),
  });

  // With both flags set the pending orders decide the text, since pendingText looks at
  // hasPendingOrders alone. A mere basket error passes undefined.
  if (plan.hasBasketError || plan.hasPendingOrders)
    return (
      <PlanFailure
        section={SectionName.UpgradeDowngrade}
        returnTitle={t('header.sideNavigation.reVidad')}
        pendingText={
          plan.hasPendingOrders
            ? t('reVidadPage.upgradeDowngrade.error.hasPendingOrders')
            : undefined
        }
        onTryAgain={plan.handleReload}
      />
    );

  // One object feeds both the modal and the footer, so they can't show different amounts. The
  // currency is taken from the new plan's unit and stands beside all three prices. priceToPay
  // keeps its sign here: "-25.90" is printed as 25.90 under the label for money received.
  const planBasketPrices: PlanBasketPrices = {
    priceToPay: plan.priceToPay.value,
    currentPlanPrice: plan.oldPlanPrice.value,
    newPlanPrice: plan.newPlanPrice.value,
    currency: CurrencyHelper.getTranslatedUnit(plan.newPlanPrice.unit, t),
  };
  const close = () => setIsOpen(false);
  // Proceed needs two things at once: nothing busy and at least one changed pill. With untouched
  // pills disableProceed is true even when isBusy is false.
  return (
    <SafeArea insets={EDGES}>
      {/* Says whose plan it is; another line can't be chosen here. */}
      <View style={drawn.header}>
        <UserAccountHeader isParentLoading />
      </View>
      <PillEditUserActionsBar
        actionButtons={actions}
        hasChanges={false}
        activeButtonId={ActionButtonIdEnum.UpgradeDowngrade}
      />
      {plan.hasError ? (
        <View style={drawn.failure}>
          <ErrorSection image onReload={plan.handleReload} />
        </View>
      ) : (
        <>
          <ScrollView scrollEnabled={!isLoading} contentContainerStyle={drawn.content}>
            <UpgradeDowngradeShimmer isLoading={isLoading}>
              <AccountPlanStatusBar
                purchasePrice={productData?.purchasePrice}
                renewOrExpireDate={productData?.renewOrExpireDate}
                unitPrice={productData?.unitPrice}
                startDate={productData?.startDate}
              />
              <ConfirmationModal
                isOpen={isOpen}
                onClose={close}
                pillsOldData={pillsData}
                currentPlanEndDate={productData?.renewOrExpireDate?.timeLeft ?? ''}
                onAddToBasket={() => {
                  close();
                  plan.addPlanToBasket();
                }}
                planBasketPrices={planBasketPrices}
              >
                <PillsWithHistory
                  onPressAction={plan.updatePill}
                  selectedPills={plan.selectedPills}
                  initialPillValues={plan.initialPillValues}
                  pillsData={pillsData}
                  disabled={isOpen}
                  shouldShowDowngradePopUp={plan.shouldShowDowngradePopUp}
                  onPopUpAction={plan.onPopUpAction}
                />
              </ConfirmationModal>
            </UpgradeDowngradeShimmer>
          </ScrollView>
          <PlanBasketFooter
            planBasketPrices={planBasketPrices}
            isLoading={isLoading}
            disableProceed={isBusy || !plan.pillValuesChanged}
            onPressProceed={() => setIsOpen(true)}
          />
        </>
      )}
    </SafeArea>
  );
}

/**
 * Declared outside the component so that SafeArea gets the same array at each render.
 */
const EDGES = ['top'] as const;

const styles = createStyles(() => ({
  header: { pointerEvents: 'none' },
  failure: { flex: 1, justifyContent: 'center' },
  content: { flexGrow: 1, gap: scale(56), paddingBottom: scale(20) },
}));
