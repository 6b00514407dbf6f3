import { View } from 'react-native';
import type { ProductData } from 'tavro_library';
import { Overlay } from '../../../components/overlay/Overlay';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { ImageParser } from '../../../components/UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { Price, PriceTypographyTypeEnum } from '../../../components/UI-V2/Price/Price';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { openProduct } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';

export interface ProductConfirmationModalProps {
  /** With its buttons. */
  product: ProductData;
  isVisible: boolean;
  onClose: () => void;
}

/**
 * The sheet on which a card's product is bought. Lines and variants can't be chosen here yet, so what
 * comes in variants leads on to its own page.
 */
export function ProductConfirmationModal({
  product,
  isVisible,
  onClose,
}: ProductConfirmationModalProps) {
  const { t } = useTranslation();
  const { bottom } = useInsets();
  const drawn = useStyles(styles);
  const { content, priceInfo, variants, uiActions } = product;
  return (
    <Overlay
      isVisible={isVisible}
      label={content?.title}
      onBack={onClose}
      onBackdropPress={onClose}
    >
      <View style={[drawn.sheet, { paddingBottom: bottom + scale(20) }]}>
        <View style={drawn.header}>
          <View style={drawn.picture}>
            <ImageParser renditions={content?.assets?.[0]?.renditions} aspectRatio={1} />
          </View>
          <Typography type={TypographyType.P1} bold align="left" role="heading" style={drawn.title}>
            {content?.title}
          </Typography>
          <Price
            typographyType={PriceTypographyTypeEnum.H3}
            price={priceInfo?.currentValue}
            currency={priceInfo?.currency}
          />
        </View>
        {variants.length > 0 ? (
          <Button
            title={t('shop.product.buy')}
            onPress={() => {
              onClose();
              openProduct(product);
            }}
          />
        ) : (
          uiActions?.modal.map(({ id, label, style, disabled, onPress }) => (
            <Button
              key={id}
              title={label}
              variant={style}
              disabled={disabled}
              onPress={() => onPress()}
            />
          ))
        )}
      </View>
    </Overlay>
  );
}

const styles = createStyles(({ modal }) => ({
  sheet: {
    padding: scale(20),
    borderTopStartRadius: scale(10),
    borderTopEndRadius: scale(10),
    backgroundColor: modal.modalBackground,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: scale(12), marginBottom: scale(20) },
  picture: { width: scale(50), height: scale(50) },
  title: { flex: 1 },
}));
