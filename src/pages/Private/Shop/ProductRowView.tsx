/*
 * Draws one row of the shop's list in a box whose height is worked out from the row's data alone.
 * The kind of the row decides twice: one switch gives the height, which is set on an outer view,
 * and another picks the component that fills it. As the box is fixed, the two have to agree, so
 * the cards, strips and spacing of a kind must add up to its height. Favourites and the handler
 * for them are only passed through to the cards.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { CardLayoutContainerEnum, type ProductData } from 'tavro_library';
import { LISTING_HEIGHTS, ProductListing } from '../../../components/ProductListing';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { EmptyList } from '../../../components/UI-V2/EmptyList/EmptyList';
import { openProduct } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { createStyles, Metrics, scale, useStyles } from '../../../theme';
import { FEATURED_CARD_HEIGHT, FEATURED_CARD_WIDTH, FeaturedCard } from './cards/FeaturedCard';
import { getCardHeight } from './cards/ProductCard';
import { getCardButtons, ProductItem, type FavoritesOfCards } from './cards/ProductItem';
import { mapCatalogDataToProductListing } from './mapCatalogDataToProductListing';
import type { ProductRow } from './productRows';
import { DOTS_SPACE, ShopCarousel } from './ShopCarousel';
import { SnapStrip, STRIP_SPACE } from './SnapStrip';

/** On the screen: a long list is quick when nothing in it has to be measured. */
export function getRowHeight(row: ProductRow): number {
  // The first product speaks for the whole row: if it has uiActions, the height with buttons is
  // used for all. In an empty list first is undefined, which counts as having no actions.
  const heightOfCard = (layout: CardLayoutContainerEnum, [first]: readonly ProductData[]) =>
    getCardHeight(layout, first?.uiActions !== undefined);
  // There is no default on purpose of the types: a kind added to ProductRow without a case here
  // leaves a path without a number, which the strict compiler rejects.
  switch (row.kind) {
    case 'featured':
      // The 20 are the margins of the featured style, 10 above and 10 below.
      return FEATURED_CARD_HEIGHT + STRIP_SPACE + scale(20);
    case 'heading':
      // The heading style takes 20 above and 15 below, which leaves 27 scaled units for its one
      // line.
      return scale(62);
    case 'carousel':
      // Only what the carousel itself takes up: the view around it adds no margin or padding.
      return heightOfCard(row.cardLayout, row.category.products) + STRIP_SPACE + DOTS_SPACE;
    case 'cards':
      // The 20 are the space below the cards, from their style.
      return heightOfCard(row.cardLayout, row.products) + scale(20);
    case 'listing':
      // The 16 are the margin below the listing, from its style.
      return LISTING_HEIGHTS.large + scale(16);
    case 'nothing':
      // The style takes 60 above and 60 below, which leaves 80 scaled units for the message.
      return scale(200);
  }
}

/**
 * Picks the member of the union that has this kind, so each component below sees just the fields
 * of its own row: RowOf<'heading'> has a category, RowOf<'cards'> has products.
 */
type RowOf<Kind extends ProductRow['kind']> = Extract<ProductRow, { kind: Kind }>;

/**
 * The view is memoised and compares these props one by one by identity. A row is skipped only if
 * its row object, favourites and handlers are the same ones as before; a handler made anew in each
 * render would redraw all rows.
 */
interface ProductRowViewProps extends FavoritesOfCards {
  row: ProductRow;
  /** Shows all products of a group. */
  onViewAll?: (categoryId: string) => void;
}

/** One row of the shop's list. */
export const ProductRowView = memo(function ProductRowView(props: ProductRowViewProps) {
  // Setting the height here, rather than leaving it to the content, is what makes the drawn row
  // match the number that getRowHeight gives its callers. Content that needs more doesn't make the
  // row grow.
  return <View style={{ height: getRowHeight(props.row) }}>{drawRow(props)}</View>;
});

/**
 * After row and onViewAll are taken out, the rest is just the props about favourites. A prop added
 * to the interface would be spread on to the cards as well, unless it is taken out here.
 */
function drawRow({ row, onViewAll, ...favorites }: ProductRowViewProps) {
  switch (row.kind) {
    case 'featured':
      return <FeaturedProducts row={row} {...favorites} />;
    case 'heading':
      return <Heading row={row} onViewAll={onViewAll} />;
    case 'carousel':
      return <Carousel row={row} {...favorites} />;
    case 'cards':
      return <Cards row={row} {...favorites} />;
    case 'listing':
      return <Listing row={row} />;
    case 'nothing':
      return <Nothing />;
  }
}

/**
 * Without favorites no card is marked: the lookup gives undefined, which falls back to false.
 */
function FeaturedProducts({
  row: { products },
  favorites,
  onFavoritePress,
}: { row: RowOf<'featured'> } & FavoritesOfCards) {
  const { t } = useTranslation();
  return (
    <View style={useStyles(styles).featured}>
      <SnapStrip
        label={t('featured.product.badge.title')}
        data={products}
        getKey={({ id }) => id}
        itemWidth={FEATURED_CARD_WIDTH}
        gap={scale(12)}
        renderItem={(product) => (
          <FeaturedCard
            productId={product.id}
            title={product.content?.title}
            descriptionHtml={product.content?.smallDescription}
            imgContentAsset={product.content?.assets?.[0]}
            actionButtons={getCardButtons(product)}
            isFavorite={favorites?.products.includes(product.id) ?? false}
            priceInfo={product.priceInfo}
            badges={product.badges}
            onPressCard={() => openProduct(product)}
            onFavoritePress={onFavoritePress}
          />
        )}
      />
    </View>
  );
}

function Heading({
  row: { category, isShaded },
  onViewAll,
}: { row: RowOf<'heading'> } & Pick<ProductRowViewProps, 'onViewAll'>) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // Used twice: alone as the visible text, and joined with the category's title as the label. By
  // itself it would sound the same for each group in a screen reader.
  const viewAll = t('shop.viewAllProducts');
  return (
    <View style={[drawn.heading, isShaded && drawn.shaded]}>
      <Typography
        type={TypographyType.H5}
        align="left"
        role="heading"
        letterSpacing={scale(1)}
        numberOfLines={1}
        style={drawn.title}
      >
        {category.title}
      </Typography>
      <Touchable
        label={`${viewAll}: ${category.title}`}
        drawnSize={{ width: 44, height: scale(18) }}
        onPress={() => onViewAll?.(category.id)}
      >
        <Typography type={TypographyType.L2} bold uppercase style={drawn.viewAll}>
          {viewAll}
        </Typography>
      </Touchable>
    </View>
  );
}

function Carousel({
  row: { category, cardLayout, isShaded },
  ...favorites
}: { row: RowOf<'carousel'> } & FavoritesOfCards) {
  // An unshaded row passes false or undefined as its style, which React Native ignores.
  const { shaded } = useStyles(styles);
  return (
    <View style={isShaded && shaded}>
      <ShopCarousel
        label={category.title}
        data={category.products}
        cardLayout={cardLayout}
        renderItem={(product) => (
          <ProductItem item={product} cardLayout={cardLayout} {...favorites} />
        )}
      />
    </View>
  );
}

function Cards({
  row: { products, cardLayout, isShaded = false },
  ...favorites
}: { row: RowOf<'cards'> } & FavoritesOfCards) {
  const drawn = useStyles(styles);
  // Cards of a row share its width evenly, as each grows from a basis of 0. In a grid they are
  // also held at 49 percent, so a card that is alone keeps the width of a column; in a list the
  // limit is dropped and it fills the row.
  const isInGrid = cardLayout !== CardLayoutContainerEnum.LIST;
  return (
    <View style={[drawn.cards, isShaded && drawn.shaded]}>
      {products.map((product) => (
        <View key={product.id} style={[drawn.card, isInGrid && drawn.cardInGrid]}>
          <ProductItem item={product} cardLayout={cardLayout} {...favorites} />
        </View>
      ))}
    </View>
  );
}

function Listing({ row: { product } }: { row: RowOf<'listing'> }) {
  // The mapper works on arrays, so the one product is wrapped and the first result taken out. If
  // none comes back, the row keeps its height and stays empty.
  const [item] = mapCatalogDataToProductListing({
    categoryProducts: [product],
    onVisitProduct: openProduct,
  });
  return (
    <View style={useStyles(styles).listing}>
      {item && <ProductListing item={item} heightSize="large" />}
    </View>
  );
}

/**
 * Needs no condition of its own: a row of this kind already says that there is nothing to list, so
 * the message is simply visible.
 */
function Nothing() {
  const { t } = useTranslation();
  return (
    <View style={useStyles(styles).nothing}>
      <EmptyList
        isVisible
        labels={{
          empty: {
            title: t('shopPage.list.empty.title'),
            description: t('shopPage.list.empty.description'),
          },
        }}
      />
    </View>
  );
}

/**
 * The vertical margins and paddings of featured, heading, cards, listing and nothing are counted
 * in getRowHeight. Change one here and the number there has to follow, or the content no longer
 * fits its box.
 */
const styles = createStyles(({ shop: { carousel } }) => ({
  shaded: { backgroundColor: carousel.alternativeBackground },
  featured: { marginVertical: scale(10) },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scale(12),
    paddingTop: scale(20),
    paddingBottom: scale(15),
    paddingHorizontal: scale(30),
  },
  title: { flexShrink: 1 },
  viewAll: { color: carousel.viewAllText },
  cards: {
    flexDirection: 'row',
    gap: scale(7),
    paddingBottom: scale(20),
    paddingHorizontal: scale(30),
  },
  card: { flexGrow: 1, flexBasis: 0 },
  // The last one may be alone in its row.
  cardInGrid: { maxWidth: '49%' },
  listing: {
    alignSelf: 'center',
    width: Metrics.screen.width * 0.9,
    marginBottom: scale(16),
  },
  nothing: { paddingVertical: scale(60), paddingHorizontal: scale(30) },
}));
