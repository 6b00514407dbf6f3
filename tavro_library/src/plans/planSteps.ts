import {
  attachExtrasContent,
  type BundleExtra,
  getBundleAllowanceStructure,
} from '../catalogue/bundleAllowances';
import { fetchCatalogueProducts } from '../catalogue/contentCalls';
import { buildPillOptions, type PillOption, type PillOptions } from '../catalogue/pillOptions';
import {
  browseGuestCategoryOffers,
  fetchProductOffer,
} from '../foundation/calls/productManagement';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { unwrapResponse } from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import type { PlanPillsEntry } from './accountPlans';
import { fetchSizeOrders, hasPendingSizeOrder, PENDING } from './planOrders';

/** How much data and how many minutes a plan can be changed to. */
export interface PlanSteps {
  options: PillOptions;
  /** Those that the plan has now; absent when they are no longer sold. */
  initial: { data?: PillOption; voice?: PillOption };
}

export interface LoadedSteps {
  steps: PlanSteps;
  /** What comes on top, whatever the step. */
  extras: BundleExtra[];
}

interface StepsRequest {
  accountId: string;
  /** The offer. */
  planId: string;
  /** This purchase of it. */
  instanceId: string;
  /** Those that the plan has now. */
  stepIds?: readonly string[];
  /** What is left in the plan, which tells them too: of what has a gauge. */
  pillsData?: PlanPillsEntry;
  language: string;
  translator: Translate;
}

/** Rejects without steps of both kinds. `show` gets them before their extras are described. */
export async function loadPlanSteps(
  { accountId, planId, instanceId, stepIds = [], pillsData, language, translator }: StepsRequest,
  show: (loaded: LoadedSteps) => void,
): Promise<LoadedSteps | typeof PENDING> {
  const [orders, offer] = await Promise.all([
    // As on the home, a plan can be changed where they can't be had.
    unwrapResponse(fetchSizeOrders(accountId)),
    requireAnswer(fetchProductOffer(planId)),
  ]);
  if (hasPendingSizeOrder({ id: instanceId, name: planId }, orders.data ?? {})) return PENDING;
  const structure = getBundleAllowanceStructure(offer) ?? raise();
  const { categoryId, validity, extra } = structure;
  const offers = await requireAnswer(
    browseGuestCategoryOffers(categoryId, validity[0]?.value.value),
  );
  const options = buildPillOptions(translator, offers, structure) ?? raise();
  if (options.data.length === 0 || options.voice.length === 0) raise();

  const findInitial = (kind: 'data' | 'voice') =>
    options[kind].findLast(({ allowance: { id } }) =>
      [...stepIds, pillsData?.[kind]?.byopCatalogId].includes(id),
    );
  const steps = { options, initial: { data: findInitial('data'), voice: findInitial('voice') } };
  show({ steps, extras: [] });

  if (extra.length === 0) return { steps, extras: [] };
  const { data: contents } = await unwrapResponse(
    fetchCatalogueProducts(extra.map(({ id }) => id)),
  );
  return {
    steps,
    extras: contents ? attachExtrasContent(translator, language, extra, contents) : [],
  };
}
