/*
 * Draws the page on which a product is looked at, configured and put in the basket. The route's
 * parameters go to a page keyed by product id, which feeds them to the library's product logic;
 * what that logic reports of a purchase goes to the basket outcome, whose success starts a fetch
 * of recommendations. When that fetch ends, the page either lays the recommendations over itself
 * or closes. The ways of closing, from the container, the back button or an error, share one
 * function, which empties the route's parameters before it leaves.
 */
import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import {
  AnalyticsEventNamesEnum,
  AnalyticsHelper,
  ButtonStyleEnum,
  RequestStatusEnum,
  useAnalytics,
  useRecommendedProductsLogic,
  useShopProductDetailsLogic,
} from 'tavro_library';
import { ErrorComponent } from '../../../../components/UI/ErrorComponent/ErrorComponent';
import { SectionName } from '../../../../components/UI/ErrorComponent/sectionName';
import { ErrorImage } from '../../../../components/UI/ErrorSection/ErrorSection';
import { Spinner } from '../../../../components/UI/Spinner/Spinner';
import {
  AppStackScreensEnum,
  navigate,
  openProduct,
  resetNavigation,
  useBackButton,
  useScreenParams,
  type ProductPageParams,
} from '../../../../navigation';
import { openOutside } from '../../../../platform/outside';
import { useTranslation } from '../../../../texts';
import { BasketErrorOverlay } from '../basketOutcome/BasketErrorOverlay';
import { useBasketOutcome } from '../basketOutcome/useBasketOutcome';
import { RecommendedOverlay } from '../RecommendedOverlay';
import { ProductContainer } from './ProductContainer';
import { NO_PARAMS } from './productPageParams';

/** The page of a product: its pictures, all that there is to choose, and the buttons that buy it. */
export function ProductDetails() {
  const params = useScreenParams<'ShopProductDetails'>();
  // A link may open another product on the page that is shown: nothing of the first may stay.
  return <ProductPage key={params.id} {...params} />;
}

function useClosePage({ fromDynaLink, openedFrom }: ProductPageParams) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  return () => {
    // One of the routes is a tab, which would keep the product.
    navigation.setParams(NO_PARAMS);
    // The ways out are tried in this order: a page in a tab returns to the screen it was opened
    // from, a page with something behind it goes back, and the rest start the shop's stack anew.
    // With fromDynaLink set the stack is reset even if going back were possible.
    if (openedFrom && navigation.getState()?.type === 'tab') navigate(openedFrom);
    else if (!fromDynaLink && navigation.canGoBack()) navigation.goBack();
    else resetNavigation([{ name: AppStackScreensEnum.SHOP_STACK }]);
  };
}

function ProductPage({
  id,
  product: givenProduct,
  fromReVidad = false,
  addon,
  campaignId,
  campaignSegment,
  fromDynaLink,
  openedFrom,
}: ProductPageParams) {
  const { t: translator, i18n } = useTranslation();
  const { language } = i18n;
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const close = useClosePage({ fromDynaLink, openedFrom });
  useBackButton(close);
  useViewEvent(givenProduct);

  const [areRecommendationsShown, setAreRecommendationsShown] = useState(false);
  // onAdded names recommendations, which is declared further down, so it must not be called while
  // this render is still running. By the time a purchase is answered the constant is set.
  const outcome = useBasketOutcome({
    onAdded: (basketId) => void recommendations.fetchRecommendedProducts(basketId),
    // What is bought next is bought without the campaign.
    onCheckout: () => navigation.setParams({ campaignId: undefined, campaignSegment: undefined }),
  });
  // A product handed over comes first, then the details of the add-on, so there can be something
  // to draw before the fetch is done. The fetch is left out in one case only: fromReVidad is set
  // and the add-on brings its content. With fromReVidad but no content it still runs.
  const details = useShopProductDetailsLogic({
    productId: id,
    productData: givenProduct ?? addon?.details,
    shouldFetchCategories: false,
    shouldFetchProductDetails: !(fromReVidad && addon?.details?.content),
    language,
    translator,
    onBuyNowSelection: outcome.onBuyNowSelection,
    onAddToCartSelection: outcome.onAddToCartSelection,
    onSubscribe: (url) => void openOutside(url),
    campaignParams: { campaignId, campaignSegment },
  });
  // Serves two places: detailsRecommendedProducts go into the page itself, recommendedProducts
  // into the overlay that follows a purchase.
  const recommendations = useRecommendedProductsLogic({
    language,
    translator,
    productOfferId: id,
    shouldFetchOnRender: !fromReVidad,
    // Their cards lead to their own pages.
    onAddToCartSelection: () => {},
    onFinishCallback: (hasProducts) => {
      // The answer can come after the customer has moved on. Without this check a late one would
      // open the overlay on a page out of sight, or close() would navigate away from the screen
      // that is then in front.
      if (!navigation.isFocused()) return;
      if (hasProducts) setAreRecommendationsShown(true);
      else close();
    },
  });

  const { hasError, isLoading, product, reload } = details;
  // The spinner covers two waits: the one for the basket, and the one for the recommendations that
  // decide whether the page stays.
  const isBusy = outcome.isPending || recommendations.fetchStatus === RequestStatusEnum.InProgress;
  // A failure is drawn only when nothing is loading. With hasError and isLoading both true the
  // container is drawn in its loading state, so an old error doesn't stand during a new attempt.
  return (
    <>
      {hasError && !isLoading ? (
        <ErrorComponent
          title={translator('error.title')}
          subtitle={translator('error.subtitle')}
          actionTitle={translator('error.card.label')}
          illustration={<ErrorImage />}
          section={SectionName.ProductDetails}
          actionButtons={[
            { title: translator('header.sideNavigation.shop'), action: close },
            {
              title: translator('error.action.tryAgain'),
              action: reload,
              variant: ButtonStyleEnum.Tertiary,
            },
          ]}
        />
      ) : (
        <ProductContainer
          product={product}
          isLoading={isLoading}
          // Sold as it stands, it would lack what the customer is to choose.
          onPress={product?.byopBasicInfo?.isByop ? () => openProduct(product) : outcome.press}
          onClose={close}
          fromReVidad={fromReVidad}
          addonInfo={addon}
          recommendedProducts={recommendations.detailsRecommendedProducts}
        />
      )}
      {isBusy && <Spinner />}
      <BasketErrorOverlay
        basketErrorHandling={outcome.basketErrorHandling}
        onClose={outcome.resetBasketError}
        onBack={close}
      />
      <RecommendedOverlay
        isVisible={areRecommendationsShown}
        onClose={() => setAreRecommendationsShown(false)}
        products={recommendations.recommendedProducts}
      />
    </>
  );
}

/** Only of a product that was looked at in the shop before. */
function useViewEvent(product: ProductPageParams['product']) {
  const { logECommerce } = useAnalytics();
  // As an effect event it reads the newest logECommerce without being a dependency, so a change of
  // that function doesn't log the same view again.
  const logView = useEffectEvent(() => {
    if (!product) return;
    logECommerce(
      AnalyticsEventNamesEnum.VIEW_ITEM,
      AnalyticsHelper.catalogProductToECommerceEvent(product),
    );
  });
  // Products are compared by identity: another object logs another view, even with the same id. A
  // change to undefined, as when closing empties the parameters, runs the effect but logs nothing.
  useEffect(() => logView(), [product]);
}
