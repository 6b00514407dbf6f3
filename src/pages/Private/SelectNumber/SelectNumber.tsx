/*
 * Lists the SIMs of the basket and sends their numbers on once each step is ready to submit.
 * useCheckoutSelectNumberStep turns the unconfigured items, the numbers in the summary and the
 * basket into slots. A slot with a phone number is drawn as complete, one without offers the
 * screens on which a number is chosen, and those screens work on the step lent to them here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type CheckoutManager,
  type CheckoutStep,
  CheckoutStepIdentifierEnum,
  useCheckoutBasketContext,
  useCheckoutSelectNumberStep,
} from 'tavro_library';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { navigate } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { NumberPage } from './NumberPage';
import { useLendNumberStep } from './numberStep';
import {
  SIMContainerComplete,
  SIMContainerCompleteShimmer,
  SIMContainerIncomplete,
} from './SimCards';

/** A number for each SIM of the basket. */
export function SelectNumber({
  itemsToBeConfigured,
  submitStep,
  summary,
}: Pick<CheckoutManager, 'submitStep' | 'summary'> & {
  itemsToBeConfigured: CheckoutStep['items'];
}) {
  const { t } = useTranslation();
  const [isLoading, setIsLoading] = useState(false);
  // Kept in state so that the step hook gets the same functions at each render.
  const [callbacks] = useState(() => ({
    onLoadingStart: () => setIsLoading(true),
    onLoadingDone: () => setIsLoading(false),
  }));
  const { basket, updateBasketWithMsisdn, removeProductByCartItemId } = useCheckoutBasketContext();
  const step = useCheckoutSelectNumberStep({
    ...callbacks,
    missingConfigurationProducts: itemsToBeConfigured,
    initialNumbersToSelect: summary?.numberSelectionDetails?.selectedNumbers,
    basket,
    updateBasketWithMsisdn,
    removeProductByCartItemId,
  });
  const { numbersToSelect: selectedNumbers, isReadyToSubmit } = step;
  // Shares this screen's step with the number screens, which read it through useNumberStep instead
  // of building their own.
  const lendStepFor = useLendNumberStep(step);

  return (
    <NumberPage
      title={t('selectNumber.title')}
      subtitle={t('checkout.steps.selectNumber.subtitle')}
      summary={summary}
    >
      {step.hasError ? (
        <ErrorSection
          image
          message={t('checkout.steps.newNumber.errorMessage')}
          onReload={step.handleResetErrorState}
        />
      ) : (
        <>
          {selectedNumbers.map((slot) => {
            // Loading hides every slot, not just the one being changed, so no card can be pressed
            // meanwhile.
            if (isLoading) return <SIMContainerCompleteShimmer key={slot.id} />;
            return slot.phoneNumber ? (
              <SIMContainerComplete
                key={slot.id}
                item={slot}
                handleEditPress={() => step.removeMsisdnProductFromBasket(slot)}
              />
            ) : (
              <SIMContainerIncomplete
                key={slot.id}
                selectedSIM={slot}
                handlePress={(route) => {
                  // The slot must be lent before navigating: the next screen reads it as its
                  // selectedNumber, and SelectExistingNumber stays empty without a step.
                  lendStepFor(slot);
                  navigate(route);
                }}
              />
            );
          })}
          <View style={styles.foot}>
            <Button
              title={t('checkout.steps.selectNumber.proceed')}
              disabled={!isReadyToSubmit || isLoading}
              onPress={() =>
                void submitStep({
                  id: CheckoutStepIdentifierEnum.NumberSelection,
                  payload: { selectedNumbers },
                })
              }
            />
          </View>
        </>
      )}
    </NumberPage>
  );
}

/**
 * The foot takes up the height left over and puts the button at its end. That works because
 * NumberPage, given no listEnd, stretches its content.
 */
const styles = StyleSheet.create({
  foot: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end' },
});
