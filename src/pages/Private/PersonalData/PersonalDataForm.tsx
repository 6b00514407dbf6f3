/*
 * Draws the buyer's data from descriptors: each section becomes a heading and a wrapping row of
 * fields, and drawField picks a nationality list or a text field by the descriptor's type. Values
 * and errors come from the caller's live form, and input goes back through change. Which fields
 * have been left is tracked here, so that getError can hold a message back until then.
 */
import { View } from 'react-native';
import {
  DEFAULT_SAUDI_COUNTRY_ID,
  PersonalDataFieldsEnum as Field,
  PersonalDataFieldsType,
  resolvePersonalDataInputErrorMessage,
  transformPhoneNumber,
  type NationalityOption,
  type PersonalDataFieldDescriptor,
  type PersonalDataForm as Values,
  type PersonalDataFormSection,
} from 'tavro_library';
import { CrossIconV2 } from '../../../assets';
import { useLeftFields } from '../../../components/Forms/useLeftFields';
import type { LiveForm } from '../../../components/Forms/useLiveForm';
import { useRoomForTwo } from '../../../components/Forms/useRoomForTwo';
import { TextField, TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { NationalitySelect } from './NationalitySelect';

interface PersonalDataFormProps {
  form: LiveForm<Values>;
  /** The sections, with what their fields are. */
  fieldsHelper: readonly PersonalDataFormSection[];
  dropdownOptions: { nationality: readonly NationalityOption[] };
  isSaudiNational: boolean;
}

/** The buyer's data in the second checkout. */
export function PersonalDataForm({
  form: { values, errors, change },
  fieldsHelper,
  dropdownOptions,
  isSaudiNational,
}: PersonalDataFormProps) {
  const { t } = useTranslation();
  const { section, heading, fields } = useStyles(styles);
  // The result of follow is spread into each text field and reports to hasLeft. A field drawn
  // without it would never get its error shown.
  const { follow, hasLeft } = useLeftFields<Field>();
  const hasRoomForTwo = useRoomForTwo();
  /** The only choice of who is Saudi by the identity document; the list isn't loaded for it. */
  const saudiArabia: NationalityOption = {
    id: DEFAULT_SAUDI_COUNTRY_ID,
    name: t('checkout.v2.steps.personalData.form.saudiArabia'),
  };

  // An error shows once the field is both wrong and left. An empty value comes first and gives the
  // required text with the label in it. A filled one takes the library's message if hasDigits is
  // set, else the text whose key ends in the field's own id; such a field needs a text under that
  // key.
  const getError = (field: Field, label: string, hasDigits = false) => {
    if (!errors[field] || !hasLeft(field)) return undefined;
    if (!values[field])
      return t('checkout.v2.steps.personalData.form.error.requiredField', { field: label });
    return hasDigits
      ? resolvePersonalDataInputErrorMessage(field)
      : t(`checkout.v2.steps.personalData.form.error.${field}`);
  };

  const drawField = (field: Field, descriptor: PersonalDataFieldDescriptor) => {
    const { title, type, hasValidation, isDisabled, maxLength } = descriptor;
    const label = t(title);
    if (type === PersonalDataFieldsType.DROPDOWN) {
      // Nationality is the one dropdown with options here. Another one draws nothing, though its
      // box still takes its width in the row.
      if (field !== Field.NATIONALITY) return null;
      // The options are searched for the stored id unless the buyer is Saudi. Until the list holds
      // that id, nothing is selected.
      const { nationality: options } = dropdownOptions;
      return (
        <NationalitySelect
          title={label}
          options={options}
          selected={isSaudiNational ? saudiArabia : options.find(({ id }) => id === values[field])}
          onChange={(id) => change(field, id)}
          disabled={isSaudiNational}
          headerIcon={CrossIconV2}
          shouldRenderSearch
        />
      );
    }
    // Decides both the keyboard and the conversion. Text for a field of type NUMBER passes through
    // transformPhoneNumber before it is stored, whatever number it holds, since a number pad
    // doesn't keep other characters from being pasted.
    const isNumber = type === PersonalDataFieldsType.NUMBER;
    const textKeyboard = field === Field.EMAIL ? 'email-address' : 'default';
    return (
      <TextField
        {...follow(field)}
        id={field}
        size={TextFieldSizeEnum.Large}
        title={label}
        placeholder={label}
        keyboardType={isNumber ? 'number-pad' : textKeyboard}
        maxLength={maxLength}
        disabled={isDisabled}
        value={values[field]}
        onChangeText={(text) => change(field, isNumber ? transformPhoneNumber(text) : text)}
        error={getError(field, label, hasValidation)}
      />
    );
  };

  // The title is the React key, so two sections may not share one.
  return fieldsHelper.map(({ title, sectionFields }) => (
    <View key={title} style={section}>
      <TypographyV2
        type={TypographyTypeV2.BodyL}
        weight={TypographyWeight.Medium}
        role="heading"
        style={heading}
      >
        {t(title)}
      </TypographyV2>
      <View style={fields}>
        {sectionFields.map(({ id, helperData }) => {
          // A percentage of the row. Two fields of 50 become 47.3% each, 94.6% together, and the
          // 5.4% left must hold the gap: a gap of 16 needs a row about 297 wide, or the second
          // field wraps. A missing or zero width takes the whole row.
          const { width } = helperData;
          // Leaves room for the gap between two fields of a row.
          const box = width && hasRoomForTwo ? { width: `${width - 2.7}%` as const } : WHOLE_ROW;
          return (
            <View key={id} style={box}>
              {drawField(id, helperData)}
            </View>
          );
        })}
      </View>
    </View>
  ));
}

/**
 * The const assertion keeps the type at the literal '100%', which a style accepts as a width where
 * a plain string would not do.
 */
const WHOLE_ROW = { width: '100%' } as const;

const styles = createStyles(({ V2 }) => ({
  section: { gap: scale(16) },
  heading: { color: V2.text.secondary },
  fields: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(16) },
}));
