/*
 * Takes the product handed over by navigation, has its details loaded, and passes the result to
 * the content or to the error view. Starting over raises a counter that is part of the content's
 * key, say from "12 0" to "12 1", so React mounts the content anew and drops the state it held.
 */
import { useNavigation } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import { useShopProductDetailsLogic } from 'tavro_library';
import { BasketContext } from '../../../../components/Basket/BasketManager';
import { HeaderButton } from '../../../../components/UI/Header';
import { HeaderButtonEnum } from '../../../../components/UI/Header/HeaderButton';
import { SafeArea } from '../../../../components/UI/SafeArea/SafeArea';
import { useScreenParams } from '../../../../navigation';
import { useTranslation } from '../../../../texts';
import { SIMBYOPContent } from './SIMBYOPContent';
import { BYOPErrorEnum, SIMBYOPError } from './SIMBYOPError';

/** The page on which a customer puts together the plan of a new line. */
export function SIMPlansBYOP() {
  const { product: listed } = useScreenParams<'ShopSIMBYOP'>();
  const { t: translator, i18n } = useTranslation();
  const { goBack } = useNavigation();
  /** A plan that couldn't be priced is put together anew. */
  const [attempt, setAttempt] = useState(0);
  const { product, hasError, isLoading, reload } = useShopProductDetailsLogic({
    productId: listed?.id,
    productData: listed,
    initialCategoryId: listed?.categoryId,
    shouldFetchCategories: false,
    language: i18n.language,
    translator,
  });

  const { setIsPlansCategory } = use(BasketContext);
  // The flag lives in the shared basket context, so it has to be lowered on leaving, or it would
  // stay raised for other pages.
  useEffect(() => {
    setIsPlansCategory(true);
    return () => setIsPlansCategory(false);
  }, [setIsPlansCategory]);

  // A missing bundle id counts as an error only once loading is over; until then the content is
  // drawn with isParentLoading. Without a product there is nothing to draw, so the error view
  // comes at once.
  const isIncomplete = hasError || !product?.byopBasicInfo?.byopBundleId;
  if (!product || (isIncomplete && !isLoading))
    return <SIMBYOPError errorType={BYOPErrorEnum.GET_PRODUCT_DETAILS} onReload={reload} />;
  return (
    <SafeArea>
      <HeaderButton type={HeaderButtonEnum.Back} action={goBack} />
      <SIMBYOPContent
        key={`${product.id} ${attempt}`}
        product={product}
        isParentLoading={isLoading}
        onStartOver={() => setAttempt(attempt + 1)}
      />
    </SafeArea>
  );
}
