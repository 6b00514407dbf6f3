/**
 * The page has no measuring services of its own. What phones send to them it sends to the sandbox,
 * where people and tests can read it.
 */
export async function sendToSandbox(service: string, record: object): Promise<void> {
  try {
    await fetch(`/outside/${service}`, { method: 'POST', body: JSON.stringify(record) });
  } catch {
    // Measuring never disturbs the app.
  }
}
