/*
 * Draws the welcome screen as one scrolling column: the slides, then a button that runs openSims
 * and one for the login. The slides fetch their own data, so this component holds no state and
 * merely ties presses to navigation.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { ButtonStyleEnum } from 'tavro_library';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { ALL_EDGES, SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { openSims } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { OnboardingSlides } from './OnboardingSlides';
import { useOpenLogin } from './useOpenLogin';

/** The greeting of the first generation. */
export function Onboarding() {
  const { t } = useTranslation();
  const openLogin = useOpenLogin();
  return (
    <SafeArea insets={ALL_EDGES}>
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <OnboardingSlides />
        <Button title={t('common.actions.getASIM')} onPress={openSims} />
        <Button
          title={t('common.actions.login')}
          themeVariants={{ light: ButtonStyleEnum.Secondary, dark: ButtonStyleEnum.Tertiary }}
          onPress={openLogin}
        />
      </ScrollView>
    </SafeArea>
  );
}

/**
 * On a tall screen flexGrow stretches the content and flex-end sets it at the bottom; higher
 * content simply scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end' },
});
