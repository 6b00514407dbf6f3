import type { ContentPicture } from '../helpers/contentPictures';
import { isListOf, isOptional, isRecord } from '../requests/answers';
import { httpGet } from '../requests/sendRequest';
import { buildServiceUrl, ExternalServiceEnum } from '../requests/serviceUrl';
import { encodeSegment } from '../requests/urlEncoding';

/** What the pages of the loyalty programme show. */
export interface MirelJoinContent {
  loyaltyItems?: { description?: string; image?: ContentPicture }[];
  bannerCarouselItems?: { url?: string; image?: ContentPicture }[];
}

export const fetchMirelContent = ({ language }: { language: string }) =>
  httpGet<MirelJoinContent>(
    buildServiceUrl({
      externalService: ExternalServiceEnum.Aem,
      path: `content/tavro/${encodeSegment(language)}/loyalty/jcr:content/root/responsivegrid/loyalty.model.json`,
    }),
    {
      answer: isRecord({
        loyaltyItems: isOptional(isListOf()),
        bannerCarouselItems: isOptional(isListOf()),
      }),
    },
  );
