/*
 * Shows the form for a phone number, or a failure in its place, while the code entry passed as
 * children is rendered in both cases. The caller holds the number: an edit goes through change to
 * setPhoneNumber and comes back as a prop, from which validity and the state of the button are
 * worked out on each render. finishLogin and the caller's failure are merged into one, which
 * decides both what is shown and what the hardware back button does.
 */
import { useRef, useState, type ReactNode } from 'react';
import {
  Image,
  Keyboard,
  ScrollView,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type LayoutChangeEvent,
} from 'react-native';
import { isValidMobileNumber, mobileNumberDigits } from 'tavro_library';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { PhoneNumberInput } from '../../../components/UI/Controls/PhoneNumberInput/PhoneNumberInput';
import {
  joinPhoneNumber,
  type PhoneNumberValue,
} from '../../../components/UI/Controls/PhoneNumberInput/phoneNumbers';
import { HeaderButton, HeaderButtonEnum } from '../../../components/UI/Header/HeaderButton';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { ALL_EDGES, SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { TermsOfServiceText } from '../../../components/UI-V2/TermsOfServiceText/TermsOfServiceText';
import { useBackButton } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { OtpCreateError, type LoginFailure } from './OtpCreateError';
import { useLoginNavigation } from './useLoginNavigation';

interface LoginPageProps {
  logo: ImageSourcePropType;
  hasDisclaimer: boolean;
  /** Takes Saudi mobile numbers only. */
  isSaudiOnly: boolean;
  phoneNumber: PhoneNumberValue;
  setPhoneNumber: (phoneNumber: PhoneNumberValue) => void;
  onContinue: () => void;
  /** Takes the place of the page. */
  failure?: LoginFailure | undefined;
  /** Set after a right code whose session couldn't be made: makes it, without another code. */
  finishLogin?: (() => unknown) | undefined;
  /** Back to an empty number. */
  onStartAgain: () => void;
  /** The code entry. */
  children: ReactNode;
}

/** The page of both logins: the number to sign in with. */
export function LoginPage({
  logo,
  hasDisclaimer,
  isSaudiOnly,
  phoneNumber,
  setPhoneNumber,
  onContinue,
  failure: failureOfCode,
  finishLogin,
  onStartAgain,
  children,
}: LoginPageProps) {
  const { t } = useTranslation();
  // finishLogin wins over the caller's failure, so a session that can still be made is offered
  // before anything that asks for another code.
  const failure = finishLogin
    ? {
        subtitle: t('login.errors.session.subtitle'),
        message: t('error.card.label'),
        onTryAgain: finishLogin,
      }
    : failureOfCode;
  const page = useRef<ScrollView>(null);
  // Height of the scroll view at its last layout. A ref is enough, as nothing is drawn from it,
  // and starting at 0 means that the first layout doesn't scroll.
  const room = useRef(0);
  const [isCountryListOpen, setIsCountryListOpen] = useState(false);
  const { leave } = useLoginNavigation();
  // Has to stay above the early return for a failure, as hooks must run in the same order on each
  // render. With a failure, back returns to an empty number; without one, it leaves the login.
  useBackButton(failure ? onStartAgain : leave);

  /** Keeps the button that goes on in view when the keyboard takes some of the room. */
  const followRoom = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A drop from 700 to 400 scrolls to the end, while growing back to 700 only records the new
    // height.
    if (layout.height < room.current) page.current?.scrollToEnd();
    room.current = layout.height;
  };

  const msisdn = joinPhoneNumber(phoneNumber);
  const isValid = isValidMobileNumber(msisdn, isSaudiOnly);
  // The input is told about isValid alone, whereas the button also waits for the minimum length,
  // so a number can pass for the input and still be too short to go on.
  const isComplete = isValid && msisdn.length >= mobileNumberDigits.minimum(isSaudiOnly);

  const change = (changed: PhoneNumberValue) => {
    setPhoneNumber(changed);
    const next = joinPhoneNumber(changed);
    // Numbers of other countries may still go on.
    const isWhole =
      next.length >= mobileNumberDigits.minimum(true) && isValidMobileNumber(next, true);
    // msisdn still holds the number from before this change, so the keyboard closes only when the
    // number has grown. Deleting from 13 characters down to 12 leaves it open for more editing.
    if (next.length > msisdn.length && isWhole) Keyboard.dismiss();
  };

  // The children come first in the fragment here as well as in the normal page, so React keeps the
  // code entry mounted when one replaces the other.
  if (failure)
    return (
      <>
        {children}
        <OtpCreateError {...failure} onClose={onStartAgain} />
      </>
    );

  return (
    <>
      {children}
      <KeyboardAvoidingView>
        <SafeArea insets={ALL_EDGES}>
          <HeaderButton type={HeaderButtonEnum.Back} action={leave} />
          <ScrollView
            ref={page}
            onLayout={followRoom}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.content}
          >
            <Image source={logo} resizeMode="contain" style={styles.logo} />
            <Typography type={TypographyType.H1Money} bold role="heading" aria-level={1}>
              {t('login.welcome')}
            </Typography>
            <Typography type={TypographyType.H6}>{t('login.subTitle')}</Typography>
            <PhoneNumberInput
              phoneNumber={phoneNumber.number}
              completePhoneNumber={msisdn}
              setPhoneNumber={change}
              isValidNumber={isValid}
              isAutoCompleteOpen={isCountryListOpen}
              setAutoCompleteOpen={setIsCountryListOpen}
            />
            <View style={styles.foot}>
              {hasDisclaimer && <TermsOfServiceText i18nKey="login.disclaimer" />}
              <Button
                title={t('login.validatePhoneNumber.placeholder')}
                disabled={!isComplete}
                onPress={() => {
                  // With keyboardShouldPersistTaps set to "handled", a tap on the button doesn't
                  // close the keyboard by itself.
                  Keyboard.dismiss();
                  onContinue();
                }}
              />
            </View>
          </ScrollView>
        </SafeArea>
      </KeyboardAvoidingView>
    </>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end', gap: scale(8) },
  logo: { width: scale(164), height: scale(132), marginBottom: scale(24) },
  foot: { alignSelf: 'stretch', gap: scale(8), marginTop: scale(40), paddingHorizontal: scale(20) },
});
