/*
 * Draws one product as a pressable card in four layouts: large, medium, small and list. The layout
 * picks a row of LOOKS, which fixes the height, spacing and text types, while the list and small
 * flags add style overrides on top of the base styles. Texts come before the picture in the tree
 * and reversed flex directions put the picture above or beside them, so reading order and drawn
 * order differ. Badges, buttons and heart lie over the pressable body as its siblings. The card
 * keeps no state: presses go out through the callbacks it is given.
 */
import { memo } from 'react';
import { View } from 'react-native';
import type {
  CardLayoutContainerEnum,
  ContentPicture,
  ProductAction,
  ProductData,
  ProductPriceInfo,
} from 'tavro_library';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { isListCard, isSmallCard } from '../../../../components/UI/CurrencyValue/cardLayouts';
import { HTMLParser } from '../../../../components/UI/HTMLParser/HTMLParser';
import { ImageParser } from '../../../../components/UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { createStyles, scale, useStyles } from '../../../../theme';
import { FavoriteButton } from './FavoriteButton';
import { ProductBadgesList } from './ProductBadgesList';
import { ProductPrice } from './ProductPrice';

/**
 * The press handler takes no arguments, so whoever builds the button binds the product to it. The
 * id serves as the React key and has to be unique within one card.
 */
export type CardButton = Pick<ProductAction, 'id' | 'label' | 'disabled'> & {
  onPress: () => void;
};

interface ProductCardProps {
  /**
   * Not drawn: it is handed back to onFavoritePress when the heart is pressed.
   */
  productId: string;
  title?: string;
  descriptionHtml?: string;
  imgContentAsset?: ContentPicture | undefined;
  cardLayout: CardLayoutContainerEnum;
  /**
   * An empty list also lowers the card, except in the list layout.
   */
  actionButtons?: readonly CardButton[];
  isFavorite?: boolean;
  /**
   * Without it the band with the price is left out and the picture keeps its place.
   */
  priceInfo?: ProductPriceInfo | undefined;
  /** The product, for its badges. */
  configurations?: Pick<ProductData, 'badges'>;
  /**
   * For a press on the body; the buttons and the heart have handlers of their own.
   */
  onPressCard: () => void;
  /** Without it the card has no heart. */
  onFavoritePress?: (productId: string) => void;
}

/** In a small card, a longer title takes a line from the description. */
const ONE_LINE_OF_TITLE = 16;

/** A product in a list: it is drawn anew only when something about it changes. */
export const ProductCard = memo(function ProductCard({
  productId,
  title = '',
  descriptionHtml,
  imgContentAsset,
  cardLayout,
  actionButtons = [],
  isFavorite = false,
  priceInfo,
  configurations,
  onPressCard,
  onFavoritePress,
}: ProductCardProps) {
  const drawn = useStyles(styles);
  // LOOKS and the styles stand further down the module, which works because they are read when the
  // card renders, after the module has been evaluated.
  const look = LOOKS[cardLayout];
  const isSmall = isSmallCard(cardLayout);
  const isList = isListCard(cardLayout);
  const space = scale(look.space);
  // Missing configurations and an empty list of badges both give false, so the picture moves down
  // only when there is a badge to clear.
  const hasBadges = Boolean(configurations?.badges.length);
  // Exactly 16 characters still count as one line: in a small card a title of 16 leaves the
  // description 2 lines, one of 17 leaves it 1. The other layouts stay at 2 whatever the title.
  const descriptionLines = isSmall && title.length > ONE_LINE_OF_TITLE ? 1 : 2;

  // The height is set here because the overlays are positioned absolutely and add nothing to it.
  // Badges, buttons and heart follow the Touchable instead of lying inside it, so a press on a
  // button or the heart does not count as a press on the card.
  return (
    <View style={[drawn.card, { height: getCardHeight(cardLayout, actionButtons.length > 0) }]}>
      <Touchable
        // Read with all that is drawn, the title first.
        label={undefined}
        pressedOpacity={0.7}
        onPress={onPressCard}
        style={[drawn.body, isList && drawn.row]}
      >
        <View style={[drawn.texts, { paddingTop: space, paddingHorizontal: space }]}>
          <Typography
            type={look.title}
            bold
            align="left"
            letterSpacing={scale(1)}
            numberOfLines={2}
            style={isList && drawn.besideHeart}
          >
            {title}
          </Typography>
          <HTMLParser
            html={descriptionHtml}
            customRenderers={{
              // The limit of lines applies to a single paragraph, so a description with two of
              // them can take twice as many lines. What overflows is cut off by the texts'
              // container.
              p: (_, children, __, { key }) => (
                <Typography
                  key={key}
                  type={look.description}
                  align="left"
                  letterSpacing={scale(1)}
                  numberOfLines={descriptionLines}
                >
                  {children}
                </Typography>
              ),
            }}
          />
        </View>
        <View
          style={[drawn.pictureArea, isList ? drawn.besideTexts : { height: scale(look.picture) }]}
        >
          <View
            style={[
              drawn.picture,
              isList && drawn.listPicture,
              isSmall && drawn.smallPicture,
              isSmall && hasBadges && drawn.belowBadges,
            ]}
          >
            <ImageParser renditions={imgContentAsset?.renditions} aspectRatio={2} />
          </View>
          {priceInfo && <ProductPrice priceInfo={priceInfo} cardLayout={cardLayout} />}
        </View>
      </Touchable>
      {configurations?.badges && (
        <View style={drawn.badges}>
          <ProductBadgesList data={configurations.badges} cardLayout={cardLayout} />
        </View>
      )}
      <View style={[drawn.buttons, isList && drawn.listButtons, isSmall && drawn.smallButtons]}>
        {actionButtons.map(({ id, label, disabled, onPress }) => (
          <Button
            key={id}
            title={label}
            accessibilityLabel={`${label}: ${title}`}
            small={isSmall}
            disabled={disabled}
            onPress={onPress}
            style={drawn.button}
          />
        ))}
      </View>
      {onFavoritePress && (
        <FavoriteButton
          title={title}
          isFavorite={isFavorite}
          size={isSmall ? 16 : 20}
          onPress={() => onFavoritePress(productId)}
          style={[drawn.heart, isSmall && drawn.smallHeart]}
        />
      )}
    </View>
  );
});

/** What a card with the texts above its buttons is lower by when it has none. */
const FOOT = 54;

/**
 * What differs between the layouts in numbers and text types; differences in position are in the
 * styles.
 */
interface Look {
  /** In the design's units, like the others. */
  height: number;
  /**
   * Height of the picture area where it lies above the texts. In a list card the area stands
   * beside them and takes the full height.
   */
  picture: number;
  /** Around the texts. */
  space: number;
  title: TypographyType;
  description: TypographyType;
}

/**
 * Shared by the large and the medium layout: a change here reaches both, apart from the title's
 * type.
 */
const LARGE: Look = {
  height: 335,
  picture: 160,
  space: 15,
  title: TypographyType.H4,
  description: TypographyType.P2,
};

/**
 * The Record type makes the compiler ask for an entry when a layout is added to the enum. Before
 * scaling, a small card is 250 high with buttons and 250 - 54 = 196 without; a list card stays at
 * 180 either way, as its buttons lie beside the picture.
 */
const LOOKS: Record<CardLayoutContainerEnum, Look> = {
  large: LARGE,
  medium: { ...LARGE, title: TypographyType.H6 },
  small: {
    height: 250,
    picture: 100,
    space: 8,
    title: TypographyType.L1,
    description: TypographyType.P3,
  },
  list: {
    height: 180,
    picture: 180,
    space: 15,
    title: TypographyType.H6,
    description: TypographyType.P3,
  },
};

/** On the screen. */
export const getCardHeight = (cardLayout: CardLayoutContainerEnum, hasButtons: boolean) =>
  scale(LOOKS[cardLayout].height - (hasButtons || isListCard(cardLayout) ? 0 : FOOT));

/**
 * The shadow's colour gets two hex digits of opacity appended (33 is 51 of 255, or 20%), so the
 * theme has to supply a six-digit hex colour. Some numbers depend on each other: listButtons
 * starts at 110 because besideTexts is 110 wide. In a large card the picture gets 160 - 8 - 46 =
 * 106 of height; in a small one 100 - 8 - 4 = 88, or 64 below badges. Its zIndex of 2 keeps it
 * over the price, which has 1.
 */
const styles = createStyles(({ card, shop }) => ({
  card: {
    width: '100%',
    borderRadius: scale(12),
    backgroundColor: card.background,
    boxShadow: `0 ${scale(1)}px ${scale(5)}px ${shop.product.shadow}33`,
  },
  body: {
    flex: 1,
    flexDirection: 'column-reverse',
    borderRadius: scale(12),
    overflow: 'hidden',
  },
  row: { flexDirection: 'row-reverse' },
  pictureArea: {
    minWidth: scale(105),
    backgroundColor: shop.product.card.background.primary,
  },
  // It stays clear of the price at the foot of the area, or beside it where there is no room above.
  picture: { position: 'absolute', top: scale(8), start: 0, end: 0, bottom: scale(46) },
  // An old price takes a line of its own there.
  listPicture: { bottom: scale(70) },
  smallPicture: { start: scale(4), end: '54%', bottom: scale(4), zIndex: 2 },
  belowBadges: { top: scale(32) },
  besideTexts: { width: scale(110), height: '100%' },
  texts: { flex: 1, overflow: 'hidden' },
  besideHeart: { marginEnd: scale(20) },
  badges: { position: 'absolute', start: 0, paddingVertical: scale(10), pointerEvents: 'none' },
  buttons: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    paddingVertical: scale(5),
    paddingHorizontal: scale(10),
  },
  listButtons: { start: scale(110) },
  smallButtons: { paddingVertical: scale(15), paddingHorizontal: scale(15) },
  button: { width: '100%', marginVertical: 0, marginHorizontal: 0 },
  heart: { position: 'absolute', top: scale(15), end: scale(15) },
  smallHeart: { top: scale(13), end: scale(10) },
}));
