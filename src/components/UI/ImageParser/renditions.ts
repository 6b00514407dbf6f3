import { Dimensions, PixelRatio } from 'react-native';
import { AssetRenditionEnum, type PictureRendition } from 'tavro_library';

const physicalWidth = Dimensions.get('window').width * PixelRatio.get();

/** The width of the screen in physical pixels, as it was at the start. */
export const getWidthByRatio = (): number => physicalWidth;

/** The widest screen that each class serves. The content server's originals lie between two thumbnails. */
const widestScreens = [
  [480, AssetRenditionEnum.THUMBNAIL_SMALL],
  [768, AssetRenditionEnum.THUMBNAIL_MEDIUM],
  [1080, AssetRenditionEnum.ORIGINAL],
  [1440, AssetRenditionEnum.THUMBNAIL_BIG],
  [Infinity, AssetRenditionEnum.WEB],
] as const;

export const getTypeByWidth = (width: number): AssetRenditionEnum =>
  widestScreens.find(([widest]) => width <= widest)?.[1] ?? AssetRenditionEnum.ORIGINAL;

/** The rendition made for this screen. A neighbouring class doesn't stand in for a missing one. */
export function getSource(renditions: readonly PictureRendition[]): PictureRendition | undefined {
  const type = getTypeByWidth(getWidthByRatio());
  return renditions.find(({ rendition }) => rendition === type);
}
