import { useState } from 'react';
import {
  getTOOValidationSchema,
  isValidMobileNumber,
  SELF_ACTIVATION_DIGIT_VALIDATION,
  TOOFieldsEnum,
  type TOOFormValues,
  type useTransferOfOwnership,
} from 'tavro_library';
import { InputCustomer } from '../../../../components/UI/Controls/InputCustomer/InputCustomer';
import { SelectInput } from '../../../../components/UI/Controls/SelectInput/SelectInput';
import { useTranslation } from '../../../../texts';
import { TransferForm } from './TransferForm';
import { TransferPhoneNumber } from './TransferPhoneNumber';

interface EligibilityConfirmationProps {
  form: TOOFormValues;
  onChange: (changes: Partial<TOOFormValues>) => void;
  onSubmitForm: (form: TOOFormValues) => void;
  /** The document that the id number belongs to, once it is known. */
  idTypeLabel: string | undefined;
  showNationalityDropdown: boolean;
  nationalities: ReturnType<typeof useTransferOfOwnership>['nationalities'];
}

/** Asks who gets the line. */
export function EligibilityConfirmation({
  form,
  onChange,
  onSubmitForm,
  idTypeLabel,
  showNationalityDropdown,
  nationalities,
}: EligibilityConfirmationProps) {
  const { t } = useTranslation();
  const [isListOpen, setIsListOpen] = useState(false);
  const isUnknownId = form.idNumber !== '' && !form.idNumberType;
  const isValid =
    getTOOValidationSchema().isValidSync(form) &&
    isValidMobileNumber(form.phoneNumberIndicative + form.phoneNumber, true);
  return (
    <TransferForm
      subtitle={t('manage.account.too.enterInfo.description')}
      isValid={isValid}
      onContinue={() => onSubmitForm(form)}
    >
      <InputCustomer
        name={TOOFieldsEnum.ID_NUMBER}
        label={t('manage.account.too.enterInfo.fields.id')}
        placeHolder={t('manage.account.too.enterInfo.fields.id')}
        value={form.idNumber}
        onChange={({ value }) => onChange({ idNumber: value })}
        keyboardType="numeric"
        maxLength={SELF_ACTIVATION_DIGIT_VALIDATION.idNumberDigits}
        typeIdNumber={idTypeLabel}
        hasError={isUnknownId}
        errorMessage={isUnknownId ? t('manage.account.too.enterInfo.fields.id.error') : undefined}
      />
      <TransferPhoneNumber
        label={t('manage.account.too.enterInfo.fields.registeredNumber')}
        value={form}
        onChange={onChange}
      />
      {showNationalityDropdown && (
        <SelectInput
          dropdownOptions={nationalities}
          selectedOption={nationalities?.find(({ id }) => id === form.nationality)}
          placeholder={t('manage.account.too.enterInfo.fields.nationality')}
          headerLabel={t('manage.account.too.enterInfo.fields.nationality')}
          isOpen={isListOpen}
          handleSelectStatus={setIsListOpen}
          onOptionSelected={({ id }) => onChange({ nationality: id })}
          shouldRenderSearch
          shouldRenderDivider
        />
      )}
    </TransferForm>
  );
}
