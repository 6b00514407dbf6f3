/*
 * A controlled field for a voucher's code: the caller holds the value and gets each change back
 * through one callback. The button that clears it appears only while there is something to clear.
 */
import { StyleSheet, View } from 'react-native';
import { CrossIcon } from '../../../assets';
import { BlockTitle } from '../../../components/UI/BulletsList/BulletsList';
import { Input } from '../../../components/UI/Controls/Input/Input';
import { InputIcon } from '../../../components/UI/Controls/Input/InputIcon';
import { InputStatus } from '../../../components/UI/Controls/Input/inputLook';
import { useTranslation } from '../../../texts';

interface DoviCodeInputProps {
  value?: string;
  /**
   * Gets the whole new text, not the typed character, and an empty text when the field is cleared.
   */
  handleValueChange: (code: string) => void;
  /**
   * When false, the field is put in its invalid state; the error message is handed to it either
   * way.
   */
  isValidDoviCode: boolean;
}

/**
 * In characters. The field itself stops taking more, so the callback needn't cut the code.
 */
const LONGEST = 20;

/** The field for the code of a voucher. */
export function DoviCodeInput({
  value = '',
  handleValueChange,
  isValidDoviCode,
}: DoviCodeInputProps) {
  const { t } = useTranslation();
  const label = t('topUp.recharge.input.dovi.placeholder');
  return (
    <View style={styles.block}>
      <BlockTitle>{t('recharge.inputText.doviCode')}</BlockTitle>
      <Input
        name="doviCodeInput"
        label={label}
        placeholder={label}
        keyboardType="numeric"
        maxLength={LONGEST}
        value={value}
        inputStatus={isValidDoviCode ? InputStatus.Initial : InputStatus.Invalid}
        errorMessage={t('topUp.recharge.input.dovi.errorMessage')}
        onChange={(change) => handleValueChange(change.value)}
        rightElement={
          value ? (
            <InputIcon
              source={CrossIcon}
              accessibilityLabel={t('accessibility.clear')}
              onPress={() => handleValueChange('')}
            />
          ) : undefined
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ block: { width: '90%', alignSelf: 'center' } });
