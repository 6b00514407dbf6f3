/*
 * Checks the partner list, and the details of one partner, against a sandbox back end. A test
 * draws the list through open, changes it through do, which waits until the answers are in, and
 * then reads the newest result or the last address asked for. Failures, delays and odd answers are
 * ordered beforehand with backEnd.tell, so a fault for the first load has to be told before open
 * is called.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { RewardTypeEnum } from './mirelPartners';
import { useMirelPartnerDetailsLogic } from './useMirelPartnerDetailsLogic';
import { useMirelPartnersLogic } from './useMirelPartnersLogic';

const backEnd = startBackEnd(startSandbox);
// The search test switches to fake timers. Were it to fail halfway, the tests after it would
// otherwise wait on a clock that stands still.
afterEach(() => jest.useRealTimers());

type Partners = ReturnType<typeof useMirelPartnersLogic>;

const open = async () => {
  const screen = await renderHook(() => useMirelPartnersLogic({}), undefined);
  await act(backEnd.settle);
  return {
    ...screen,
    // The change gets the result of the latest drawing, not that of the first one, so the
    // functions it calls know the current page and criteria.
    do: async (change: (partners: Partners) => void) => {
      await act(async () => change(screen.result()));
      await act(backEnd.settle);
    },
    // Gives what follows '/loyalty/' in the last call, then the query. The question mark stays
    // when there is no query, hence 'partners-home.partners.1.json?'.
    getLastAddress: async () => {
      const last = (await backEnd.getCalls('/loyalty/partners-home')).at(-1);
      return `${last?.path.split('/loyalty/')[1]}?${last?.query}`;
    },
  };
};

test('300 partners come page by page, and from the first one after a failure', async () => {
  const list = await open();
  const getCount = () => list.result().partnersList.length;
  expect(await list.getLastAddress()).toBe('partners-home.partners.1.json?');
  expect(list.result().categories).toHaveLength(11);

  await list.do(({ fetchMoreItems }) => fetchMoreItems());
  expect(getCount()).toBe(50);
  // Hits the request for page 3 only. The 50 partners already loaded are hidden then, yet the list
  // doesn't count as empty, as that takes a successful load.
  await backEnd.tell('faults', { path: 'partners-home', status: 500, times: 1 });
  await list.do(({ fetchMoreItems }) => fetchMoreItems());
  expect(list.result()).toMatchObject({ hasError: true, partnersList: [], isListEmpty: false });

  await list.do(({ onTryAgain }) => onTryAgain());
  expect(getCount()).toBe(25);
  // Twelve calls for the eleven pages that are left after the first: the last call finds page 12
  // of 12 loaded and asks for nothing. So 12 pages of 25 make 300, and the last address is still
  // that of page 12.
  for (let page = 2; page <= 13; page += 1) await list.do(({ fetchMoreItems }) => fetchMoreItems());
  expect(getCount()).toBe(300);
  expect(new Set(list.result().partnersList.map(({ id }) => id)).size).toBe(300);
  expect(await list.getLastAddress()).toBe('partners-home.partners.12.json?');
});

test('a list that tells twice of its end, the second time before it is drawn anew, gets one page', async () => {
  const list = await open();
  // Taken once on purpose: both calls below see the same drawing, in which nothing is loading yet.
  // The check in fetchMoreItems lets both through, so loadMore itself has to hold the second one
  // back.
  const { fetchMoreItems } = list.result();
  await act(async () => fetchMoreItems());
  await act(async () => fetchMoreItems());
  await act(backEnd.settle);
  expect(await backEnd.getCalls('partners.2.json')).toHaveLength(1);
  expect(list.result().partnersList).toHaveLength(50);
});

test('a partner that can not be read is no end of the list', async () => {
  const partners = [{ name: 'Without an id' }, { id: 'P-1', name: 'Souq' }];
  // One of the two partners has no id and is dropped, but pages says that a second page exists.
  // The end is judged by that number and not by how many could be read, which gives 1 + 25 = 26.
  const body = { partners, pages: 2 };
  await backEnd.tell('faults', { path: 'partners-home', status: 200, body, times: 1 });
  const list = await open();
  expect(list.result().partnersList).toHaveLength(1);
  await list.do(({ fetchMoreItems }) => fetchMoreItems());
  expect(list.result().partnersList).toHaveLength(26);
});

test('a first load that fails takes no categories away', async () => {
  await backEnd.tell('faults', { path: 'partners-home', status: 500, times: 1 });
  const list = await open();
  expect(list.result()).toMatchObject({ hasError: true, categories: [] });
  await list.do(({ onTryAgain }) => onTryAgain());
  expect(list.result().categories).toHaveLength(11);
});

test('asks for what is chosen and typed, once the typing has paused', async () => {
  const list = await open();
  await list.do(({ setSelectedRewardType }) => setSelectedRewardType(RewardTypeEnum.EARN));
  expect(await list.getLastAddress()).toBe('partners-home.partners.earn.1.json?');
  await list.do(({ handleSelectCategory }) => handleSelectCategory('dining'));
  expect(await list.getLastAddress()).toBe('partners-home/dining.partners.earn.1.json?');

  const { length } = await backEnd.getCalls('partners-home');
  // Only the clock of the typing pause is faked. What promises and the server rely on keeps
  // running, or the awaits would hang.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  for (const text of ['n', 'na', 'nak']) {
    await act(async () => list.result().handleSearchValueChange(text));
    // 900 ms after a letter is short of the pause of 1000 ms, and the next letter starts it anew.
    // So 2700 ms pass without a request, and 100 ms more bring a single one, for 'nak'.
    await act(async () => jest.advanceTimersByTime(900));
  }
  expect(await backEnd.getCalls('partners-home')).toHaveLength(length);
  await act(async () => jest.advanceTimersByTime(100));
  jest.useRealTimers();
  await act(backEnd.settle);
  expect(await list.getLastAddress()).toBe('partners-home/dining.partners.earn.1.json?name=nak');
  expect(list.result().partnersList.map(({ partnerName }) => partnerName)).toEqual(['Nakhla Café']);
});

test('an empty answer is no failure, and a late one is not heard', async () => {
  // The answer for 'dining' comes 300 ms late, when 'none-there' has been chosen already. Its
  // partners must not fill the list of the later choice.
  await backEnd.tell('faults', { path: 'partners-home/dining', delay: 300, times: 1 });
  const list = await open();
  await act(async () => list.result().handleSelectCategory('dining'));
  await list.do(({ handleSelectCategory }) => handleSelectCategory('none-there'));
  expect(list.result()).toMatchObject({ isListEmpty: true, hasError: false, partnersList: [] });
});

test('tells of a partner what there is to tell', async () => {
  const [partner] = (await open()).result().partnersList;
  const read = async (options: Parameters<typeof useMirelPartnerDetailsLogic>[0]) => {
    const details = await renderHook(() => useMirelPartnerDetailsLogic(options), undefined);
    return details.result().informationTypeList.map(({ id }) => id);
  };
  // The order is fixed by the hook: information, then earning, then redeeming, the last two only
  // where the partner offers them.
  expect(await read({ partnerNavigationData: partner })).toEqual(['INFORMATION', 'EARN', 'REDEEM']);
  expect(await read({ partnerNavigationData: partner && { ...partner, isEarn: false } })).toEqual([
    'INFORMATION',
    'REDEEM',
  ]);
  expect(await read({})).toEqual([]);
});
