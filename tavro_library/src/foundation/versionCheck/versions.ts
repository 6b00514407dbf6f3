/** Three numbers, or nothing for any other text. */
const readVersion = (text?: string) =>
  text && /^[0-9]+\.[0-9]+\.[0-9]+$/.test(text) ? text.split('.').map(Number) : undefined;

/** Nothing when one of them is no version. */
function findDifference(one?: string, other?: string) {
  const numbers = readVersion(one);
  const otherNumbers = readVersion(other);
  if (!numbers || !otherNumbers) return undefined;
  return numbers.map((number, index) => number - (otherNumbers[index] ?? 0)).find(Boolean) ?? 0;
}

/** 1 when the first is higher, -1 when it is lower; 0 when they are equal or can't be compared. */
export const compareVersions = (one?: string, other?: string) =>
  Math.sign(findDifference(one, other) ?? 0);

export interface BlackListedVersion {
  version?: string;
  /** Shuts out every version below this one too. */
  includePrevious?: boolean;
}

/** Whoever has what the store offers, or something newer, is left alone: there is nothing to update to. */
export function checkForceUpdate(
  localVersion: string,
  blackList: readonly BlackListedVersion[],
  storeVersion?: string,
) {
  if (storeVersion && compareVersions(localVersion, storeVersion) !== -1) return false;
  const floor = blackList.find(({ includePrevious }) => includePrevious)?.version;
  return (
    compareVersions(localVersion, floor) === -1 ||
    blackList.some(({ version }) => findDifference(localVersion, version) === 0)
  );
}
