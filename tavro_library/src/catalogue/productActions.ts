/*
 * Decides which buttons a product shows on its card, its sheet and its details page, and what a
 * press does. Stock is checked first, then payment in points, then the type of product. A press on
 * a purchase button turns the product and the buyer's selection into a basket input and hands it
 * to a callback of the screen, together with analytics. The button lists are built on first
 * reading and then kept.
 */
import { type AnalyticsInfo, AnalyticsHelper } from '../foundation/analytics/ecommerce';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { isPointsProduct } from '../foundation/helpers/pointsProducts';
import {
  getProductActionLabel,
  getProductConfirmActionLabel,
} from '../foundation/helpers/productActionLabels';
import { ButtonStyleEnum } from '../foundation/values/buttons';
import { ContentTypeEnum, ProvisioningTypeEnum } from '../foundation/values/catalogue';
import type { BasketAddProductInput } from './basketAddProduct';
import { buildBasketAddProduct, buildGiftProduct, goesWithoutLine } from './productBasketInputs';
import type { ProductAction, ProductData, ProductSelection } from './productData';

/**
 * The result may be a promise: the handlers await it, so a press is finished only when the adding
 * is.
 */
type AddProduct = (product: BasketAddProductInput, analyticsInfo: AnalyticsInfo) => unknown;

/** What the screen does when the buttons are pressed. */
interface ProductCallbacks {
  /** Opens the sheet on which the product is bought. */
  selectProductId?: (productId: string) => void;
  addToBasket: AddProduct;
  addProductToBuyNow: AddProduct;
  subscribeProduct?: (url: string) => void;
  showLoading: () => void;
}

interface ProductToSell {
  productData: ProductData;
  translator: Translate;
  /** The buyer has several lines, or none: what is for a line is bought where one can be chosen. */
  isLineOpen?: boolean;
  actions: ProductCallbacks;
}

/** How a product is sold on its sheet and its page; all others go into either basket. */
const ONLY_BOUGHT_NOW: readonly (string | undefined)[] = [
  ContentTypeEnum.REWARDS,
  ContentTypeEnum.CARDSNCODES,
];

/**
 * The input is built at the press, not with the button, because the selection is known only then.
 * Without a selection the product itself is added, with no line. A failure of the callback rejects
 * the returned promise.
 */
const pressWith =
  (add: AddProduct, product: ProductData) => async (selection?: ProductSelection) => {
    await add(
      buildBasketAddProduct(product, selection),
      AnalyticsHelper.mapAnalyticsInfoFromProductData(product),
    );
  };

const buildOutOfStockActions = (productId: string, translator: Translate): ProductAction[] => [
  {
    id: `${productId}-details-primary-action`,
    label: translator('shop.product.without.stock'),
    style: ButtonStyleEnum.Primary,
    disabled: true,
    ignoreLoading: true,
    // Does nothing but has to be there, since a button is also disabled by its flag alone.
    onPress: () => {},
  },
];

const buildBuyWithPointsActions = ({
  productData,
  translator,
  actions: { addProductToBuyNow, showLoading },
}: ProductToSell): ProductAction[] => [
  {
    id: `${productData.id}-details-primary-action`,
    label: translator('shop.product.buyWithPoints'),
    style: ButtonStyleEnum.Primary,
    onPress: (selection) => {
      // Loading is shown before the input is built and the callback is called. The promise is
      // returned so that the caller can wait for the purchase.
      showLoading();
      return pressWith(addProductToBuyNow, productData)(selection);
    },
  },
];

/**
 * A bundle that is no swap needs no line even when it is provisioned to a subscription.
 */
const isForLine = (product: ProductData) =>
  product.provisioningType === ProvisioningTypeEnum.SUBSCRIPTION && !goesWithoutLine(product);

function buildProductCardActions(sold: ProductToSell): ProductAction[] {
  const { productData, translator, isLineOpen, actions } = sold;
  const { id, type, hasAvailableStock } = productData;
  if (!hasAvailableStock) return buildOutOfStockActions(id, translator);
  const isForPoints = isPointsProduct(productData);
  // Points are spent straight from the card unless a line still has to be chosen. With isLineOpen
  // true, a subscription product that isn't a plain bundle falls through to the button that opens
  // the sheet, still labelled as a purchase with points.
  if (isForPoints && !(isLineOpen && isForLine(productData)))
    return buildBuyWithPointsActions(sold);
  return [
    {
      id: `${id}-card-primary-action`,
      label: isForPoints
        ? translator('shop.product.buyWithPoints')
        : getProductActionLabel(type, translator),
      style: ButtonStyleEnum.Primary,
      onPress: () => actions.selectProductId?.(id),
    },
  ];
}

/**
 * The place goes into the ids of the ordinary buttons, which keeps those of the sheet and the page
 * apart; it doesn't change which buttons are offered.
 */
function buildConfirmActions(place: 'modal' | 'details', sold: ProductToSell): ProductAction[] {
  const { productData, translator, actions } = sold;
  const { id, type, hasAvailableStock, redirectUrl } = productData;
  if (!hasAvailableStock) return buildOutOfStockActions(id, translator);
  if (isPointsProduct(productData)) return buildBuyWithPointsActions(sold);
  const confirm = {
    id: `${id}-${place}-primary-action`,
    label: getProductConfirmActionLabel(type, translator),
    style: ButtonStyleEnum.Primary,
  };
  // A subscription is taken out at its own address and never reaches a basket. Without an address
  // the press does nothing.
  if (type === ContentTypeEnum.SUBSCRIPTIONS)
    return [
      {
        ...confirm,
        ignoreLoading: true,
        onPress: () => {
          if (redirectUrl) actions.subscribeProduct?.(redirectUrl);
        },
      },
    ];
  const buyNow = { ...confirm, onPress: pressWith(actions.addProductToBuyNow, productData) };
  // Must come after the checks above: rewards and cards priced in points have already left with
  // the points button.
  if (ONLY_BOUGHT_NOW.includes(type)) return [buyNow];
  return [
    buyNow,
    {
      id: `${id}-${place}-tertiary-action`,
      label: translator('shop.product.addToBasket'),
      style: ButtonStyleEnum.Tertiary,
      onPress: pressWith(actions.addToBasket, productData),
    },
  ];
}

/**
 * Keeps the first result and returns the same one afterwards, so a list of buttons keeps its
 * identity between readings. A result of null or undefined would be built again, which the arrays
 * made here never are.
 */
const once = <Value>(build: () => Value) => {
  let value: Value | undefined;
  return () => (value ??= build());
};

/** The product with its buttons, which are made when they are first looked at: lists are long. */
export function attachProductUiActions(sold: ProductToSell): ProductData {
  // The lists are built from what was passed in here and aren't refreshed, so a change of stock,
  // language or open line after the first reading needs a new call.
  const card = once(() => buildProductCardActions(sold));
  const modal = once(() => buildConfirmActions('modal', sold));
  const detailsPage = once(() => buildConfirmActions('details', sold));
  return {
    ...sold.productData,
    uiActions: {
      // A getter puts off the building until the list is read. Spreading uiActions reads all three
      // lists and loses that delay, while spreading the product around it does not.
      get card() {
        return card();
      },
      get modal() {
        return modal();
      },
      get detailsPage() {
        return detailsPage();
      },
      gift: {
        getProductInfoForGift: (selectedVariant) =>
          buildGiftProduct(sold.productData, selectedVariant),
      },
    },
  };
}
