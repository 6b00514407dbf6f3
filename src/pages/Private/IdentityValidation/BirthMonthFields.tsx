/*
 * Draws two number fields, for the month and the year of birth, from one small table. The values
 * live with the caller: each edit is reported with the field's name, and the new text comes back
 * through the props. Errors of the form appear at the field they concern, while a refusal by the
 * server appears once below both.
 */
import { StyleSheet, View } from 'react-native';
import type { useLeftFields } from '../../../components/Forms/useLeftFields';
import { useRoomForTwo } from '../../../components/Forms/useRoomForTwo';
import { TextField, TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';

/**
 * Ties the values, the errors, the tracking of left fields and the change callback to the same two
 * names.
 */
type Name = 'birthdateMonth' | 'birthdateYear';

interface BirthMonthFieldsProps {
  values: Record<Name, string>;
  /** The calendar that they are wanted in; the Gregorian one if not. */
  isHijri: boolean;
  errors: Partial<Record<Name, object>>;
  leftFields: Pick<ReturnType<typeof useLeftFields<Name>>, 'hasLeft' | 'follow'>;
  onChange: (name: Name, text: string) => void;
  /** Why the server refuses the date. */
  refusal?: string | undefined;
}

/**
 * `name` addresses the form value, `key` the translations. `as const` keeps both as literal types,
 * so that `name` fits Name and not just any string.
 */
const FIELDS = [
  { name: 'birthdateMonth', key: 'month', maxLength: 2 },
  { name: 'birthdateYear', key: 'year', maxLength: 4 },
] as const;

/** Month and year of birth. */
export function BirthMonthFields({
  values,
  isHijri,
  errors,
  leftFields: { hasLeft, follow },
  onChange,
  refusal,
}: BirthMonthFieldsProps) {
  const { t } = useTranslation();
  const { error } = useStyles(themed);
  const hasRoomForTwo = useRoomForTwo();
  // The translation context chooses the wording for the calendar, in the labels as well as in the
  // errors.
  const calendar = { context: isHijri ? 'hijri' : 'gregorian' };
  return (
    <>
      <View style={[styles.fields, hasRoomForTwo && styles.row]}>
        {FIELDS.map(({ name, key, maxLength }) => {
          const label = t(
            `checkout.v2.steps.identityIdValidation.form.${key}.placeholder`,
            calendar,
          );
          // An error waits until the field has been left and holds something. A month of '13' that
          // the form rejects is not marked while it is first typed, but is after leaving the
          // field; an empty field is not marked, even if the form has an error for it.
          const isWrong = hasLeft(name) && errors[name] && values[name];
          return (
            <View key={name} style={hasRoomForTwo && styles.field}>
              <TextField
                {...follow(name)}
                size={TextFieldSizeEnum.Large}
                keyboardType="number-pad"
                maxLength={maxLength}
                value={values[name]}
                onChangeText={(text) => onChange(name, text)}
                title={label}
                placeholder={label}
                style={styles.frame}
                error={
                  isWrong
                    ? t(`checkout.v2.steps.identityIdValidation.form.${key}.error`, calendar)
                    : undefined
                }
              />
            </View>
          );
        })}
      </View>
      {refusal ? (
        <TypographyV2 role="alert" type={TypographyTypeV2.BodyM} style={error}>
          {refusal}
        </TypographyV2>
      ) : null}
    </>
  );
}

/**
 * With room for two, `row` puts the fields side by side and `field` gives them equal widths;
 * otherwise they are stacked.
 */
const styles = StyleSheet.create({
  fields: { gap: scale(12) },
  row: { flexDirection: 'row' },
  field: { flex: 1 },
  // Leaves room for the name of the calendar.
  frame: { paddingHorizontal: scale(12) },
});

const themed = createStyles(({ V2 }) => ({ error: { color: V2.textField.error.textColor } }));
