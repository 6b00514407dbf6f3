/*
 * Checks what a list row draws and how it reacts to a press: the marking of a searched text, the
 * row as a button, and the chevron at its end.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ColorsV2 } from '../../../../theme';
import { ListItem } from './ListItem';

const ORANGE = { color: ColorsV2.orange[500] };

// The searched text must be taken literally, with brackets, plus and dot as ordinary characters,
// and a repeated match must give one part each time: "966 512 512" yields two.
test.each([
  ['Sample ListItem Title', 'listitem', ['ListItem']],
  ['966 512 512', '512', ['512', '512']],
  ['Call (free) + more', '(free) +', ['(free) +']],
  ['Call 1.5', '1.', ['1.']],
])('in "%s" every "%s" stands out', (title, highlightedValue, marked) => {
  render(<ListItem item={{ id: '1', title, highlightedValue }} />);
  expect(screen.getByText(title)).not.toHaveStyle(ORANGE);
  const parts = screen.getAllByText(marked[0] ?? '', { exact: true });
  // Compares the drawn strings, so "listitem" has to come out as "ListItem", in the title's own
  // case.
  expect(parts.map(({ props }) => props.children)).toEqual(marked);
  parts.forEach((part) => expect(part).toHaveStyle(ORANGE));
});

test('a searched text that is not there leaves the title whole', () => {
  render(<ListItem item={{ id: '1', title: 'Gold', highlightedValue: 'x' }} />);
  expect(screen.getByText('Gold')).not.toHaveStyle(ORANGE);
});

test('the whole row is one button, and no button without an action', () => {
  const onClick = jest.fn();
  const item = { id: '1', title: 'Card', description: 'Ends in 1234' };
  const { rerender } = render(<ListItem item={{ ...item, onClick }} />);
  fireEvent.press(screen.getByText('Ends in 1234'));
  // No arguments are expected: the press event must not reach the caller.
  expect(onClick).toHaveBeenCalledWith();
  rerender(<ListItem item={item} />);
  expect(screen.queryByRole('button')).toBeNull();
});

test('an element at the end takes the place of the chevron, even an empty one', () => {
  const { rerender } = render(<ListItem item={{ id: '1', title: 'Card' }} />);
  const countPictures = () => screen.root.findAllByType('Image' as never).length;
  expect(countPictures()).toBe(1);
  rerender(<ListItem item={{ id: '1', title: 'Card', rightElement: <></> }} />);
  expect(countPictures()).toBe(0);
});
