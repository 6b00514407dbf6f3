/*
 * Shows a sheet after a direct installation, with one button to go on and one to try again.
 * Whether it is open is decided by the page that draws it, which passes both the flag and its
 * setter. Going on navigates into the app, and the session decides where it leads; trying again
 * only closes the sheet.
 */
import { Image, StyleSheet, View } from 'react-native';
import { ButtonSize, ButtonType, useSession } from 'tavro_library';
import { AgainIcon, CheckV2, EsimIcon } from '../../../assets';
import { BottomSheetModal } from '../../../components/UI-V2/BottomSheetModal/BottomSheetModal';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { AppStackScreensEnum, AuthStackEnum, navigate } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

interface EsimUserConfirmationBottomSheetProps {
  /**
   * The sheet is mounted along with the page and hidden by this flag, so it isn't drawn anew for
   * each opening.
   */
  isEsimInstalledUserConfirmationOpen: boolean;
  setIsEsimInstalledUserConfirmationOpen: (isOpen: boolean) => void;
}

/** Asks whether the eSIM has really arrived, and leads on from there. */
export function EsimUserConfirmationBottomSheet({
  isEsimInstalledUserConfirmationOpen,
  setIsEsimInstalledUserConfirmationOpen,
}: EsimUserConfirmationBottomSheetProps) {
  const { t } = useTranslation();
  // Read from the current session on each render. A successful installation signs the user out
  // before the sheet opens, so going on then leads to the login.
  const { isUserAuthenticated } = useSession().session;
  // The modal with the instructions was closed before the sheet opened, so closing the sheet
  // leaves the user at the choice between the two methods. That is why it also serves as trying
  // again.
  const close = () => setIsEsimInstalledUserConfirmationOpen(false);
  // A signed-in user goes to the app without a particular screen being named. For others the
  // target is nested: the outer screen picks the stack for signing in, and its params pick the
  // login within it.
  const proceed = () =>
    navigate(
      AppStackScreensEnum.APP,
      isUserAuthenticated
        ? undefined
        : { screen: AuthStackEnum.AUTH, params: { screen: AuthStackEnum.LOGIN } },
    );
  return (
    <BottomSheetModal
      visible={isEsimInstalledUserConfirmationOpen}
      onClose={close}
      accessibilityLabel={t('esim.install.direct.success.title')}
      headerElement={<Image source={EsimIcon} resizeMode="contain" style={styles.picture} />}
      middleElement={
        <View style={styles.texts}>
          <TypographyV2 type={TypographyTypeV2.H3} role="heading" style={styles.line}>
            {t('esim.install.direct.success.title')}
          </TypographyV2>
          <TypographyV2 type={TypographyTypeV2.BodyL} style={styles.line}>
            {t('esim.install.direct.success.description')}
          </TypographyV2>
        </View>
      }
      footerElement={
        <>
          <ButtonV2
            title={t('esim.install.direct.success.button.proceed')}
            size={ButtonSize.Large}
            leftIcon={CheckV2}
            onPress={proceed}
          />
          <ButtonV2
            title={t('esim.install.direct.success.button.tryAgain')}
            size={ButtonSize.Large}
            buttonType={ButtonType.Tertiary}
            leftIcon={AgainIcon}
            onPress={close}
          />
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: scale(200), height: scale(200) },
  texts: { gap: scale(8), marginVertical: scale(24) },
  line: { textAlign: 'center' },
});
