/*
 * Draws a product as a card of fixed size. The picture, texts and price lie in one large touchable
 * that opens the product, while the badges, the action button and the heart are placed over it.
 * Button and heart are siblings of that touchable and not its children, so each has a press of its
 * own. Colours come from the theme, partly through the styles and partly as props.
 */
import { View } from 'react-native';
import type { ContentPicture, ProductData, ProductPriceInfo } from 'tavro_library';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { GradientContainer } from '../../../../components/UI/GradientContainer/GradientContainer';
import { HTMLParser } from '../../../../components/UI/HTMLParser/HTMLParser';
import { ImageParser } from '../../../../components/UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../../../theme';
import { FavoriteButton } from './FavoriteButton';
import { ProductBadgesList } from './ProductBadgesList';
import type { CardButton } from './ProductCard';
import { ProductPrice } from './ProductPrice';

/**
 * Leaves 2 × `scale(30)` of the screen's width, which is the default `side` of `SnapStrip` before
 * and after a card. It is reckoned once, when the module loads.
 */
export const FEATURED_CARD_WIDTH = Metrics.screen.width - scale(60);
/**
 * Fixed, because the places of the picture, the foot and the button are measured against it.
 */
export const FEATURED_CARD_HEIGHT = scale(335);

/** In smaller letters it still finds room in its line. */
const LONG_TITLE = 16;

interface FeaturedCardProps {
  productId: string;
  /**
   * Up to 16 characters keep the size of the type; from 17 on the letters shrink to `scale(24)`.
   * The line height is the same for both, so nothing below moves, and what is still too long is
   * cut after one line.
   */
  title?: string | undefined;
  descriptionHtml?: string | undefined;
  imgContentAsset?: ContentPicture | undefined;
  /** Only the first finds room. */
  actionButtons: readonly CardButton[];
  isFavorite: boolean;
  /**
   * Without it the foot stays empty but keeps its height, so the texts above don't slide down
   * under the button.
   */
  priceInfo?: ProductPriceInfo | undefined;
  badges?: ProductData['badges'] | undefined;
  onPressCard: () => void;
  /**
   * Gets the id, unlike `onPressCard`, so one handler can serve many cards.
   */
  onFavoritePress: (productId: string) => void;
}

/** A product that the shop wants to be seen: its picture fills the card. */
export function FeaturedCard({
  productId,
  title = '',
  descriptionHtml,
  imgContentAsset,
  actionButtons: [button],
  isFavorite,
  priceInfo,
  badges = [],
  onPressCard,
  onFavoritePress,
}: FeaturedCardProps) {
  // Needed beside `drawn`, as the gradient and the texts take their colours as props and not from
  // a style.
  const { featured, gradients } = useTheme().theme;
  const drawn = useStyles(styles);
  // Later siblings are drawn over earlier ones, so the badges, button and heart have to follow the
  // touchable. A press on a badge still opens the product, as the badges let touches through.
  return (
    <View style={drawn.card}>
      <Touchable
        // Read as it is drawn, price included.
        label={undefined}
        pressedOpacity={0.7}
        onPress={onPressCard}
        style={drawn.body}
      >
        <View style={drawn.picture}>
          <ImageParser renditions={imgContentAsset?.renditions} aspectRatio={2} />
        </View>
        <GradientContainer
          colors={[gradients.featured.start, gradients.featured.end]}
          locations={[0.4, 1]}
          style={drawn.content}
        >
          <Typography
            type={TypographyType.H2}
            weight="Regular"
            align="left"
            numberOfLines={1}
            size={title.length > LONG_TITLE ? scale(24) : undefined}
            lineHeight={scale(34)}
            letterSpacing={scale(1)}
            color={featured.title}
          >
            {title}
          </Typography>
          <HTMLParser
            html={descriptionHtml}
            customRenderers={{
              // The limit of two lines holds for each paragraph, so a description of two
              // paragraphs can take four. The `key` is handed on because React tells sibling
              // elements apart by it.
              p: (_, children, __, { key }) => (
                <Typography
                  key={key}
                  type={TypographyType.P1}
                  align="left"
                  numberOfLines={2}
                  lineHeight={scale(22)}
                  letterSpacing={scale(1)}
                  color={featured.description}
                >
                  {children}
                </Typography>
              ),
            }}
          />
          <View style={drawn.foot}>
            {priceInfo && <ProductPrice priceInfo={priceInfo} isFeatured />}
          </View>
        </GradientContainer>
      </Touchable>
      {badges.length > 0 && (
        <View style={drawn.badges}>
          <ProductBadgesList data={badges} />
        </View>
      )}
      {button && (
        <Button
          title={button.label}
          accessibilityLabel={`${button.label}: ${title}`}
          disabled={button.disabled}
          onPress={button.onPress}
          style={drawn.button}
        />
      )}
      <FavoriteButton
        title={title}
        isFavorite={isFavorite}
        onPress={() => onFavoritePress(productId)}
        style={drawn.heart}
      />
    </View>
  );
}

/**
 * Several measures depend on each other. The content's padding and the foot's margins add up to
 * the button's place: 15 + 10 = 25 from the start and 15 + 15 = 30 from the bottom. The picture
 * gets 335 − 15 − 172 = 148 of the height. The `33` after the shadow's colour is its opacity in
 * hex, 51 of 255 or a fifth, so the theme has to give that colour as six hex digits. The body
 * clips its own corners, which leaves the card's shadow whole.
 */
const styles = createStyles(({ card, shop }) => ({
  card: {
    width: FEATURED_CARD_WIDTH,
    height: FEATURED_CARD_HEIGHT,
    borderRadius: scale(10),
    backgroundColor: card.background,
    boxShadow: `0 ${scale(1)}px ${scale(5)}px ${shop.product.shadow}33`,
  },
  body: { flex: 1, borderRadius: scale(10), overflow: 'hidden' },
  // Its subject stays clear of the texts.
  picture: { position: 'absolute', top: scale(15), start: 0, end: 0, bottom: scale(172) },
  content: { justifyContent: 'flex-end', padding: scale(15) },
  foot: { height: scale(44), marginVertical: scale(15), marginHorizontal: scale(10) },
  badges: { position: 'absolute', top: scale(22), start: 0, pointerEvents: 'none' },
  button: {
    position: 'absolute',
    bottom: scale(30),
    start: scale(25),
    width: scale(140),
    marginVertical: 0,
    marginHorizontal: 0,
  },
  heart: { position: 'absolute', top: scale(15), end: scale(15) },
}));
