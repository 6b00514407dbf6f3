/*
 * Draws the bar of shop categories below the status bar, with a favourites button laid over its
 * end. Which category is selected and whether the favourites are open is decided by the parent,
 * and presses are handed back to it. The number of favourites decides both whether the button
 * appears and what the picker is told. The upper room is transparent unless the banner is hidden,
 * while the row of categories always has the page's background.
 */
import { Image, View } from 'react-native';
import type { CatalogueCategory, UserFavorites } from 'tavro_library';
import { FilledFavoriteIcon } from '../../../assets';
import { ProductCategoriesPicker } from '../../../components/ProductCategoriesPicker/ProductCategoriesPicker';
import { Badge, BadgeVariants } from '../../../components/UI/Badge/Badge';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';
import { CategoryPickerShimmer } from './shimmers';

interface CategoryHeaderProps {
  categories: readonly CatalogueCategory[];
  selectedCategoryId: string | undefined;
  onCategorySelected: (id: string) => void;
  /**
   * Undefined is treated like a user without favourites: the count is 0 and no button is drawn.
   */
  favoriteUser: UserFavorites | undefined;
  isFavoriteClicked: boolean;
  goToFavorite: () => void;
  /** No banner lies behind the room that is kept for the status bar. */
  isBannerHidden: boolean;
}

/** The room above the categories, which a banner reaches into. */
export const useHeaderRoom = () => useInsets().top + scale(30);

/** The shop's categories, with the way to the favourites beside them. */
export function CategoryHeader({
  categories,
  selectedCategoryId,
  onCategorySelected,
  favoriteUser,
  isFavoriteClicked,
  goToFavorite,
  isBannerHidden,
}: CategoryHeaderProps) {
  const { t } = useTranslation();
  const { checkout, product } = useTheme().theme;
  const drawn = useStyles(styles);
  // Taken from the shared hook, so that whoever places a banner behind this header can reckon with
  // the same height.
  const room = useHeaderRoom();
  // One count feeds the picker's hasFavorites, the button's presence, its spoken label and the
  // badge, so these cannot disagree. Three products show a badge of 3; none removes the button.
  const count = favoriteUser?.products.length ?? 0;
  return (
    <View style={[{ paddingTop: room }, isBannerHidden && drawn.opaque]}>
      <View style={[drawn.opaque, drawn.row]}>
        <CategoryPickerShimmer isLoading={categories.length === 0}>
          <ProductCategoriesPicker
            categories={categories}
            selectedCategoryId={selectedCategoryId}
            onCategorySelected={onCategorySelected}
            isFavoriteSelected={isFavoriteClicked}
            hasFavorites={count > 0}
          />
        </CategoryPickerShimmer>
        {count > 0 && (
          <Touchable
            label={t('accessibility.favorites', { number: count })}
            aria-selected={isFavoriteClicked}
            onPress={goToFavorite}
            style={[drawn.favorites, isFavoriteClicked && drawn.openFavorites]}
          >
            <Badge
              variant={BadgeVariants.quaternary}
              align="end"
              info={count}
              isClicked={isFavoriteClicked}
            >
              <Image
                source={FilledFavoriteIcon}
                resizeMode="contain"
                style={[
                  drawn.heart,
                  { tintColor: isFavoriteClicked ? product.title : checkout.selectedSimCard },
                ]}
              />
            </Badge>
          </Touchable>
        )}
      </View>
    </View>
  );
}

/**
 * The favourites button is taken out of the layout, so its coming and going does not move the
 * categories. It starts at 5 and is 42 high, ending at 47 within the row's minimum of 52. The
 * start and end properties follow the writing direction, which keeps its round side towards the
 * categories.
 */
const styles = createStyles(({ background, map, optionList }) => ({
  opaque: { backgroundColor: background },
  row: { justifyContent: 'center', minHeight: scale(52) },
  favorites: {
    position: 'absolute',
    top: scale(5),
    end: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(45),
    height: scale(42),
    borderTopStartRadius: scale(30),
    borderBottomStartRadius: scale(30),
    backgroundColor: optionList.cardBackground,
  },
  openFavorites: { backgroundColor: map.dropdownHeader.openIndicators },
  heart: { width: scale(24), height: scale(21), transform: [{ translateY: -5 }] },
}));
