import { StyleSheet, View } from 'react-native';
import { CalendarFieldType, useDatePicker } from 'tavro_library';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { DateWheel } from './DateWheel';

interface DatePickerWrapperProps {
  /** With the day first, in either calendar; today when it is empty. */
  date: string;
  /** Gets every new date, with the day first and in the picker's calendar. */
  setDateCalendar: (date: string) => void;
  isHijri: boolean;
  allowFutureDates?: boolean;
}

/** A date on three wheels. Another calendar begins anew, from the date that is given then. */
export const DatePickerWrapper = (props: DatePickerWrapperProps) => (
  <DatePicker key={String(props.isHijri)} {...props} />
);

function DatePicker({
  date,
  setDateCalendar,
  isHijri,
  allowFutureDates = false,
}: DatePickerWrapperProps) {
  const { t } = useTranslation();
  const { carouselValues, onChangeDate, getCurrentIndex } = useDatePicker({
    translator: t,
    isHijri,
    initialValue: date,
    setDateCallback: setDateCalendar,
    allowFutureDates,
  });
  const { days, months, monthLabels, years } = carouselValues;
  return (
    <View style={styles.wheels}>
      <DateWheel
        label={t('datepicker.input.day.label')}
        entries={days.map(String)}
        selected={getCurrentIndex(CalendarFieldType.DAY)}
        onSelect={(position) => onChangeDate(days[position] ?? 1, CalendarFieldType.DAY)}
      />
      <DateWheel
        isWide
        label={t('datepicker.input.month.label')}
        entries={months.map((month) => monthLabels[month - 1] ?? String(month))}
        selected={getCurrentIndex(CalendarFieldType.MONTH)}
        onSelect={(position) => onChangeDate(position, CalendarFieldType.MONTH)}
      />
      <DateWheel
        label={t('datepicker.input.year.label')}
        entries={years.map(String)}
        selected={getCurrentIndex(CalendarFieldType.YEAR)}
        onSelect={(position) => onChangeDate(years[position] ?? 0, CalendarFieldType.YEAR)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ wheels: { flexDirection: 'row', gap: scale(8) } });
