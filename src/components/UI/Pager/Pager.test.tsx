/*
 * Checks which pages the pager reports while it is scrolled, and when it scrolls by itself.
 * Nothing really scrolls here, so the helpers send layout, content size and scroll events by hand.
 * `reported` collects the calls of `onTurn`, and `bring` is the scroll view's own `scrollTo`.
 * Timers are fake, because the pager corrects its place only after a timer has run.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { isRightToLeft } from '../../../platform/direction';
import { Pager } from './Pager';

jest.mock('../../../platform/direction');

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(isRightToLeft).mockReturnValue(false);
});
afterEach(() => jest.useRealTimers());

const pager = () => screen.getByLabelText('Cards');

/** Of three pages, each 1000 wide. */
function scrollTo(x: number, width = 1000) {
  // The content is three widths wide, so a `width` of 0 stands for a pager that has lost its
  // layout.
  fireEvent.scroll(pager(), {
    nativeEvent: {
      contentOffset: { x, y: 0 },
      contentSize: { width: 3 * width, height: 100 },
      layoutMeasurement: { width, height: 100 },
    },
  });
}

/** The third page can't be chosen. Tells which pages were reported, and where the pager was brought. */
function renderPages() {
  const reported: number[] = [];
  const Pages = () => {
    const [page, setPage] = useState(0);
    // Each report is noted, but page 2 is not taken over: `page` stays as it was while the scroll
    // view stands at the third page.
    const turn = (turned: number) => {
      reported.push(turned);
      if (turned < 2) setPage(turned);
    };
    return (
      <>
        <Pager label="Cards" page={page} onTurn={turn}>
          {['first', 'second', 'third'].map((name) => (
            <Text key={name}>{name}</Text>
          ))}
        </Pager>
        <Text onPress={() => setPage(0)}>{`Remove the card ${page + 1}`}</Text>
      </>
    );
  };
  render(<Pages />);
  fireEvent(pager(), 'layout', { nativeEvent: { layout: { width: 1000, height: 100 } } });
  fireEvent(pager(), 'contentSizeChange', 3000, 100);
  const { scrollTo: bring } = screen.UNSAFE_getByType(ScrollView).instance;
  // Forgets any scrolling done while the pager was set up, so that the tests count from zero.
  jest.mocked(bring).mockClear();
  return { reported, bring };
}

// At 600 the second page is nearer than the first, so 1 is reported; 900 and 1000 are the same
// page and add nothing. Going back to 300 reports 0, and -600 still counts as the first page.
test.each([
  ['not yet halfway', [400], []],
  ['more than halfway', [600, 900, 1000], [1]],
  ['there and back', [1000, 300], [1, 0]],
  ['past the start', [-600], []],
])('the page in front is the one that counts: %s', (_case, offsets, pages) => {
  const { reported } = renderPages();
  for (const x of offsets) scrollTo(x);
  expect(reported).toEqual(pages);
});

// No timer runs before the check: the page has to change with the scroll event itself.
test('what is pressed right after a swipe belongs to the page in front', () => {
  renderPages();
  scrollTo(1000);
  expect(screen.getByText('Remove the card 2')).toBeOnTheScreen();
});

// An offset of 0 in a width of 0 must not be taken for a return to the first page.
test('pages that are not on the screen any more choose nothing', () => {
  const { reported } = renderPages();
  scrollTo(1000);
  scrollTo(0, 0);
  expect(reported).toEqual([1]);
});

// The press sets page 0, and the pager starts to move there. The offset 900 on the way is nearest
// to page 1, yet it must not be reported as a choice.
test('a choice made elsewhere moves the pages, past others that are not chosen by it', () => {
  const { reported, bring } = renderPages();
  scrollTo(1000);
  act(() => jest.runAllTimers());
  fireEvent.press(screen.getByText('Remove the card 2'));
  expect(bring).toHaveBeenCalledWith({ x: 0, animated: true });
  scrollTo(900);
  act(() => jest.runAllTimers());
  scrollTo(0);
  expect(reported).toEqual([1]);
});

// The way back waits for the timers. The second round matters because `page` was 0 all along, so
// no change of that prop can be what sends the pager back.
test('pages go back from one that could not be chosen, each time', () => {
  const { reported, bring } = renderPages();
  for (const times of [1, 2]) {
    scrollTo(2000);
    expect(bring).toHaveBeenCalledTimes(times - 1);
    act(() => jest.runAllTimers());
    expect(bring).toHaveBeenCalledTimes(times);
    scrollTo(0);
  }
  expect(reported).toEqual([2, 2]);
});

// With three pages, offset 2000 is the first page and 1000 the second. The first event reports
// nothing, since page 0 is already in front.
test('right-to-left, a phone begins at the far end', () => {
  jest.mocked(isRightToLeft).mockReturnValue(true);
  const { reported } = renderPages();
  for (const x of [2000, 1000, 2000]) scrollTo(x);
  expect(reported).toEqual([1, 0]);
});
