import { ScrollView, View } from 'react-native';
import {
  useProductChoice,
  type AccountAddon,
  type ProductAction,
  type ProductData,
  type ProductSelection,
} from 'tavro_library';
import { HeaderButton, HeaderButtonEnum } from '../../../../components/UI/Header';
import { SafeArea } from '../../../../components/UI/SafeArea/SafeArea';
import { Spinner } from '../../../../components/UI/Spinner/Spinner';
import { useInsets } from '../../../../components/UI-V2/InsetsContainer/useInsets';
import { openGift } from '../../../../navigation';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { PurchaseFooter } from '../PurchaseFooter';
import { BackdropContent } from './BackdropContent';
import { MoreAddons } from './MoreAddons';
import { ProductModal } from './ProductModal';
import { ProductPageShimmer } from './ProductPageShimmer';

interface ProductContainerProps {
  product: ProductData | undefined;
  /** What is shown may still change, so that nothing can be bought yet. */
  isLoading: boolean;
  onPress: (action: ProductAction, selection: ProductSelection) => unknown;
  onClose: () => void;
  fromReVidad: boolean;
  addonInfo: AccountAddon | undefined;
  recommendedProducts: readonly ProductData[];
}

/** The pictures with the sheet that rests below them and moves up over the page, above the buttons. */
export function ProductContainer({
  product,
  isLoading,
  onPress,
  onClose,
  fromReVidad,
  addonInfo,
  recommendedProducts,
}: ProductContainerProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { top, bottom } = useInsets();
  const drawn = useStyles(styles);
  const choice = useProductChoice(product, t);
  const { selectedVariant, variantAssets, variantIndex, onCarouselIndexChange } = choice;
  const gift = !fromReVidad && product?.isGift ? product.uiActions?.gift : undefined;
  const give = gift && (() => openGift(gift.getProductInfoForGift(selectedVariant)));

  return (
    <SafeArea color={theme.background}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        overScrollMode="never"
        contentContainerStyle={drawn.content}
      >
        {product ? (
          <>
            <BackdropContent
              product={product}
              imgContentAssets={variantAssets}
              startIndex={variantIndex}
              handleSelectedIndex={onCarouselIndexChange}
              navigateToGift={give}
            />
            <ProductModal
              product={product}
              choice={choice}
              isLoading={isLoading}
              addonInfo={fromReVidad ? addonInfo : undefined}
              recommendedProducts={recommendedProducts}
            />
          </>
        ) : (
          <ProductPageShimmer />
        )}
      </ScrollView>
      <View style={[drawn.back, { top: top + scale(4) }]}>
        <HeaderButton type={HeaderButtonEnum.Back} noMargin action={onClose} />
      </View>
      <View style={[drawn.footer, { paddingBottom: bottom + scale(10) }]}>
        {fromReVidad ? (
          <MoreAddons />
        ) : (
          <PurchaseFooter
            product={product}
            choice={choice}
            actions={product?.uiActions?.detailsPage}
            isDisabled={isLoading}
            onPress={onPress}
            navigateToGift={give}
          />
        )}
      </View>
      {choice.isChecking && <Spinner />}
    </SafeArea>
  );
}

const styles = createStyles(({ card, shop }) => ({
  content: { flexGrow: 1, backgroundColor: shop.product.detailsBackground },
  back: {
    position: 'absolute',
    start: scale(12),
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: card.background,
    boxShadow: `0 0 ${scale(6)}px ${shop.product.shadow}66`,
  },
  footer: {
    paddingTop: scale(12),
    paddingHorizontal: scale(20),
    borderTopStartRadius: scale(12),
    borderTopEndRadius: scale(12),
    backgroundColor: card.background,
    boxShadow: `0 0 ${scale(12)}px ${shop.product.shadow}66`,
  },
}));
