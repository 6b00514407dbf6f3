/*
 * Searches customers by the given keys and holds the last list found beside the status of the
 * request. The first search starts by itself once the feature flags are known and there is at
 * least one key. Later searches go through `getCustomerList`, which takes its own keys.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { fetchCustomerThreeSixty } from '../foundation/calls/customerManagement';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useRequest } from '../foundation/useRequest';
import { addAccountLifecycleActions, type CustomerOverviewEntry } from './accountLifecycle';

export type SearchKeys = Record<string, string>;

/** Finds customers by whatever an agent knows of them. */
export function useCustomerThreeSixtyLogic(searchKeys: SearchKeys = {}) {
  const { isTvr864Enabled, isPending } = useFeatureTogglesContext();
  // What was found stays on the page while the next search is under way, and when it fails.
  const [customerList, setCustomerList] = useState<CustomerOverviewEntry[]>([]);
  const { status, run } = useRequest<CustomerOverviewEntry[]>();

  const getCustomerList = async (searchParams: SearchKeys) => {
    const search = async () => {
      const includeArchived = isTvr864Enabled ? 'true' : undefined;
      const entries = await requireAnswer(
        fetchCustomerThreeSixty({ searchParams, includeArchived }),
      );
      return addAccountLifecycleActions(entries, isTvr864Enabled);
    };
    // An empty array is truthy, so a search that finds nobody does clear the list; a missing
    // result leaves it as it was.
    await run(search, (found) => found && setCustomerList(found));
  };

  // The flag decides `includeArchived` and the lifecycle actions, so searching before it is known
  // could give the wrong entries.
  const canSearch = !isPending && Object.keys(searchKeys).length > 0;
  const searchAtFirst = useEffectEvent(() => {
    // The Waiting check keeps this from repeating a search that the page has already started
    // through `getCustomerList`.
    if (canSearch && status === RequestStatusEnum.Waiting) void getCustomerList(searchKeys);
  });
  useEffect(() => searchAtFirst(), [canSearch]);

  return { customerList, customerStatus: status, getCustomerList };
}
