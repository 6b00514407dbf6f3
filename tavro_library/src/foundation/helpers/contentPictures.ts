import { getConfigs } from '../configuration/configs';
import { isListOf, isRecord } from '../requests/answers';
import { ResponseStatusEnum } from '../requests/apiResponse';
import { httpGet } from '../requests/sendRequest';
import type { AssetRenditionEnum } from '../values/catalogue';

export interface PictureRendition {
  /** On the content server; a full address once parsed. */
  path: string;
  rendition?: `${AssetRenditionEnum}`;
}

export interface ContentPicture {
  renditions?: PictureRendition[];
}

const getContentHost = () => getConfigs().services?.hostname ?? '';

const parseRenditionImage = (path: string) => getContentHost() + path;

/** Tokens and client keys go to the content server, not to wherever a picture may lie. */
function isOnContentServer(address: string) {
  const host = getContentHost();
  return host !== '' && address.startsWith(`${host}/`);
}

/** Addresses of the content server's pictures. */
export const ImageParser = {
  /**
   * The same picture with full addresses. The one given stays as it is: answers are read more than
   * once, and a second pass would put the host in front twice.
   */
  parseRenditionImages: <Picture extends ContentPicture>(picture: Picture) => ({
    ...picture,
    renditions: (picture.renditions ?? []).map((rendition) => ({
      ...rendition,
      path: parseRenditionImage(rendition.path),
    })),
  }),

  parseRenditionImage,

  /** The animation document that stands in a picture's place; nothing when it can't be had. */
  async fetchImageJSON(renditions: PictureRendition[]) {
    const address = renditions[0]?.path;
    if (!address) return undefined;
    const response = await httpGet<object>(address, {
      external: !isOnContentServer(address),
      answer: isRecord({ layers: isListOf() }),
    });
    return response.status === ResponseStatusEnum.SUCCESS ? response.data : undefined;
  },
};
