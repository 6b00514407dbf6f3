/*
 * Reads the draft as a date for the picker and writes each pick back to the parent as text. The
 * draft stays in the parent, so a pick shows only once it has come back through text.
 */
import { extractDate, formatBirthDate, formatDate, isDateValid } from 'tavro_library';
import { DatePickerWrapper } from '../../../../components/UI/DatePicker/DatePickerWrapper';
import { DetailForm, type DetailEditProps } from './DetailForm';

/**
 * '1990-05-17' becomes new Date(1990, 4, 17), as months count from 0. A missing part makes the
 * date invalid: '' and '1990' both give undefined.
 */
const readDate = (yearFirst: string) => {
  const [year = NaN, month = NaN, day] = yearFirst.split(/[-/]/).map(Number);
  const date = new Date(year, month - 1, day);
  return isDateValid(date) ? date : undefined;
};

export function ProfileDateEdit({ text, onChange, ...form }: DetailEditProps) {
  const chosen = readDate(text);
  // The wheels have to stand somewhere. Until they are moved, that is nobody's date of birth.
  const date = chosen ?? new Date();
  // Today passes, since its midnight is not later than now. A later day fails, and so does an
  // unreadable draft, although the picker then shows today.
  const isValid = chosen !== undefined && chosen <= new Date();
  return (
    <DetailForm {...form} value={formatBirthDate(date)} isValid={isValid}>
      <DatePickerWrapper
        isHijri={false}
        date={formatDate(date)}
        setDateCalendar={(picked) => {
          // The picked month counts from 1 and is lowered by one for Date, as in readDate.
          const { day, month, year } = extractDate(picked);
          onChange(formatBirthDate(new Date(year, month - 1, day)));
        }}
      />
    </DetailForm>
  );
}
