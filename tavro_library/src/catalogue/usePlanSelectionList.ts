/*
 * Keeps the plans of the SIM and eSIM tabs and the one chosen in the open tab. A load hands its
 * products over through onSuccess, they are stored per tab, and the list shown is derived from
 * that store rather than from the request's latest result. Both tabs share one request, so its
 * status tells of the load that was started last, not of a particular tab.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { getConfigs } from '../foundation/configuration/configs';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { PlanListTypeEnum } from '../foundation/values/catalogue';
import { mapCatalogProductsDataToPlanListItem } from './planListItem';
import type { ProductData } from './productData';
import { getSimPlansCategoryId, usePlanCatalogueProducts } from './usePlanCatalogueProducts';

const TITLES = {
  [PlanListTypeEnum.SIM]: 'planSelection.simTypes.sim',
  [PlanListTypeEnum.ESIM]: 'planSelection.simTypes.esim',
};

/** The plans for a SIM card and those for an eSIM, and the one that was chosen. */
export function usePlanSelectionList({ language }: { language: string }) {
  const { getProductsListByCategoryId, getProductsListByContext, ...requests } =
    usePlanCatalogueProducts({ language });
  const [selectedPlanType, setSelectedPlanType] = useState(PlanListTypeEnum.SIM);
  const [selectedPlanId, setSelectedPlanId] = useState('');
  const [loaded, setLoaded] = useState<Partial<Record<PlanListTypeEnum, ProductData[]>>>({});
  const products = loaded[selectedPlanType] ?? [];
  const plansList = mapCatalogProductsDataToPlanListItem(products);

  const loadPlans = (productTag: PlanListTypeEnum) =>
    getProductsListByCategoryId({
      categoryId: getSimPlansCategoryId(),
      filter: { productTag },
      // The products go under the tag they were asked for, whichever tab is open by then, and
      // merging into the current state keeps those of the other tab.
      onSuccess: ({ data }) => setLoaded((others) => ({ ...others, [productTag]: data })),
    });
  const loadSelected = useEffectEvent(() => void loadPlans(selectedPlanType));
  const isWaiting = requests.productsServiceRequest.status === RequestStatusEnum.Waiting;
  // Covers the first load and also the one after clearProductRequestError, which brings the status
  // back to waiting.
  useEffect(() => {
    if (isWaiting) loadSelected();
  }, [isWaiting]);

  return {
    ...requests,
    planTypeList: Object.values(PlanListTypeEnum).map((id) => ({
      id,
      title: getConfigs().translate(TITLES[id]),
    })),
    selectedPlanType,
    handleChangingSelectedPlanType: (type: PlanListTypeEnum) => {
      setSelectedPlanType(type);
      setSelectedPlanId('');
      // An empty list counts as not loaded, so a tab that failed or had no plans is asked for
      // again when it is opened.
      if (!loaded[type]?.length) void loadPlans(type);
    },
    plansList,
    selectedPlanId,
    selectedPlan: plansList.find(({ id }) => id === selectedPlanId),
    selectedPlanData: products.find(({ id }) => id === selectedPlanId),
    handlePlanSelection: setSelectedPlanId,
  };
}
