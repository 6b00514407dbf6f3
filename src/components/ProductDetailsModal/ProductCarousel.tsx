/*
 * Draws an optional heading above a row of cards that scrolls sideways. The outer component goes
 * through the items and wraps each card, telling the wrapper which one comes first; the inner one
 * draws a picture above a footer with two lines of text. Both take their styles from the same
 * sheet.
 */
import { ScrollView, View } from 'react-native';
import { limit, type ProductCarouselItem, type ProductContent } from 'tavro_library';
import { createStyles, Metrics, scale, useStyles } from '../../theme';
import { ImageParser } from '../UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { BasicCard } from '../UsersCarousel/BasicCard';

interface ProductCarouselProps {
  /**
   * The caller leaves the whole block out when there is no carousel. The items may still be
   * missing, which counts as an empty row.
   */
  data: NonNullable<ProductContent['carrousel']>;
}

/** What comes with a product, in a row of small cards. */
export function ProductCarousel({ data: { title, carrouselItems = [] } }: ProductCarouselProps) {
  const drawn = useStyles(styles);
  return (
    <View style={drawn.block}>
      {title ? (
        <Typography type={TypographyType.H5} align="left" role="heading" style={drawn.heading}>
          {title}
        </Typography>
      ) : null}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={drawn.cards}
      >
        {carrouselItems.map((item, index) => (
          <BasicCard key={item.id} isInitialItemCarousel={index === 0}>
            <ProductCarouselCard data={item} />
          </BasicCard>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * Each text is held to one line because the footer has a fixed height. Without an image the
 * picture's box still keeps its size, as that comes from the styles.
 */
function ProductCarouselCard({ data: { title, subTitle, image } }: { data: ProductCarouselItem }) {
  const drawn = useStyles(styles);
  return (
    <View style={drawn.card}>
      <View style={drawn.top}>
        <View style={drawn.picture}>
          <ImageParser renditions={image?.renditions} aspectRatio={1} />
        </View>
      </View>
      <View style={drawn.footer}>
        <Typography
          type={TypographyType.L4}
          bold
          uppercase
          numberOfLines={1}
          letterSpacing={scale(0.5)}
        >
          {title}
        </Typography>
        <Typography
          type={TypographyType.P2}
          bold
          numberOfLines={1}
          letterSpacing={scale(1)}
          style={drawn.subTitle}
        >
          {subTitle}
        </Typography>
      </View>
    </View>
  );
}

/**
 * A third of the screen's width, with the two scaled sizes as its bounds. It is worked out once,
 * when the module loads, and shared by all cards.
 */
const CARD_WIDTH = limit(Metrics.screen.width / 3, scale(112), scale(150));

/**
 * The height of a card follows from its width: 118 wide makes 118 × 62 / 59 = 124 high. The footer
 * takes its fixed part of that and `flex: 1` gives the rest to the top.
 */
const styles = createStyles(({ background, balanceDetails }) => ({
  block: { width: '100%', paddingBottom: scale(10) },
  heading: { marginBottom: scale(20), marginStart: scale(20) },
  cards: { paddingHorizontal: scale(10) },
  card: { width: CARD_WIDTH, aspectRatio: 59 / 62 },
  top: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: background,
  },
  picture: { width: '40%', aspectRatio: 1 },
  footer: {
    alignItems: 'center',
    justifyContent: 'center',
    height: scale(50),
    paddingHorizontal: scale(5),
    backgroundColor: balanceDetails.extrasFooterBackground,
  },
  subTitle: { color: balanceDetails.background.available },
}));
