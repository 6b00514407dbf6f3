/*
 * Shows the end of a registration: a congratulation, a card with the number of subscriptions, and
 * one button into the app. The texts and the card depend on the screen's params, while the button
 * depends on the session. A session that already counts as registered opens the app at once; any
 * other refreshes the token first, and openApp then runs as that refresh's onFinish.
 */
import { Trans } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import {
  formatPhoneNumber,
  isUserRegistered,
  RegisterTypeEnum,
  useFeedbackOperations,
  useRefreshToken,
  useSession,
} from 'tavro_library';
import { SuccessPageFrame } from '../../../components/SuccessPageFrame/SuccessPageFrame';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { SuccessCard } from '../../../components/UI/RegistrationCards/SuccessCard';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useScreenParams } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';
import { openApp } from './openApp';

/** Tells that the line is registered, and opens the app for it. */
export function RegisterSuccess() {
  const { t } = useTranslation();
  const { title } = useTheme().theme.register;
  // The defaults cover params that were left out, so the formatter gets a string and the card a
  // number in every case.
  const {
    registrationType,
    registeredNumber = '',
    numberOfSubscriptions = 0,
  } = useScreenParams<'RegisterSuccess'>();
  const { SSOStatus } = useSession().session;
  const { showToastError } = useToast();
  const { showLoading, hideLoading } = useFeedbackOperations();
  // The loading overlay is tied to the refresh through its two callbacks, so pressing the button
  // needs no loading state in this component.
  const { refreshToken } = useRefreshToken({
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    onFinish: openApp,
    // Only warns and does not navigate, so the user stays on this page and can press the button
    // again.
    onUnchanged: () =>
      showToastError({ type: 'warning', description: t('registerSuccess.notReady') }),
  });
  // Decides both the sentence and the count: a new account gets a text without a phone number and
  // a card with 0, even if numberOfSubscriptions were 3; other types show the formatted number and
  // pass that 3 on.
  const isNewAccount = registrationType === RegisterTypeEnum.NEW_ACCOUNT;

  return (
    <SuccessPageFrame>
      <View style={styles.texts}>
        <Typography
          type={TypographyType.H2}
          weight="Regular"
          role="heading"
          aria-level={1}
          align="left"
          color={title}
        >
          {t('registerSuccess.congratulations')}
        </Typography>
        <Typography type={TypographyType.H5} align="left" color={title}>
          {isNewAccount ? (
            t('register.newAccount.registerSuccess.subText')
          ) : (
            <Trans
              i18nKey="register.registerSuccess.subText"
              values={{ number: formatPhoneNumber(registeredNumber, false) }}
              components={[<Typography key="number" type={TypographyType.H5} bold color={title} />]}
            />
          )}
        </Typography>
      </View>
      <SuccessCard numberOfSIMSAccount={isNewAccount ? 0 : numberOfSubscriptions} />
      <View style={styles.foot}>
        <Button
          title={t('registerSuccess.button')}
          onPress={() => (isUserRegistered(SSOStatus) ? openApp() : void refreshToken())}
          style={styles.button}
        />
      </View>
    </SuccessPageFrame>
  );
}

const styles = StyleSheet.create({
  texts: { gap: scale(10), marginBottom: scale(40) },
  foot: { flexGrow: 1, justifyContent: 'flex-end' },
  button: { width: '100%', marginHorizontal: 0 },
});
