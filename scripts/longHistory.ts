import { signIn } from '../sandbox/signIn';

/** Has used enough for a long list. */
export const HEAVY_USER = '966500000031';

const FIRST_PAGE = 'usage\\?.*type=detail(?!.*&start=)';

/** Lets the usage history begin with so many records at once, which else come ten by ten. */
export async function fillUsageHistory(address: string, count: number) {
  const { authToken } = await signIn(address, HEAVY_USER);
  const usage = `${address}/gateway/tvr-exp-account-v1/accounts/ACC-1031/usage`;
  const answer = await fetch(`${usage}?type=detail&usageType=DATA&limit=${count}`, {
    headers: { Authorization: authToken },
  });
  const records: object[] = await answer.json();
  const body = Array.from({ length: count }, (_, index) => records[index % records.length]);
  await fetch(`${address}/_sandbox/faults`, {
    method: 'POST',
    body: JSON.stringify({ path: FIRST_PAGE, body }),
  });
}
