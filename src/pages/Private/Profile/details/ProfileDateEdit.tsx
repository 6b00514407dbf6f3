import { useState } from 'react';
import { extractDate, formatBirthDate, formatDate, isDateValid } from 'tavro_library';
import { DatePickerWrapper } from '../../../../components/UI/DatePicker/DatePickerWrapper';
import { DetailForm, type DetailFormProps } from './DetailForm';

const readDate = (yearFirst: string) => {
  const [year = NaN, month = NaN, day] = yearFirst.split(/[-/]/).map(Number);
  const date = new Date(year, month - 1, day);
  return isDateValid(date) ? date : new Date();
};

export function ProfileDateEdit({ text, ...form }: DetailFormProps & { text: string }) {
  const [date, setDate] = useState(() => readDate(text));
  return (
    <DetailForm {...form} value={formatBirthDate(date)} isValid={date <= new Date()}>
      <DatePickerWrapper
        isHijri={false}
        date={formatDate(date)}
        setDateCalendar={(picked) => {
          const { day, month, year } = extractDate(picked);
          setDate(new Date(year, month - 1, day));
        }}
      />
    </DetailForm>
  );
}
