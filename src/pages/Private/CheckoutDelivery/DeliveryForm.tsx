/*
 * Draws the contact fields on top of a live form owned by the parent, so no typed value is kept
 * here. Text fields go through draw, which writes each change straight back by name, while the
 * phone input writes number and indicative in one changeAll call. Local state covers only the open
 * country list and the focus of the email field. The last fields also report their focus through
 * setExtraPadding, so that the surrounding panel can scroll them into view.
 */
import { useState, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isValidMobileNumber, useFeatureTogglesContext } from 'tavro_library';
import { CrossIcon } from '../../../assets';
import type { LiveForm } from '../../../components/Forms/useLiveForm';
import { ErrorWarning } from '../../../components/UI/Controls/Input/ErrorWarning';
import { Input } from '../../../components/UI/Controls/Input/Input';
import { InputIcon } from '../../../components/UI/Controls/Input/InputIcon';
import { InputStatus } from '../../../components/UI/Controls/Input/inputLook';
import { PhoneNumberInput } from '../../../components/UI/Controls/PhoneNumberInput/PhoneNumberInput';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { DeliveryFormHeaderInfo } from './DeliveryFormHeaderInfo';
import { getFullNumber, type DeliveryContact } from './deliveryToAddressForm';
import { SmallHeader } from './SmallHeader';

interface DeliveryFormProps {
  /**
   * Controlled from outside: values and errors come in, and change or changeAll send edits back.
   * Keeping copies here would let them differ from what the parent submits.
   */
  form: LiveForm<DeliveryContact>;
  /** False while one of the last fields has the focus. */
  setExtraPadding: (isWanted: boolean) => void;
  /**
   * Only displayed here, in the header; the parent decides from the same flag whether a code is
   * needed.
   */
  isNumberVerified: boolean;
  /** The back end knows whom to call. */
  disableContactField: boolean;
}

/** Whom to ask for at the door, in the first checkout. */
export function DeliveryForm({
  form: { values, errors, change, changeAll },
  setExtraPadding,
  isNumberVerified,
  disableContactField,
}: DeliveryFormProps) {
  const { t } = useTranslation();
  const { enableSaudiNumbersRestriction, enableSendContractCopyToEmail } =
    useFeatureTogglesContext();
  const [isCountryListOpen, setIsCountryListOpen] = useState(false);
  // Needed so that the error waits until the buyer has finished typing.
  const [isEmailFocused, setIsEmailFocused] = useState(false);
  const { phoneNumber, emailAddress } = values;
  // Takes a non-empty address, an error for it and no focus. If the schema rejects 'ab', nothing
  // is shown while it is being typed, the warning appears on leaving the field, and going back in
  // hides it. An empty field shows no warning even if the schema has an error for it.
  const isEmailWrong = Boolean(emailAddress && errors.emailAddress) && !isEmailFocused;

  // A plain function, not a component: a component defined inside the render would be a new type
  // each time, and its input would be remounted and lose focus on every keystroke. The given props
  // are spread first, so name, value, onChange and the clear button cannot be overridden by a
  // caller. The clear button exists only while there is text to clear.
  const draw = (
    name: 'contactName' | 'additionalInfo' | 'emailAddress',
    props: ComponentProps<typeof Input>,
  ): ReactNode => (
    <Input
      {...props}
      name={name}
      value={values[name]}
      onChange={({ value }) => change(name, value)}
      rightElement={
        values[name] ? (
          <InputIcon
            source={CrossIcon}
            accessibilityLabel={t('accessibility.clear')}
            onPress={() => change(name, '')}
          />
        ) : null
      }
    />
  );

  return (
    <View style={styles.form}>
      <DeliveryFormHeaderInfo isNumberVerified={isNumberVerified} />
      {draw('contactName', {
        label: t('checkout.steps.deliver.options.contact.labelName'),
        placeholder: t('checkout.steps.deliver.options.contact.labelName'),
        inputStatus: values.contactName ? InputStatus.Complete : InputStatus.Initial,
      })}
      <PhoneNumberInput
        style={styles.number}
        label={t('login.phoneNumber.placeholder')}
        phoneNumber={phoneNumber}
        completePhoneNumber={getFullNumber(values)}
        setPhoneNumber={({ number, indicative }) =>
          changeAll({ phoneNumber: number, phoneNumberIndicative: indicative })
        }
        isValidNumber={isValidMobileNumber(phoneNumber, enableSaudiNumbersRestriction)}
        isAutoCompleteOpen={isCountryListOpen}
        setAutoCompleteOpen={setIsCountryListOpen}
        disabled={disableContactField}
      />
      <SmallHeader>{t('checkout.steps.deliver.options.contact.infoTitle')}</SmallHeader>
      {draw('additionalInfo', {
        label: t('delivery.deliverToAddress.inputs.additionalInfo'),
        placeholder: t('checkout.steps.deliver.options.contact.labelInfo'),
        onTouchEvent: setExtraPadding,
      })}
      {enableSendContractCopyToEmail &&
        draw('emailAddress', {
          placeholder: t('checkout.steps.deliver.options.email.labelInfo'),
          keyboardType: 'email-address',
          inputStatus: getEmailStatus(emailAddress, isEmailWrong),
          // The argument is true on leaving the field and false on entering it, hence the negation
          // for focus. Entering sets isEmailFocused to true and extraPadding to false; leaving
          // reverses both. The note field above passes setExtraPadding directly, as it has no
          // focus state to keep.
          onTouchEvent: (hasLeft) => {
            setIsEmailFocused(!hasLeft);
            setExtraPadding(hasLeft);
          },
        })}
      {isEmailWrong && (
        <ErrorWarning showIcon errorMessage={t('checkout.steps.deliver.options.email.error')} />
      )}
    </View>
  );
}

/**
 * Maps the field to one of three looks. The caller passes its own isEmailWrong, not the raw schema
 * error, so the look and the warning below the field change together.
 */
function getEmailStatus(emailAddress: string, isWrong: boolean) {
  // Tested first, so an empty field looks untouched instead of valid.
  if (!emailAddress) return InputStatus.Initial;
  return isWrong ? InputStatus.Invalid : InputStatus.Valid;
}

const styles = StyleSheet.create({
  form: { gap: scale(20) },
  number: { marginTop: 0 },
});
