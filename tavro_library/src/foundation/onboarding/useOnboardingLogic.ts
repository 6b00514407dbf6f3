import { useEffect, useState } from 'react';
import type { LanguageEnum } from '../configuration/clientValues';
import { type ContentPicture, ImageParser } from '../helpers/contentPictures';
import { useNewest } from '../newest';
import { unwrapResponse } from '../requests/apiResponse';
import { ApiJourneyEnum } from '../requests/journeys';
import { RequestStatusEnum } from '../requests/requestValues';
import { httpGet } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery } from '../requests/urlEncoding';

export interface OnboardingSlide {
  title?: string;
  description?: string;
  fileAsset?: ContentPicture;
}

const fetchOnboarding = (language: LanguageEnum) =>
  httpGet<OnboardingSlide[] | undefined>(
    buildServiceUrl({
      journey: ApiJourneyEnum.DeliveryContent,
      path: 'content/onboarding',
      query: buildQuery({ lang: language }),
    }),
  );

const mapSlide = ({ fileAsset, ...texts }: OnboardingSlide): OnboardingSlide => ({
  ...texts,
  ...(fileAsset && { fileAsset: ImageParser.parseRenditionImages(fileAsset) }),
});

/** The slides that greet new users. Another language shows after the next reload. */
export function useOnboardingLogic({ language }: { language: LanguageEnum }) {
  const [status, setStatus] = useState(RequestStatusEnum.InProgress);
  const [onboarding, setOnboarding] = useState<OnboardingSlide[]>([]);
  const [request, setRequest] = useState({ language });
  const startLoad = useNewest();
  const isLoading = status === RequestStatusEnum.InProgress;

  useEffect(() => {
    const isNewest = startLoad();
    const load = async () => {
      const { data } = await unwrapResponse(fetchOnboarding(request.language));
      if (!isNewest()) return;
      setStatus(data ? RequestStatusEnum.Success : RequestStatusEnum.Error);
      setOnboarding((data ?? []).map(mapSlide));
    };
    void load();
  }, [request, startLoad]);

  return {
    isLoading,
    hasError: status === RequestStatusEnum.Error,
    onboarding,
    reloadOnboarding: () => {
      if (isLoading) return;
      setStatus(RequestStatusEnum.InProgress);
      setRequest({ language });
    },
  };
}
