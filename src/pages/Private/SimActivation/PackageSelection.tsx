/*
 * Lets the user pick a plan, look at its details and confirm it, all within one component. The
 * hook useSimSelectionStep holds the list and the choice, and selectedPlan decides which of two
 * views is drawn: the listing, or the details of that plan. Confirming goes back through the same
 * hook, which answers with a created basket for the checkout or with an error for a toast.
 */
import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { ButtonSize, useFeedbackOperations, useSimSelectionStep } from 'tavro_library';
import { IconSetArrowRight } from '../../../assets';
import { ProductDetailsV2 } from '../../../components/ProductDetailsV2/ProductDetailsV2';
import { ProductListingList } from '../../../components/ProductListing';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import {
  Notification,
  NotificationStateTypes,
} from '../../../components/UI-V2/NotificationComponent/Notification';
import { PageV2ContentContainer } from '../../../components/UI-V2/PageV2ContentContainer/PageV2ContentContainer';
import { ToastType } from '../../../components/UI-V2/Toast/Toast';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import { handleCheckoutNavigation, useBackButton } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { mapPlansToProductListing } from './mapPlansToProductListing';

/** The plans for a SIM card that is being activated; the chosen one goes on to the checkout. */
export function PackageSelection({ onBack }: { onBack: () => void }) {
  const { t, i18n } = useTranslation();
  // The optional push is added by hand because the base NavigationProp type doesn't declare it.
  // This widens the type only; whether push exists at run time depends on the navigator around the
  // screen.
  const navigation = useNavigation<
    NavigationProp<ParamListBase> & { push?: (name: string) => void }
  >();
  const { showToast } = useToast();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const {
    plansList,
    selectedPlan,
    handlePlanSelection,
    handleConfirmingPlan,
    hasErrorLoadingProducts,
    clearProductRequestError,
  } = useSimSelectionStep({
    language: i18n.language,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  // Back has two levels. With a plan open it goes through handlePlanSelection and leaves onBack
  // alone, so the user stays in this step; only from the listing does onBack hand control to the
  // parent.
  const goBack = () => (selectedPlan ? handlePlanSelection('') : onBack());
  // Registered before the early return below, as a hook must run on each render, and given the
  // same handler as the back controls of both views so that they can't drift apart.
  useBackButton(goBack);

  // The result arrives through the two callbacks, so the promise is dropped with void and confirm
  // can serve as a plain press handler.
  const confirm = () =>
    void handleConfirmingPlan({
      onSuccess: (created) =>
        handleCheckoutNavigation({
          navigation,
          navigateToNewCheckout: true,
          basketBuyNowId: created.basket.id,
          basketData: created,
        }),
      // Nothing here touches the selected plan on failure, so this handler leaves the choice as it
      // is and only adds the toast.
      onError: () =>
        showToast({
          type: ToastType.ERROR,
          title: t('simSelfActivation.packageConfirmation.error'),
        }),
    });

  // The details replace the listing without a navigation step, which is why customBack is needed.
  // The title takes the place of the name when there is one: title "A" with name "B" shows "A",
  // and a null or undefined title shows "B".
  if (selectedPlan)
    return (
      <ProductDetailsV2
        productData={{ ...selectedPlan, name: selectedPlan.title ?? selectedPlan.name }}
        customBack={goBack}
        buttonList={[
          {
            title: t('simSelfActivation.packageConfirmation.confirm'),
            size: ButtonSize.Large,
            fullWidth: true,
            rightIcon: IconSetArrowRight,
            isRightIconDirected: true,
            onPress: confirm,
          },
        ]}
      />
    );
  // The emptiness passed to the listing comes from the length of plansList alone and says nothing
  // about the reason; a failed load is reported separately through hasError and has its own texts
  // and retry button.
  return (
    <InsetsContainer>
      <TopNavigation
        title={t('simSelfActivation.simSelection.headerBar')}
        subtitle={t('simSelfActivation.packageSelection.description')}
        onBackPress={goBack}
      />
      <PageV2ContentContainer>
        <Notification
          isOpen
          notificationState={NotificationStateTypes.INFO}
          description={t('simSelfActivation.packageSelection.alert.description')}
          style={styles.notice}
        />
        <ProductListingList
          type="benefits"
          items={mapPlansToProductListing(plansList, ({ id }) => handlePlanSelection(id))}
          isListEmpty={plansList.length === 0}
          hasError={hasErrorLoadingProducts}
          onTryAgain={clearProductRequestError}
          emptyListLabels={{
            empty: { title: t('simSelfActivation.packageSelection.empty'), description: '' },
            error: {
              title: t('simSelfActivation.packageSelection.error'),
              description: '',
              button: t('error.generic.button.retry'),
            },
          }}
        />
      </PageV2ContentContainer>
    </InsetsContainer>
  );
}

const styles = StyleSheet.create({
  notice: { marginVertical: scale(8) },
});
