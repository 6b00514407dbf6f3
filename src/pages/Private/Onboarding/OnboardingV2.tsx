/*
 * Draws the welcome screen in three bands: small buttons for SIM activation and the language on
 * top, the slides in the middle, login and new SIM at the bottom. The slides load their own
 * content, and the login handler comes from a hook it shares with the other greeting. What this
 * component works out itself is the language to offer, which it derives from i18n on each render,
 * so the button turns round once the language has changed.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { ButtonSize, ButtonType, LanguageEnum } from 'tavro_library';
import { FilledLockOpen, IconSetWorld } from '../../../assets';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { useLanguageChange } from '../../../components/useLanguageChange';
import { AppStackScreensEnum, navigate, openSims } from '../../../navigation';
import { inLanguage, useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { OnboardingSlides } from './OnboardingSlides';
import { useOpenLogin } from './useOpenLogin';

/** The greeting of the second generation, which also offers the other language and a SIM's activation. */
export function OnboardingV2() {
  const { t, i18n } = useTranslation();
  const openLogin = useOpenLogin();
  const changeLanguage = useLanguageChange();
  // A switch between two: AR offers EN, while EN, or whatever else i18n reports, offers AR.
  const otherLanguage = i18n.language === LanguageEnum.AR ? LanguageEnum.EN : LanguageEnum.AR;

  return (
    <InsetsContainer>
      <View style={styles.top}>
        <ButtonV2
          title={t('simSelfActivation.title')}
          leftIcon={FilledLockOpen}
          buttonType={ButtonType.Ghost}
          size={ButtonSize.Small}
          onPress={() => navigate(AppStackScreensEnum.SIM_SELF_ACTIVATION)}
        />
        <ButtonV2
          title={t('languageChanger.language')}
          leftIcon={IconSetWorld}
          buttonType={ButtonType.Ghost}
          size={ButtonSize.Small}
          onPress={() => void changeLanguage(otherLanguage)}
          {...inLanguage(otherLanguage)}
        />
      </View>
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <OnboardingSlides />
      </ScrollView>
      <View style={styles.buttons}>
        <ButtonV2
          title={t('onboarding.v2.button.login')}
          buttonType={ButtonType.Secondary}
          size={ButtonSize.Large}
          onPress={openLogin}
        />
        <ButtonV2
          title={t('onboarding.v2.button.getNewSim')}
          size={ButtonSize.Large}
          onPress={openSims}
        />
      </View>
    </InsetsContainer>
  );
}

/**
 * Just the middle band is a ScrollView; the top and the buttons are its siblings, so they stay in
 * reach when large texts make the slides scroll.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', justifyContent: 'space-between', padding: scale(8) },
  content: { flexGrow: 1, justifyContent: 'center' },
  buttons: { paddingHorizontal: scale(16), paddingBottom: scale(16) },
});
