/*
 * Draws the checkout step that collects an ID, a birth date and a contact number and submits them
 * for a check. useIdentityCheckout supplies what the checkout already knows, useLiveForm holds the
 * values with their errors, and useCheckoutIdentityValidationV3 reads the ID values and writes
 * back through setFormValue. The form is therefore the state that all sections share. The handlers
 * of the three field components call unit.onTryAgain before they pass a change on, and the button
 * hands the complete values to unit.validateCustomer.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import {
  ButtonSize,
  ButtonType,
  getIdentityValidationFormInitialValuesV3,
  getIdentityValidationFormSchemaV3,
  useCheckoutBasketContext,
  useCheckoutIdentityValidationV3,
  useCheckoutManagerContext,
  useSession,
} from 'tavro_library';
import { OutlineCalendarIcon, OutlineIdTypeIcon, PhoneIcon } from '../../../assets';
import { useLeftFields } from '../../../components/Forms/useLeftFields';
import { useLiveForm } from '../../../components/Forms/useLiveForm';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { ButtonDock } from '../../../components/UI-V2/ButtonDock/ButtonDock';
import { FormSectionCard } from '../../../components/UI-V2/FormSectionCard/FormSectionCard';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { OptionList } from '../../../components/UI-V2/OptionList/OptionList';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import { useTranslation } from '../../../texts';
import { Metrics, scale } from '../../../theme';
import { BirthMonthFields } from './BirthMonthFields';
import { ContactNumberField } from './ContactNumberField';
import { IdNumberField } from './IdNumberField';
import { useIdentityCheckout } from './useIdentityCheckout';

/**
 * Worked out once when the module loads: a screen 400 wide gives 20. The scroll content uses it as
 * side padding and OptionList counts it in again, so both have to follow the same value.
 */
const SIDES = Metrics.screen.width * 0.05;
/**
 * OptionList is given the space beside it as page margin plus this: 20 and 16 make 36.
 */
const CARD_PADDING = scale(16);

/** Who buys, and how to reach them: one form, checked at once. */
export function IdentityValidationV3() {
  const { t } = useTranslation();
  const { summary, goBack } = useCheckoutManagerContext();
  const { basket } = useCheckoutBasketContext();
  const { sessionMsisdn } = useSession();
  const {
    isSwap,
    isGuestSwap,
    contact,
    purchasingMsisdn,
    earlierContactNumber,
    isIdNumberLocked,
    unitOptions,
    getContactNumberError,
  } = useIdentityCheckout();
  // True for a swap, or as soon as one item in the cart is a port-in. The session's number is then
  // not proposed as the contact number, because that line may be the one being changed.
  const changesOwnNumber = isSwap || basket.basketItems.some(({ product }) => product.isPortIn);

  // The initializer runs on the first render alone, so a later change of summary or session
  // doesn't replace what was typed. For the phone number, one given earlier in the checkout wins;
  // failing that it is empty for a swap or port-in, and the session's number otherwise.
  const [initialValues] = useState(() =>
    getIdentityValidationFormInitialValuesV3({
      summary,
      shouldPrefillForm: !isGuestSwap,
      phoneNumber: earlierContactNumber || (changesOwnNumber ? '' : sessionMsisdn),
    }),
  );
  const { values, errors, isValid, changeAll } = useLiveForm(
    // A new number can't be reached either before its SIM works.
    getIdentityValidationFormSchemaV3({ purchasingMsisdn, shouldValidatePurchasedMsisdn: true }),
    initialValues,
  );
  // One tracker serves the ID number and both parts of the birth date. A further field that uses
  // it needs its name in this union.
  const leftFields = useLeftFields<'idNumber' | 'birthdateMonth' | 'birthdateYear'>();

  // Gets the current values on each render and returns its own changes through setFormValue, so no
  // second copy of them is kept in this component.
  const unit = useCheckoutIdentityValidationV3({
    ...unitOptions,
    idNumber: values.idNumber,
    idNumberType: values.idNumberType,
    setFormValue: (name, value) => changeAll({ [name]: value }),
  });
  const { customErrorMessage } = unit;

  return (
    <InsetsContainer>
      <TopNavigation
        title={t('checkout.v2.headerBar.title.identityValidation')}
        onBackPress={goBack}
      />
      <KeyboardAvoidingView>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <FormSectionCard
            cardIcon={OutlineIdTypeIcon}
            cardTitle={t('checkout.v2.steps.identityValidation.form.section.id.title')}
          >
            <OptionList
              items={unit.identityValidationTypeIdOptions}
              numberOfColumns={2}
              stretchItem
              horizontalPadding={SIDES + CARD_PADDING}
            />
            <IdNumberField
              idType={unit.idNumberInputLabel}
              value={values.idNumber}
              isValid={!errors.idNumber}
              isLocked={isIdNumberLocked}
              leftFields={leftFields}
              onChange={(idNumber) => {
                // Comes before the change here and in the two sections below, so a new attempt has
                // begun by the time the new value arrives. The ID number then goes through the
                // unit, while the other two sections call changeAll directly.
                unit.onTryAgain();
                unit.onChangeIdNumber(idNumber);
              }}
              refusal={customErrorMessage.customerId}
            />
          </FormSectionCard>
          <FormSectionCard
            cardIcon={OutlineCalendarIcon}
            cardTitle={t('checkout.v2.steps.identityValidation.form.section.dateOfBirth.title')}
            badgeProps={{ value: unit.birthdateTypeLabel }}
          >
            <BirthMonthFields
              values={values}
              isHijri={unit.isSaudiId}
              errors={errors}
              leftFields={leftFields}
              refusal={customErrorMessage.birthdate}
              onChange={(name, text) => {
                unit.onTryAgain();
                // The name is a computed key: an edit of the month sends birthdateMonth alone and
                // doesn't mention the year.
                changeAll({ [name]: text });
              }}
            />
          </FormSectionCard>
          <FormSectionCard
            cardIcon={PhoneIcon}
            cardTitle={t(
              'checkout.v2.steps.identityValidation.form.section.contactNumber.title',
              contact,
            )}
            notification={t(
              'checkout.v2.steps.identityValidation.form.section.contactNumber.alert',
              contact,
            )}
          >
            <ContactNumberField
              title={t(
                'checkout.v2.steps.identityValidation.form.section.contactNumber.field.title',
              )}
              initialValue={initialValues}
              onChange={(changes) => {
                // Whoever it belongs to is checked with the identity.
                unit.onTryAgain();
                changeAll(changes);
              }}
              errorMessage={getContactNumberError(errors.phoneNumber, isSwap)}
            />
          </FormSectionCard>
        </ScrollView>
        <ButtonDock
          orientation="horizontal"
          buttonsList={[
            {
              title: t('checkout.v2.buttons.verify'),
              size: ButtonSize.Large,
              buttonType: ButtonType.Primary,
              fullWidth: true,
              disabled: !isValid,
              // Can't be pressed while the schema reports an error. Nothing waits for the promise
              // here; loading and errors are reported by the callbacks in unitOptions.
              onPress: () => void unit.validateCustomer(values),
            },
          ]}
        />
      </KeyboardAvoidingView>
    </InsetsContainer>
  );
}

const styles = StyleSheet.create({
  content: { gap: scale(16), paddingHorizontal: SIDES, paddingVertical: scale(16) },
});
