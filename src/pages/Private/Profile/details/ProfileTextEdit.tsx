import { useState } from 'react';
import { ProfileCategoryContentTypeEnum, type ProfileCategoryContent } from 'tavro_library';
import { CloseIcon } from '../../../../assets';
import { Input } from '../../../../components/UI/Controls/Input/Input';
import { InputIcon } from '../../../../components/UI/Controls/Input/InputIcon';
import { InputStatus } from '../../../../components/UI/Controls/Input/inputLook';
import { useTranslation } from '../../../../texts';
import { DetailForm, type DetailFormProps } from './DetailForm';
import { checkDetail } from './detailRules';

/** The name of a line, or the e-mail address. */
export function ProfileTextEdit({
  type,
  title = '',
  text,
  ...form
}: DetailFormProps & Pick<ProfileCategoryContent, 'type' | 'title' | 'text'>) {
  const { t } = useTranslation();
  const [value, setValue] = useState(text);
  const { isValid, error } = checkDetail(type, value);
  return (
    <DetailForm {...form} value={value} isValid={isValid}>
      <Input
        name="edit"
        label={t(title)}
        placeholder={t(title)}
        value={value}
        onChange={(change) => setValue(change.value)}
        keyboardType={type === ProfileCategoryContentTypeEnum.TEXT ? 'default' : 'email-address'}
        inputStatus={error ? InputStatus.Invalid : InputStatus.Initial}
        errorMessage={error && t(error)}
        rightElement={
          value !== '' && (
            <InputIcon
              source={CloseIcon}
              accessibilityLabel={t('accessibility.clear')}
              onPress={() => setValue('')}
            />
          )
        }
      />
    </DetailForm>
  );
}
