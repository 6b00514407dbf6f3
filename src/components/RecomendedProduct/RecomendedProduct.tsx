import { View } from 'react-native';
import type { InAppProduct } from 'tavro_library';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles } from '../../theme';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { ImageParser } from '../UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { Price, PriceTypographyTypeEnum } from '../UI-V2/Price/Price';

interface RecomendedProductProps {
  product: InAppProduct;
  /** The low card, for several below one another. */
  compact?: boolean;
  /** The buy control was pressed, and has done its work. */
  onInteractWithNotification?: () => void;
}

/**
 * A product among recommendations and in notifications. For now only as the shop's recommendations need
 * it: the notifications bring the full card.
 */
export function RecomendedProduct({
  product: { title, assets, priceInfo, buyAction },
  onInteractWithNotification,
}: RecomendedProductProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  const buy = t('shop.product.buy');
  return (
    <View style={drawn.card}>
      <View style={drawn.picture}>
        <ImageParser renditions={assets?.[0]?.renditions} aspectRatio={1} />
      </View>
      <View style={drawn.texts}>
        <Typography type={TypographyType.L0} bold align="left" numberOfLines={2}>
          {title}
        </Typography>
        <Price
          typographyType={PriceTypographyTypeEnum.H5}
          price={priceInfo?.currentValue}
          currency={priceInfo?.currency}
        />
      </View>
      <Button
        title={buy}
        accessibilityLabel={`${buy}: ${title}`}
        small
        onPress={() => {
          buyAction();
          onInteractWithNotification?.();
        }}
        style={drawn.button}
      />
    </View>
  );
}

const styles = createStyles(({ card }) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(10),
    minHeight: scale(80),
    marginBottom: scale(10),
    padding: scale(10),
    borderRadius: scale(12),
    backgroundColor: card.background,
  },
  picture: { width: scale(60), height: scale(60) },
  texts: { flex: 1, gap: scale(4) },
  button: { width: scale(80), marginHorizontal: 0 },
}));
