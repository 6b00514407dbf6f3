/*
 * Draws the field for the document number, with the document type passed on to the input. The
 * caller holds the value and judges it; this component only decides which of two errors to show.
 */
import type { useLeftFields } from '../../../components/Forms/useLeftFields';
import { IdTypeTextField } from '../../../components/UI-V2/IdTypeTextField/IdTypeTextField';
import { TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';
import { useTranslation } from '../../../texts';

interface IdNumberFieldProps {
  /** The document that the number belongs to. */
  idType: string | undefined;
  value: string;
  /**
   * The verdict of the form's rules, which is separate from a refusal by the server.
   */
  isValid: boolean;
  isLocked: boolean;
  leftFields: Pick<ReturnType<typeof useLeftFields<'idNumber'>>, 'hasLeft' | 'follow'>;
  onChange: (idNumber: string) => void;
  /** Why the server refuses the number. */
  refusal?: string | undefined;
}

/** The number of the buyer's document. */
export function IdNumberField({
  idType,
  value,
  isValid,
  isLocked,
  leftFields: { hasLeft, follow },
  onChange,
  refusal,
}: IdNumberFieldProps) {
  const { t } = useTranslation();
  // Serves as title and as placeholder.
  const label = t('checkout.v2.steps.identityIdValidation.form.idNumber.placeholder');
  // Once the field has been left, an invalid number shows the form's error, and a refusal has to
  // wait behind it. Before that, or with a valid number, the refusal shows if there is one.
  return (
    <IdTypeTextField
      {...follow('idNumber')}
      idType={idType}
      size={TextFieldSizeEnum.Large}
      keyboardType="number-pad"
      maxLength={10}
      disabled={isLocked}
      value={value}
      onChangeText={onChange}
      title={label}
      placeholder={label}
      error={
        hasLeft('idNumber') && !isValid
          ? t('checkout.v2.steps.identityIdValidation.form.idNumber.error')
          : refusal
      }
    />
  );
}
