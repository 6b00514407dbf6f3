import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { groupPhoneNumber } from 'tavro_library';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { ModalV2 } from '../Modal/Modal';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from '../Typography/Typography';

export interface OtpModalProps {
  title?: string | undefined;
  /** Stands above the receiver. */
  description?: string | undefined;
  /** The number or address that the code went to. */
  receiverIdentification: string;
  /** The cross, the space above the sheet or the back button was pressed. */
  handleClose: () => void;
  /** A request of the owner runs. */
  isLoading?: boolean | undefined;
}

/** The frame of both code entries: says where the code went, above what the entry draws. */
export function OtpModal({
  title,
  description,
  receiverIdentification,
  handleClose,
  isLoading,
  children,
}: OtpModalProps & { children: ReactNode }) {
  const { t } = useTranslation();
  return (
    <ModalV2 title={title ?? t('otp.v2.default.title')} onClose={handleClose} isLoading={isLoading}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.texts}>
          <TypographyV2 type={TypographyTypeV2.BodyL} style={styles.receiver}>
            {description ?? t('otp.v2.default.subtitle')}
          </TypographyV2>
          <TypographyV2
            type={TypographyTypeV2.BodyL}
            weight={TypographyWeight.Bold}
            style={styles.receiver}
          >
            {groupPhoneNumber(receiverIdentification)}
          </TypographyV2>
        </View>
        {children}
      </ScrollView>
    </ModalV2>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', gap: scale(24) },
  texts: { gap: scale(4) },
  receiver: { textAlign: 'center' },
});
