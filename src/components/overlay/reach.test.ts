/*
 * Mounts two covers beside one page under a fake parent and checks that the page stays hidden
 * until both have unmounted.
 */
import { renderHook } from '@testing-library/react-native';
import { Platform, type View } from 'react-native';
import { useCover } from './reach';

test('on Android, what two things cover is read out once both have gone', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const parentElement = { children: [] as object[] };
  const place = () => {
    const view = { parentElement, setNativeProps: jest.fn() };
    parentElement.children.push(view);
    return view;
  };
  const cover = () => {
    const view = { current: place() as unknown as View };
    return renderHook(() => useCover(view)).unmount;
  };
  // Placed before the covers, because each lists its siblings just once, when it mounts.
  const page = place();
  const uncoverFirst = cover();
  const uncoverSecond = cover();

  // The page's count rose to 2 and now falls to 1, still above 0.
  uncoverFirst();
  expect(page.setNativeProps).toHaveBeenLastCalledWith({
    importantForAccessibility: 'no-hide-descendants',
  });
  uncoverSecond();
  expect(page.setNativeProps).toHaveBeenLastCalledWith({ importantForAccessibility: 'auto' });
});
