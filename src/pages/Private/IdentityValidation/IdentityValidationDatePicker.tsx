/*
 * Offers one of two ways to enter a birth date, chosen by a feature toggle: an input with a
 * calendar checkbox below it, or a masked input together with a modal. Neither keeps the date
 * here; both report it through handleChange and get it back as inputValue. The caller also owns
 * the choice of calendar and whether the modal is open.
 */
import {
  extractDate,
  formatDateStringWithLeadingZeros,
  FormatedDatesOutputFormat,
  SelfActivationFieldsEnum,
  useFeatureTogglesContext,
} from 'tavro_library';
import { Checkbox } from '../../../components/UI-V2/Checkbox/Checkbox';
import { InputCustomer } from '../../../components/UI/Controls/InputCustomer/InputCustomer';
import { DatePickerInput } from '../../../components/UI/DatePicker/DatePickerInput';
import { DatePickerModal } from '../../../components/UI/DatePicker/DatePickerModal';
import { useTranslation } from '../../../texts';

/**
 * The two variants use different parts of these props. The error texts and onDateCompletion go to
 * DatePickerInput alone, isDateModalOpen and setDateModal serve the masked input and its modal.
 */
interface IdentityValidationDatePickerProps {
  /** The form's birth date, in the calendar that `isHijri` says. */
  inputValue: string;
  handleChange: (date: string) => void;
  isHijri: boolean;
  /**
   * The caller decides what becomes of the date when the calendar changes; nothing is converted
   * here.
   */
  handleOnHijriChange: (isHijri: boolean) => void;
  /** The date has been accepted, and can't be changed any more. */
  isCustomerIdValidated: boolean;
  hasError: boolean;
  errorMessage?: string | undefined;
  /**
   * Suppresses the text only: hasError is passed on separately, so the field can still be marked
   * as wrong.
   */
  hideErrorMessage: boolean;
  isDateModalOpen: boolean;
  setDateModal: (isOpen: boolean) => void;
  onDateCompletion: (isComplete: boolean) => void;
}

/** The birth date of the first identity form: typed in parts, or chosen on wheels. */
export function IdentityValidationDatePicker({
  inputValue,
  handleChange,
  isHijri,
  handleOnHijriChange,
  isCustomerIdValidated,
  hasError,
  errorMessage,
  hideErrorMessage,
  isDateModalOpen,
  setDateModal,
  onDateCompletion,
}: IdentityValidationDatePickerProps) {
  const { t } = useTranslation();
  const { isTvr4729Enabled } = useFeatureTogglesContext();

  if (isTvr4729Enabled)
    return (
      <DatePickerInput
        date={inputValue}
        onChangeDate={handleChange}
        isHijri={isHijri}
        hasError={hasError}
        errorMessage={errorMessage}
        hideErrorMessage={hideErrorMessage}
        validated={isCustomerIdValidated}
        disabled={isCustomerIdValidated}
        onDateCompletion={onDateCompletion}
      >
        <Checkbox
          label={t('calendar.switch.hijri')}
          isChecked={isHijri}
          onChange={handleOnHijriChange}
          disabled={isCustomerIdValidated}
        />
      </DatePickerInput>
    );

  const label = t('checkout.steps.identityValidation.input.birthdate');
  // Dashes tell the two sources of a value apart. Text typed under the mask, such as '15/04', has
  // none and is shown untouched, so that formatting can't disturb an unfinished date. A date
  // chosen in the modal, such as '5-4-1990', has them and is formatted for display.
  return (
    <>
      <InputCustomer
        name={SelfActivationFieldsEnum.BIRTHDATE}
        label={label}
        placeHolder={label}
        isMasked
        maskType="datetime"
        maskOptions={{ format: 'DD/MM/YYYY' }}
        // A date that is being typed shows as it is.
        value={
          inputValue.includes('-')
            ? formatDateStringWithLeadingZeros(
                inputValue,
                FormatedDatesOutputFormat.DDMMYYYY_DASHED,
              )
            : inputValue
        }
        onChange={({ value }) => handleChange(value)}
        onPress={() => setDateModal(true)}
        validated={isCustomerIdValidated}
        disabled={isCustomerIdValidated}
        hasError={hasError}
      />
      <DatePickerModal
        title={t('calendar.dateOfBirth')}
        isOpen={isDateModalOpen}
        onClose={() => setDateModal(false)}
        date={inputValue}
        onDateChange={(date) => {
          // The parts are put together day first, so 5, 4 and 1990 become '5-4-1990'. The order
          // matters: the identity form takes the second part for the month, and the dashes make
          // the input above format the value.
          const { day, month, year } = extractDate(date);
          handleChange([day, month, year].join('-'));
        }}
        isHijri={isHijri}
        handleOnHijriChange={handleOnHijriChange}
      />
    </>
  );
}
