import { useState } from 'react';
import {
  browseGuestCategoryOffers,
  fetchProductOffer,
} from '../foundation/calls/productManagement';
import type { Translate } from '../foundation/configuration/libraryConfig';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { useNewest } from '../foundation/newest';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { ModeUpdatePillEnum, TypeUpdatePillEnum } from '../foundation/values/allowances';
import { createWriteQueue } from '../foundation/writeQueue';
import {
  attachExtrasContent,
  type BundleAllowanceStructure,
  getBundleAllowanceStructure,
  type ValidityOption,
} from './bundleAllowances';
import { fetchCatalogueProductsOfOffers } from './contentCalls';
import {
  buildPillOptions,
  type PillOption,
  type PillOptions,
  type SelectedPill,
  type SelectedPills,
} from './pillOptions';
import { useVirtualBasket } from './useVirtualBasket';

/** The sizes that are marked. */
type ChosenPills = Required<SelectedPills>;

export interface PillsBuilderOptions {
  /** The plan that the customer puts together; nothing while there is none. */
  bundleId?: string;
  /** What else the price depends on: the kind of SIM, or how long the plan runs. */
  varietyId?: string;
  language: string;
  translator: Translate;
  /** What the server is asked the price of. */
  buildCart: (pills: ChosenPills) => ServerShoppingCart;
}

async function loadSizes(
  structure: BundleAllowanceStructure,
  validity: ValidityOption | undefined,
  translate: Translate,
) {
  const offers = await requireAnswer(
    browseGuestCategoryOffers(structure.categoryId, validity?.value.value),
  );
  const options = buildPillOptions(translate, offers, structure);
  return options?.data.length && options.voice.length ? options : raise();
}

function selectSmallest(options: readonly PillOption[]): SelectedPill {
  const smallest = options[0] ?? raise();
  const largest = options.at(-1) ?? smallest;
  return {
    minValue: smallest.allowance.value,
    maxValue: largest.allowance.value,
    selected: smallest,
  };
}

/**
 * A plan whose data and minutes the customer steps up and down, with the server's price for it. What
 * is marked is what is priced: a choice that can't be priced gives way to the last one that could.
 */
export function useByopPillsBuilder({
  bundleId,
  varietyId,
  language,
  translator,
  buildCart,
}: PillsBuilderOptions) {
  const { virtualBasket, addNewProductToBasket, getProductsAdded } = useVirtualBasket({ language });

  const bundle = useSelectionLoad(
    bundleId,
    async () =>
      getBundleAllowanceStructure(await requireAnswer(fetchProductOffer(bundleId ?? raise()))) ??
      raise(),
  );
  const structure = bundle.result;

  const [pressedValidityId, setPressedValidityId] = useState<string>();
  const pressedValidity = structure?.validity.find(({ value }) => value.id === pressedValidityId);
  const selectedValidity = pressedValidity ?? structure?.validity[0];
  const sizes = useSelectionLoad(
    structure && [bundleId, selectedValidity?.value.id, language].join(' '),
    () => loadSizes(structure ?? raise(), selectedValidity, translator),
  );
  const options = sizes.result;

  const extras = useSelectionLoad(structure && [bundleId, language].join(' '), async () => {
    const { extra } = structure ?? raise();
    if (extra.length === 0) return [];
    const contents = await requireAnswer(fetchCatalogueProductsOfOffers(extra));
    return attachExtrasContent(translator, language, extra, contents);
  });

  const [chosen, setChosen] = useState<{ options: PillOptions; pills: ChosenPills }>();
  const [priced, setPriced] = useState<typeof chosen>();
  const wantedPills =
    options &&
    (chosen?.options === options
      ? chosen.pills
      : { data: selectSmallest(options.data), voice: selectSmallest(options.voice) });

  const [queue] = useState(createWriteQueue);
  const startPricing = useNewest();
  const pricing = useSelectionLoad(
    wantedPills &&
      [
        bundleId,
        wantedPills.data.selected.allowance.id,
        wantedPills.voice.selected.allowance.id,
        varietyId,
      ].join(' '),
    () => {
      const isNewest = startPricing();
      return queue(async () => {
        // Of several choices made while another is being priced, only the last one counts.
        if (!options || !wantedPills || !isNewest()) return;
        await addNewProductToBasket(buildCart(wantedPills));
        setPriced({ options, pills: wantedPills });
      });
    },
  );
  const lastPriced = priced?.options === options ? priced?.pills : undefined;
  const pills = (pricing.hasFailed && lastPriced) || wantedPills;
  const selectedPills: SelectedPills = pills ?? {};

  const choose = (next: ChosenPills) => {
    if (!options) return;
    setChosen({ options, pills: next });
    // What couldn't be priced before is asked for again.
    pricing.reload();
  };

  return {
    validities: structure?.validity,
    selectedValidity,
    updateValidity: ({ value }: ValidityOption) => setPressedValidityId(value.id),
    /** Nothing when their texts and pictures can't be had. */
    extras: extras.result,
    selectedPills,
    /** Moves one of them a size up or down; false where there is none. */
    updatePill: (
      pill: SelectedPill,
      mode: `${ModeUpdatePillEnum}`,
      type: `${TypeUpdatePillEnum}`,
    ) => {
      const kind = type === TypeUpdatePillEnum.data ? 'data' : 'voice';
      const list = options?.[kind] ?? [];
      const position = list.findIndex(
        ({ allowance }) => allowance.id === pill.selected.allowance.id,
      );
      const selected = list[position + (mode === ModeUpdatePillEnum.increment ? 1 : -1)];
      if (!pills || !selected) return false;
      choose({ ...pills, [kind]: { ...pill, selected } });
      return true;
    },

    /** Neither the plan nor its sizes are there yet. */
    isLoading: bundle.isLoading || (sizes.isLoading && !pressedValidity),
    hasFailed: bundle.hasFailed || sizes.hasFailed,
    reload: bundle.hasFailed ? bundle.reload : sizes.reload,

    /** The price of what is marked is on its way. */
    isPricing: sizes.isLoading || pricing.isLoading,
    hasPricingFailed: pricing.hasFailed,
    isPriced: pricing.status === RequestStatusEnum.Success,
    /** Asks anew for the price of what is marked. */
    priceAgain: () => pills && choose(pills),
    /** Of the plan that was priced last. */
    totalBasket: virtualBasket.pricing.taxIncludedAmount,
    /** The total holds the delivery of something. */
    isDelivered: virtualBasket.pricingShipping !== undefined,
    getProductsAdded,
  };
}
