import { View } from 'react-native';
import { useFeatureTogglesContext, type BasketAddProductInput } from 'tavro_library';
import { ImageParser } from '../../../components/UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { Price, PriceTypographyTypeEnum } from '../../../components/UI-V2/Price/Price';
import { createStyles, scale, useStyles } from '../../../theme';
import { StackedPrice } from './StackedPrice';

/** What is given. */
export function ProductGift({ productGift }: { productGift: BasketAddProductInput }) {
  const { isTvr9668Enabled } = useFeatureTogglesContext();
  const { card, picture, title, divider } = useStyles(styles);
  const { productContent, totalPrice } = productGift;
  return (
    <View style={card}>
      <View style={picture}>
        <ImageParser renditions={productContent?.renditions} aspectRatio={1} />
      </View>
      <Typography type={TypographyType.P1} size={scale(18)} align="left" style={title}>
        {productContent?.title}
      </Typography>
      <View style={divider} />
      {isTvr9668Enabled ? (
        <Price
          typographyType={PriceTypographyTypeEnum.H4}
          price={totalPrice?.value}
          currency={totalPrice?.unitType}
        />
      ) : (
        <StackedPrice price={totalPrice} />
      )}
    </View>
  );
}

const styles = createStyles(({ shop, text }) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    minHeight: scale(120),
    paddingHorizontal: scale(16),
    borderRadius: scale(12),
    backgroundColor: shop.gift.product.background,
  },
  picture: { justifyContent: 'center', width: scale(59), height: scale(72) },
  title: { flex: 1 },
  divider: { alignSelf: 'stretch', width: 1, backgroundColor: text.altGrey },
}));
