import { ImageParser } from 'tavro_library';
import { scale } from '../../../theme';
import { TintedPicture } from '../TintedPicture/TintedPicture';

/** The picture of a class of numbers, from the content server. */
export const CategoryPicture = ({
  path,
  color = 'black',
}: {
  path: string;
  color?: string | undefined;
}) => (
  <TintedPicture
    source={{ uri: ImageParser.parseRenditionImage(path), width: SIZE, height: SIZE }}
    tintColor={color}
    style={{ width: SIZE, height: SIZE }}
  />
);

const SIZE = scale(16);
