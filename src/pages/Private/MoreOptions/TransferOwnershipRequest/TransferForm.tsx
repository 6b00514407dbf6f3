import type { ReactNode } from 'react';
import { Keyboard, ScrollView, StyleSheet } from 'react-native';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { KeyboardAvoidingView } from '../../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';

interface TransferFormProps {
  /** What is asked for, and why. */
  subtitle: string;
  isValid: boolean;
  onContinue: () => void;
  /** The fields. */
  children: ReactNode;
}

/** A step of the request by which a line is offered to a new owner. */
export function TransferForm({ subtitle, isValid, onContinue, children }: TransferFormProps) {
  const { t } = useTranslation();
  return (
    <KeyboardAvoidingView>
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.fields}
      >
        <Typography type={TypographyType.P1} align="left">
          {subtitle}
        </Typography>
        {children}
      </ScrollView>
      <Button
        title={t('manage.account.too.button.continue')}
        disabled={!isValid}
        onPress={() => {
          Keyboard.dismiss();
          onContinue();
        }}
      />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  fields: { flexGrow: 1, gap: scale(16), paddingTop: scale(20), paddingBottom: scale(20) },
});
