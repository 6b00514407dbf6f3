/*
 * Draws a heart that can be pressed and is announced as a checkbox. It keeps no state: a press
 * only calls `onPress`, and the heart fills when the parent hands down a new `isFavorite`.
 */
import { Image, type StyleProp, type ViewStyle } from 'react-native';
import { FavouriteIcon, FilledFavoriteIcon } from '../../../../assets';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';

interface FavoriteButtonProps {
  /** What it marks. */
  title: string;
  isFavorite: boolean;
  /** In the design's units. */
  size?: number;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The heart of a product's card. */
export function FavoriteButton({
  title,
  isFavorite,
  size = 20,
  onPress,
  style,
}: FavoriteButtonProps) {
  const { t } = useTranslation();
  // Shared by the touchable and the image, so the size told to the one is the size drawn by the
  // other: by default `scale(20)` each way.
  const bounds = { width: scale(size), height: scale(size) };
  return (
    <Touchable
      label={t('accessibility.favorite', { title })}
      role="checkbox"
      aria-checked={isFavorite}
      drawnSize={bounds}
      onPress={onPress}
      style={style}
    >
      <Image
        source={isFavorite ? FilledFavoriteIcon : FavouriteIcon}
        resizeMode="contain"
        style={bounds}
      />
    </Touchable>
  );
}
