/*
 * Draws the identification form without keeping any of its data: the number, its document type and
 * the button's state all come in as props. Each change goes up through handleChangeIdNumber and
 * returns as a new idNumber, so the field shows only what the parent accepts.
 */
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { SELF_ACTIVATION_DIGIT_VALIDATION, TOOFieldsEnum } from 'tavro_library';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { InputCustomer } from '../../../components/UI/Controls/InputCustomer/InputCustomer';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

interface IdentificationStepProps {
  idNumber: string;
  handleChangeIdNumber: (idNumber: string) => void;
  /** The document that the number belongs to, once it is known. */
  selectedIdNumberType: string | undefined;
  /**
   * The parent's verdict on the number. This step does no check of its own beyond limiting the
   * length, so this flag alone holds back onSubmit.
   */
  confirmButtonEnabled: boolean;
  onSubmit: () => void;
}

/** Asks for whom lines are to be looked for. */
export function IdentificationStep({
  idNumber,
  handleChangeIdNumber,
  selectedIdNumberType,
  confirmButtonEnabled,
  onSubmit,
}: IdentificationStepProps) {
  const { t } = useTranslation();
  // Looked up once because the field uses the same text as label and placeholder.
  const label = t('transfer.ownership.identification.fields.id');
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.step}>
      <View style={styles.question}>
        <Typography type={TypographyType.P1} bold uppercase align="left">
          {t('transfer.ownership.identification.subtitle')}
        </Typography>
        <InputCustomer
          name={TOOFieldsEnum.ID_NUMBER}
          label={label}
          placeHolder={label}
          value={idNumber}
          onChange={({ value }) => handleChangeIdNumber(value)}
          keyboardType="numeric"
          maxLength={SELF_ACTIVATION_DIGIT_VALIDATION.idNumberDigits}
          typeIdNumber={selectedIdNumberType}
        />
      </View>
      <Button
        title={t('manage.account.too.button.continue')}
        disabled={!confirmButtonEnabled}
        onPress={() => {
          // The keyboard goes before the submit, so it is already closing when the parent reacts.
          Keyboard.dismiss();
          onSubmit();
        }}
      />
    </ScrollView>
  );
}

/**
 * flexGrow lets short content fill the scroll view, and space-between then pushes the button to
 * the bottom; longer content simply scrolls.
 */
const styles = StyleSheet.create({
  step: { flexGrow: 1, justifyContent: 'space-between', paddingTop: scale(20) },
  question: { gap: scale(12) },
});
