/*
 * Draws a product row of fixed height, with the picture and price on one side, the texts on the
 * other, and any buttons laid over the bottom of the texts. The height comes from LISTING_HEIGHTS,
 * which ProductListingList also uses to work out where each row lies, so a row must be exactly
 * that high. The buttons are siblings of the Touchable and not inside it, so pressing one does not
 * run the row's onPress.
 */
import { memo } from 'react';
import { PixelRatio, View } from 'react-native';
import { ButtonSize, useFeatureTogglesContext } from 'tavro_library';
import { createStyles, scale, useStyles } from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { ImageParser } from '../UI/ImageParser/ImageParser';
import { ButtonV2 } from '../UI-V2/Button/Button';
import { HTMLParser } from '../UI-V2/HTMLParser/HTMLParser';
import { Price, PriceTypographyTypeEnum } from '../UI-V2/Price/Price';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from '../UI-V2/Typography/Typography';
import type { ProductListingItem } from './productListingItem';

/** A row grows with the phone's letters, or they would be cut. */
const growth = Math.max(1, PixelRatio.getFontScale());

/** Of a row, on the screen. */
export const LISTING_HEIGHTS = { thin: scale(104) * growth, large: scale(152) * growth };

/**
 * Follows the keys of LISTING_HEIGHTS, so a new height is added there alone.
 */
export type ListingHeight = keyof typeof LISTING_HEIGHTS;

interface ProductListingProps {
  item: ProductListingItem;
  /**
   * Thin when missing. With a font scale of 1.5 that is scale(104) * 1.5; with 0.85 the growth
   * stays 1, so a row is never lower than scale(104). The font scale is read once, when the module
   * loads.
   */
  heightSize?: ListingHeight | undefined;
}

/** A product in a row of its own: its picture with the price, and its texts above its buttons. */
export const ProductListing = memo(function ProductListing({
  item: { title, description, onPress, image, price, actionButtons = [] },
  heightSize = 'thin',
}: ProductListingProps) {
  const drawn = useStyles(styles);
  // Without buttons the texts are centred in the row. With them they start at the top, which
  // leaves the bottom to the buttons.
  const hasButtons = actionButtons.length > 0;
  // The texts come first in the tree so that the title is read first, and the body's reversed
  // direction still draws the picture at the start of the row.
  return (
    <View style={[drawn.row, { height: LISTING_HEIGHTS[heightSize] }]}>
      <Touchable
        // Read with all that is drawn, the title first.
        label={undefined}
        pressedOpacity={0.7}
        onPress={onPress}
        style={drawn.body}
      >
        <View style={[drawn.texts, !hasButtons && drawn.centred]}>
          <TypographyV2 type={TypographyTypeV2.ButtonM} weight={TypographyWeight.Bold}>
            {title}
          </TypographyV2>
          <HTMLParser
            html={description}
            customRenderers={{
              // Limits each paragraph to two lines, as the row cannot grow with its text. The key
              // is passed on so that React can tell several paragraphs apart.
              p: (_, children, __, { key }) => (
                <TypographyV2
                  key={key}
                  type={TypographyTypeV2.BodyS}
                  numberOfLines={2}
                  style={drawn.description}
                >
                  {children}
                </TypographyV2>
              ),
            }}
          />
        </View>
        <View style={drawn.pictureColumn}>
          <View style={drawn.picture}>
            <ImageParser renditions={image?.renditions} aspectRatio={1} />
          </View>
          {price && (
            <View style={drawn.price}>
              <ListingPrice {...price} />
            </View>
          )}
        </View>
      </Touchable>
      {hasButtons && (
        <View style={drawn.buttons}>
          {actionButtons.map(({ id, ...button }) => (
            <ButtonV2
              key={id}
              {...button}
              size={ButtonSize.Medium}
              accessibilityLabel={`${button.title}: ${title}`}
            />
          ))}
        </View>
      )}
    </View>
  );
});

/**
 * Takes a price that is present, as the row draws it only when the item has one.
 */
function ListingPrice({ value, currency }: NonNullable<ProductListingItem['price']>) {
  // Read before the branch, since a hook may not depend on a condition. The toggle decides which
  // component draws the price.
  const { isTvr9668Enabled } = useFeatureTogglesContext();
  if (isTvr9668Enabled)
    return (
      <Price
        typographyType={PriceTypographyTypeEnum.BodyM}
        weight={TypographyWeight.Bold}
        price={value}
        currency={currency}
      />
    );
  // A value of 57.50 with SAR gives "57.50 SAR". If either is missing, neither is shown. The value
  // is a string, so "0" counts as present.
  return (
    <TypographyV2 type={TypographyTypeV2.LinkM} weight={TypographyWeight.Bold}>
      {value && currency ? `${value} ${currency}` : ''}
    </TypographyV2>
  );
}

/**
 * Both the width of the picture's column and the start of the buttons, so the buttons begin
 * exactly where the texts do.
 */
const PICTURE_COLUMN = scale(122);
const SPACE = scale(12);

/**
 * Hidden overflow cuts the picture column and the texts to the row's rounded corners. Positions
 * use start and end, so they follow the writing direction.
 */
const styles = createStyles(({ V2: { background, text, listItem } }) => ({
  row: {
    width: '100%',
    borderWidth: scale(1),
    borderColor: listItem.divider,
    borderRadius: scale(12),
    overflow: 'hidden',
    backgroundColor: background.container.primary,
  },
  body: { flex: 1, flexDirection: 'row-reverse' },
  pictureColumn: { width: PICTURE_COLUMN, alignItems: 'center', justifyContent: 'center' },
  picture: {
    width: scale(90),
    height: scale(90),
    borderRadius: scale(8),
    overflow: 'hidden',
  },
  price: { position: 'absolute', bottom: scale(4), end: scale(4) },
  texts: {
    flex: 1,
    padding: SPACE,
    borderTopEndRadius: scale(12),
    borderBottomEndRadius: scale(12),
    backgroundColor: background.surface.primary,
  },
  centred: { justifyContent: 'center' },
  description: { color: text.secondary },
  buttons: { position: 'absolute', start: PICTURE_COLUMN, end: 0, bottom: 0, padding: SPACE },
}));
