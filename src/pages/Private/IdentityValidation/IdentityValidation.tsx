/*
 * Runs the two identity steps of a checkout on one screen: first the ID number and birth date,
 * then the contact number. Input goes into one live form whose rules depend on the step, and
 * useCheckoutIdentityValidation sends it off and reports what was refused. An edit to a refused
 * value resets that request before the form changes. Messages of the form are held back until a
 * field is finished, so the screen combines them with the server's refusals before passing them to
 * the inputs.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  CheckoutStepIdentifierEnum,
  getIdentityValidationFormSchema,
  IDENTITY_VALIDATION_FORM_INITIAL_VALUES,
  SelfActivationFieldsEnum,
  splitContactNumber,
  useCheckoutBasketContext,
  useCheckoutIdentityValidation,
  useFeatureTogglesContext,
  type CheckoutManager,
} from 'tavro_library';
import { CodePage } from '../../../components/CodePage/CodePage';
import { useLeftFields } from '../../../components/Forms/useLeftFields';
import { useLiveForm } from '../../../components/Forms/useLiveForm';
import { ErrorWarning } from '../../../components/UI/Controls/Input/ErrorWarning';
import { InputCustomer } from '../../../components/UI/Controls/InputCustomer/InputCustomer';
import { PhoneNumberInput } from '../../../components/UI/Controls/PhoneNumberInput/PhoneNumberInput';
import { joinPhoneNumber } from '../../../components/UI/Controls/PhoneNumberInput/phoneNumbers';
import { ErrorComponent } from '../../../components/UI/ErrorComponent/ErrorComponent';
import { ErrorImage } from '../../../components/UI/ErrorSection/ErrorSection';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { IdentityValidationDatePicker } from './IdentityValidationDatePicker';
import { useIdentityCheckout } from './useIdentityCheckout';

interface IdentityValidationProps extends Pick<
  CheckoutManager,
  'summary' | 'submitStep' | 'goBack'
> {
  /** The current step: both identity steps show this screen. */
  type?: CheckoutStepIdentifierEnum;
  isEsimFlow: boolean;
}

/** Who buys, and in the next step how to reach them, in the first checkout. */
export function IdentityValidation({
  summary,
  submitStep,
  goBack,
  type,
  isEsimFlow,
}: IdentityValidationProps) {
  const { t, i18n } = useTranslation();
  const { enableMnpInContactValidation, isTvr2637Enabled } = useFeatureTogglesContext();
  const { basket } = useCheckoutBasketContext();
  const {
    isESimSwap,
    contact,
    purchasingMsisdn,
    earlierContactNumber,
    isIdNumberLocked,
    unitOptions,
    getContactNumberError,
  } = useIdentityCheckout();
  const [isDateModalOpen, setIsDateModalOpen] = useState(false);
  // True in the second step. It locks the ID number and the date, brings up the phone field, and
  // changes the form's rules and the button's title.
  const idValidated = type === CheckoutStepIdentifierEnum.IdentityMsisdnValidation;

  // The function runs on the first render only, so a later change of the summary does not
  // overwrite what has been typed. The contact number is spread last and thereby replaces the
  // empty defaults.
  const [initialValues] = useState(() => {
    const details = summary?.identityIdValidationDetails;
    return {
      ...IDENTITY_VALIDATION_FORM_INITIAL_VALUES,
      idNumber: details?.customerId ?? '',
      birthdate: details?.birthdate ?? '',
      // Without it, who comes back would find the date in the other calendar.
      birthdateIsHijri: details?.birthdateIsHijri ?? false,
      ...splitContactNumber(earlierContactNumber),
    };
  });
  // The schema is built from the current step and toggles on each render. The additional check of
  // the contact number needs its toggle and also an eSIM purchase or an eSIM swap; the toggle
  // alone is not enough.
  const { values, errors, isValid, changeAll } = useLiveForm(
    getIdentityValidationFormSchema({
      idValidated,
      purchasingMsisdn,
      enableContactNumberValidation: enableMnpInContactValidation && (isEsimFlow || isESimSwap),
      isTvr2637Enabled,
    }),
    initialValues,
  );
  // An empty change alters no value but has the form judged by the rules of the step now shown. As
  // an Effect Event it uses the latest changeAll, while the effect itself depends on `type` alone;
  // otherwise isValid could still reflect the step before.
  const judgeAgain = useEffectEvent(() => changeAll({}));
  useEffect(() => judgeAgain(), [type]);

  const { follow, hasLeft } = useLeftFields<'phoneNumber'>();
  // Reported by the date picker. Until it is true, an unfinished date is not marked as wrong.
  const [isDateComplete, setIsDateComplete] = useState(false);

  // The customer ID comes from the live form, so the hook sees each edit of the number and not
  // just the one that is submitted.
  const unit = useCheckoutIdentityValidation({
    onLoadingStart: unitOptions.onLoadingStart,
    onLoadingDone: unitOptions.onLoadingDone,
    submitStep,
    language: i18n.language,
    customerId: values.idNumber,
    currentStepId: type,
  });
  const refused = unit.errors;

  // This return has to stay below all the hooks, since React needs them called in the same order
  // on each render. The component stays mounted meanwhile, so its own state outlasts the error
  // screen.
  if (unit.hasGenericError)
    return (
      <ErrorComponent
        coverScreen
        onBack={goBack}
        title={t('error.title')}
        subtitle={t('error.subtitle.default')}
        illustration={<ErrorImage />}
        actionTitle={t('error.description.default')}
        actionButtons={[
          { title: t('error.action.tryAgain'), action: unit.handleResetGenericError },
        ]}
      />
    );

  // Edits of the ID number and the date go through here. A refusal concerns the values that were
  // sent, so the request is reset once one of them changes.
  const changeIdentity = (changes: Partial<typeof values>) => {
    if (refused.customerId || refused.birthdate) unit.resetIdentityIdValidationRequest();
    changeAll(changes);
  };

  // The date reads day-month-year with dashes, so index 1 is the month: '15-13-1990' gives '13'.
  // For '', '15' or '15--1990' there is no month, and the result is false.
  const hasTypedMonth = Boolean(values.birthdate.split('-')[1]);
  // With the toggle on, an impossible month is reported at once, without waiting for the year.
  const isMonthWrong =
    isTvr2637Enabled && hasTypedMonth && errors.birthdate?.message === 'invalidMonth';
  // Other errors wait for a complete date. '15-04' may already fail the rules, but is not marked
  // while the year is still to come.
  const isDateWrong = isMonthWrong || (isDateComplete && errors.birthdate !== undefined);

  const phone = { number: values.phoneNumber, indicative: values.phoneNumberIndicative };
  // The form's error counts only after the field has been left, so a number is not called wrong
  // while it is first being typed.
  const isPhoneWrong = hasLeft('phoneNumber') && Boolean(errors.phoneNumber);
  // The button needs both the form's rules and the hook's own check to pass. Below the fields, a
  // message from the hook takes the place of the usual hint.
  return (
    <CodePage
      title={t('checkout.steps.identityValidation.title')}
      subtitle={t('checkout.steps.identityValidation.subtitle')}
      description={t('checkout.steps.identityValidation.description')}
      summary={summary}
      hideBasket={isDateModalOpen}
      button={{
        title: idValidated ? t('checkout.buttons.sendOtp') : t('checkout.buttons.validate'),
        disabled: !isValid || !unit.hasAllValidInformation,
        onPress: () => {
          Keyboard.dismiss();
          // The promise is deliberately not awaited; the outcome arrives through the state of
          // `unit`.
          void unit.validateCustomer(basket.id, values);
        },
      }}
    >
      <View style={styles.fields}>
        <InputCustomer
          name={SelfActivationFieldsEnum.ID_NUMBER}
          label={t('checkout.steps.identityValidation.input.idNumber')}
          placeHolder={t('checkout.steps.identityValidation.input.idNumber')}
          typeIdNumber={unit.customerIdTypeLabel}
          keyboardType="number-pad"
          maxLength={10}
          value={values.idNumber}
          onChange={({ value }) =>
            changeIdentity({
              idNumber: value,
              // A contact number given before is that of the person before.
              ...splitContactNumber(''),
            })
          }
          validated={idValidated}
          disabled={idValidated || isIdNumberLocked}
          hasError={refused.customerId || refused.birthdate || refused.idType}
        />
        {refused.idType && (
          <ErrorWarning
            showIcon
            errorMessage={t('checkout.steps.identityValidation.errors.idType')}
          />
        )}
        <IdentityValidationDatePicker
          inputValue={values.birthdate}
          handleChange={(birthdate) => changeIdentity({ birthdate })}
          isHijri={values.birthdateIsHijri}
          handleOnHijriChange={(birthdateIsHijri) => {
            // The date is emptied next. With the flag left at true, the empty date would count as
            // finished and could be marked as wrong straight away.
            setIsDateComplete(false);
            // The same digits mean another day in the other calendar, so the date is not carried
            // over.
            changeIdentity({ birthdateIsHijri, birthdate: '' });
          }}
          isCustomerIdValidated={idValidated}
          hasError={refused.birthdate || isDateWrong}
          errorMessage={errors.birthdate?.message}
          hideErrorMessage={refused.birthdate}
          isDateModalOpen={isDateModalOpen}
          setDateModal={setIsDateModalOpen}
          onDateCompletion={setIsDateComplete}
        />
      </View>
      {idValidated && (
        <PhoneNumberInput
          label={t('checkout.steps.identityValidation.input.phoneNumber')}
          placeholder={t('checkout.steps.identityValidation.input.phoneNumber')}
          forceSaudiNumber
          phoneNumber={phone.number}
          completePhoneNumber={joinPhoneNumber(phone)}
          setPhoneNumber={({ number, indicative }) => {
            // Only the request for the contact number is reset. The identity accepted in the first
            // step has to stand, which is why this does not use changeIdentity.
            if (refused.msisdn) unit.resetMsisdnValdationRequest();
            changeAll({ phoneNumber: number, phoneNumberIndicative: indicative });
          }}
          isValidNumber={!isPhoneWrong && !refused.msisdn}
          hideErrorMessage={!isPhoneWrong || refused.msisdn}
          errorMessage={getContactNumberError(errors.phoneNumber, isESimSwap)}
          onFocusChange={(leaves) =>
            leaves ? follow('phoneNumber').onBlur() : follow('phoneNumber').onFocus()
          }
        />
      )}
      <View style={styles.fields}>
        {unit.customErrorMessage ? (
          <ErrorWarning showIcon errorMessage={unit.customErrorMessage} />
        ) : (
          <Typography type={TypographyType.P3} align="left">
            {idValidated
              ? t('checkout.steps.identityValidation.input.description.msisdn', contact)
              : t('checkout.steps.identityValidation.input.description.birthdate', {
                  context: values.birthdateIsHijri ? 'hijri' : 'gregorian',
                })}
          </Typography>
        )}
      </View>
    </CodePage>
  );
}

const styles = StyleSheet.create({
  fields: { gap: scale(8), paddingHorizontal: scale(20) },
});
