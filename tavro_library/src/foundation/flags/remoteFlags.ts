import { createFlagsmithInstance } from 'flagsmith/isomorphic';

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

/** Asks the flag service once. Rejects when the flags can't be had. */
export function requestRemoteFlags({
  environmentId,
  address,
  headers,
  onFlags,
}: RemoteFlagsRequest) {
  const client = createFlagsmithInstance();
  return client.init({
    environmentID: environmentId,
    api: address,
    headers,
    cacheFlags: false,
    onChange: () => {
      const flags = client.getAllFlags();
      onFlags({
        isEnabled: (key) => flags[key]?.enabled ?? false,
        getValue: (key) => flags[key]?.value,
      });
    },
  });
}
