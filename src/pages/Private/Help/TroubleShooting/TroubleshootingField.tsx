/*
 * Draws one field of the troubleshooting form and hands each edit to its parent as a partial
 * change. The form's values and the open state of a list live with the parent, so nothing is kept
 * here between renders. The kinds are settled by early returns: a field that has to be reloaded,
 * then a dropdown, then text, and what falls through is a phone number, which may be stored as a
 * number and a separate prefix.
 */
import {
  isValidMobileNumber,
  ShownTroubleshootingFieldsEnum as Field,
  type TroubleshootingFormField,
  type TroubleshootingFormValues,
  TroubleshootingFieldsTypeEnum,
  useFeatureTogglesContext,
} from 'tavro_library';
import { Input } from '../../../../components/UI/Controls/Input/Input';
import { InputStatus } from '../../../../components/UI/Controls/Input/inputLook';
import { PhoneNumberInput } from '../../../../components/UI/Controls/PhoneNumberInput/PhoneNumberInput';
import { SelectInput } from '../../../../components/UI/Controls/SelectInput/SelectInput';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { useTranslation } from '../../../../texts';

interface TroubleshootingFieldProps extends TroubleshootingFormField {
  values: TroubleshootingFormValues;
  onChange: (changes: Partial<TroubleshootingFormValues>) => void;
  isValid: (field: Field) => boolean;
  /** Its list of choices. */
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
}

const NO_DISTANCE: readonly number[] = [0, 0, 0, 0];

/** A field of the form, drawn as its kind wants it. */
export function TroubleshootingField({
  field,
  title,
  type,
  refData = [],
  onReload,
  values,
  onChange,
  isValid,
  isOpen,
  setIsOpen,
}: TroubleshootingFieldProps) {
  const { t } = useTranslation();
  const { enableSaudiNumbersRestriction, isTvr5482Enabled } = useFeatureTogglesContext();
  const label = t(title);
  const value = values[field];
  const input = {
    name: field,
    label,
    placeholder: label,
    value,
    // The change holds this field's key alone, so the parent has to merge it into the other
    // values.
    onChange: (changed: { value: string }) => onChange({ [field]: changed.value }),
  };

  // A reload handler wins over the field's kind: even a dropdown is replaced by the error section.
  // The hooks stand above this return because React needs them called in the same order on each
  // render.
  if (onReload) return <ErrorSection onReload={onReload} />;
  if (type === TroubleshootingFieldsTypeEnum.DROPDOWN)
    return (
      <SelectInput
        headerLabel={label}
        placeholder={label}
        dropdownOptions={refData}
        selectedOption={refData.find(({ id }) => id !== '' && id === value)}
        shouldRenderDivider
        isOpen={isOpen}
        handleSelectStatus={setIsOpen}
        onOptionSelected={({ id }) => onChange({ [field]: id })}
      />
    );

  if (type !== TroubleshootingFieldsTypeEnum.PHONENUMBER)
    return (
      <Input {...input} numberOfLines={type === TroubleshootingFieldsTypeEnum.TEXTAREA ? 4 : 1} />
    );

  const isReported = field === Field.SPAM_REPORT_NUMBER;
  // With this toggle on, the reported number is typed as one text, and the prefix key below is
  // neither read nor written.
  if (isReported && isTvr5482Enabled)
    return (
      <Input
        {...input}
        keyboardType="phone-pad"
        errorMessage={t('helpPage.troubleShooting.spamReportNumber.error')}
        inputStatus={value !== '' && !isValid(field) ? InputStatus.Invalid : undefined}
      />
    );

  // The prefix is kept under the field's name followed by "Indicative". The cast silences the
  // compiler, so a phone field added to the form needs such a key in its values too; without it,
  // the text "undefined" would be joined in front of the number.
  const codeField = `${field}Indicative` as keyof TroubleshootingFormValues;
  const complete = values[codeField] + value;
  // This narrows the check for one field only, and only while the toggle is on. A reported number
  // skips the check altogether.
  const isSaudiOnly = enableSaudiNumbersRestriction && field === Field.TAVRO_NUMBER;
  return (
    <PhoneNumberInput
      distance={NO_DISTANCE}
      label={label}
      placeholder={label}
      phoneNumber={value}
      completePhoneNumber={complete}
      setPhoneNumber={({ number, indicative }) =>
        onChange({ [field]: number, [codeField]: indicative })
      }
      isValidNumber={isReported || isValidMobileNumber(complete, isSaudiOnly)}
      showIndicativeSelector={isReported}
      isAutoCompleteOpen={isOpen}
      setAutoCompleteOpen={setIsOpen}
    />
  );
}
