/*
 * Builds the product page from a floating header, a scrolled area with pictures and sheet, and a
 * footer that stays in place. One choice object is made here and handed to the pictures, the sheet
 * and the footer, so that they agree on the variant. Scrolling changes a single flag, which turns
 * the header from a lone round button into a bar with the title. The same page serves an add-on
 * that is already owned, and then offers more add-ons in place of the purchase buttons.
 */
import { useState } from 'react';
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
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useInsets } from '../../../../components/UI-V2/InsetsContainer/useInsets';
import { openGift } from '../../../../navigation';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { PurchaseFooter } from '../PurchaseFooter';
import { BackdropContent } from './BackdropContent';
import { MoreAddons } from './MoreAddons';
import { ProductModal } from './ProductModal';
import { ProductPageShimmer } from './ProductPageShimmer';
import { BACKDROP_HEIGHT, HEADER_HEIGHT } from './sheetHeight';

interface ProductContainerProps {
  /**
   * While undefined, a shimmer takes the place of pictures and sheet; the header and the footer
   * are drawn all the same.
   */
  product: ProductData | undefined;
  /** What is shown may still change, so that nothing can be bought yet. */
  isLoading: boolean;
  onPress: (action: ProductAction, selection: ProductSelection) => unknown;
  onClose: () => void;
  /**
   * True for the view of an owned add-on: it rules out gifts, lets addonInfo through to the sheet
   * and swaps the footer.
   */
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
  // Set from the scroll offset at the point where the pictures' lower edge meets that of the
  // header. If the backdrop were 400 high, the top inset 40 and the header 60, it would turn true
  // beyond an offset of 300. Scroll events set it constantly, but React renders anew just when the
  // value changes.
  const [isSheetUp, setIsSheetUp] = useState(false);
  // Called before the product is known as well, because hooks must run in the same order at every
  // render.
  const choice = useProductChoice(product, t);
  const { selectedVariant, variantAssets, variantIndex, onCarouselIndexChange } = choice;
  // As a gift, a plan would lose what was put together.
  const isGiftable = !fromReVidad && product?.isGift && !product.byopBasicInfo?.isByop;
  // A truthy isGiftable implies that the product exists, which is why it is read here without a
  // check.
  const gift = isGiftable ? product.uiActions?.gift : undefined;
  // Stays undefined when there is no gift, and both the label on the pictures and the footer
  // receive that same value. The gift's data is put together at the press, not at every render.
  const give = gift && (() => openGift(gift.getProductInfoForGift(selectedVariant)));

  return (
    <SafeArea color={theme.background}>
      {/* First, though it stands above the rest: so it is read, and reached by the keyboard. */}
      <View style={[drawn.header, { paddingTop: top }, isSheetUp && drawn.headerOnSheet]}>
        <View style={[drawn.back, !isSheetUp && drawn.raised]}>
          <HeaderButton type={HeaderButtonEnum.Back} noMargin action={onClose} />
        </View>
        {isSheetUp && (
          <Typography
            type={TypographyType.L1}
            bold
            align="left"
            numberOfLines={1}
            aria-hidden
            style={drawn.title}
          >
            {product?.content?.title}
          </Typography>
        )}
      </View>
      <ScrollView
        showsVerticalScrollIndicator={false}
        overScrollMode="never"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) =>
          setIsSheetUp(nativeEvent.contentOffset.y > BACKDROP_HEIGHT - top - HEADER_HEIGHT)
        }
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

/**
 * The header covers the scrolled content, so box-none lets touches beside the back button reach
 * the pictures. That button is 44 high, and its margins fill up the rest of HEADER_HEIGHT: a
 * height of 60 would give 8 above and below. The scroll threshold relies on this sum, so the
 * button's size and its margins must change together.
 */
const styles = createStyles(({ card, shop }) => ({
  content: { flexGrow: 1, backgroundColor: shop.product.detailsBackground },
  header: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    paddingHorizontal: scale(12),
    pointerEvents: 'box-none',
  },
  headerOnSheet: {
    backgroundColor: shop.product.detailsBackground,
    boxShadow: `0 0 ${scale(6)}px ${shop.product.shadow}66`,
  },
  back: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    marginVertical: (HEADER_HEIGHT - 44) / 2,
    borderRadius: 22,
  },
  raised: {
    backgroundColor: card.background,
    boxShadow: `0 0 ${scale(6)}px ${shop.product.shadow}66`,
  },
  title: { flex: 1 },
  footer: {
    paddingTop: scale(12),
    paddingHorizontal: scale(20),
    borderTopStartRadius: scale(12),
    borderTopEndRadius: scale(12),
    backgroundColor: card.background,
    boxShadow: `0 0 ${scale(12)}px ${shop.product.shadow}66`,
  },
}));
