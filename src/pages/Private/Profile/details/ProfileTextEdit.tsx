/*
 * Edits a detail in a text field without keeping the text itself: a change goes up through
 * onChange, returns as text and is judged by checkDetail, whose verdict enables the save button in
 * DetailForm.
 */
import { ProfileCategoryContentTypeEnum, type ProfileCategoryContent } from 'tavro_library';
import { CloseIcon } from '../../../../assets';
import { Input } from '../../../../components/UI/Controls/Input/Input';
import { InputIcon } from '../../../../components/UI/Controls/Input/InputIcon';
import { InputStatus } from '../../../../components/UI/Controls/Input/inputLook';
import { useTranslation } from '../../../../texts';
import { DetailForm, type DetailEditProps } from './DetailForm';
import { checkDetail } from './detailRules';

/** The name of a line, or the e-mail address. */
export function ProfileTextEdit({
  type,
  title = '',
  text,
  onChange,
  ...form
}: DetailEditProps & Pick<ProfileCategoryContent, 'type' | 'title'>) {
  const { t } = useTranslation();
  // An empty text is invalid but has no error, so clearing the field blocks saving without a
  // complaint. For a TEXT detail, 'Mu' is invalid with an error, as it is too short.
  const { isValid, error } = checkDetail(type, text);
  // Types other than TEXT get the e-mail keyboard. The clear button exists only while there is
  // something to clear.
  return (
    <DetailForm {...form} value={text} isValid={isValid}>
      <Input
        name="edit"
        label={t(title)}
        placeholder={t(title)}
        value={text}
        onChange={({ value }) => onChange(value)}
        keyboardType={type === ProfileCategoryContentTypeEnum.TEXT ? 'default' : 'email-address'}
        inputStatus={error ? InputStatus.Invalid : InputStatus.Initial}
        errorMessage={error && t(error)}
        rightElement={
          text !== '' && (
            <InputIcon
              source={CloseIcon}
              accessibilityLabel={t('accessibility.clear')}
              onPress={() => onChange('')}
            />
          )
        }
      />
    </DetailForm>
  );
}
