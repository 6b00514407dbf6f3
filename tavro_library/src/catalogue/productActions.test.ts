/*
 * Checks which buttons a product gets in its three places, what pressing them passes on, and what
 * the builders of basket inputs return or refuse. The button tests go through one helper that
 * attaches the actions to a varied sample product and records the callbacks in order. The tests of
 * the builders call them directly, without buttons.
 */
import { CartItemRelationshipType } from '../foundation/values/cart';
import { ContentTypeEnum, ProvisioningTypeEnum } from '../foundation/values/catalogue';
import { attachProductUiActions } from './productActions';
import {
  attachCampaign,
  buildBasketAddProduct,
  buildByopAddonItems,
  buildByopBasketAddProduct,
  buildProductBasketAddProduct,
} from './productBasketInputs';
import type { ProductData } from './productData';

/**
 * The base that tests spread their changes over. It has stock, no provisioning type and no pricing
 * model, so by default it is sold for money and needs no line.
 */
const product: ProductData = {
  id: 'P1',
  name: 'Phone',
  type: ContentTypeEnum.DEVICE,
  content: { title: 'Saqr', assets: [{ renditions: [{ path: '/saqr.svg' }] }] },
  variants: [],
  tags: [],
  badges: [],
  isFavorite: false,
  isFeatureProduct: false,
  hasAvailableStock: true,
  priceInfo: { currentValue: 99, currency: 'SAR', recurringChargePeriodType: 'ONETIME' },
};
/**
 * Its price differs from the product's 99, which lets a test tell whether the variant or the
 * product was used.
 */
const selectedVariant = { id: 'red', productId: 'RED', label: 'Red', assets: [], price: '120' };

/**
 * Buttons are recorded rather than acted out: a press appends the callback's name and its
 * arguments to calls, so the order of presses and callbacks can be compared as one list.
 */
function sell(changes: Partial<ProductData>, isLineOpen = false) {
  const calls: unknown[][] = [];
  const record =
    (name: string) =>
    (...given: unknown[]) =>
      void calls.push([name, ...given]);
  const { uiActions } = attachProductUiActions({
    productData: { ...product, ...changes },
    // Cutting the prefix leaves the bare key as the label, so expectations name keys such as
    // "buyWithPoints" and need no translations.
    translator: (key) => key.replace('shop.product.', ''),
    isLineOpen,
    actions: {
      selectProductId: record('select'),
      addToBasket: record('basket'),
      addProductToBuyNow: record('buy now'),
      subscribeProduct: record('subscribe'),
      showLoading: record('loading'),
    },
  });
  if (!uiActions) throw new Error('No buttons');
  // Spreading reads the getters, so all three button lists are built here, before any press.
  return { ...uiActions, calls };
}

const { ADDON, CARDSNCODES, REWARDS, SUBSCRIPTIONS } = ContentTypeEnum;
const TO_BASKET = 'addToBasket';

// The three lists are the labels expected on the card, the sheet and the details page, in the
// order of the buttons. The sold-out case is priced in points as well, which proves that stock is
// checked first.
test.each<[string, Partial<ProductData>, string[], string[], string[]]>([
  ['an add-on', { type: ADDON }, ['buy'], ['buyConfirm', TO_BASKET], ['buyConfirm', TO_BASKET]],
  [
    'an unknown thing',
    { type: undefined },
    ['buy'],
    ['buyConfirm', TO_BASKET],
    ['buyConfirm', TO_BASKET],
  ],
  ['a card', { type: CARDSNCODES }, ['buy'], ['buyConfirm'], ['buyConfirm']],
  ['a reward', { type: REWARDS }, ['claim'], ['claimConfirm'], ['claimConfirm']],
  [
    'a subscription',
    { type: SUBSCRIPTIONS },
    ['subscribe'],
    ['subscribeConfirm'],
    ['subscribeConfirm'],
  ],
  [
    'what costs points',
    { type: REWARDS, pricingModel: 'LOYALTY' },
    ['buyWithPoints'],
    ['buyWithPoints'],
    ['buyWithPoints'],
  ],
  [
    'what is sold out',
    { pricingModel: 'LOYALTY', hasAvailableStock: false },
    ['without.stock'],
    ['without.stock'],
    ['without.stock'],
  ],
])('%s has its own buttons', (_what, changes, card, modal, details) => {
  const actions = sell(changes);
  expect(actions.card.map(({ label }) => label)).toEqual(card);
  expect(actions.modal.map(({ label }) => label)).toEqual(modal);
  expect(actions.detailsPage.map(({ label }) => label)).toEqual(details);
});

// Presses are not awaited: the basket callback runs before the handler reaches its first wait, so
// calls is already filled when it is compared.
test('buttons add what was chosen, or lead to where it is', () => {
  const { card, modal, calls } = sell({});
  card[0]?.onPress();
  modal[0]?.onPress({ selectedVariant });
  modal[1]?.onPress({ msisdn: '9665' });
  // The price stays 99 even for the press with the red variant at 120, since analytics are mapped
  // from the product and not from the selection.
  const analytics = { name: 'Phone', category: 'devices', currency: 'SAR', price: '99' };
  expect(calls).toEqual([
    ['select', 'P1'],
    ['buy now', expect.objectContaining({ productId: 'RED' }), analytics],
    [
      'basket',
      expect.objectContaining({
        productId: 'P1',
        productProvisioningInfo: { provisioningType: 'SUBSCRIPTION', value: '9665' },
      }),
      analytics,
    ],
  ]);

  // A purchase with points shows the loading state before anything is added, so the order of the
  // two calls matters here.
  const forPoints = sell({ pricingModel: 'LOYALTY' });
  forPoints.detailsPage[0]?.onPress({ msisdn: '9665' });
  expect(forPoints.calls).toEqual([
    ['loading'],
    ['buy now', expect.objectContaining({ productProvisioningInfo: expect.anything() }), analytics],
  ]);

  // Points are spent for no line that nobody has chosen.
  const forLine: Partial<ProductData> = {
    pricingModel: 'LOYALTY',
    provisioningType: ProvisioningTypeEnum.SUBSCRIPTION,
  };
  // Returns just the names of the callbacks, enough to tell opening the sheet from buying at once.
  const pressCard = (changes: object, isLineOpen: boolean) => {
    const { card: actions, calls: pressed } = sell({ ...forLine, ...changes }, isLineOpen);
    actions[0]?.onPress();
    return pressed.map(([name]) => name);
  };
  // With the choice of line still open, the card leads to the sheet; once it is settled, the card
  // buys directly.
  expect(pressCard({}, true)).toEqual(['select']);
  expect(pressCard({}, false)).toEqual(['loading', 'buy now']);
  // A bundle that is no swap goes without a line, so the open choice doesn't hold it back.
  expect(pressCard({ isBundle: true }, true)).toEqual(['loading', 'buy now']);

  // The address is handed to the callback as it is. The second product has none, and pressing its
  // button must simply not throw.
  const subscription = sell({ type: SUBSCRIPTIONS, redirectUrl: 'https://films' });
  subscription.modal[0]?.onPress();
  sell({ type: SUBSCRIPTIONS }).modal[0]?.onPress();
  expect(subscription.calls).toEqual([['subscribe', 'https://films']]);
});

// The numbers are the values of the basket types. Where both swap flags are set the eSIM one wins,
// giving 5, and the chosen variant is left out of the product id.
test.each<[string, Partial<ProductData>, typeof selectedVariant | undefined, object]>([
  [
    'a bundle without a choice',
    { isBundle: true },
    undefined,
    { type: 0, productId: '', productParentId: 'P1' },
  ],
  [
    'a bundle with one',
    { isBundle: true },
    selectedVariant,
    { type: 0, productId: 'RED', productParentId: 'P1' },
  ],
  [
    'a swap, whatever is chosen',
    { isBundle: true, isSimSwap: true, isESimSwap: true },
    selectedVariant,
    { type: 5, productId: '', productParentId: 'P1' },
  ],
  ['a simple product with a choice', {}, selectedVariant, { type: 2, productId: 'RED' }],
])('the basket is asked for %s', (_what, changes, variant, expected) => {
  const input = buildBasketAddProduct({ ...product, ...changes }, { selectedVariant: variant });
  expect(input).toMatchObject({
    ...expected,
    productPriceType: 'ONETIME',
    productContent: { title: 'Saqr' },
  });
  // toMatchObject ignores extra keys, so this separate check proves that a simple product gets no
  // parent id at all.
  expect('productParentId' in input).toBe('productParentId' in expected);
});

test('a gift is the variant that was chosen, at its price with tax', () => {
  // The product's prices imply a tax factor of 113.85 / 99 = 1.15, and the variant's 120 × 1.15
  // gives the expected 138.
  const { gift } = sell({ priceInfo: { ...product.priceInfo, currentTaxIncludedValue: 113.85 } });
  expect(gift.getProductInfoForGift(selectedVariant)).toMatchObject({
    productId: 'RED',
    totalPrice: { unitType: 'SAR', value: 138 },
  });
});

test('a campaign goes along only when it is known whole', () => {
  const input = buildBasketAddProduct(product);
  // With the segment missing the very same object comes back, not a copy, hence toBe.
  expect(attachCampaign(input, { campaignId: 'C' })).toBe(input);
  expect(attachCampaign(input, { campaignId: 'C', campaignSegment: 'gold' }).campaign).toEqual({
    id: 'C',
    segment: 'gold',
  });
});

describe('a plan that was put together', () => {
  const { ADDONS, BUNDLES } = CartItemRelationshipType;
  const size = (id: string) => ({ selected: { allowance: { id } } });
  const part = {
    id: 'SIM',
    relationshipType: BUNDLES,
    cartItems: [{ id: 'D1', relationshipType: ADDONS }],
  };
  // The parameter type is taken from the builder itself, so the cases below follow any change to
  // its signature.
  const build = (productsAdded: Parameters<typeof buildByopBasketAddProduct>[0]['productsAdded']) =>
    buildByopBasketAddProduct({ productsAdded, byopProductId: 'BYOP', product });

  test('is bought with its parts', () => {
    expect(build([{ id: 'BYOP', cartItems: [part] }])).toMatchObject({
      productId: 'P1',
      productParentId: 'BYOP',
      cartItems: [part],
    });
    // Data is passed first yet voice comes out first: the order is fixed by the builder, not by
    // the caller.
    expect(buildByopAddonItems({ data: size('D1'), voice: size('V1') }, 'MONTHLY')).toEqual([
      { id: 'V1', relationshipType: 'addons', productPriceType: 'MONTHLY' },
      { id: 'D1', relationshipType: 'addons', productPriceType: 'MONTHLY' },
    ]);
    expect(buildByopAddonItems({})).toEqual([]);
  });

  // The cases are wrapped in functions because the builders throw at once; called directly, they
  // would fail while the table is being made.
  test.each([
    ['two plans', () => build([{ id: 'BYOP', cartItems: [part] }, { id: 'BYOP' }])],
    ['no parts', () => build([{ id: 'BYOP', cartItems: [] }])],
    ['a part of no known kind', () => build([{ id: 'BYOP', cartItems: [{ id: 'SIM' }] }])],
    ['no price', () => buildProductBasketAddProduct({ productId: 'P1' })],
  ])('is refused with %s', (_what, buildIt) => {
    expect(buildIt).toThrow('An unexpected error');
  });
});
