type Entries<Values> = { [Key in keyof Values]-?: [Key, Values[Key]] }[keyof Values][];

/** `Object.entries` that remembers the names of the record's members. */
export const typedObjectEntries = <Values extends object>(record: Values) =>
  Object.entries(record) as Entries<Values>;
