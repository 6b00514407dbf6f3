/*
 * Asks for consent and then hands the activation code to the phone. Pressing proceed locks the
 * alert and starts installEsim, whose callbacks report the result to the parent: an error goes
 * straight on, while a success first ends the session of a signed-in user. The alert doesn't close
 * itself on either result; the parent takes it away.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonType, signOut, useSession } from 'tavro_library';
import { Alert } from '../../../components/UI-V2/Alert/Alert';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { installEsim } from '../../../platform/esim';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

interface EsimInstallConfirmationAlertProps {
  activationCode: string;
  onClose: () => void;
  onActivationError: () => void;
  onActivationSuccess: () => void;
}

/** Installs the eSIM once the user has agreed; until the phone has answered, nothing else can be done. */
export function EsimInstallConfirmationAlert({
  activationCode,
  onClose,
  onActivationError,
  onActivationSuccess,
}: EsimInstallConfirmationAlertProps) {
  const { t } = useTranslation();
  const { session } = useSession();
  // Nothing here sets this back to false. The parent replaces the alert after an error and closes
  // the whole modal after a success, so another attempt begins with a new alert and a fresh state.
  const [isInstalling, setIsInstalling] = useState(false);
  const install = () => {
    // Set before the phone is asked, so that both buttons are disabled and closing is ignored
    // while it works.
    setIsInstalling(true);
    installEsim({
      activationCode,
      onErrorCallback: onActivationError,
      // Signing out comes before the report, because the sheet that the report opens reads from
      // the session whether to lead to the login. A user who isn't signed in has no session to
      // end.
      onSuccessCallback: () => {
        // The new line signs in for itself.
        if (session.isUserAuthenticated) signOut();
        onActivationSuccess();
      },
    });
  };
  return (
    <Alert
      title={t('esim.install.direct.alert.title')}
      isLoading={isInstalling}
      handleClose={() => !isInstalling && onClose()}
      actions={
        <View style={styles.buttons}>
          <ButtonV2
            title={t('esim.install.direct.alert.cancel')}
            buttonType={ButtonType.Tertiary}
            disabled={isInstalling}
            onPress={onClose}
            style={styles.half}
          />
          <ButtonV2
            title={t('esim.install.direct.alert.proceed')}
            disabled={isInstalling}
            onPress={install}
            style={styles.half}
          />
        </View>
      }
    >
      <TypographyV2 type={TypographyTypeV2.BodyL} style={styles.text}>
        {t('esim.install.direct.alert.description')}
      </TypographyV2>
    </Alert>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: scale(8), width: '100%' },
  half: { width: '48%' },
});
