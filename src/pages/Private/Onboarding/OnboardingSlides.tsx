import { StyleSheet, View } from 'react-native';
import { useOnboardingLogic, type LanguageEnum } from 'tavro_library';
import { Carousel } from '../../../components/UI/Carousel/Carousel';
import { Stepper } from '../../../components/UI/Stepper/Stepper';
import { Loader } from '../../../components/UI-V2/Loader/Loader';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { CarouselItem } from './CarouselItem';
import { getDefaultOnboarding } from './defaultSlides';

/** What the app offers, as the server tells it; both generations show the same. */
export function OnboardingSlides() {
  const { t, i18n } = useTranslation();
  const { isLoading, hasError, onboarding } = useOnboardingLogic({
    language: i18n.language as LanguageEnum,
  });
  const slides = hasError || onboarding.length === 0 ? getDefaultOnboarding(t) : onboarding;

  return (
    <View style={styles.room}>
      {isLoading ? (
        <Loader style={styles.loader} />
      ) : (
        <Carousel
          label={t('accessibility.onboarding')}
          data={slides}
          CarouselItem={CarouselItem}
          Pagination={Stepper}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // As high as the slides with their dots, so that nothing moves when they arrive.
  room: {
    alignSelf: 'stretch',
    justifyContent: 'center',
    minHeight: scale(430),
    paddingBottom: scale(16),
  },
  loader: { alignSelf: 'center' },
});
