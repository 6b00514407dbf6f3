/*
 * Draws the form for the buyer's data from a list of sections, each naming its fields. The values,
 * errors and submitting belong to the caller; changes go back through changeAll, and only which
 * fields have been left is tracked here. Each field's type decides how drawField draws it: text
 * and number as an input, nationality as a select. The document's type and a forced nationality
 * are written into the form by an effect, not by the user. A failed load replaces the whole form
 * with a retry.
 */
import { useEffect, useEffectEvent } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import {
  getSelfActivationFieldsHelper,
  resolveSelfActivationInputErrorMessage,
  SelfActivationFieldsEnum as Field,
  SelfActivationFieldsType,
  type ActivationForm,
  type NationalityOption,
  type SelfActivationFormSection,
} from 'tavro_library';
import { useLeftFields } from '../../../components/Forms/useLeftFields';
import { useRoomForTwo } from '../../../components/Forms/useRoomForTwo';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { InputCustomer } from '../../../components/UI/Controls/InputCustomer/InputCustomer';
import { InputErrorMessage } from '../../../components/UI/Controls/InputCustomer/InputErrorMessage';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { HeaderTitle } from '../../../components/UI/Header/HeaderTitle';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { Metrics, scale } from '../../../theme';
import { NationalitySelect } from './NationalitySelect';

interface CustomerInformationFormProps {
  sections: readonly SelfActivationFormSection[];
  form: {
    values: ActivationForm;
    /**
     * Only whether an entry is truthy counts here; the text shown is looked up by the field's
     * name.
     */
    errors: Partial<Record<Field, unknown>>;
    isValid: boolean;
    changeAll: (changes: Partial<Record<Field, string>>) => void;
  };
  unit: {
    dropdownOptions: { nationality: readonly NationalityOption[] };
    idType: string;
    /**
     * Undefined leaves the nationality to the buyer; a given one is written into the form and
     * locks the select.
     */
    forcedNationality?: string | undefined;
    hasError: boolean;
    onSubmitForm: () => Promise<void>;
    retry: () => void;
  };
}

const { TEXT, NUMBER, DROPDOWN } = SelfActivationFieldsType;
/**
 * Looked up once when the module loads and shared by every render, so it must not be changed.
 */
const fields = getSelfActivationFieldsHelper();

/** The buyer's data in the first checkout. */
export function CustomerInformationForm({ sections, form, unit }: CustomerInformationFormProps) {
  const { t } = useTranslation();
  const { values, errors, isValid, changeAll } = form;
  const { idType, forcedNationality } = unit;
  // Inputs report through follow when they are left, and hasLeft answers for the shared message of
  // a section. This keeps that message from appearing while a field is still being filled in for
  // the first time.
  const { follow, hasLeft } = useLeftFields<Field>();
  const hasRoomForTwo = useRoomForTwo();

  // What the identity document tells isn't the buyer's to choose.
  const followDocument = useEffectEvent(() =>
    changeAll({
      [Field.ID_NUMBER_TYPE]: idType,
      ...(forcedNationality && { [Field.NATIONALITY]: forcedNationality }),
    }),
  );
  // Runs on mount and whenever the document's type or the forced nationality changes. The effect
  // event reads the latest changeAll, which therefore needn't be a dependency; as one, a new
  // function on each render would run the effect again and again. Without a forced nationality the
  // spread adds nothing, so a choice already made stays.
  useEffect(() => followDocument(), [idType, forcedNationality]);

  const title = t('checkout.step.customer.information.title');
  // Comes after the hooks, whose order must not depend on the error.
  if (unit.hasError)
    return (
      <SafeArea insets={EDGES}>
        <HeaderTitle title={title} />
        <View style={styles.failure}>
          <ErrorSection image onReload={unit.retry} />
        </View>
      </SafeArea>
    );

  const getError = (field: Field) =>
    errors[field] ? resolveSelfActivationInputErrorMessage(field, t) : undefined;

  // With sharesError the input is still marked as wrong but shows no text of its own, because the
  // section prints one message for all its fields. A field of width 50 keeps it where there is
  // room for two, and gets 100 where there isn't, as does one without a width.
  const drawInput = (field: Field, sharesError: boolean) => {
    const { title: label, type, width = 100 } = fields[field];
    return (
      <InputCustomer
        key={field}
        name={field}
        label={t(label)}
        placeHolder={t(label)}
        width={hasRoomForTwo ? width : 100}
        keyboardType={type === NUMBER ? 'number-pad' : 'default'}
        value={values[field] ?? ''}
        onChange={({ value }) => changeAll({ [field]: value })}
        hasError={Boolean(errors[field])}
        errorMessage={sharesError ? undefined : getError(field)}
        onTouch={follow(field).onBlur}
      />
    );
  };

  // Returns null for a dropdown other than nationality and for other types, so a section may list
  // such a field without anything being drawn for it.
  const drawField = (field: Field, sharesError: boolean) => {
    const { title: label, type } = fields[field];
    if (type === TEXT || type === NUMBER) return drawInput(field, sharesError);
    if (type !== DROPDOWN || field !== Field.NATIONALITY) return null;
    // The select is given the whole option, found by the id in the form; an id that isn't among
    // the options leaves it without a selection.
    const { nationality: options } = unit.dropdownOptions;
    return (
      <NationalitySelect
        key={field}
        title={t(label)}
        options={options}
        selected={options.find(({ id }) => id === values[field])}
        onChange={(id) => changeAll({ [field]: id })}
        disabled={forcedNationality !== undefined}
      />
    );
  };

  return (
    <SafeArea insets={EDGES}>
      <KeyboardAvoidingView>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          bounces={false}
          overScrollMode="never"
          contentContainerStyle={styles.content}
        >
          <HeaderTitle title={title} noMargin noVerticalMargin />
          {sections.map(({ title: heading, sectionFields, sectionWithValidation = false }) => {
            // The first field in the section's order that is both wrong and already left. If two
            // fields are wrong and only the second has been left, its message shows; once the
            // first has been left too, the message changes to that one.
            const wrongField = sectionFields.find((field) => errors[field] && hasLeft(field));
            // The joined field names make the key, so two sections must not hold the same fields
            // in the same order. The email message waits for no one to leave the field: it shows
            // as soon as there is an error.
            return (
              <View key={sectionFields.join()}>
                {heading && (
                  <Typography
                    type={TypographyType.L3}
                    role="heading"
                    bold
                    uppercase
                    align="left"
                    numberOfLines={1}
                    style={styles.heading}
                  >
                    {t(heading)}
                  </Typography>
                )}
                <View style={styles.fields}>
                  {sectionFields.map((field) => drawField(field, sectionWithValidation))}
                </View>
                {sectionFields.includes(Field.EMAIL) && Boolean(errors[Field.EMAIL]) && (
                  <InputErrorMessage>
                    {t('checkout.steps.deliver.options.email.error')}
                  </InputErrorMessage>
                )}
                {sectionWithValidation && wrongField && (
                  <InputErrorMessage>{getError(wrongField)}</InputErrorMessage>
                )}
              </View>
            );
          })}
          <Button
            title={t('selectNumber.proceed')}
            disabled={!isValid}
            onPress={() => {
              // The list lets taps through while the keyboard is open, so pressing the button
              // doesn't close it by itself.
              Keyboard.dismiss();
              void unit.onSubmitForm();
            }}
          />
        </ScrollView>
      </KeyboardAvoidingView>
    </SafeArea>
  );
}

/**
 * The top is left out, so this view adds no inset there.
 */
const EDGES = ['left', 'right', 'bottom'] as const;

/**
 * The sides take 5 % of the screen each, 19.5 on one 390 wide. Fields wrap, so two narrow ones
 * share a row, pushed to its ends, and a full one gets its own.
 */
const styles = StyleSheet.create({
  content: {
    gap: scale(16),
    paddingHorizontal: Metrics.screen.width * 0.05,
    paddingBottom: scale(24),
  },
  heading: { marginBottom: scale(8) },
  fields: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  failure: { flex: 1, justifyContent: 'center' },
});
