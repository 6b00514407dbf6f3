import type { CardLayoutContainerEnum, ProductData, UserFavorites } from 'tavro_library';
import { openProduct } from '../../../../navigation';
import { ProductCard, type CardButton } from './ProductCard';

/** What the cards of products have in common. */
export interface FavoritesOfCards {
  onFavoritePress: (productId: string) => void;
  /** Those of the selected account or line. */
  favorites?: UserFavorites | undefined;
}

/** The buttons of a product's card. Those of a plan that the customer puts together open its builder. */
export const getCardButtons = (product: ProductData): CardButton[] =>
  (product.uiActions?.card ?? []).map(({ id, label, disabled, onPress }, position) => ({
    id: id || String(position),
    label,
    disabled,
    onPress: () => (product.byopBasicInfo?.isByop ? openProduct(product) : onPress()),
  }));

interface ProductItemProps extends FavoritesOfCards {
  item: ProductData;
  cardLayout: CardLayoutContainerEnum;
}

/** A product as a card that leads to its page. */
export function ProductItem({ item, cardLayout, onFavoritePress, favorites }: ProductItemProps) {
  const { id, content, priceInfo } = item;
  return (
    <ProductCard
      productId={id}
      title={content?.title}
      descriptionHtml={content?.smallDescription}
      imgContentAsset={content?.assets?.[0]}
      cardLayout={cardLayout}
      actionButtons={getCardButtons(item)}
      isFavorite={favorites?.products.includes(id)}
      priceInfo={priceInfo}
      configurations={item}
      onPressCard={() => openProduct(item)}
      onFavoritePress={onFavoritePress}
    />
  );
}
