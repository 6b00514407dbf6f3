/*
 * Runs the plan hooks against a sandbox back end and checks the calls they make as well as what
 * they return. The list hook is taken through its tabs, a failed load and the load after it. The
 * catalogue hook beneath it is called directly for a whole context and for single offers, and the
 * last test maps a bare product without any hook.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { CustomerTypeEnum } from '../foundation/values/customers';
import { PlanListTypeEnum } from '../foundation/values/catalogue';
import { mapSingleCatalogProductDataToPlanListItem } from './planListItem';
import { usePlanCatalogueProducts } from './usePlanCatalogueProducts';
import { usePlanSelectionList } from './usePlanSelectionList';

const backEnd = startBackEnd(startSandbox);

/**
 * Gives the filter of each browse so far in the order of the calls, which shows how often a tab
 * was really fetched.
 */
const listBrowses = async () =>
  (await backEnd.getCalls())
    .filter(({ path }) => path.endsWith('offers/browse'))
    .map(({ query }) => new URLSearchParams(query).get('filter'));

test('the plans for a SIM card and for an eSIM are each loaded once, and a change of tab drops the choice', async () => {
  const { result, until } = await renderHook(usePlanSelectionList, { language: 'en' });
  await until(({ plansList }) => plansList.length > 0);
  const [first] = result().plansList;
  await act(async () => result().handlePlanSelection(first?.id ?? ''));
  expect(result()).toMatchObject({
    selectedPlan: { title: first?.title, price: { currency: 'SAR' } },
    selectedPlanData: { id: first?.id },
  });
  expect(first?.productBenefits[0]).toMatchObject({ icon: { renditions: [{}] } });

  const open = (type: PlanListTypeEnum) =>
    act(async () => result().handleChangingSelectedPlanType(type));
  await open(PlanListTypeEnum.ESIM);
  expect(result()).toMatchObject({ selectedPlanId: '', selectedPlan: undefined });
  await until(({ plansList }) => plansList.length > 0);
  await open(PlanListTypeEnum.SIM);
  // There is no wait before this: the SIM plans are still held from the first load, so they are
  // listed as soon as the tab is back.
  expect(result().plansList[0]).toEqual(first);
  // Three tabs were shown but only two browses made: SIM at the start, ESIM when first opened, and
  // none for the return to SIM.
  expect(await listBrowses()).toEqual(['productTag=SIM', 'productTag=ESIM']);
});

test('a tab that failed to load is loaded again once its failure is cleared', async () => {
  await backEnd.tell('faults', { path: 'product-catalog/product', body: [], times: 1 });
  const { result, until } = await renderHook(usePlanSelectionList, { language: 'en' });
  await until(({ productsServiceRequest }) => productsServiceRequest.status === 'error');
  expect(result().plansList).toEqual([]);
  // Nothing here asks for the plans again. Clearing sets the request back to waiting, and the hook
  // loads the selected tab on seeing that.
  await act(async () => result().clearProductRequestError());
  await until(({ plansList }) => plansList.length > 0);
});

test('the plans are found in the catalogue of a context, and an offer comes with its parts', async () => {
  const { result } = await renderHook(usePlanCatalogueProducts, { language: 'en' });
  await act(() => result().getProductsListByContext({ customerType: CustomerTypeEnum.EXISTING }));
  const { status, data = [] } = result().productsServiceRequest;
  expect(status).toBe('success');
  // A size of 1 means that the products share one category, and it also rules out an empty list,
  // whose set would have size 0.
  expect(new Set(data.map(({ categoryId }) => categoryId)).size).toBe(1);

  // The calls run one after the other because both use the same request state; the status checked
  // at the end belongs to the second, which fails.
  const offers = await act(async () => [
    await result().getProductDetails('SRV1110210000'),
    await result().getProductDetails('unknown'),
  ]);
  expect(offers).toEqual([
    expect.objectContaining({ bundledProductOffering: [expect.anything()] }),
    undefined,
  ]);
  expect(result().productOfferDetailRequest.status).toBe('error');
});

test('a product without content or price is still a plan to show', () => {
  const plan = mapSingleCatalogProductDataToPlanListItem({
    id: 'P1',
    name: 'Plan',
    variants: [],
    tags: [],
    badges: [],
    isFavorite: false,
    isFeatureProduct: false,
    hasAvailableStock: true,
  });
  expect(plan).toMatchObject({ price: { value: 0, currency: '' }, productBenefits: [] });
});
