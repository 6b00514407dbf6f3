/*
 * Draws a form with a masked field for a four-character passcode, below the phone number handed
 * over as a route parameter. The passcode lives in local state, and its length alone decides
 * whether the last button is enabled. The header button returns to the screen before.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Image, ScrollView, StyleSheet } from 'react-native';
import { ButtonStyleEnum } from 'tavro_library';
import { Logo } from '../../../assets';
import { CodeFieldStyled } from '../../../components/UI/CodeField/CodeField';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { HeaderButton, HeaderButtonEnum } from '../../../components/UI/Header/HeaderButton';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { ALL_EDGES, SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useScreenParams } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

/**
 * Sets both the number of cells and the length that enables the last button, so the two can't
 * drift apart.
 */
const LENGTH = 4;

/** Takes a passcode in place of a code. The back end has no sign-in by passcode, so it leads nowhere yet. */
export function LoginPasscode() {
  const { t } = useTranslation();
  // Whoever opens the screen has to pass this number; it is shown as it comes, without formatting.
  const { phoneNumber } = useScreenParams<'LoginPasscode'>();
  const { goBack } = useNavigation();
  // Held as text, so leading zeros count: "0012" has length 4 and enables the last button, while
  // "001" doesn't.
  const [passcode, setPasscode] = useState('');
  return (
    <KeyboardAvoidingView>
      <SafeArea insets={ALL_EDGES}>
        <HeaderButton type={HeaderButtonEnum.Back} action={goBack} />
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <Image source={Logo} resizeMode="contain" style={styles.logo} />
          <Typography type={TypographyType.H3} bold role="heading" aria-level={1}>
            {t('login.passcode.title')}
          </Typography>
          <Typography type={TypographyType.P1}>{t('login.passcode.label')}</Typography>
          <Typography type={TypographyType.P1} bold>
            {phoneNumber}
          </Typography>
          <CodeFieldStyled
            value={passcode}
            onChange={setPasscode}
            cellCount={LENGTH}
            passwordType
          />
          <Button title={t('login.passcode.recover')} variant={ButtonStyleEnum.Tertiary} />
          <Button title={t('login.subTitle')} disabled={passcode.length < LENGTH} />
        </ScrollView>
      </SafeArea>
    </KeyboardAvoidingView>
  );
}

/**
 * flexGrow makes short content fill the screen, so that flex-end can push it to the bottom; longer
 * content still scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end', gap: scale(16) },
  logo: { width: scale(169), height: scale(56) },
});
