/** Finds the member that a text from outside stands for; the first one where two share a value. */
export function findEnumValue<Value extends string>(
  enumeration: Readonly<Record<string, Value>>,
  text: string | undefined,
): Value | undefined {
  return Object.values(enumeration).find((value) => value === text);
}
