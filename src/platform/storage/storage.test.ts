/*
 * Checks the JSON layer over AsyncStorage, emptied before each test: what reads back, and that
 * failures come out as values, not rejections.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { getStorageData, removeStorageData, setStorageData } from '.';

beforeEach(() => AsyncStorage.clear());

test('keeps values, and forgets empty ones', async () => {
  expect(await setStorageData('line', { id: 7 })).toBe(true);
  expect(await getStorageData('line')).toEqual({ id: 7 });

  for (const empty of [false, 0, '', null, undefined]) {
    await setStorageData('line', { id: 7 });
    // Written over a full value, so a write that did nothing would leave { id: 7 } to be found.
    await setStorageData('line', empty);
    expect(await getStorageData('line')).toBeUndefined();
  }
});

test('never fails outward', async () => {
  await AsyncStorage.setItem('line', '{broken');
  expect(await getStorageData('line')).toBeUndefined();

  const failure = () => Promise.reject(new Error('disk full'));
  // Each failure serves one call, so the three calls below use them up in turn.
  jest.mocked(AsyncStorage.getItem).mockImplementationOnce(failure);
  jest.mocked(AsyncStorage.setItem).mockImplementationOnce(failure);
  jest.mocked(AsyncStorage.removeItem).mockImplementationOnce(failure);
  expect(await getStorageData('line')).toBeUndefined();
  expect(await setStorageData('line', 1)).toBe(false);
  expect(await removeStorageData('line')).toBe(false);
});
