/** What has the same key, together; the keys in the order in which they are met. */
export function groupInOrder<Key, Entry>(
  entries: readonly Entry[],
  getKey: (entry: Entry) => Key,
): [Key, Entry[]][] {
  const groups = new Map<Key, Entry[]>();
  for (const entry of entries) {
    const group = groups.get(getKey(entry));
    if (group) group.push(entry);
    else groups.set(getKey(entry), [entry]);
  }
  return [...groups];
}
