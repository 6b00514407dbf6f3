/*
 * Fetches the onboarding slides in one language, prepares their pictures and hands them to a
 * screen with the state of the load. The request goes through `loadSlides`, which maps each slide
 * before `useSelectionLoad` holds the list.
 */
import { type ContentPicture, ImageParser } from '../helpers/contentPictures';
import { isListOf } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { requireAnswer } from '../requests/requireAnswer';
import { httpGet } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery } from '../requests/urlEncoding';
import { useSelectionLoad } from '../useSelectionLoad';

export interface OnboardingSlide {
  title?: string;
  description?: string;
  fileAsset?: ContentPicture;
}

/**
 * The rule leaves out entries that aren't records and accepts an empty list, but doesn't check the
 * fields of a slide.
 */
const fetchOnboarding = (language: string) =>
  httpGet<OnboardingSlide[]>(
    buildServiceUrl({
      journey: ApiJourneyEnum.DeliveryContent,
      path: 'content/onboarding',
      query: buildQuery({ lang: language }),
    }),
    { answer: isListOf() },
  );

const mapSlide = ({ fileAsset, ...texts }: OnboardingSlide): OnboardingSlide => ({
  ...texts,
  ...(fileAsset && { fileAsset: ImageParser.parseRenditionImages(fileAsset) }),
});

async function loadSlides(language: string) {
  const slides = await requireAnswer(fetchOnboarding(language));
  return slides.map(mapSlide);
}

/**
 * One shared array keeps the same identity over renders, so effects that depend on the slides
 * don't run again for nothing.
 */
const NO_SLIDES: OnboardingSlide[] = [];

/** The slides that greet new users. Another language shows after the next reload. */
export function useOnboardingLogic({ language }: { language: string }) {
  const { result, isLoading, hasFailed, reload } = useSelectionLoad('slides', () =>
    loadSlides(language),
  );
  return {
    isLoading,
    hasError: hasFailed,
    onboarding: (!hasFailed && result) || NO_SLIDES,
    // Does nothing during a load, so a second press sends no second request.
    reloadOnboarding: () => {
      if (!isLoading) reload();
    },
  };
}
