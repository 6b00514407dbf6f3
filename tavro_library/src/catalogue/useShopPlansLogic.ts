/*
 * Loads the plans in stages, each fed by the one before: the categories, the products of the plan
 * category, the details of the selected plan, and its allowances. The last stage gives the card
 * that is shown and sold, with the chosen period applied to it. Selecting a plan changes an id,
 * from which the later stages follow by themselves. The error flags and the retry go through the
 * stages in the same order.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AnalyticsHelper } from '../foundation/analytics/ecommerce';
import { AnalyticsEventNamesEnum } from '../foundation/analytics/eventNames';
import { useAnalytics } from '../foundation/analytics/useAnalytics';
import type { Translate } from '../foundation/configuration/libraryConfig';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { ErrorCodeEnum, RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { AllowanceDataEnum } from '../foundation/values/allowances';
import { ProvisioningTypeEnum } from '../foundation/values/catalogue';
import type { BasketAddProductInput } from './basketAddProduct';
import { fetchCatalogueProducts } from './contentCalls';
import { mapProductData } from './mapProductData';
import { buildProductBasketAddProduct } from './productBasketInputs';
import type { ProductData } from './productData';
import type { CatalogueCategory } from './shopCategories';
import {
  describePlanForAnalytics,
  mapShopPlanCards,
  selectValidity,
  type ShopPlanCard,
} from './shopPlanCards';
import { type AddToBasketCallbacks, useAddToBasketActions } from './useAddToBasketActions';
import { useCategoryProductsQuery } from './useCategoryProductsQuery';
import { useProductDetailsQuery } from './useProductDetailsQuery';
import { useShopCategoriesQuery } from './useShopCategoriesQuery';
import { useShopCustomer } from './useShopCustomer';

export interface ShopPlansOptions extends LoadingCallbacks, AddToBasketCallbacks {
  /** Of the shop around the plans, where there is one; else they are loaded. */
  categories?: CatalogueCategory[];
  language: string;
  translator: Translate;
}

/** The most that any plan gives, which the others are measured by. */
export interface AllowanceMaximum {
  type: AllowanceDataEnum;
  /**
   * It is 0 when no plan has a limit of this type.
   */
  maximum: number;
  unitType: string;
}

const { InProgress, Success, Waiting, Error: Failed } = RequestStatusEnum;

const listMaximums = (plans: readonly ShopPlanCard[]): AllowanceMaximum[] => {
  // The leading 0 keeps an empty list from giving -Infinity, and plans without limits count as 0:
  // maximums of 5, none and 200 give max(0, 5, 0, 200) = 200.
  const findMaximum = (kind: 'data' | 'voice') =>
    Math.max(0, ...plans.map(({ pillLimits }) => pillLimits?.[kind]?.max ?? 0));
  return [
    { type: AllowanceDataEnum.DATA, maximum: findMaximum('data'), unitType: 'GB' },
    { type: AllowanceDataEnum.VOICE, maximum: findMaximum('voice'), unitType: 'min' },
  ];
};

/** The plan with all that its allowances are. */
async function loadPlanCard(product: ProductData, language: string, translate: Translate) {
  const ids = (product.allowance ?? []).map(({ id }) => id);
  // A plan without allowances needs no request, and its card is made from an empty list.
  const contents = ids.length > 0 ? await requireAnswer(fetchCatalogueProducts(ids)) : [];
  const [card] = mapShopPlanCards(
    translate,
    [product],
    contents.map((productServerData) => mapProductData({ productServerData, language })),
  );
  // No card makes the load fail, which the hook reports as hasAllowanceError.
  return card ?? raise();
}

/** The plans that the shop sells, and the one of them that is looked at. */
export function useShopPlansLogic({
  categories: shopCategories,
  language,
  translator,
  onLoadingStart,
  onLoadingDone,
  onBuyNowSelection,
  onAddToCartSelection,
}: ShopPlansOptions) {
  const { logECommerce } = useAnalytics();
  const customerType = useShopCustomer();
  const categoriesQuery = useShopCategoriesQuery({ plansCategory: true, language });
  const productsQuery = useCategoryProductsQuery({ language });
  const categories = shopCategories ?? categoriesQuery.categories;
  const { products } = productsQuery;
  const category = categories.find(({ isPlanCategory }) => isPlanCategory);

  const [chosenId, setChosenId] = useState<string>();
  const [chosenValidityId, setChosenValidityId] = useState('');
  const listedPlans = mapShopPlanCards(translator, products);
  const initialPlan = listedPlans.find(({ isDefault }) => isDefault) ?? listedPlans[0];
  // The customer's choice counts only while it is listed; else the default plan is taken, then the
  // first, and '' when there is none. The choice itself stays in the state, so it holds again if a
  // later list has it.
  const selectedPlanId = (listedPlans.find(({ id }) => id === chosenId) ?? initialPlan)?.id ?? '';

  const productQuery = useProductDetailsQuery({
    productId: selectedPlanId || undefined,
    productData: products.find(({ id }) => id === selectedPlanId),
    language,
  });
  // The card below is loaded only once these details have succeeded, under a key of customer type,
  // language and plan. A change of any of the three therefore asks for another card.
  const { product } = productQuery;
  // Made anew whenever the product is: the list may have come in another language meanwhile.
  const planQuery = useSelectionLoad(
    productQuery.status === Success
      ? [customerType, language, selectedPlanId].join(' ')
      : undefined,
    () => (product ? loadPlanCard(product, language, translator) : raise()),
  );
  // The period is applied to the card that is already there, so changing it needs no request.
  const selectedPlan = planQuery.result && selectValidity(planQuery.result, chosenValidityId);

  const logView = (plan: ShopPlanCard) =>
    logECommerce(
      AnalyticsEventNamesEnum.VIEW_ITEM,
      AnalyticsHelper.shopPlanToECommerceEvent(plan, category?.name ?? ''),
    );
  // Covers the plan that is shown without a tap. Later ones are logged by selectPlan, and without
  // this mark they would be logged a second time when their card arrives.
  const isFirstView = useRef(true);
  const logFirstView = useEffectEvent(() => {
    if (!selectedPlan || !isFirstView.current) return;
    isFirstView.current = false;
    logView(selectedPlan);
  });
  useEffect(() => logFirstView(), [selectedPlan?.id]);

  const isFirstList = useRef(true);
  const fetchProducts = async () => {
    const loaded = await productsQuery.fetchProducts({ categoryId: category?.id });
    // A failed or empty answer doesn't use up the one event, so the first list with plans in it is
    // the one that is logged.
    if (!loaded?.length || !isFirstList.current) return;
    isFirstList.current = false;
    logECommerce(
      AnalyticsEventNamesEnum.VIEW_ITEM_LIST,
      AnalyticsHelper.catalogProductDataListToECommerceEvent({ products: loaded, category }),
    );
  };

  /** Who signs in or out, or reads another language, is offered other plans. */
  const visitor = `${customerType} ${language}`;
  const fetchCategories = useEffectEvent(() => {
    // Categories of the surrounding shop are its own to load. The products aren't reset here
    // either; the key below has them fetched again.
    if (shopCategories) return;
    productsQuery.reset();
    void categoriesQuery.fetchCategories();
  });
  useEffect(() => fetchCategories(), [visitor]);
  // Own categories go and come again with the visitor, and the plans with them.
  const listed = shopCategories ? `${category?.id} ${visitor}` : category?.id;
  // With the shop's categories the visitor is part of the key: a category id of 7 stays 7 when the
  // language goes from en to ar, and the plans would otherwise stay in the old one.
  const fetchPlans = useEffectEvent(() => void fetchProducts());
  useEffect(() => fetchPlans(), [listed]);

  const { addToBasketBuyNow, addToBasketShop } = useAddToBasketActions({
    language,
    callBackBuyNow: onBuyNowSelection,
    callBackAddBasket: onAddToCartSelection,
  });
  const [hasBasketError, setHasBasketError] = useState(false);
  // What is bought is the chosen period, which has a product id of its own; the id of the plan
  // would sell its first period whatever was chosen.
  const describeForBasket = (
    { selectedValidityId, price, content, rewardId }: ShopPlanCard,
    msisdn?: string,
  ) =>
    buildProductBasketAddProduct({
      productId: selectedValidityId,
      productPriceType: price.recurringChargePeriodType,
      content,
      msisdn,
      rewardId,
    });

  const error = {
    hasCategoriesError: categoriesQuery.status === Failed,
    hasProductsError: productsQuery.status === Failed,
    hasProductError: productQuery.status === Failed,
    hasAllowanceError: planQuery.hasFailed,
  };
  // Waiting isn't counted, so this is false before the first request and may be so between two
  // stages. isPlansListLoading does count it.
  const isLoading =
    [categoriesQuery.status, productsQuery.status, productQuery.status].includes(InProgress) ||
    planQuery.isLoading;
  useLoadingCallbacks(isLoading, { onLoadingStart, onLoadingDone });

  return {
    categories,
    selectedCategoryId: category?.id,
    /** The one that is looked at costs what its chosen period does. */
    plans: listedPlans.map((plan) =>
      plan.id === selectedPlan?.id ? { ...plan, price: selectedPlan.price } : plan,
    ),
    /** Nothing while it is being loaded. */
    selectedPlan,
    selectedPlanId,
    selectPlan: (planId: string) => {
      // Compared with the plan in effect, not with the last tap, so tapping the plan that was
      // picked by itself keeps its period too. Any other plan drops it, since a period belongs to
      // one plan.
      if (planId !== selectedPlanId) setChosenValidityId('');
      setChosenId(planId);
      const plan = listedPlans.find(({ id }) => id === planId);
      if (plan) logView(plan);
    },
    onValidityChange: setChosenValidityId,
    // Case doesn't matter: 'data' finds 'Data'. A type other than data and voice gives undefined.
    calculateMaxAllowanceValue: (type: string) =>
      listedPlans.length > 0
        ? listMaximums(listedPlans).find(
            (maximum) => maximum.type.toLowerCase() === type.toLowerCase(),
          )
        : undefined,

    /** Rejects when there is nothing to add; what the basket refuses is told by the callbacks. */
    addPlanToBasket: async (buyNow = false, subscriptionNumber?: string) => {
      // Being inside an async function, this rejects instead of throwing at the caller.
      // hasBasketError stays as it was, because the basket hasn't been asked.
      if (!selectedPlan) return raise();
      const input = describeForBasket(selectedPlan, subscriptionNumber);
      const add = buyNow ? addToBasketBuyNow : addToBasketShop;
      try {
        await add(input, describePlanForAnalytics(selectedPlan));
        setHasBasketError(false);
      } catch (failure) {
        // Kept for the screen and thrown on as well, so a caller that awaits the sale doesn't take
        // it for done.
        setHasBasketError(true);
        throw failure;
      }
    },
    hasBasketError,
    getProductInfoForGift: (): BasketAddProductInput => {
      // Unlike adding to the basket, this throws at once and sets the error flag first.
      if (!selectedPlan) {
        setHasBasketError(true);
        return raise(ErrorCodeEnum.MANDATORY_DATA);
      }
      const { SUBSCRIPTION, ACCOUNT } = ProvisioningTypeEnum;
      // The price without tax stands in when the other is undefined: 69 with 79.35 gives 79.35,
      // and 69 alone gives 69.
      const { unitType, value, taxIncludedValue = value } = selectedPlan.price;
      return {
        ...describeForBasket(selectedPlan),
        totalPrice: { unitType, value: taxIncludedValue },
        productProvisioningInfo: {
          provisioningType: selectedPlan.isSubscriptionLevel ? SUBSCRIPTION : ACCOUNT,
          value: '',
        },
      };
    },

    isPlansListLoading: [Waiting, InProgress].includes(productsQuery.status),
    isLoading,
    error,
    /** Asks again for the first thing that failed. */
    reload: () => {
      // One stage is enough, as those after it follow from its result: categories that come back
      // bring the plans with them, and the plans bring the selected one.
      if (error.hasCategoriesError) void categoriesQuery.fetchCategories();
      else if (error.hasProductsError) void fetchProducts();
      else if (error.hasProductError) productQuery.reload();
      else if (error.hasAllowanceError) planQuery.reload();
    },
  };
}
