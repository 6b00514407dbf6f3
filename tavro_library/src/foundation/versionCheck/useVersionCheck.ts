/*
 * Decides whether the installed app has to be updated before use. The hook starts a check whenever
 * the toggle, version or system changes; the check reads the blacklist, on iOS also the store, and
 * hands both to `checkForceUpdate`. Only the newest check may set the state.
 */
import { useEffect, useState } from 'react';
import { findAddress } from '../configuration/addresses';
import { BUILT_IN_APP_STORE } from '../configuration/builtInSettings';
import { getConfigs } from '../configuration/configs';
import { useFeatureTogglesContext } from '../flags/FeatureToggles';
import { useNewest } from '../newest';
import { isListOf, isOptional, isRecord } from '../requests/answers';
import { unwrapResponse } from '../requests/apiResponse';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery } from '../requests/urlEncoding';
import { type BlackListedVersion, checkForceUpdate } from './versions';

interface VersionsDocument {
  blackList?: BlackListedVersion[];
  /** What the store offers, for systems whose store isn't asked. */
  currentVersion?: string;
}

/**
 * The list may be missing, but anything else in its place that isn't a list fails the answer
 * check.
 */
export const getAppVersionsBlacklist = () =>
  httpGet<VersionsDocument>(
    buildServiceUrl({
      journey: ApiJourneyEnum.DeliveryContent,
      path: 'content/app-versions-blacklist',
    }),
    { answer: isRecord({ blackList: isOptional(isListOf()) }) },
  );

/**
 * A configured address equal to the built-in one is passed on as undefined, so it doesn't count as
 * a setting of its own.
 */
function findAppStore() {
  const { lookupAddress: local } = BUILT_IN_APP_STORE;
  const { lookupAddress } = getConfigs().appStore;
  const configured = lookupAddress === local ? undefined : lookupAddress;
  return findAddress('appStore.lookupAddress', configured, local);
}

/**
 * Takes the first result; an empty list gives undefined, which lets the caller fall back.
 */
export async function getStoreVersion(appId: string) {
  const { data } = await unwrapResponse(
    httpGet<{ results: { version?: string }[] }>(`${findAppStore()}?${buildQuery({ id: appId })}`, {
      external: true,
      answer: isRecord({ results: isListOf() }),
    }),
  );
  return data?.results[0]?.version;
}

/**
 * The store's version wins over the document's. The fallback uses `||`, so an empty text from the
 * store counts as no version too.
 */
async function mustUpdate(localVersion: string, os: string) {
  const { data } = await unwrapResponse(getAppVersionsBlacklist());
  const storeVersion =
    os === 'ios' ? await getStoreVersion(getConfigs().appStore.appId) : undefined;
  return checkForceUpdate(
    localVersion,
    data?.blackList ?? [],
    storeVersion || data?.currentVersion,
  );
}

/** `forceUpdate` is unknown until the first check has ended. */
export function useVersionCheck({ localVersion, os }: { localVersion: string; os: string }) {
  const { enableVersionChecking } = useFeatureTogglesContext();
  const [forceUpdate, setForceUpdate] = useState<boolean>();
  const startCheck = useNewest();

  useEffect(() => {
    const isNewest = startCheck();
    const check = async () => {
      // While the toggle is off, `&&` stops before `mustUpdate`: nothing is requested and the
      // result is false.
      const isForced = enableVersionChecking && (await mustUpdate(localVersion, os));
      // Props may have changed during the wait; without this test a slow old answer would
      // overwrite the newer one.
      if (isNewest()) setForceUpdate(isForced);
    };
    void check();
  }, [enableVersionChecking, localVersion, os, startCheck]);

  return { forceUpdate };
}
