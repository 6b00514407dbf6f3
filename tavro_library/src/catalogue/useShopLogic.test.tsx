/*
 * These tests open the whole shop screen's logic against a sandbox server, as a guest or as a
 * signed-in customer. `open` renders the hook, `select` changes the category by name, and `load`
 * waits until the products of the current category are there. The helpers reduce the catalogue and
 * the analytics events to short lists that can be compared. Many tests delay or fail one answer of
 * the server on purpose, and the order of that setup and the rendering decides what they prove.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { fetchCategoryCatalog } from '../foundation/calls/deliveryContent';
import { browseProductOffers, fetchProductCategories } from '../foundation/calls/productManagement';
import { updateConfigs } from '../foundation/configuration/configs';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { ShopProviders } from '../foundation/testing/shopProviders';
import { signIn, signOut } from '../foundation/testing/signIn';
import { CustomerTypeEnum } from '../foundation/values/customers';
import { fetchCatalogueProductsOfOffers } from './contentCalls';
import type { UserFavorites } from './favorites';
import { preloadShopCategories } from './loadShopCategories';
import { type CatalogTree, useShopLogic } from './useShopLogic';
import { useShopPlansLogic } from './useShopPlansLogic';

const backEnd = startBackEnd(startSandbox);
const CUSTOMER = '966500000001';
const ADD_ON = 'SRV1110003004';

const logEvent = jest.fn();
const onAddToCartSelection = jest.fn();
const onBuyNowSelection = jest.fn();

beforeEach(() => {
  jest.clearAllMocks();
  // Puts the mock in place of the real analytics, so that `listEvents` can read what was logged.
  updateConfigs({ analytics: { logEvent } });
});
afterEach(() => {
  // The last test fakes the timers. Left that way, waiting for the server would not end in a test
  // that runs after it.
  jest.useRealTimers();
  signOut();
});

/**
 * Taken from the hook's own parameter, so the options here follow its signature.
 */
type Options = Partial<Parameters<typeof useShopLogic>[0]>;

/**
 * Options given to `open` hold for every render, and those given to a rerender win over them.
 */
async function open(options: Options = {}) {
  const screen = await renderHook(
    (changed: Options) =>
      useShopLogic({
        language: 'en',
        translator: (key) => key,
        onAddToCartSelection,
        onBuyNowSelection,
        ...options,
        ...changed,
      }),
    {},
    ShopProviders,
  );
  const select = (name: string) =>
    act(async () => {
      const category = screen.result().categories.find((each) => each.name === name);
      // A name that is not in the list selects undefined, so a wrong name in a test shows up as a
      // missing category.
      screen.result().selectCategory(category?.id);
    });
  // The tree is undefined while products load and an empty object when they could not be had, so
  // this ends in both cases and a test has to look at the content itself.
  const load = () => screen.until(({ activeCatalogTree }) => activeCatalogTree !== undefined);
  return { ...screen, select, load };
}

/**
 * The defaults let it take a tree that is undefined or has no subcategories, which gives an empty
 * list.
 */
const listProducts = ({ subCategories = [] }: CatalogTree = {}) =>
  subCategories.map(({ name, products }) => [name, products.map((product) => product.name)]);

/**
 * One pair for each event, its name and how many products it told of.
 */
const listEvents = () => logEvent.mock.calls.map(([name, { items }]) => [name, items?.length]);

test('guests see what is sold to them, category by category, in the order they like', async () => {
  // The category is named by its `name`, while the list below compares the titles that are shown.
  const shop = await open({ initialCategoryName: 'Devices' });
  await shop.load();
  expect(shop.result().categories.map(({ title }) => title)).toEqual([
    'SIM and eSIM',
    'Plans',
    'Devices',
    'Cards and codes',
  ]);
  // Products that belong to the category itself come last under its own name; here there are none.
  expect(listProducts(shop.result().activeCatalogTree)).toEqual([
    ['Smartphones', ['Saqr 12', 'Saqr Lite', 'Najm Fold']],
    ['Tablets', ['Lawh 11', 'Lawh Kids']],
    ['Accessories', ['Wahj Watch', 'Sada Buds', 'Jisr 5G router']],
    ['Devices', []],
  ]);
  // One event for the whole category: 3 phones, 2 tablets and 3 accessories make 8.
  expect(listEvents()).toEqual([['view_item_list', 8]]);

  // Sorting works inside each subcategory, so the phones change places among themselves.
  await act(async () => shop.result().selectOrderBy('priceLow'));
  expect(listProducts(shop.result().activeCatalogTree)[0]?.[1]).toEqual([
    'Saqr Lite',
    'Saqr 12',
    'Najm Fold',
  ]);
});

test('a shop that came with its first products opens with them', async () => {
  const context = { customerType: CustomerTypeEnum.GUEST };
  // Asked for as a guest and in the shop's own language, to get what the shop would have loaded by
  // itself.
  const [shopCategoriesResponse, shopCategoriesContentResponse] = await Promise.all([
    requireAnswer(fetchProductCategories({ context })),
    requireAnswer(fetchCategoryCatalog({ language: 'en', channel: 'app' })),
  ]);
  const categoryId = shopCategoriesContentResponse[0]?.id;
  const offers = await requireAnswer(browseProductOffers({ categoryId, context }));
  const clearInitialData = jest.fn();
  // Counted before the options below are put together, and these still fetch the content of the
  // products. That is the one extra call allowed at the end; the shop itself makes none.
  const calls = (await backEnd.getCalls()).length;
  const shop = await open({
    clearInitialData,
    initialShopData: {
      shopCategoriesResponse,
      shopCategoriesContentResponse,
      shopCategoryProductsResponse: offers,
      shopCategoryProductsContentResponse: await requireAnswer(
        fetchCatalogueProductsOfOffers(offers),
      ),
    },
  });
  // Read without `load`: the products have to be there on the first render.
  expect(listProducts(shop.result().activeCatalogTree)).toEqual([['SIMs', expect.any(Array)]]);
  expect(clearInitialData).toHaveBeenCalled();
  // Waits for calls that may still be running, so that a late one would be counted too.
  await act(backEnd.settle);
  expect(await backEnd.getCalls()).toHaveLength(calls + 1);

  // Initial products belong to the first category alone; another one is loaded as usual.
  await shop.select('Plans');
  await shop.load();
  expect(listProducts(shop.result().activeCatalogTree)[0]?.[1]).toContain('Smart 30');
});

test('categories that were asked for beside the session are not asked for again', async () => {
  await signIn(backEnd, CUSTOMER);
  // Counted before the preload, so its calls are part of the two expected below: one for the
  // categories and one for their content. A shop that asked again would make more.
  const calls = (await backEnd.getCalls('/categor')).length;
  preloadShopCategories('ACC-1001', 'en');
  const shop = await open();
  await shop.load();
  expect(shop.result().categories).not.toEqual([]);
  expect(await backEnd.getCalls('/categor')).toHaveLength(calls + 2);
});

test('a category never shows the products of the one before it, however late they come', async () => {
  // Slows down the products of the category that the shop opens with, and no later answer.
  await backEnd.tell('faults', { path: 'offers/browse', delay: 150, times: 1 });
  const shop = await open();
  await shop.until(({ categories }) => categories.length > 0);
  // Makes sure that the slow call has really left before the category changes; otherwise there
  // would be no late answer to ignore.
  await act(() => backEnd.waitForCall('offers/browse'));
  await shop.select('Cards & Codes');
  // The old products go at once, not when the new ones arrive.
  expect(shop.result().activeCatalogTree).toBeUndefined();
  await shop.load();
  // Lets the slow answer arrive after the new category is shown, which is the moment it could do
  // harm.
  await act(backEnd.settle);
  expect(listProducts(shop.result().activeCatalogTree)).toMatchObject([
    ['Cards & Codes', { length: 4 }],
  ]);
  // The category that was left is not logged either, since its products were never shown.
  expect(listEvents()).toEqual([['view_item_list', 4]]);
});

test('who signs in gets the shop of a customer, and answers for the guest change nothing', async () => {
  // The guest's categories are held back, so the sign-in happens while they are still on the way.
  await backEnd.tell('faults', { path: 'products/categories', delay: 300, times: 1 });
  const shop = await open();
  await act(() => signIn(backEnd, CUSTOMER));
  await shop.load();
  await act(backEnd.settle);
  // The guest's shop above has no such category, so seeing it means that the customer's list has
  // won.
  expect(shop.result().categories.map(({ name }) => name)).toContain('Add-Ons');
  const contexts = (await backEnd.getCalls('offers/browse')).map(({ query }) => query);
  // The context is part of the query in encoded form. The last call is the one that counts, as
  // earlier ones may have been made for the guest.
  expect(decodeURIComponent(contexts.at(-1) ?? '')).toContain('CUSTOMER_TYPE=EXISTING');

  await shop.select('Pay with points');
  // The points and the products come from different answers, so the test waits for both.
  await shop.until(({ mirelInfo, activeCatalogTree }) => Boolean(mirelInfo && activeCatalogTree));
  expect(shop.result().mirelInfo).toEqual({ availablePoints: '2450' });
  const [points] = shop.result().activeCatalogTree?.subCategories ?? [];
  // Prices here are in points, and the card's button changes with them.
  expect(points?.products[0]).toMatchObject({
    priceInfo: { currentValue: 300, currency: 'MRP' },
    uiActions: { card: [{ label: 'shop.product.buyWithPoints' }] },
  });
});

test('plans with a page of their own are loaded only there', async () => {
  // Opens on the plans, but with a page of their own the shop leaves their products to it.
  const shop = await open({ hasPlansPage: true, initialCategoryName: 'Plans' });
  await shop.until(({ categories }) => categories.length > 0);
  const { categories } = shop.result();
  const page = await renderHook(
    (language: string) => useShopPlansLogic({ categories, language, translator: (key) => key }),
    'en' as string,
    ShopProviders,
  );
  await page.until(({ selectedPlan }) => selectedPlan !== undefined);
  // The page uses the categories it is given, so they are asked for once, and the one call for
  // offers is its own.
  expect(await backEnd.getCalls('products/categories')).toHaveLength(1);
  expect(await backEnd.getCalls('offers/browse')).toHaveLength(1);
  await page.rerender('ar');
  // A title without a single Latin letter, digits allowed, is one in the new language. An empty
  // title does not match, so waiting goes on until the plan is there.
  await page.until(({ selectedPlan }) => /^[^a-z]+$/i.test(selectedPlan?.title ?? ''));
});

test('what fails is told, and can be loaded again', async () => {
  await backEnd.tell('faults', { path: 'category-catalog', status: 500, times: 1 });
  const shop = await open();
  await shop.until(({ error }) => error.hasCategoriesError);
  // An empty list of offers counts as a failure to load products. It is set before the reload,
  // whose categories now succeed and lead straight to this call.
  await backEnd.tell('faults', { path: 'offers/browse', body: [], times: 1 });
  // `void` drops the promise, so `act` does not wait for the whole reload and the error is awaited
  // below instead.
  await act(async () => void shop.result().reload());
  await shop.until(({ error }) => error.hasProductsError);
  expect(shop.result().activeCatalogTree).toEqual({});
  await act(async () => void shop.result().reload());
  await shop.load();
  expect(shop.result().error).toEqual({ hasCategoriesError: false, hasProductsError: false });
  expect(listProducts(shop.result().activeCatalogTree)[0]?.[1]).not.toHaveLength(0);
});

test('a pull shows what the shop sells by now', async () => {
  const shop = await open({ initialCategoryName: 'Cards & Codes' });
  await shop.load();
  const { selectedCategoryId: categoryId } = shop.result();
  // Fetched while no fault is set, so this is the full list, of which the next answer gives one
  // offer.
  const offers = await requireAnswer(
    browseProductOffers({ categoryId, context: { customerType: CustomerTypeEnum.GUEST } }),
  );
  await backEnd.tell('faults', { path: 'offers/browse', body: offers.slice(0, 1), times: 1 });
  // Here the promise is handed to `act`, so the reload is finished when the products are read,
  // with no further waiting.
  await act(() => shop.result().reload());
  expect(listProducts(shop.result().activeCatalogTree)).toMatchObject([
    ['Cards & Codes', { length: 1 }],
  ]);
});

test('each unit that is added is told once, and buying now leads to a basket of its own', async () => {
  await signIn(backEnd, CUSTOMER);
  const shop = await open({ initialCategoryName: 'Add-Ons' });
  await shop.load();
  const press = (label: string) =>
    act(async () => {
      // Looks the button up by its label in the product that is open now; with no product open it
      // presses nothing.
      shop
        .result()
        .selectedProduct?.uiActions?.modal.find((each) => each.label === label)
        ?.onPress();
      await backEnd.settle();
    });
  for (const count of [1, 2]) {
    await act(async () => shop.result().selectProduct(ADD_ON));
    expect(shop.result().selectedProduct).toMatchObject({ name: 'Extra 5 GB' });
    await press('shop.product.addToBasket');
    await act(backEnd.settle);
    // Compares all calls so far, one after the first round and two after the second, so a unit
    // told twice would fail.
    expect(onAddToCartSelection.mock.calls).toEqual(Array(count).fill([expect.any(String)]));
    // Adding closes the product, which is why each round selects it again.
    expect(shop.result().selectedProduct).toBeUndefined();
  }

  await act(async () => shop.result().selectProduct(ADD_ON));
  await press('shop.product.buyConfirm');
  await act(backEnd.settle);
  const [[{ basketId, basketUpdateResponse }]] = onBuyNowSelection.mock.calls;
  // The two units added before went to the shop's basket. Buying now must neither use that basket
  // nor count them, hence a quantity of 1.
  expect(basketId).not.toBe(onAddToCartSelection.mock.calls[0][0]);
  expect(basketUpdateResponse.basket).toMatchObject({ id: basketId, totalQuantity: 1 });
});

test('a failed add is told with what clears it', async () => {
  await signIn(backEnd, CUSTOMER);
  const shop = await open({ initialCategoryName: 'Add-Ons' });
  await shop.load();
  // Has no `times`, because both the add and the purchase have to fail.
  await backEnd.tell('faults', { path: 'shopping-carts', status: 400, body: { errorCode: 'X1' } });
  await act(async () => shop.result().selectProduct(ADD_ON));
  const [buyNow, addToBasket] = shop.result().selectedProduct?.uiActions?.modal ?? [];
  // Both buttons come from the same render and are pressed together, so one failure must not
  // swallow the other.
  await act(async () => {
    addToBasket?.onPress();
    buyNow?.onPress();
  });
  await act(backEnd.settle);
  await act(backEnd.settle);
  // The two callbacks are told in different shapes: adding gives no basket id, then the function
  // that clears the error, then the code; buying now gives one object.
  expect(onAddToCartSelection.mock.calls).toEqual([[undefined, expect.any(Function), 'X1']]);
  expect(onBuyNowSelection.mock.calls).toEqual([
    [{ hasBuyNowError: 'X1', handleResetBuyNowError: expect.any(Function) }],
  ]);
});

test('favourites are the caller’s, and are shown wherever they come from', async () => {
  const favorites: UserFavorites[] = [{ id: 'SUB-0001', products: ['SRV1110210000'] }];
  const setFavorites = jest.fn();
  const shop = await open({ favorites, setFavorites, initialCategoryName: 'Cards & Codes' });
  await shop.load();
  // Drops the event for the list that was just viewed, leaving those of the presses below.
  logEvent.mockClear();

  const press = (productId: string) => {
    const save = jest.fn();
    shop.result().onFavoritePress(productId, 'SUB-0001', save);
    // The first argument of the first save is the whole list of favourites, and its first entry is
    // the only line in this test.
    return save.mock.calls[0][0][0].products;
  };
  expect(press('SRV1110003110')).toEqual(['SRV1110210000', 'SRV1110003110']);
  // `save` is a mock and the caller's list has not changed, so this press starts from the same
  // single favourite and takes it away, instead of building on the press before.
  expect(press('SRV1110210000')).toEqual([]);
  // Two presses but one event: taking a favourite away is not logged.
  expect(listEvents()).toEqual([['add_to_wishlist', 1]]);
  // The caller's own array is left as it was; the changed list goes to `save` alone.
  expect(favorites[0]?.products).toHaveLength(1);

  // One of the two is a phone, which the open category does not contain, so favourites can't be
  // picked from the products on screen.
  await act(() => shop.result().getFavoritesProducts(['SRV1110210000', 'SRV1110003103']));
  expect(shop.result().favoritesProducts?.map(({ name }) => name)).toEqual([
    'Saqr 12',
    'Recharge card',
  ]);
  // An empty request leaves the products found before in place.
  await act(() => shop.result().getFavoritesProducts([]));
  expect(shop.result().favoritesProducts).toHaveLength(2);
});

test('filters are kept as they are set, and a mark takes a moment', async () => {
  const shop = await open({ initialCategoryName: 'Cards & Codes' });
  await shop.load();
  const option = { id: 'red', filterId: 'pColor', label: 'Red' };
  const change = (...changes: boolean[]) =>
    act(async () =>
      shop.result().applyFilterChanges(changes.map((isSelected) => ({ ...option, isSelected }))),
    );
  // Switching off an option that was never on adds nothing.
  await change(false);
  expect(shop.result().selectedFilterOptions).toEqual([]);
  // The same option twice in one change is kept once.
  await change(true, true);
  expect(shop.result().selectedFilterOptions).toEqual([{ ...option, isSelected: true }]);

  // One flag for each product of the first subcategory, in the order shown.
  const isMarked = () =>
    shop.result().activeCatalogTree?.subCategories?.[0]?.products.map((each) => each.isFavorite);
  // Faked after the shop has loaded, since loading waits for real answers.
  jest.useFakeTimers();
  await act(async () => shop.result().toggleProductFavoriteState('SRV1110003110'));
  expect(isMarked()).not.toContain(true);
  // The mark appears after a delay of at most a second, on the third of the four products and on
  // no other.
  await act(async () => jest.advanceTimersByTime(1000));
  expect(isMarked()).toEqual([false, false, true, false]);
});
