/*
 * Takes a SIM serial number, has it checked, and then gives way to the plan selection. The typed
 * text and the "left the field" flag live here, while useSimSelfActivation owns the current step,
 * the outcome of the check and the open state of both modals. Typing resets the earlier outcome,
 * the continue button sends the number to the hook, and the hook's step decides when
 * PackageSelection takes over. This component stays mounted during that step, so the typed number
 * is still there on the way back.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Image, Keyboard, ScrollView, View } from 'react-native';
import {
  ButtonSize,
  ButtonType,
  simSelfActivationValidationSchema,
  useFeedbackOperations,
  useSimSelfActivation,
} from 'tavro_library';
import { CrossIconV2, FilledQuestion, SimActivationIllustration } from '../../../assets';
import { cleanPhoneNumber } from '../../../components/UI/Controls/PhoneNumberInput/phoneNumbers';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { ButtonDock } from '../../../components/UI-V2/ButtonDock/ButtonDock';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { TextField, TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { ConfirmSimActivationModal } from './ConfirmSimActivationModal';
import { FindSimNumberModal } from './FindSimNumberModal';
import { PackageSelection } from './PackageSelection';

/** Activates a SIM card that was bought in a shop: its serial number first, then its plan. */
export function SimSelfActivation() {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  const { goBack } = useNavigation();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const activation = useSimSelfActivation({
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  const [simSerialNumber, setSimSerialNumber] = useState('');
  // Holds back the format error until the user has finished: it is set on blur and cleared again
  // with each change of the text.
  const [hasLeftField, setHasLeftField] = useState(false);
  // Worked out anew on each render from the current text instead of being stored, so the button,
  // the success mark and the error can't lag behind the field. The synchronous check gives a
  // boolean and doesn't throw for an invalid number.
  const isValid = simSelfActivationValidationSchema.isValidSync({ simSerialNumber });

  // This return has to stay below the hooks above; placed before one of them, it would change the
  // number of hooks between renders, which React doesn't allow.
  if (activation.currentProcessStep === 'packageSelection')
    return <PackageSelection onBack={activation.handlePackageSelectionBack} />;

  // The order sets the priority: a refused SIM comes first, then a check that failed, and last the
  // format. A half-typed number gives undefined while the field has focus and the format error
  // once it is left, unless one of the first two applies.
  const getError = () => {
    if (activation.isSimRefused) return t('simSelfActivation.simSerialNumber.refused');
    if (activation.hasEligibilityError) return t('simSelfActivation.simSerialNumber.unchecked');
    return hasLeftField && !isValid ? t('simSelfActivation.simSerialNumber.error') : undefined;
  };
  // Both modals sit beside the page container, not inside it, and are mounted only while their
  // flag in the hook is true, so a closed one keeps no local state.
  return (
    <>
      <InsetsContainer>
        <TopNavigation
          title={t('simSelfActivation.headerBar')}
          iconSource={CrossIconV2}
          onBackPress={goBack}
        />
        <KeyboardAvoidingView>
          <ScrollView
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={drawn.content}
          >
            <View style={drawn.band}>
              <Image
                source={SimActivationIllustration}
                resizeMode="contain"
                style={drawn.picture}
              />
            </View>
            <TypographyV2 type={TypographyTypeV2.H3} role="heading" aria-level={2}>
              {t('simSelfActivation.title')}
            </TypographyV2>
            <TypographyV2 type={TypographyTypeV2.BodyL} style={drawn.description}>
              {t('simSelfActivation.description')}
            </TypographyV2>
            <TextField
              id="sim-serial-number"
              size={TextFieldSizeEnum.Large}
              title={t('simSelfActivation.simSerialNumber.title')}
              placeholder={t('simSelfActivation.simSerialNumber.placeholder')}
              value={simSerialNumber}
              onChangeText={(text) => {
                // Typing again means the user is still correcting, so the format error is hidden
                // until the next blur.
                setHasLeftField(false);
                // The last outcome belongs to the previous text. Without this reset, a refusal
                // would go on showing above a number that was never checked.
                activation.resetEligibilityCheckStatus();
                // The cleaned text is what gets stored, so the field shows it and the schema
                // checks it, not the raw input.
                setSimSerialNumber(cleanPhoneNumber(text));
              }}
              onBlur={() => setHasLeftField(true)}
              success={isValid}
              error={getError()}
            />
            <ButtonV2
              title={t('simSelfActivation.whereToFindSIMNumber.button')}
              buttonType={ButtonType.Ghost}
              leftIcon={FilledQuestion}
              onPress={() => activation.setIsFindSimModalOpen(true)}
              style={drawn.help}
            />
          </ScrollView>
          <ButtonDock
            orientation="vertical"
            buttonsList={[
              {
                title: t('simSelfActivation.continueButton'),
                size: ButtonSize.Large,
                disabled: !isValid,
                onPress: () => {
                  // Puts the keyboard away before the check starts, so that it doesn't cover the
                  // modal or page that may follow.
                  Keyboard.dismiss();
                  // The promise is dropped on purpose: its outcome comes back through the hook's
                  // state, which getError and the step check above read on the next render.
                  void activation.validateSimSelfActivation(simSerialNumber.trim());
                },
              },
            ]}
          />
        </KeyboardAvoidingView>
      </InsetsContainer>
      {activation.isFindSimModalOpen && (
        <FindSimNumberModal handleClose={() => activation.setIsFindSimModalOpen(false)} />
      )}
      {activation.isConfirmSimActivationModalOpen && (
        <ConfirmSimActivationModal
          handleClose={activation.handleConfirmSimActivationModalClose}
          onContinue={activation.handleConfirmSimActivationModalContinue}
        />
      )}
    </>
  );
}

/**
 * A function of the theme, unlike a plain StyleSheet, because the description takes its colour
 * from it; useStyles resolves it inside the component.
 */
const styles = createStyles(({ V2: { text } }) => ({
  content: { flexGrow: 1, gap: scale(12), paddingHorizontal: '5%', paddingBottom: scale(16) },
  band: { alignItems: 'center', justifyContent: 'center', height: scale(175) },
  picture: { width: scale(128), height: scale(128) },
  description: { marginBottom: scale(8), color: text.secondary },
  help: { alignSelf: 'flex-start', paddingHorizontal: 0 },
}));
