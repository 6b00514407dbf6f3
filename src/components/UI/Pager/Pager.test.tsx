import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { isRightToLeft } from '../../../platform/direction';
import { Pager } from './Pager';

jest.mock('../../../platform/direction');

/** Scrolls three pages of 1000 and tells which of them are said to have arrived. */
function scrollTo(...offsets: number[]) {
  const onArrive = jest.fn();
  render(
    <Pager onArrive={onArrive}>
      <Text>first</Text>
      <Text>second</Text>
      <Text>third</Text>
    </Pager>,
  );
  const layout = { x: 0, y: 0, width: 1000, height: 100 };
  fireEvent(screen.getByText('first'), 'layout', { nativeEvent: { layout } });
  for (const x of offsets)
    fireEvent.scroll(screen.getByText('first'), {
      nativeEvent: {
        contentOffset: { x, y: 0 },
        contentSize: { width: 3000, height: 100 },
        layoutMeasurement: { width: 1000, height: 100 },
      },
    });
  return onArrive.mock.calls.map(([page]: number[]) => page);
}

test.each([
  ['halfway and back', [500, 0], [0]],
  ['nearly there', [980, 995], [1]],
  ['a hair beyond', [2000.00002], [2]],
  ['back from the third', [2000, 1005, 1000], [2, 1]],
  ['pulled past the start', [-80], []],
])('tells which page has arrived: %s', (_case, offsets, pages) => {
  jest.mocked(isRightToLeft).mockReturnValue(false);
  expect(scrollTo(...offsets)).toEqual(pages);
});

test('right-to-left, a phone begins at the far end', () => {
  jest.mocked(isRightToLeft).mockReturnValue(true);
  expect(scrollTo(2000, 1000, 0)).toEqual([0, 1, 2]);
});
