/*
 * Places a field above its save button and adds the notice for a failed save. The field arrives as
 * children and the text to save as value, so no draft is kept here: the button and the retry both
 * hand the current value to onSave.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { SaveFailed } from '../SaveFailed';

interface DetailFormProps {
  onSave: (value: string) => void;
  /** The change has failed. */
  hasError: boolean;
  handleResetError: () => void;
}

/**
 * The draft belongs to the parent of the editor, which gets each change through onChange and
 * passes the new text back down.
 */
export interface DetailEditProps extends DetailFormProps {
  /** The detail as it has been changed so far. */
  text: string;
  onChange: (text: string) => void;
}

/** A field with the button that saves it. */
export function DetailForm({
  value,
  isValid,
  onSave,
  hasError,
  handleResetError,
  children,
}: DetailFormProps & {
  /** What is saved. */
  value: string;
  /**
   * Decided by the editor around the field, since a date and a text follow different rules.
   */
  isValid: boolean;
  children: ReactNode;
}) {
  const { t } = useTranslation();
  return (
    <>
      <View style={styles.field}>{children}</View>
      <View style={styles.foot}>
        <Button title={t('profile.saveLabel')} disabled={!isValid} onPress={() => onSave(value)} />
      </View>
      <SaveFailed
        hasError={hasError}
        handleResetError={handleResetError}
        onTryAgain={() => onSave(value)}
      />
    </>
  );
}

/**
 * The foot takes up the height left over and aligns the button to its end, which keeps it at the
 * bottom of a page with little content.
 */
const styles = StyleSheet.create({
  field: { marginTop: scale(50), paddingHorizontal: scale(20) },
  foot: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    paddingTop: scale(20),
    paddingBottom: scale(44),
  },
});
