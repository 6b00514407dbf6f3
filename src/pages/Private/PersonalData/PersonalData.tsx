/*
 * Draws the page of personal data: a scrolling form above a dock with the continue button. The
 * values live in useLiveForm, which PersonalDataForm changes and useCheckoutPersonalData reads on
 * each render, so a submit works on what is on screen. That hook also supplies the nationality
 * options and an error state that replaces the whole page. The button is enabled by form.isValid
 * alone.
 */
import { useEffect, useEffectEvent } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import {
  ButtonSize,
  ButtonType,
  useCheckoutManagerContext,
  useCheckoutPersonalData,
  type getPersonalDataValidationSchema,
  type PersonalDataForm as Values,
  type PersonalDataFormSection,
} from 'tavro_library';
import { useLiveForm } from '../../../components/Forms/useLiveForm';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { GenericErrorModal } from '../../../components/UI-V2/GenericError/GenericError';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { Metrics, scale, useTheme } from '../../../theme';
import { PersonalDataForm } from './PersonalDataForm';
import { usePersonalDataFeedback } from './usePersonalDataFeedback';

interface PersonalDataProps {
  /** Read once. */
  initialValues: Values;
  /**
   * The schema for the eSIM swap is passed here as well, so it has to fit this type too.
   */
  validationSchema: ReturnType<typeof getPersonalDataValidationSchema>;
  fieldsHelper: readonly PersonalDataFormSection[];
  isEsimSwap: boolean;
  isSaudiNational: boolean;
}

/** The page with the buyer's data in the second checkout. */
export function PersonalData({
  initialValues,
  validationSchema,
  fieldsHelper,
  isEsimSwap,
  isSaudiNational,
}: PersonalDataProps) {
  const { t } = useTranslation();
  const { container } = useTheme().theme.V2.background;
  const { goBack } = useCheckoutManagerContext();
  // Lives here and not in PersonalDataForm, because the button and the submit need the same
  // values. A caller that wants other initial values has to mount the page anew, as
  // PersonalDataWrapper does with its key.
  const form = useLiveForm(validationSchema, initialValues);
  // A field that is left empty has to say so, though nobody has changed it.
  const judge = useEffectEvent(() => form.changeAll({}));
  // Runs after the first render of a mount. The effect event lets it call the current form without
  // naming it as a dependency; with form in the list, a judgement that changes the form could set
  // off the next one.
  useEffect(() => judge(), []);
  const unit = useCheckoutPersonalData({
    ...usePersonalDataFeedback(),
    formValues: form.values,
    isEsimSwap,
    isSaudiNational,
  });

  // Stands after all the hooks, since their number may not differ between renders. The component
  // stays mounted while the error is shown, so the form's values are still there when the page
  // returns.
  if (unit.hasError) return <GenericErrorModal onTryAgain={unit.tryAgain} onBack={goBack} />;

  // One colour for the dock and for the inset below it, so that they look like one surface. For an
  // eSIM swap it is undefined, and neither gets a background from here.
  const dockColour = isEsimSwap ? undefined : container.primary;
  return (
    <InsetsContainer insetsBackgroundColors={{ bottom: dockColour }}>
      <TopNavigation title={t('checkout.v2.headerBar.title.personalData')} onBackPress={goBack} />
      <KeyboardAvoidingView>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          <TypographyV2 type={TypographyTypeV2.H3} role="heading">
            {t('checkout.v2.steps.personalData.title')}
          </TypographyV2>
          <PersonalDataForm
            form={form}
            fieldsHelper={fieldsHelper}
            dropdownOptions={unit.dropdownOptions}
            isSaudiNational={isSaudiNational}
          />
        </ScrollView>
        <View style={[styles.dock, { backgroundColor: dockColour }]}>
          <ButtonV2
            title={t('checkout.v2.buttons.continue')}
            size={ButtonSize.Large}
            buttonType={ButtonType.Primary}
            fullWidth
            disabled={!form.isValid}
            onPress={() => {
              // The dock lies outside the ScrollView, so a press on its button doesn't put the
              // keyboard away by itself.
              Keyboard.dismiss();
              // The promise is dropped; a failure reaches this page through unit.hasError.
              void unit.onSubmitForm();
            }}
          />
        </View>
      </KeyboardAvoidingView>
    </InsetsContainer>
  );
}

/**
 * Five percent of the screen's width, such as 20 for a width of 400. It is computed once, when the
 * module loads, and keeps the form and the dock on the same margins.
 */
const SIDES = Metrics.screen.width * 0.05;

const styles = StyleSheet.create({
  content: { gap: scale(24), paddingHorizontal: SIDES, paddingVertical: scale(16) },
  dock: { paddingHorizontal: SIDES, paddingVertical: scale(16) },
});
