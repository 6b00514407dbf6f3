/*
 * Runs both identity steps on one screen, with the step read from the checkout manager. A single
 * live form holds the values of both, so the second step can show the ID number and birth date as
 * settled while it asks for the contact number. useCheckoutIdentityValidationV2 derives the
 * document type from the ID number, submits the form and supplies the server's messages. Typing in
 * a field first tells that hook to start over and then changes the form.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, ScrollView, View } from 'react-native';
import {
  ButtonSize,
  ButtonType,
  CheckoutStepIdentifierEnum,
  getIdentityValidationFormInitialValues,
  getIdentityValidationFormSchemaV2,
  IDENTITY_VALIDATION_FORM_INITIAL_VALUES_V2,
  splitContactNumber,
  useCheckoutIdentityValidationV2,
  useCheckoutManagerContext,
} from 'tavro_library';
import { AlertTransparent, CompleteTransparent } from '../../../assets';
import { useLeftFields } from '../../../components/Forms/useLeftFields';
import { useLiveForm } from '../../../components/Forms/useLiveForm';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { Checkbox } from '../../../components/UI-V2/Checkbox/Checkbox';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { Notification } from '../../../components/UI-V2/NotificationComponent/Notification';
import { PageV2ContentContainer } from '../../../components/UI-V2/PageV2ContentContainer/PageV2ContentContainer';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { BirthMonthFields } from './BirthMonthFields';
import { ContactNumberField } from './ContactNumberField';
import { IdNumberField } from './IdNumberField';
import { useIdentityCheckout } from './useIdentityCheckout';

/** Who buys, and in the next step how to reach them. Both steps show this screen. */
export function IdentityValidationV2() {
  const { t } = useTranslation();
  const { content, divider, row, texts, wrong, alert } = useStyles(styles);
  const { steps, currentStep, summary, goBack } = useCheckoutManagerContext();
  const {
    isESimSwap,
    isGuestSwap,
    contact,
    purchasingMsisdn,
    earlierContactNumber,
    isIdNumberLocked,
    unitOptions,
    getContactNumberError,
  } = useIdentityCheckout();
  // True in the second step, where the identity is shown as settled and only the contact number
  // can be edited.
  const idValidated = currentStep?.id === CheckoutStepIdentifierEnum.IdentityMsisdnValidation;

  const [initialValues] = useState(() => {
    // A guest's SIM swap starts with an unfilled form in the first step. If the screen is first
    // mounted in the second step, the values are needed even then, as that step shows and submits
    // them.
    const shouldPrefillForm = idValidated || !isGuestSwap;
    // Evaluated once, on the first render, so later changes of the summary leave the input alone.
    // When nothing is to be prefilled, the second spread gets `false` and adds no fields.
    return {
      ...getIdentityValidationFormInitialValues({ summary, shouldPrefillForm }),
      ...(shouldPrefillForm && splitContactNumber(earlierContactNumber)),
    };
  });
  // The schema follows the step, so isValid speaks only for what is asked at the moment. The
  // purchased number is taken into the rules for an eSIM swap, or when the checkout has a step for
  // personal data.
  const { values, errors, isValid, changeAll } = useLiveForm(
    getIdentityValidationFormSchemaV2({
      idValidated,
      purchasingMsisdn,
      shouldValidatePurchasedMsisdn:
        isESimSwap || steps.some(({ id }) => id === CheckoutStepIdentifierEnum.PersonalData),
    }),
    initialValues,
  );
  // Shared by the ID number and the two date fields. The contact number is not tracked, so its
  // error does not wait for the field to be left.
  const leftFields = useLeftFields<'idNumber' | 'birthdateMonth' | 'birthdateYear'>();
  const unit = useCheckoutIdentityValidationV2({
    ...unitOptions,
    customerId: values.idNumber,
    // The document type is found by the hook, not typed, yet it is kept in the form so that the
    // rules and the submitted values include it. While there is none it is stored as ''.
    onCustomerIdChange: (type) => changeAll({ idNumberType: type ?? '' }),
  });
  const { customErrorMessage } = unit;
  // Colours the heading of the date fields and adds the alert icon; the message itself is shown by
  // BirthMonthFields.
  const isDateRefused = Boolean(customErrorMessage.birthdate);

  // Each step has rules of its own.
  const judgeAgain = useEffectEvent(() => changeAll({}));
  // Runs on mount and when the step changes. The Effect Event reaches the latest changeAll without
  // being a dependency, so ordinary typing does not set this off.
  useEffect(() => judgeAgain(), [idValidated]);

  // The form belongs to the screen and not to the step, so its values would still be there after
  // going back. They are cleared before goBack is called. Leaving the first step, or a checkout
  // that is no guest swap, clears nothing here.
  const leave = () => {
    // Nobody else may see whose SIM was to be replaced.
    if (idValidated && isGuestSwap) changeAll(IDENTITY_VALIDATION_FORM_INITIAL_VALUES_V2);
    goBack();
  };

  // Used by the second step alone. A month typed as '4' with the year 1990 reads '04/1990'; a
  // month of two digits stays as it is.
  const date = `${values.birthdateMonth.padStart(2, '0')}/${values.birthdateYear}`;
  // The contact field is mounted only in the second step, so it starts from the values the form
  // holds when that step opens. For the button, a failure to get the document types outranks
  // validity: it then stays enabled and a press asks for them again instead of submitting.
  return (
    <InsetsContainer>
      <TopNavigation
        title={t('checkout.v2.headerBar.title.identityValidation')}
        onBackPress={leave}
      />
      <KeyboardAvoidingView>
        <PageV2ContentContainer>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={content}>
            <TypographyV2 type={TypographyTypeV2.H3} weight={TypographyWeight.Bold} role="heading">
              {idValidated
                ? t('checkout.v2.steps.identityMsisdnValidation.title', contact)
                : t('checkout.v2.steps.identityIdValidation.title')}
            </TypographyV2>
            {idValidated ? (
              <>
                <ContactNumberField
                  title={t('checkout.v2.steps.identityMsisdnValidation.input.title')}
                  initialValue={values}
                  onChange={(changes) => {
                    // A message about the number sent before must not be left standing against a
                    // new one, so the hook starts over first.
                    unit.onTryAgain();
                    changeAll(changes);
                  }}
                  errorMessage={
                    getContactNumberError(errors.phoneNumber, isESimSwap) ??
                    customErrorMessage.customerId
                  }
                />
                <Notification
                  isOpen
                  description={t(
                    'checkout.v2.steps.identityMsisdnValidation.notification.description',
                    contact,
                  )}
                />
                <View style={divider} />
                <CheckedRow
                  title={t('checkout.v2.steps.identityIdValidation.form.idNumber.title')}
                  value={values.idNumber}
                />
                <CheckedRow
                  title={t('checkout.v2.steps.identityIdValidation.form.dateFields.title')}
                  value={date}
                />
              </>
            ) : (
              <>
                <IdNumberField
                  idType={unit.customerIdTypeLabel}
                  value={values.idNumber}
                  isValid={!errors.idNumber}
                  isLocked={isIdNumberLocked}
                  leftFields={leftFields}
                  onChange={(idNumber) => {
                    // Also asks for the documents again, when they could not be had.
                    unit.onTryAgain();
                    // A contact number given before is that of the person before.
                    changeAll({ idNumber, ...splitContactNumber('') });
                  }}
                  refusal={customErrorMessage.customerId}
                />
                <View style={row}>
                  <TypographyV2
                    type={TypographyTypeV2.Caption}
                    style={[texts, isDateRefused && wrong]}
                  >
                    {t('checkout.v2.steps.identityIdValidation.form.dateFields.title')}
                  </TypographyV2>
                  {isDateRefused && (
                    <Image source={AlertTransparent} resizeMode="contain" style={alert} />
                  )}
                </View>
                <BirthMonthFields
                  values={values}
                  isHijri={values.birthdateIsHijri}
                  errors={errors}
                  leftFields={leftFields}
                  refusal={customErrorMessage.birthdate}
                  onChange={(name, text) => {
                    // The refusal concerned the month and year together, so an edit to either of
                    // them starts over.
                    unit.onTryAgain();
                    // The computed key changes one field and leaves the other alone:
                    // 'birthdateMonth' with '04' becomes { birthdateMonth: '04' }.
                    changeAll({ [name]: text });
                  }}
                />
                <Checkbox
                  label={t('calendar.switch.hijri')}
                  isChecked={values.birthdateIsHijri}
                  onChange={(birthdateIsHijri) => {
                    // Month and year are emptied together, because the same numbers mean another
                    // time in the other calendar.
                    changeAll({ birthdateIsHijri, birthdateMonth: '', birthdateYear: '' });
                    // Without this, the emptied fields would still count as left, and the first
                    // digit typed into one of them could be marked as an error at once.
                    leftFields.forgetLeft();
                  }}
                />
              </>
            )}
          </ScrollView>
          <ButtonV2
            title={t('checkout.v2.buttons.verify')}
            size={ButtonSize.Large}
            buttonType={ButtonType.Primary}
            fullWidth
            // Nothing can be valid without the documents, which are asked for again then.
            disabled={!isValid && !unit.hasIdTypesError}
            onPress={() =>
              unit.hasIdTypesError ? unit.onTryAgain() : void unit.validateCustomer(values)
            }
          />
        </PageV2ContentContainer>
      </KeyboardAvoidingView>
    </InsetsContainer>
  );
}

/** What the first step has settled. */
function CheckedRow({ title, value }: { title: string; value: string }) {
  // Read-only: it takes finished text and offers no way to change it. Going back a step is how the
  // values are edited.
  const { row, texts, caption, tick } = useStyles(styles);
  return (
    <View style={row}>
      <View style={texts}>
        <TypographyV2 type={TypographyTypeV2.Caption} style={caption}>
          {title}
        </TypographyV2>
        <TypographyV2 type={TypographyTypeV2.BodyL}>{value}</TypographyV2>
      </View>
      <Image source={CompleteTransparent} resizeMode="contain" style={tick} />
    </View>
  );
}

/**
 * Shared by the screen and CheckedRow. `row` and `texts` also lay out the heading of the date
 * fields, so a change to them affects both steps.
 */
const styles = createStyles(({ V2 }) => ({
  content: { gap: scale(16), paddingVertical: scale(16) },
  divider: { height: scale(1), backgroundColor: V2.divider.background },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  texts: { flex: 1, gap: scale(4) },
  wrong: { color: V2.textField.error.textColor },
  alert: { width: scale(18), height: scale(18) },
  caption: { color: V2.text.secondary },
  tick: { width: scale(24), height: scale(24) },
}));
