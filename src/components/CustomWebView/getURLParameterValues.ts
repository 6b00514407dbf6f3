/**
 * The decoded value of a parameter in an address; empty when the parameter has no value, absent when
 * there is no such parameter. Names count with their letter case.
 */
export function getURLParameterValues(name: string, address: string): string | undefined {
  const found = new RegExp(`[?&]${name}(?:=([^&#]*))?(?=[&#]|$)`).exec(address);
  if (!found) return undefined;
  const value = found[1] ?? '';
  try {
    return decodeURIComponent(value.replaceAll('+', ' '));
  } catch {
    return value;
  }
}
