/*
 * Lets the new owner pick a type of SIM and a plan for the line, then goes on to the checkout. The
 * library's hook holds the lists, both choices and the request, while the component keeps only
 * whether the dropdown is open and whether confirming failed. Confirming gives the hook one
 * callback for success, which leaves for the checkout with the filled basket, and two for failure,
 * which set an error. While there is an error, from confirming or from loading the products, an
 * error section replaces the whole form.
 */
import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  CurrencyHelper,
  formatPhoneNumber,
  useFeatureTogglesContext,
  useFeedbackOperations,
  useTransferOwnershipPlanSelection,
  type ChangedBasket,
  type PlanListItem,
} from 'tavro_library';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { SelectInput } from '../../../components/UI/Controls/SelectInput/SelectInput';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { TabItemSingleTitle } from '../../../components/UI/TabItem/TabItem';
import { TabPicker } from '../../../components/UI/TabPicker/TabPicker';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { handleCheckoutNavigation } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

interface PlanSelectionStepProps {
  /** The line. */
  selectedNumber?: string;
  /** The cart that the new owner got with it. */
  basketData: ChangedBasket | undefined;
}

/**
 * Serves both as the first state and as what a reload puts back. The two flags share one state, so
 * they change together.
 */
const NO_ERROR = { hasError: false, hasEligibilityError: false };

/** The plan that the line goes on with, which is then paid for. */
export function PlanSelectionStep({ selectedNumber = '', basketData }: PlanSelectionStepProps) {
  const { t, i18n } = useTranslation();
  // Only stack navigators have `push`, so the type leaves it optional.
  const navigation = useNavigation<
    NavigationProp<ParamListBase> & { push?: (name: string) => void }
  >();
  const { isCheckoutMigrationPhase2Enabled } = useFeatureTogglesContext();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const [isSelectOpen, setIsSelectOpen] = useState(false);
  const [{ hasError, hasEligibilityError }, setError] = useState(NO_ERROR);
  const plans = useTransferOwnershipPlanSelection({
    basketData,
    selectedNumber,
    language: i18n.language,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });

  /** The catalogue's own names are English alone, and say nothing of the price. */
  const toOption = ({ id, title, name, price }: PlanListItem) => {
    // The unit is translated before the amount is formatted with it, so the price carries the unit
    // in the user's language.
    const unit = CurrencyHelper.getTranslatedUnit(price.currency, t);
    const amount = CurrencyHelper.formatAmountValueWithCurrency(price.value, unit);
    // An empty part is dropped along with its separator. The title "Basic" and the amount "50 SAR"
    // give "Basic · 50 SAR"; with neither title nor name, just "50 SAR" is left.
    return { id, name: [title || name, amount].filter(Boolean).join(' · ') };
  };

  // The promise is dropped on purpose: the outcome arrives through the three callbacks.
  const confirm = () =>
    void plans.handleConfirmingPlan({
      // The checkout gets the basket that comes with the success, not the `basketData` the step
      // was given. The feature toggle decides which checkout opens.
      onSuccess: (filled) =>
        handleCheckoutNavigation({
          navigation,
          navigateToNewCheckout: isCheckoutMigrationPhase2Enabled,
          basketBuyNowId: filled.basket.id,
          basketData: filled,
        }),
      // Both failures hide the form; they differ in the message, as only a plan the line isn't
      // eligible for has a text of its own here.
      onError: () => setError({ hasError: true, hasEligibilityError: false }),
      onNonEligibleError: () => setError({ hasError: true, hasEligibilityError: true }),
    });

  // This return has to stay below the hooks, since React needs the same hooks in each render. A
  // reload clears the step's own error first; if loading the products failed too, the section
  // stays until it is pressed again.
  if (hasError || plans.hasErrorLoadingProducts)
    return (
      <ErrorSection
        image
        message={hasEligibilityError ? t('transfer.ownership.eligilibity.error') : undefined}
        onReload={() => (hasError ? setError(NO_ERROR) : plans.clearProductRequestError())}
      />
    );
  // The button lies outside the scroll view, so it keeps its place while the form moves, and it
  // stays disabled until there is a plan. The chosen plan goes through `toOption` as the list
  // does, so both read the same.
  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.step}>
        <Typography type={TypographyType.H5} align="left">
          {t('transfer.ownership.planSelection.title', {
            selectedNumber: formatPhoneNumber(selectedNumber, false),
          })}
        </Typography>
        <View style={styles.question}>
          <Typography type={TypographyType.P1} bold align="left">
            {t('transfer.ownership.planSelection.choose.simType')}
          </Typography>
          <View role="radiogroup" aria-label={t('transfer.ownership.planSelection.choose.simType')}>
            <TabPicker
              tabs={plans.planTypeList}
              renderTabs={({ item: { id, title } }) => (
                <TabItemSingleTitle
                  title={title}
                  selected={id === plans.selectedPlanType}
                  onPress={() => plans.handleChangingSelectedPlanType(id)}
                />
              )}
            />
          </View>
        </View>
        <View style={styles.question}>
          <Typography type={TypographyType.P1} bold align="left">
            {t('transfer.ownership.planSelection.subtitle')}
          </Typography>
          <SelectInput
            dropdownOptions={plans.plansList.map(toOption)}
            selectedOption={plans.selectedPlan && toOption(plans.selectedPlan)}
            placeholder={t('transfer.ownership.planSelection.select.placeholder')}
            headerLabel={t('transfer.ownership.planSelection.select.placeholder')}
            isOpen={isSelectOpen}
            handleSelectStatus={setIsSelectOpen}
            onOptionSelected={({ id }) => plans.handlePlanSelection(id)}
            shouldRenderDivider
          />
        </View>
      </ScrollView>
      <Button
        title={t('manage.account.too.button.continue')}
        disabled={!plans.selectedPlan}
        onPress={confirm}
      />
    </>
  );
}

/**
 * `flexGrow` lets short content fill the scroll view, while longer content can still grow and
 * scroll.
 */
const styles = StyleSheet.create({
  step: { flexGrow: 1, gap: scale(28), paddingVertical: scale(20) },
  question: { gap: scale(12) },
});
