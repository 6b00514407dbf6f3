import { buildAddProductCart } from '../catalogue/addProductCart';
import { patchBasketForPhase, SalesProcessPhaseEnum } from '../catalogue/basketRequests';
import { mapServerBasket } from '../catalogue/mapServerBasket';
import { buildMsisdnProductInput } from '../catalogue/numberCartItems';
import { buildBasketAddProduct } from '../catalogue/productBasketInputs';
import type { ProductData } from '../catalogue/productData';
import type { ChangedBasket } from '../catalogue/shopBasketOperations';
import { useBasketOperations } from '../catalogue/useBasketOperations';
import { browseProductOffers, type ProductOffer } from '../foundation/calls/productManagement';
import { buildChildCartItemTree, findCartItemByProductId } from '../foundation/helpers/cartItems';
import { findCharacteristicValue } from '../foundation/helpers/offers';
import type { ServerCartItem, ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { getSession } from '../foundation/session/sessionStore';
import { BasketMessagesErrorCodeEnum, type BasketTypeEnum } from '../foundation/values/basket';
import { CartItemRelationshipType } from '../foundation/values/cart';
import { CustomerTypeEnum } from '../foundation/values/customers';

/** What the line itself is, among the parts of a plan. */
export const findMobileLineOffering = ({ bundledProductOffering }: ProductOffer) =>
  bundledProductOffering?.find(({ category }) => category?.[0]?.id === 'MOBILE_LINE');

/** Gives the line in a plan an add-on, and no other; nothing where the plan has no such line. */
function attachLineAddon(
  cart: ServerShoppingCart,
  lineOfferingId: string,
  addonId: string,
): ServerShoppingCart | undefined {
  const [plan, ...kept] = cart.cartItem ?? [];
  const line = plan && findCartItemByProductId(lineOfferingId, plan);
  if (!line) return undefined;
  const addon = { id: addonId, relationshipType: CartItemRelationshipType.ADDONS };
  const withAddon = { ...line, cartItem: buildChildCartItemTree([addon]) };
  const parts = plan.cartItem?.map((part) => (part === line ? withAddon : part));
  return { ...cart, cartItem: [{ ...plan, cartItem: parts }, ...kept] };
}

/** What the cart of an accepted line is, and the add-on by which its line is known in the plan. */
export interface LineCartKind {
  type: BasketTypeEnum;
  addonId: string;
}

const holdsAddon = (addonId: string, { product, cartItem }: ServerCartItem): boolean =>
  product?.id === addonId || (cartItem?.some((part) => holdsAddon(addonId, part)) ?? false);

/** Accepted again, a line comes with the plan and the number that were put into its cart before. */
function withoutEarlierPlan(
  { cartItem = [], ...cart }: ServerShoppingCart,
  addonId: string,
): ServerShoppingCart {
  const earlierIds = cartItem.filter((item) => holdsAddon(addonId, item)).map(({ id }) => id);
  const stays = ({ id, cartItemRelationship = [] }: ServerCartItem) =>
    ![id, ...cartItemRelationship.map((related) => related.id)].some((each) =>
      earlierIds.includes(each),
    );
  return { ...cart, cartItem: cartItem.filter(stays) };
}

/** Fills the cart that a line was accepted with: a plan first, then the line's number. */
export function useLinePlanBasket({
  language,
  cartKind: { type, addonId },
}: {
  language: string;
  cartKind: LineCartKind;
}) {
  const { addMsisdn } = useBasketOperations({ language });

  return {
    /** Rejects when it fails, as the next one does. */
    async updateShoppingCartWithProduct(
      cart: ServerShoppingCart,
      plan: ProductData,
      lineOfferingId: string,
    ): Promise<ChangedBasket> {
      const session = getSession();
      const payload = await buildAddProductCart(
        buildBasketAddProduct(plan),
        session,
        withoutEarlierPlan(cart, addonId),
        type,
      );
      const basketFromServer = await requireAnswer(
        patchBasketForPhase({
          basketId: cart.id ?? raise(),
          payload: attachLineAddon(payload, lineOfferingId, addonId) ?? raise(),
          isUserAuthenticated: session.isUserAuthenticated,
          language,
          salesProcessPhase: SalesProcessPhaseEnum.CHECKOUT,
        }),
      );
      return { basketFromServer, basket: mapServerBasket(basketFromServer) };
    },

    /** The cart itself says, by what it misses, in which category its number is to be looked for. */
    async updateShoppingCartWithMsisdn(
      cart: ServerShoppingCart,
      planId: string,
      msisdnNumber: string,
    ): Promise<ChangedBasket> {
      const missing = cart.validationResults?.message?.find(
        ({ code }) => code === BasketMessagesErrorCodeEnum.ERROR_006,
      );
      const categoryId = missing?.data.id ?? raise();
      const cartItemMsisdn = findCartItemByProductId(planId, cart)?.id ?? raise();
      const classes = await requireAnswer(
        browseProductOffers({ categoryId, context: { customerType: CustomerTypeEnum.EXISTING } }),
      );
      const regular = classes.find(
        ({ prodSpecCharValueUse }) =>
          findCharacteristicValue('numberClass', prodSpecCharValueUse) === 'REGULAR',
      );
      const number = buildMsisdnProductInput(
        {
          cartItemMsisdn,
          msisdnNumber,
          categoryId,
          msisdnProductId: regular?.id ?? raise(),
        },
        cart,
      );
      const { basket, lastBasketFromServer } = await addMsisdn(cart.id ?? raise(), number);
      return { basket, basketFromServer: lastBasketFromServer };
    },
  };
}
