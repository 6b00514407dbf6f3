/*
 * Shows an activation code as a QR code with one button whose texts and task depend on whether the
 * code counts as saved. The code comes from the screen parameters, and a press passes it to
 * handleSaveQrCode together with the state setter. When that setter reports a save, the next
 * render switches the title, subtitle and button together, provided the feature toggle is on.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFeatureTogglesContext } from 'tavro_library';
import { SuccessPageFrame } from '../../../components/SuccessPageFrame/SuccessPageFrame';
import { ContainerTitleSubtitle } from '../../../components/SuccessPageFrame/SuccessTitle';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { HeaderButton, HeaderButtonEnum } from '../../../components/UI/Header/HeaderButton';
import { handleSaveQrCode } from '../../../components/UI/QRCode/handleSaveQrCode';
import { QRCodeContainer } from '../../../components/UI/QRCode/QRCodeContainer';
import { useScreenParams } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';

/**
 * Translation keys for the state before saving. DOWNLOADED must keep the same three fields, since
 * the screen picks one of the two objects and reads both alike.
 */
const FIRST = {
  title: 'self.activation.profileDownload.title',
  subtitle: 'self.activation.profileDownload.description',
  button: 'self.activation.profileDownload.button',
};
const DOWNLOADED = {
  title: 'self.activation.profileDownload.title.downloaded',
  subtitle: 'self.activation.profileDownload.description.downloaded',
  button: 'self.activation.profileDownload.button.downloaded',
};

/** Saves an activation code as a picture, and then says what to do with it. */
export function SelfActivationDownload() {
  const { t, i18n } = useTranslation();
  const { title } = useTheme().theme.register;
  const { goBack } = useNavigation();
  // A missing parameter becomes an empty string, so the QR container and the save handler receive
  // a string in either case.
  const { activationCode = '' } = useScreenParams<'selfActivationDownload'>();
  const { enableProfileInstructionsDownload } = useFeatureTogglesContext();
  const [hasSaved, setHasSaved] = useState(false);
  // Both conditions are needed. With hasSaved true but the toggle off, isSaved is false and the
  // FIRST texts stay; with both true, DOWNLOADED is used. The same value goes to the QR container
  // and the save handler, so they agree with the texts.
  const isSaved = hasSaved && enableProfileInstructionsDownload;
  const keys = isSaved ? DOWNLOADED : FIRST;
  return (
    <SuccessPageFrame>
      <View style={styles.back}>
        <HeaderButton type={HeaderButtonEnum.Back} noMargin action={goBack} color={title} />
      </View>
      <ContainerTitleSubtitle title={t(keys.title)} subtitle={t(keys.subtitle)} />
      <QRCodeContainer activationCode={activationCode} isSaved={isSaved} />
      <Button
        title={t(keys.button)}
        onPress={() =>
          void handleSaveQrCode(
            i18n.language,
            activationCode,
            isSaved,
            setHasSaved,
            enableProfileInstructionsDownload,
          )
        }
        style={styles.button}
      />
    </SuccessPageFrame>
  );
}

const styles = StyleSheet.create({
  back: { alignItems: 'flex-start', marginBottom: scale(20) },
  button: { width: '100%', marginHorizontal: 0, marginTop: scale(30) },
});
