/*
 * Shows how the direct installation goes and leads through it with two alerts. The install button
 * opens the confirmation, which does the installing with the activation code. If that fails, the
 * error alert takes its place and offers the QR code instead; if it succeeds, the parent is told
 * and closes this content. A further button opens instructions, for which the reading direction is
 * passed along.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ButtonSize, ButtonType } from 'tavro_library';
import { ArrowUpRight, EsimIcon } from '../../../assets';
import { EsimInstallation } from '../../../components/EsimInstallation/EsimInstallation';
import { openEsimInstructions } from '../../../components/UI/QRCode/openEsimInstructions';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { isRightToLeft } from '../../../platform/direction';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { EsimInstallConfirmationAlert } from './EsimInstallConfirmationAlert';
import { EsimInstallErrorAlert } from './EsimInstallErrorAlert';

interface EsimInstallationNativeProps {
  activationCode: string;
  /** The code is to be scanned instead. */
  onGoToQRCode: () => void;
  /** The phone has the eSIM. */
  onCloseThroughUserAction: () => void;
}

/** Has this phone install the eSIM. */
export function EsimInstallationNative({
  activationCode,
  onGoToQRCode,
  onCloseThroughUserAction,
}: EsimInstallationNativeProps) {
  const { t } = useTranslation();
  // One value in place of two flags, so the confirmation and the error can't be open together:
  // setting 'error' removes the confirmation in the same step. Undefined means that neither is
  // open.
  const [alert, setAlert] = useState<'confirmation' | 'error'>();
  // Leads back to the instructions, from where the install button can start another attempt, also
  // after an error.
  const closeAlert = () => setAlert(undefined);
  // The alerts are drawn only while they are open, so each opening mounts a new one. The
  // confirmation relies on this: its installing state would otherwise still lock the buttons after
  // a failed attempt.
  return (
    <>
      <EsimInstallation
        instructions={[
          { id: '1', title: t('esim.install.direct.instruction1') },
          { id: '2', title: t('esim.install.direct.instruction2') },
        ]}
        bottomContent={
          <View style={styles.buttons}>
            <ButtonV2
              title={t('esim.install.direct.button.instructions')}
              size={ButtonSize.Large}
              buttonType={ButtonType.Tertiary}
              rightIcon={ArrowUpRight}
              isRightIconDirected
              onPress={() => void openEsimInstructions(isRightToLeft())}
            />
            <ButtonV2
              title={t('esim.install.direct.button.install')}
              size={ButtonSize.Large}
              onPress={() => setAlert('confirmation')}
            />
          </View>
        }
      >
        <View style={styles.head}>
          <Image source={EsimIcon} resizeMode="contain" style={styles.picture} />
          <TypographyV2
            type={TypographyTypeV2.H3}
            role="heading"
            aria-level={2}
            style={styles.heading}
          >
            {t('esim.install.direct.title')}
          </TypographyV2>
        </View>
      </EsimInstallation>
      {alert === 'confirmation' && (
        <EsimInstallConfirmationAlert
          activationCode={activationCode}
          onClose={closeAlert}
          onActivationError={() => setAlert('error')}
          onActivationSuccess={onCloseThroughUserAction}
        />
      )}
      {alert === 'error' && (
        <EsimInstallErrorAlert onClose={closeAlert} onGoToQRCode={onGoToQRCode} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: scale(16), paddingVertical: scale(24) },
  picture: { width: scale(150), height: scale(150) },
  heading: { textAlign: 'center' },
  buttons: { gap: scale(14) },
});
