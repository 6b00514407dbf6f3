/** Many records of the back end are lists of named values. */
export interface NamedValue {
  /**
   * An entry without a name is never found, since the lookups compare with a given text.
   */
  name?: string;
  value?: string;
}

/**
 * Exact and case-sensitive. The first of several entries with the same name wins, and a missing
 * list finds nothing.
 */
export const findEntryByName = <Entry extends { name?: string }>(
  name: string,
  entries?: readonly Entry[],
): Entry | undefined => entries?.find((entry) => entry.name === name);

export const findEntryByType = <Entry extends { '@type'?: string }>(
  type: string,
  entries?: readonly Entry[],
): Entry | undefined => entries?.find((entry) => entry['@type'] === type);

/**
 * Undefined both when there is no such entry and when it has no value.
 */
export const getCharacteristicValue = (name: string, characteristics?: readonly NamedValue[]) =>
  findEntryByName(name, characteristics)?.value;

export const containsId = (id: string, entries: readonly { id?: string }[]) =>
  entries.some((entry) => entry.id === id);
