/*
 * Draws a greeting page with a title, a subtitle and a button that switches the language. It keeps
 * no state of its own: the current language comes from the translation hook, and a press hands the
 * other one to changeLanguage without waiting for it to finish.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { LanguageEnum } from 'tavro_library';
import { changeLanguage, useTranslation } from '../texts';

export function Welcome() {
  const { t, i18n } = useTranslation();
  // An exact match with AR offers EN; whatever else the language is, AR is offered.
  const other = i18n.language === LanguageEnum.AR ? LanguageEnum.EN : LanguageEnum.AR;

  return (
    <View style={styles.page}>
      <Text accessibilityRole="header" style={styles.title}>
        {t('welcome.title')}
      </Text>
      <Text style={styles.subtitle}>{t('welcome.subtitle')}</Text>
      <Pressable
        accessibilityRole="button"
        onPress={() => void changeLanguage(other)}
        style={styles.language}
      >
        <Text style={styles.languageName}>{t('welcome.language')}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: 24, backgroundColor: '#fff' },
  title: { fontSize: 40, fontWeight: 'bold', color: '#FF6117', textAlign: 'auto' },
  subtitle: { marginTop: 8, fontSize: 18, color: '#474C55' },
  language: { marginTop: 32, minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
  languageName: { fontSize: 16, color: '#00797F' },
});
