/** The values that the operator has set from afar, by their keys; the defaults for all others. */
export async function fetchRemoteValues(
  defaults: Record<string, string>,
): Promise<Record<string, string>> {
  const response = await fetch('/outside/remote-values');
  return { ...defaults, ...((await response.json()) as Record<string, string>) };
}
