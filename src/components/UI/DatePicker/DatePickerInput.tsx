/*
 * Splits one date string into text fields and joins it again on every change, so the parent holds
 * the only copy of the date. The component itself remembers just whether the date was complete, in
 * order to report when that changes. A feature toggle removes the day field and puts a fixed day
 * in its place. Completeness means that no part is empty; whether the date exists is left to the
 * parent, which answers through the error props.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFeatureTogglesContext } from 'tavro_library';
import { CheckSelectedIcon } from '../../../assets';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { ErrorWarning } from '../Controls/Input/ErrorWarning';
import { InputIcon } from '../Controls/Input/InputIcon';
import { InputCustomer } from '../Controls/InputCustomer/InputCustomer';
import { Typography, TypographyType } from '../Typography/Typography';

interface DatePickerInputProps {
  /** Day, month and year with "-" between them; what isn't typed yet stays empty. */
  date: string;
  onChangeDate: (date: string) => void;
  isHijri: boolean;
  hasError?: boolean;
  /** Of the form's rules. */
  errorMessage?: string | undefined;
  hideErrorMessage?: boolean;
  disabled?: boolean;
  /** The date has been accepted. */
  validated?: boolean;
  /** All fields are filled, or one of them isn't any more. */
  onDateCompletion?: (isComplete: boolean) => void;
  /** Stands below the fields. */
  children?: ReactNode;
}

/**
 * Text with a "-" is cut there, other text at "/": "17/5/1992" gives 17, 5 and 1992. An empty date
 * gives a single empty part, so the caller needs defaults for the rest.
 */
const readParts = (date: string) => date.split(date.includes('-') ? '-' : '/');

/** A birth date in fields of its own for day, month and year. */
export function DatePickerInput({
  date,
  onChangeDate,
  isHijri,
  hasError = false,
  errorMessage,
  hideErrorMessage = false,
  disabled = false,
  validated = false,
  onDateCompletion,
  children,
}: DatePickerInputProps) {
  const { t } = useTranslation();
  const { isTvr2637Enabled: hasNoDay } = useFeatureTogglesContext();
  const [day = '', month = '', year = ''] = readParts(date);
  // Without a day field the day is "1", whatever the date says; left empty, it would keep the date
  // from ever being complete.
  const parts = { day: hasNoDay ? '1' : day, month, year };
  // Starts from the first date, so a date that is complete at the outset is not reported. Clearing
  // its year then reports false once, and filling it again reports true.
  const [wasComplete, setWasComplete] = useState(Boolean(parts.day && month && year));

  const change = (changes: Partial<typeof parts>) => {
    const changed = { ...parts, ...changes };
    const isComplete = Boolean(changed.day && changed.month && changed.year);
    // The parts are joined with "-" even if the date came with "/". Empty parts keep their place:
    // a day of 17 alone gives "17--", which splits into 17 and two empty parts again.
    onChangeDate([changed.day, changed.month, changed.year].join('-'));
    if (isComplete !== wasComplete) onDateCompletion?.(isComplete);
    setWasComplete(isComplete);
  };

  // Only "invalidMonth" has a text of its own; with any other message, or none, the text is about
  // the year and depends on the calendar.
  const getError = () => {
    if (errorMessage === 'invalidMonth')
      return t('checkout.steps.identityValidation.birthmonth.error');
    return isHijri
      ? t('checkout.steps.identityValidation.birthyear.error.hijri')
      : t('checkout.steps.identityValidation.birthyear.error.gregorian');
  };
  const fields: { name: keyof typeof parts; label: string; width: number }[] = [
    ...(hasNoDay
      ? []
      : [{ name: 'day' as const, label: t('datepicker.input.day.label'), width: 29 }]),
    { name: 'month', label: t('datepicker.input.month.label'), width: 29 },
    { name: 'year', label: t('datepicker.input.year.label'), width: 37 },
  ];

  return (
    <View style={styles.column}>
      <View style={styles.row}>
        <Typography type={TypographyType.P1} align="left">
          {t('calendar.dateOfBirth')}
        </Typography>
        {validated && <InputIcon source={CheckSelectedIcon} />}
      </View>
      <View style={styles.row}>
        {fields.map(({ name, label, width }) => (
          <InputCustomer
            key={name}
            name={name}
            label={label}
            placeHolder={label}
            width={width}
            maxLength={name === 'year' ? 4 : 2}
            keyboardType="number-pad"
            hideIcon
            value={parts[name]}
            onChange={({ value }) => change({ [name]: value })}
            hasError={hasError}
            disabled={disabled}
          />
        ))}
      </View>
      {hasError && !hideErrorMessage && <ErrorWarning showIcon errorMessage={getError()} />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: scale(8) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
});
