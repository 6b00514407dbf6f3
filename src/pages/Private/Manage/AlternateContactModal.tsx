/*
 * Covers the screen with a form that confirms the end of a line and takes a contact number, which
 * may be left empty. The number is kept in local state, joined and checked on each render, and
 * handed to confirmationCallback only when the button is pressed. The header button and the cancel
 * button both call resetContactInformation, so the caller decides when the form goes away.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  ButtonStyleEnum,
  formatPhoneNumber,
  isValidMobileNumber,
  useFeatureTogglesContext,
  type useManageAccountLogic,
} from 'tavro_library';
import { Overlay } from '../../../components/overlay/Overlay';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { PhoneNumberInput } from '../../../components/UI/Controls/PhoneNumberInput/PhoneNumberInput';
import {
  joinPhoneNumber,
  NO_NUMBER,
} from '../../../components/UI/Controls/PhoneNumberInput/phoneNumbers';
import { HeaderButton, HeaderButtonEnum } from '../../../components/UI/Header/HeaderButton';
import { HeaderTitle } from '../../../components/UI/Header/HeaderTitle';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { ALL_EDGES, SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { Spinner } from '../../../components/UI/Spinner/Spinner';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';

interface AlternateContactModalProps {
  /** The line that ends. */
  terminatedMsisdn: string;
  /**
   * Taken from the hook's return type, so a change to the hook shows up here as a type error.
   */
  alternateContactInformation: ReturnType<
    typeof useManageAccountLogic
  >['alternateContactInformation'];
  /**
   * Lays a spinner over the form while the caller is busy; the form stays mounted, so the typed
   * number is kept.
   */
  isLoading: boolean;
}

/** The last question before a line ends: where its user can still be reached. */
export function AlternateContactModal({
  terminatedMsisdn,
  alternateContactInformation: { isOnlyLine, confirmationCallback, resetContactInformation },
  isLoading,
}: AlternateContactModalProps) {
  const { t } = useTranslation();
  // The same toggle decides for the contact number whether only Saudi mobile numbers pass.
  const { enableSaudiNumbersRestriction } = useFeatureTogglesContext();
  const { modalBackground } = useTheme().theme.modal;
  const [phoneNumber, setPhoneNumber] = useState(NO_NUMBER);
  const [isCountryListOpen, setIsCountryListOpen] = useState(false);

  // One joined value serves the check, the input and the callback, so what is confirmed is exactly
  // what was checked. An empty value leaves the button enabled and is passed on as an empty
  // string; a half-typed number disables it.
  const completeNumber = joinPhoneNumber(phoneNumber);
  // An exact comparison of strings, so terminatedMsisdn has to be in the form that joinPhoneNumber
  // yields, or the line that ends would pass as its own contact.
  const isEnding = completeNumber === terminatedMsisdn;
  // The ending line is ruled out first, even though it may be a proper mobile number. If
  // 966512345678 ends and is typed in again, isValid is false, the input shows the message about
  // the same line, and the button is disabled.
  const isValid = !isEnding && isValidMobileNumber(completeNumber, enableSaudiNumbersRestriction);
  return (
    <Overlay placement="fill" label={t('manage.account.removeNumber.title')}>
      <SafeArea insets={ALL_EDGES} color={modalBackground}>
        <KeyboardAvoidingView>
          <HeaderButton type={HeaderButtonEnum.Back} action={resetContactInformation} />
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
            <HeaderTitle
              title={t('manage.account.removeNumber.title')}
              subtitle={t('manage.account.removeNumber.subtitle')}
            />
            <Typography type={TypographyType.P1} align="left" style={styles.text}>
              {t('manage.account.removeNumber.confirmDeletion', {
                deletedNumber: formatPhoneNumber(terminatedMsisdn, false),
                context: isOnlyLine ? 'onlyLine' : undefined,
              })}
            </Typography>
            <Typography type={TypographyType.P1} align="left" style={styles.text}>
              {t('manage.account.removeNumber.confirmDeletion.alternate')}
            </Typography>
            <PhoneNumberInput
              phoneNumber={phoneNumber.number}
              completePhoneNumber={completeNumber}
              setPhoneNumber={setPhoneNumber}
              isValidNumber={isValid}
              errorMessage={isEnding ? t('manage.account.contactNumber.error.sameLine') : undefined}
              isAutoCompleteOpen={isCountryListOpen}
              setAutoCompleteOpen={setIsCountryListOpen}
            />
            <View style={styles.foot}>
              <Button
                title={t('manage.account.removeNumber.confirmDeletion.button')}
                disabled={completeNumber !== '' && !isValid}
                onPress={() => confirmationCallback?.(completeNumber)}
              />
              <Button
                title={t('manage.account.removeNumber.confirmDeletion.cancel')}
                variant={ButtonStyleEnum.Tertiary}
                onPress={resetContactInformation}
              />
            </View>
          </ScrollView>
        </KeyboardAvoidingView>
        {isLoading && <Spinner />}
      </SafeArea>
    </Overlay>
  );
}

/**
 * The foot takes up the height left over in the content and sets its buttons at the bottom; when
 * the content is taller than the screen, they scroll with it.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: scale(10) },
  text: { marginHorizontal: scale(20), marginBottom: scale(20) },
  foot: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    alignItems: 'center',
    paddingVertical: scale(20),
  },
});
