/*
 * Draws a product to be looked at only: the details view gets an empty list of buttons. The
 * route's parameters go to a page keyed by product id, the library's logic makes a product of
 * them, and that is mapped to the shape the view takes. Until there is a product, the screen shows
 * a loader or an error with a reload, below a bar with the way back.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import {
  mapSingleCatalogProductDataToPlanListItem,
  useShopProductDetailsLogic,
} from 'tavro_library';
import { ProductDetailsV2 } from '../../../../components/ProductDetailsV2/ProductDetailsV2';
import { InsetsContainer } from '../../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { Loader } from '../../../../components/UI-V2/Loader/Loader';
import { TopNavigation } from '../../../../components/UI-V2/TopNavigation/TopNavigation';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { useScreenParams, type ProductPageParams } from '../../../../navigation';
import { useTranslation } from '../../../../texts';

/** The shop's page of a product in the second generation, which only shows it. */
export function ProductDetailsWrapper() {
  const params = useScreenParams<'ProductDetail'>();
  // Another product begins with its own first tab.
  return <ProductPage key={params.id} {...params} />;
}

function ProductPage({
  id,
  product: givenProduct,
  fromReVidad,
  addon,
  campaignId,
  campaignSegment,
}: ProductPageParams) {
  const { t: translator, i18n } = useTranslation();
  const navigation = useNavigation();
  const { product, isLoading, reload } = useShopProductDetailsLogic({
    productId: id,
    productData: givenProduct ?? addon?.details,
    shouldFetchCategories: false,
    shouldFetchProductDetails: !(fromReVidad && addon?.details?.content),
    language: i18n.language,
    translator,
    campaignParams: { campaignId, campaignSegment },
  });
  // The product is asked for before loading and failure, so one that is already at hand stays on
  // the screen while a fetch runs or after it has failed. Below this point there is no product,
  // and not loading is then enough to count as an error.
  if (product)
    return (
      <ProductDetailsV2
        productData={mapSingleCatalogProductDataToPlanListItem(product)}
        buttonList={[]}
      />
    );
  return (
    <InsetsContainer>
      <TopNavigation onBackPress={navigation.goBack} />
      <View style={styles.rest}>
        {isLoading ? <Loader /> : <ErrorSection image onReload={reload} />}
      </View>
    </InsetsContainer>
  );
}

const styles = StyleSheet.create({ rest: { flex: 1, justifyContent: 'center' } });
