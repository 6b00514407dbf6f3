/*
 * Lets the user bring a number from another operator to one SIM. The step comes from
 * useNumberStep, and useExistingNumberLogic runs the flow: an operator is chosen, its card hands
 * over a number, a code is asked for, and a valid code replaces the code entry with a
 * confirmation. Confirming passes the result on and returns to the list of SIMs.
 */
import { useLayoutEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type DonorOperator, useExistingNumberLogic, useFeedbackOperations } from 'tavro_library';
import { getVekOperator } from '../../../components/DonorOperators/donorOperators';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { Shimmer } from '../../../components/UI/Shimmer/Shimmer';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { VerifyOTP } from '../../../components/UI/VerifyOTP/VerifyOTP';
import { CheckoutScreensEnum, navigate } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { Metrics, scale, useTheme } from '../../../theme';
import { NumberPage } from './NumberPage';
import { useNumberStep } from './numberStep';
import { SelectOperatorCard } from './SelectOperatorCard';
import { SuccessOTP } from './SuccessOTP';

/** A number that comes to one SIM from another operator. */
export function SelectExistingNumber() {
  const step = useNumberStep();
  // Draws nothing without a step. The work sits in a component of its own because hooks can't
  // follow an early return, and NumberToBring needs a step for its hooks.
  return step && <NumberToBring step={step} />;
}

function NumberToBring({ step }: { step: NonNullable<ReturnType<typeof useNumberStep>> }) {
  const { t, i18n } = useTranslation();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const [isCodeEntryOpen, setIsCodeEntryOpen] = useState(false);
  const [codeLifetime, setCodeLifetime] = useState<number>();
  // Starts as true, unlike on the sibling screens, so the first render shows the shimmer instead
  // of headings over an empty operator list.
  const [isLoading, setIsLoading] = useState(true);
  // Created once, so the logic hook gets the same two functions at every render. They only call a
  // state setter, so they can't go stale.
  const [callbacks] = useState(() => ({
    onLoadingStart: () => setIsLoading(true),
    onLoadingDone: () => setIsLoading(false),
  }));
  const unit = useExistingNumberLogic({
    ...callbacks,
    language: i18n.language,
    numberInfo: step.selectedNumber,
    updateBasketWithExistingNumber: step.updateBasketWithExistingNumber,
    // Opens the code entry and passes the seconds on as the length of its timer.
    showOtpCallback: (seconds) => {
      setCodeLifetime(seconds);
      setIsCodeEntryOpen(true);
    },
  });
  const { operatorsList, selectedOperator, selectedMsisdn, otpStatus, numberValidation } = unit;

  const { isNumberValidating } = unit;
  // The cleanup hides the loading overlay both when validation ends and when the screen goes away
  // during it, so the overlay can't be left standing. Leaving out the cleanup would need a
  // separate hide for each of these cases.
  useLayoutEffect(() => {
    if (!isNumberValidating) return undefined;
    showLoading();
    return hideLoading;
  }, [isNumberValidating, showLoading, hideLoading]);

  // There is one validation result for the whole screen. Every card receives it, but only the
  // selected card shows it, since SelectOperatorCard passes it on only when it is unfolded.
  const drawCard = (operator: DonorOperator) => (
    <SelectOperatorCard
      key={operator.operator}
      operatorValue={operator}
      isSelected={operator.operator === selectedOperator.operator}
      onSelect={unit.handleOperatorSelection}
      onMsisdnSelection={(msisdn) => void unit.handleMsisdnSelection(msisdn)}
      hasInvalidNumber={!numberValidation.isValid}
      resetNumberValidation={unit.resetNumberValidationStatus}
      errorMessage={numberValidation.errorMessage}
    />
  );
  // Drawn first under its own heading, and that heading is dropped if there is none. The second
  // list leaves out operators flagged isVEK.
  const vek = getVekOperator(operatorsList);

  return (
    <NumberPage
      title={t('selectNumber.selectExistingNumber.title')}
      subtitle={step.selectedNumber.name}
      hideBasket
    >
      {unit.hasError && !isLoading ? (
        <ErrorSection image onReload={unit.reload} />
      ) : (
        <>
          <Typography type={TypographyType.P1} align="left" style={styles.description}>
            {t('selectNumber.selectExistingNumber.description')}
          </Typography>
          {isLoading ? (
            <SelectExistingNumberShimmer />
          ) : (
            <>
              {vek && (
                <>
                  <SectionTitle>
                    {t('selectNumber.selectExistingNumber.defaultOperator', {
                      defaultOperator: vek.operator,
                    })}
                  </SectionTitle>
                  {drawCard(vek)}
                </>
              )}
              <SectionTitle>{t('selectNumber.selectExistingNumber.otherOperators')}</SectionTitle>
              {operatorsList.filter(({ isVEK }) => !isVEK).map(drawCard)}
            </>
          )}
        </>
      )}
      {otpStatus.isValid && selectedMsisdn ? (
        <SuccessOTP
          phoneNumber={selectedMsisdn}
          onConfirmPress={() => {
            // The checkout is confirmed before the screen changes, while this component and its
            // logic are still mounted.
            unit.onConfirmCheckout();
            navigate(CheckoutScreensEnum.SELECT_NUMBER);
          }}
        />
      ) : (
        <VerifyOTP
          isVisible={isCodeEntryOpen}
          phoneNumberToVerify={selectedMsisdn}
          hasError={otpStatus.hasError}
          isLoading={otpStatus.isLoading}
          customErrorMessage={unit.customErrorMessage}
          timerDuration={codeLifetime}
          onConfirm={(code) => void unit.onSubmitOtp(code)}
          onClose={() => {
            // Visibility is local state and the code's status belongs to the logic hook, so
            // closing has to tell both.
            unit.onCloseOtp();
            setIsCodeEntryOpen(false);
          }}
          resendCode={() => void unit.onResendOtp(selectedMsisdn)}
        />
      )}
    </NumberPage>
  );
}

function SectionTitle({ children }: { children: ReactNode }) {
  const { operatorsTitle } = useTheme().theme.checkout.existingNumber;
  return (
    <Typography
      type={TypographyType.L1}
      align="left"
      role="heading"
      color={operatorsTitle}
      style={styles.description}
    >
      {children}
    </Typography>
  );
}

/**
 * Follows the loaded layout, a heading with one card and then a heading with several, so little
 * moves when the operators arrive.
 */
const SelectExistingNumberShimmer = () => (
  <View style={styles.shimmer}>
    <Shimmer plain style={[styles.label, { width: scale(175) }]} />
    <Shimmer plain style={styles.card} />
    <Shimmer plain style={[styles.label, { width: scale(120) }]} />
    {[1, 2, 3, 4].map((key) => (
      <Shimmer key={key} plain style={styles.card} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  description: { marginHorizontal: scale(20) },
  shimmer: { alignSelf: 'center', gap: scale(15), width: Metrics.screen.width * 0.9 },
  label: { height: scale(20), borderRadius: scale(5) },
  card: { width: '100%', height: scale(55), borderRadius: scale(12) },
});
