/*
 * Checks the arithmetic of a drag on bare numbers, then the step-by-step way of moving an item
 * through the rendered list. Dragging by finger isn't simulated here.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { DraggableList } from './DraggableList';
import { findLanding, findShift, findTarget } from './dragPlaces';

/**
 * Gaps of 10 lie between them, and the middles are at 50, 210 and 370. Moved by 111, the first
 * item's lower edge is at 211, just past 210, so it takes position 1; by 90 it reaches 190 and
 * stays.
 */
const PLACES = [
  { top: 0, height: 100 },
  { top: 110, height: 200 },
  { top: 320, height: 100 },
];

test.each([
  ['hardly moved', 0, 90, 0, 0],
  ['past the middle of the next', 0, 111, 1, 210],
  ['far below the end', 0, 999, 2, 320],
  ['up past one', 2, -111, 1, 110],
  ['to the top', 2, -300, 0, 0],
])('finds where an item lands: %s', (_, from, moved, to, landing) => {
  expect(findTarget(PLACES, from, moved)).toBe(to);
  expect(findLanding(PLACES, from, to)).toBe(landing);
});

test('the items in between give way, and no others', () => {
  expect(PLACES.map((_, index) => findShift(PLACES, 0, 1, index, 10))).toEqual([0, -110, 0]);
  expect(PLACES.map((_, index) => findShift(PLACES, 2, 0, index, 10))).toEqual([110, 110, 0]);
});

test.each([
  ['more', 'second', [['second', 0]]],
  ['less', 'second', [['second', 2]]],
  ['increment', 'first', []],
])('a screen reader moves items: "%s" on the %s', (actionName, name, moves) => {
  // "increment" on the first item must stay silent, as it is already at the top.
  const onMoveItem = jest.fn();
  render(
    <DraggableList
      data={['first', 'second', 'third']}
      getKey={(item) => item}
      getName={(item) => item}
      renderItem={(item, _, drawHandle) => drawHandle(<Text>{item}</Text>)}
      onMoveItem={onMoveItem}
      gap={10}
    />,
  );
  const handle = screen.getByText(name);
  fireEvent(handle, 'accessibilityAction', { nativeEvent: { actionName } });
  expect(onMoveItem.mock.calls).toEqual(moves);
});
