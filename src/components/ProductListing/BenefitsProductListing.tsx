/*
 * Draws a product as one pressable row: its picture, then title, price and benefits, then a
 * chevron. A press anywhere on it runs the item's onPress; the description and action buttons of
 * an item are not drawn in this form. Because of memo, a parent's redraw is skipped while the same
 * item object is passed, so changed data must come in a new object.
 */
import { memo } from 'react';
import { Image, View } from 'react-native';
import { IconSetChevronRight } from '../../assets';
import { ColorsV2, createStyles, mirrored, scale, useStyles } from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { ImageParser } from '../UI/ImageParser/ImageParser';
import { Price, PriceTypographyTypeEnum } from '../UI-V2/Price/Price';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from '../UI-V2/Typography/Typography';
import type { ProductListingItem } from './productListingItem';

/** A product in a compact row, with what it includes. */
export const BenefitsProductListing = memo(function BenefitsProductListing({
  item: { title, onPress, image, price, benefits = [] },
}: {
  /**
   * Benefits fall back to an empty array. A missing image or price is handed on as undefined, and
   * its component is still drawn.
   */
  item: ProductListingItem;
}) {
  const drawn = useStyles(styles);
  // Benefits have no id, so their position is the key.
  return (
    <Touchable
      // Read as it is drawn, price included.
      label={undefined}
      pressedOpacity={0.7}
      onPress={onPress}
      style={drawn.row}
    >
      <View style={drawn.picture}>
        <ImageParser renditions={image?.renditions} aspectRatio={1} />
      </View>
      <View style={drawn.content}>
        <TypographyV2 type={TypographyTypeV2.H5} weight={TypographyWeight.Bold}>
          {title}
        </TypographyV2>
        <Price
          typographyType={PriceTypographyTypeEnum.H5}
          weight={TypographyWeight.Bold}
          price={price?.value}
          currency={price?.currency}
          style={drawn.price}
        />
        <View style={drawn.benefits}>
          {benefits.map(({ value, icon }, position) => (
            <View key={position} style={drawn.benefit}>
              <View style={drawn.icon}>
                <ImageParser renditions={icon?.renditions} aspectRatio={1} />
              </View>
              <TypographyV2 type={TypographyTypeV2.BodyS}>{value}</TypographyV2>
            </View>
          ))}
        </View>
      </View>
      <View style={drawn.chevronColumn}>
        <Image
          source={IconSetChevronRight}
          resizeMode="contain"
          style={[drawn.chevron, mirrored]}
        />
      </View>
    </Touchable>
  );
});

/**
 * The row has a minimum height and no fixed one, as benefits that do not fit on one line wrap onto
 * the next and make it higher. The chevron's column stretches over the full height against the
 * row's centring, which keeps the chevron scale(12) from the top however high the row grows.
 */
const styles = createStyles(({ V2: { listItem } }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12), minHeight: scale(92) },
  picture: { width: scale(48), height: scale(48), overflow: 'hidden' },
  content: { flex: 1, gap: scale(4) },
  price: { color: ColorsV2.orange[500] },
  benefits: { flexDirection: 'row', flexWrap: 'wrap', columnGap: scale(12) },
  benefit: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: scale(12), height: scale(12), marginEnd: scale(4) },
  chevronColumn: { width: scale(24), alignSelf: 'stretch', paddingTop: scale(12) },
  chevron: { width: scale(24), height: scale(24), tintColor: listItem.icon },
}));
