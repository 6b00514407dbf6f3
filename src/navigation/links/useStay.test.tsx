/*
 * Renders the stay and the link opener in one component, then tries the same link before and after
 * the stay ends.
 */
import { renderHook } from '@testing-library/react-native';
import { navigate } from '../navigate';
import { useOpenLink } from './useOpenLink';
import { useStay } from './useStay';

jest.mock('../navigate');

test('no link leads away from what is under way, and every link once it has ended', () => {
  const { result, rerender } = renderHook(
    ({ isUnderWay }: { isUnderWay: boolean }) => {
      useStay(isUnderWay);
      return useOpenLink();
    },
    { initialProps: { isUnderWay: true } },
  );
  result.current('https://x/shop.html');
  expect(navigate).not.toHaveBeenCalled();
  // Runs the effect's cleanup, which takes the count of stays from 1 back to 0.
  rerender({ isUnderWay: false });
  result.current('https://x/shop.html');
  expect(navigate).toHaveBeenCalled();
});
