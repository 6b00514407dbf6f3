/*
 * Asks Flagsmith through a new client for each call and passes the answer on as two lookups over
 * one snapshot of the flags. The cache is off, and an empty answer doesn't reach `onFlags`.
 */
import { createFlagsmithInstance } from 'flagsmith/isomorphic';
import { raise } from '../requests/raise';

export interface RemoteFlags {
  isEnabled: (key: string) => boolean;
  getValue: (key: string) => unknown;
}

interface RemoteFlagsRequest {
  environmentId: string;
  address: string;
  headers: Record<string, string>;
  onFlags: (flags: RemoteFlags) => void;
}

/** Asks the flag service once. Rejects when the flags can't be had; an answer without any is none. */
export async function requestRemoteFlags({
  environmentId,
  address,
  headers,
  onFlags,
}: RemoteFlagsRequest) {
  const client = createFlagsmithInstance();
  await client.init({
    environmentID: environmentId,
    api: address,
    headers,
    cacheFlags: false,
    onChange: () => {
      const flags = client.getAllFlags();
      if (Object.keys(flags).length === 0) return;
      onFlags({
        // A key that the answer lacks reads as off, not as an error.
        isEnabled: (key) => flags[key]?.enabled ?? false,
        getValue: (key) => flags[key]?.value,
      });
    },
  });
  // `onChange` drops an empty set silently, so this check after `init` is what reports it.
  if (Object.keys(client.getAllFlags() ?? {}).length === 0) raise();
}
