/*
 * Draws a titled carousel of small product cards. Each product is turned into a card whose body
 * and buttons share one handler, and that handler opens the product's own page above the present
 * one.
 */
import { View } from 'react-native';
import { CardLayoutContainerEnum, type ProductData } from 'tavro_library';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { openProductAbove } from '../../../../navigation';
import { createStyles, scale, useStyles } from '../../../../theme';
import { ProductCard } from '../cards/ProductCard';
import { ShopCarousel } from '../ShopCarousel';

interface RecommendedSectionProps {
  title: string;
  products: readonly ProductData[];
}

/**
 * Cards and carousel are given the same layout, so it is named once: the two have to agree for the
 * cards to fit.
 */
const { SMALL } = CardLayoutContainerEnum;

/** What goes well with a product. Everything about a card leads to the page of its own product. */
export function RecommendedSection({ title, products }: RecommendedSectionProps) {
  const drawn = useStyles(styles);
  const draw = (product: ProductData) => {
    // Content, assets and actions may each be missing, and the card then gets undefined for them.
    // Of an action only id and label are read: whatever the label says, a press opens the page. An
    // action without an id is known by its position, so the second one gets "1".
    const { id, content, priceInfo, uiActions } = product;
    const open = () => openProductAbove(product);
    return (
      <ProductCard
        productId={id}
        title={content?.title}
        descriptionHtml={content?.smallDescription}
        imgContentAsset={content?.assets?.[0]}
        cardLayout={SMALL}
        priceInfo={priceInfo}
        configurations={product}
        actionButtons={uiActions?.card.map((action, position) => ({
          id: action.id || String(position),
          label: action.label,
          onPress: open,
        }))}
        onPressCard={open}
      />
    );
  };
  return (
    <View style={drawn.section}>
      <Typography
        type={TypographyType.H5}
        weight="ExtraBold"
        align="left"
        role="heading"
        style={drawn.title}
      >
        {title}
      </Typography>
      <ShopCarousel data={products} renderItem={draw} cardLayout={SMALL} label={title} />
    </View>
  );
}

const styles = createStyles(({ modal }) => ({
  section: { paddingTop: scale(20), backgroundColor: modal.modalLighterBackground },
  title: { marginBottom: scale(10), paddingHorizontal: scale(30) },
}));
