/**
 * Runs the phone's link module through several app starts in one process and checks which of them
 * hand over the launch link. Each start resets the modules, so listeners and parked links vanish,
 * while this map stays, as a phone's storage does.
 */
const mockStored = new Map<string, string>();
jest.mock('../storage', () => ({
  getStoredText: async (key: string) => mockStored.get(key),
  storeText: async (key: string, text: string) => mockStored.set(key, text),
  removeStorageData: async (key: string) => mockStored.delete(key),
}));
jest.mock('expo', () => ({ reloadAppAsync: async () => {} }));

const LINK = 'tavro://x/shop.html';

/** A new run of the app on a phone that was opened by the link, up to its screens or not so far. */
async function start({ hasScreens = true } = {}) {
  jest.resetModules();
  const { Linking } = await import('react-native');
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(LINK);
  const { onLink } = await import('./index.native');
  const { restart } = await import('../direction/index.native');
  const opened: string[] = [];
  if (hasScreens) onLink((link) => opened.push(link));
  // The link arrives through promises, so the result is read a tick later.
  await new Promise(process.nextTick);
  return { opened, restart };
}

test('the link that opened the app is followed once, though the app may restart itself', async () => {
  await (await start({ hasScreens: false })).restart();
  const first = await start();
  expect(first.opened).toEqual([LINK]);
  await first.restart();
  // The note kept by the restart silences this start and is used up, so the next follows the link.
  expect((await start()).opened).toEqual([]);
  expect((await start()).opened).toEqual([LINK]);
});
