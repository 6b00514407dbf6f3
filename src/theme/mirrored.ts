import { type ViewStyle } from 'react-native';
import { isRightToLeft } from '../platform/direction';

/** For pictures that point along the line, which are drawn for lines that run to the right. */
export const mirrored: Pick<ViewStyle, 'transform'> = {
  transform: [{ scaleX: isRightToLeft() ? -1 : 1 }],
};
