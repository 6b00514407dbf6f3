/*
 * Frames the delivery step with a header, a tab picker and an error view, and owns the address
 * logic that DeliverToAddress works with. A submitted address first goes to the basket through
 * updateDeliveryInfo and, only if that succeeds, on to the checkout manager through submitStep.
 * Errors come from two sources, the basket and the address hook, and either one replaces the form
 * with a reload view while the form stays mounted.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  CheckoutStepIdentifierEnum,
  useCheckoutBasketContext,
  useCheckoutDeliveryToAddress,
  useFeedbackOperations,
  type CheckoutManager,
  type CheckoutStep,
  type DeliveryAddressRecord,
} from 'tavro_library';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { HeaderTitle } from '../../../components/UI/Header/HeaderTitle';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { TabItemSingleTitle } from '../../../components/UI/TabItem/TabItem';
import { TabContainer } from '../../../components/UI/TabPicker/TabContainer';
import { TabPicker } from '../../../components/UI/TabPicker/TabPicker';
import { useTranslation } from '../../../texts';
import { DeliverToAddress } from './DeliverToAddress';

interface DeliveryProps extends Pick<CheckoutManager, 'submitStep' | 'summary'> {
  availableDeliveryMethods: CheckoutStep['availableDeliveryMethods'];
  availableDeliveryCities: NonNullable<CheckoutStep['availableDeliveryCities']>;
  /** The step was done before. */
  isComplete: boolean;
  /** The buyer's number, as far as it is known. */
  userPhoneNumber: string;
}

/**
 * Declared as const so that each title keeps its literal type as a text key. The id is compared
 * again in the render, so a change here has to be made there too.
 */
const tabs = [{ id: 'deliver-to-address', title: 'delivery.deliverToAddress.choice' }] as const;

/** Where a purchase goes, and who receives it, in the first checkout. */
export function Delivery({
  availableDeliveryMethods,
  availableDeliveryCities,
  submitStep,
  summary,
  isComplete,
  userPhoneNumber,
}: DeliveryProps) {
  const { t, i18n } = useTranslation();
  const { basket, updateBasket, updateDeliveryInfo, hasError, tryAgain } =
    useCheckoutBasketContext();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const [selectedTab, setSelectedTab] = useState<string>(tabs[0].id);
  // Called at this level, not in DeliverToAddress, because the error view, the retry and the
  // sold-out handling here need the same instance that the map and list use.
  const deliveryToAddressResult = useCheckoutDeliveryToAddress({
    availableDeliveryCities,
    basketId: basket.id,
    language: i18n.language,
    updateBasket,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  const hasFailed = hasError || deliveryToAddressResult.hasError;

  // A falsy result from updateDeliveryInfo ends the call without submitting, so the checkout does
  // not move on with an address the basket has not taken. The buyer then stays on this step with
  // the form as it was.
  const submitDeliveryAddress = async (address: DeliveryAddressRecord) => {
    showLoading();
    try {
      // Wrapped in a function so that it runs only if updateDeliveryInfo calls it, with the
      // location id of the address being submitted. DeliverToAddress keeps its panel closed for a
      // location that isSoldOutIn reports.
      const keepSoldOut = () => deliveryToAddressResult.keepSoldOut(address.locationId);
      if (await updateDeliveryInfo({ addressDetails: address }, keepSoldOut))
        await submitStep({ id: CheckoutStepIdentifierEnum.Delivery, payload: { address } });
    } finally {
      // In finally, so the loading state also ends when an update is refused or one of the awaited
      // calls throws.
      hideLoading();
    }
  };

  return (
    <SafeArea>
      <KeyboardAvoidingView>
        {hasFailed && (
          <View style={styles.failure}>
            <ErrorSection
              image
              onReload={() => {
                // Each source is retried only if it has failed. Both tests are independent,
                // without an else, because both can fail at once and one reload should then cover
                // them.
                if (hasError) tryAgain();
                if (deliveryToAddressResult.hasError) deliveryToAddressResult.retry();
              }}
            />
          </View>
        )}
        {/* Hidden, not removed: what was typed is there again when it is tried again. */}
        <View style={hasFailed ? styles.hidden : styles.page}>
          <HeaderTitle
            title={t('checkout.delivery.delivery')}
            subtitle={t('checkout.steps.deliver.options.address')}
          />
          <TabContainer>
            <TabPicker
              tabs={tabs}
              renderTabs={({ item: { id, title } }) => (
                <TabItemSingleTitle
                  title={t(title)}
                  selected={id === selectedTab}
                  onPress={() => setSelectedTab(id)}
                />
              )}
            />
          </TabContainer>
          {selectedTab === 'deliver-to-address' && (
            <DeliverToAddress
              availableDeliveryMethods={availableDeliveryMethods}
              submitDeliveryAddress={(address) => void submitDeliveryAddress(address)}
              isComplete={isComplete}
              deliveryDetails={summary?.deliveryDetails}
              userPhoneNumber={userPhoneNumber}
              deliveryToAddressResult={deliveryToAddressResult}
            />
          )}
        </View>
      </KeyboardAvoidingView>
    </SafeArea>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  failure: { flex: 1, justifyContent: 'center' },
  hidden: { display: 'none' },
});
