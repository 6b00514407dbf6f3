/*
 * Shows a sheet for buying a listed product and ties three hooks together. The details hook loads
 * the full product, the choice hook keeps what is picked of it, and the outcome hook handles what
 * follows a press in the footer. The listed product fills the sheet until the details arrive. A
 * basket error hides the sheet and shows an overlay of its own, so the two do not lie on top of
 * each other.
 */
import { ScrollView, View } from 'react-native';
import {
  ContentTypeEnum,
  useProductChoice,
  useShopProductDetailsLogic,
  type ProductData,
} from 'tavro_library';
import { Overlay } from '../../../components/overlay/Overlay';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { HeaderButton } from '../../../components/UI/Header';
import { HTMLParser } from '../../../components/UI/HTMLParser/HTMLParser';
import { ImageParser } from '../../../components/UI/ImageParser/ImageParser';
import { Spinner } from '../../../components/UI/Spinner/Spinner';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { openGift } from '../../../navigation';
import { openOutside } from '../../../platform/outside';
import { useTranslation } from '../../../texts';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../../theme';
import { BasketErrorOverlay } from './basketOutcome/BasketErrorOverlay';
import { useBasketOutcome } from './basketOutcome/useBasketOutcome';
import { PurchaseChoices } from './PurchaseChoices';
import { PurchaseFooter } from './PurchaseFooter';

/** What the sheet is called for each kind of product. */
const ContentTypeTitles: Record<ContentTypeEnum, string> = {
  [ContentTypeEnum.PLAN]: 'shopPage.categories.plans.configuration.title',
  [ContentTypeEnum.SIM_PLANS]: 'shopPage.categories.devices.configuration.title',
  [ContentTypeEnum.DEVICE]: 'shopPage.categories.devices.configuration.title',
  [ContentTypeEnum.CARDSNCODES]: 'shopPage.categories.card-codes.configuration.title',
  [ContentTypeEnum.ADDON]: 'shopPage.categories.addons.configuration.title',
  [ContentTypeEnum.REWARDS]: 'shopPage.categories.rewards.configuration.title',
  [ContentTypeEnum.SUBSCRIPTIONS]: 'shop.categories.subscriptions.configuration.title',
};

interface ProductConfirmationModalProps {
  /** As the list knows it; the sheet loads the rest. */
  product: ProductData;
  /**
   * Not the whole condition: the sheet is also hidden while there is a basket error, and comes
   * back when that is cleared if this is still true.
   */
  isVisible: boolean;
  onClose: () => void;
  /** The product lies in this basket now, and the sheet has closed. */
  onAdded?: (basketId: string) => void;
}

/** The sheet on which a card's product is bought without a look at its page. */
export function ProductConfirmationModal({
  product: listedProduct,
  isVisible,
  onClose,
  onAdded,
}: ProductConfirmationModalProps) {
  const { t, i18n } = useTranslation();
  const { shop } = useTheme().theme;
  // Added to the footer's bottom padding, so the buttons stay above the phone's home indicator
  // while the sheet's colour reaches the edge.
  const { bottom } = useInsets();
  const drawn = useStyles(styles);

  // This hook comes before the details hook, which needs its two selection callbacks. The sheet is
  // closed first and the basket id passed on afterwards, which is the order that onAdded promises
  // to the parent. For a checkout, closing is all that is done here.
  const outcome = useBasketOutcome({
    onAdded: (basketId) => {
      onClose();
      onAdded?.(basketId);
    },
    onCheckout: onClose,
  });
  const { basketErrorHandling, resetBasketError, isPending } = outcome;
  // The default applies while the hook returns no product, so title, picture and choices have
  // something to work with from the first render. It also means that product is never undefined
  // below.
  const {
    product = listedProduct,
    hasError,
    isLoading,
    reload,
  } = useShopProductDetailsLogic({
    productId: listedProduct.id,
    productData: listedProduct,
    shouldFetchCategories: false,
    language: i18n.language,
    translator: t,
    onBuyNowSelection: outcome.onBuyNowSelection,
    onAddToCartSelection: outcome.onAddToCartSelection,
    // The returned promise is deliberately not awaited; void marks that for the linter.
    onSubscribe: (url) => void openOutside(url),
  });
  // Built on the loaded product rather than the listed one. The picture, the choices and the
  // footer share this one object, so what is bought is the variant that is shown.
  const choice = useProductChoice(product, t);
  const { content, isGift, type, uiActions } = product;
  // A product with a type gets that type's sentence with its own title filled in; without a type
  // the bare title is used. The result is both the visible heading and the overlay's label.
  const title = type ? t(ContentTypeTitles[type], { title: content?.title }) : content?.title;
  // The sheet closes before the gift page opens, so it does not stay over that page. The gift is
  // made from the variant selected at the time of the press.
  const give = () => {
    onClose();
    if (uiActions) openGift(uiActions.gift.getProductInfoForGift(choice.selectedVariant));
  };
  // Undefined for what cannot be given. The choices and the footer receive the same value.
  const navigateToGift = isGift ? give : undefined;

  return (
    <>
      <Overlay
        isVisible={isVisible && !basketErrorHandling.hasError}
        label={title}
        backdropColor={shop.modal.backdrop}
        backdropOpacity={1}
        onBack={onClose}
        onBackdropPress={onClose}
        onPageLeft={onClose}
      >
        <View style={drawn.sheet}>
          <View style={drawn.header}>
            <View style={drawn.picture}>
              <ImageParser renditions={choice.variantAssets[0]?.renditions} aspectRatio={1} />
            </View>
            <View style={drawn.texts}>
              <Typography type={TypographyType.P1} bold align="left" role="heading">
                {title}
              </Typography>
              <HTMLParser html={content?.smallDescription} />
            </View>
            <HeaderButton action={onClose} size={scale(20)} />
          </View>
          <ScrollView
            showsVerticalScrollIndicator={false}
            style={drawn.scrolled}
            contentContainerStyle={drawn.choices}
          >
            {hasError ? (
              <ErrorSection onReload={reload} />
            ) : (
              <PurchaseChoices
                product={product}
                choice={choice}
                isLoading={isLoading}
                navigateToGift={navigateToGift}
              />
            )}
          </ScrollView>
          <View style={[drawn.footer, { paddingBottom: bottom + scale(10) }]}>
            <PurchaseFooter
              product={product}
              choice={choice}
              actions={uiActions?.modal}
              isDisabled={isLoading || hasError}
              onPress={outcome.press}
              navigateToGift={navigateToGift}
            />
          </View>
          {(isPending || choice.isChecking) && <Spinner />}
        </View>
      </Overlay>
      <BasketErrorOverlay basketErrorHandling={basketErrorHandling} onClose={resetBasketError} />
    </>
  );
}

/**
 * On a screen 800 high the sheet may grow to 720. The scrolled part does not grow but can shrink,
 * so a short product gives a low sheet, while a long one scrolls between a header and a footer
 * that stay in view.
 */
const styles = createStyles(({ modal }) => ({
  sheet: {
    maxHeight: Metrics.screen.height * 0.9,
    borderTopStartRadius: scale(12),
    borderTopEndRadius: scale(12),
    overflow: 'hidden',
    backgroundColor: modal.modalBackground,
  },
  header: {
    flexDirection: 'row',
    gap: scale(14),
    paddingTop: scale(20),
    paddingHorizontal: scale(20),
  },
  picture: { width: scale(80), height: scale(80) },
  texts: { flex: 1, gap: scale(4), justifyContent: 'center' },
  scrolled: { flexGrow: 0, flexShrink: 1 },
  choices: { gap: scale(20), paddingVertical: scale(20), paddingHorizontal: scale(30) },
  footer: { paddingTop: scale(4), paddingHorizontal: scale(20) },
}));
