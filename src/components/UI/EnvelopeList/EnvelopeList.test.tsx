/*
 * Checks the list through what it renders, and its two helpers directly with plain numbers. The
 * rendering tests cover what replaces the rows and how a row opens, loads and closes again; the
 * helper tests cover the alternating backgrounds and the distance from the end. Texts are looked
 * up by their translation keys.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { Text } from 'react-native';
import { EnvelopeList } from './EnvelopeList';
import { isCloseToBottom } from './isCloseToBottom';
import { isPairListItem } from './isPairListItem';

interface Letter {
  id: string;
  isSealed?: boolean;
}

/**
 * The second section has an empty label and so no heading, and its only row is the one that the
 * opening test keeps shut.
 */
const data = [
  { id: 'today', sectionLabel: 'Today', sectionElements: [{ id: 'A' }, { id: 'B' }] },
  { id: 'before', sectionLabel: '', sectionElements: [{ id: 'C', isSealed: true }] },
];

const renderList = (props: Partial<ComponentProps<typeof EnvelopeList<Letter>>> = {}) =>
  render(
    <EnvelopeList<Letter>
      data={data}
      renderContent={({ id }) => <Text>{id}</Text>}
      listItemKeyExtractor={String}
      listHeaderComponent={<Text>Header</Text>}
      {...props}
    />,
  );

// The first case sets both flags: the error has to win over loading.
test.each([
  [{ hasError: true, isLoading: true }, 'error.default.refreshOption'],
  [{ data: [] }, 'historyPage.noResults'],
  [{ isLoading: true }, undefined],
])('with %j there are no rows, but the header', (props, message) => {
  renderList(props);
  expect(screen.getByText('Header')).toBeOnTheScreen();
  expect(screen.queryByText('A')).toBeNull();
  if (message) expect(screen.getByText(message)).toBeOnTheScreen();
});

test('a row that has more to show loads it when opened, and closes if that fails', async () => {
  // Replaced by the reject function of each new fetch, so the test decides when the loading fails.
  let fail = () => {};
  const onFetchDetailItem = jest.fn(
    () => new Promise<void>((_, reject) => void (fail = () => reject(new Error()))),
  );
  const onExpandItem = jest.fn();
  renderList({
    renderExtraContent: ({ id }) => <Text>More of {id}</Text>,
    hasItemExtraContent: ({ isSealed }) => !isSealed,
    onExpandItem,
    onFetchDetailItem,
  });
  const buttons = screen.getAllByRole('button', { name: 'historyPage.row.open' });
  // Three rows are drawn, but the sealed one has no button.
  expect(buttons).toHaveLength(2);

  for (const button of buttons.slice(1)) fireEvent.press(button);
  expect(screen.getByText('More of B')).toBeOnTheScreen();
  expect(onExpandItem).toHaveBeenCalledWith(true, { id: 'B' });
  expect(onFetchDetailItem).toHaveBeenCalledWith('B');
  // The async act lets the rejection pass through the row's catch before the next check.
  await act(async () => fail());
  expect(screen.queryByText('More of B')).toBeNull();
});

test('backgrounds take turns from the first row to the last, over all sections', () => {
  const arrayOfItemsPerSection = [3, 2];
  const isPair = ([currentSectionIndex, currentIndexItem]: [number, number]) =>
    isPairListItem({ arrayOfItemsPerSection, currentSectionIndex, currentIndexItem });
  const rows: [number, number][] = [
    [0, 0],
    [0, 1],
    [0, 2],
    [1, 0],
    [1, 1],
  ];
  // Counted over both sections the rows are 0 to 4. The first row of the second section is number
  // 3, hence false, although its own index is 0.
  expect(rows.map(isPair)).toEqual([true, false, true, false, true]);
});

// The content is 1000 high and the view 600, so 400 can be scrolled. At 380 there are 20 left,
// which still counts as close; at 379 there are 21.
test.each([
  [380, true],
  [379, false],
])('scrolled to %p of 400: close to the bottom is %p', (y, isClose) => {
  const size = (height: number) => ({ width: 300, height });
  expect(
    isCloseToBottom({
      layoutMeasurement: size(600),
      contentOffset: { x: 0, y },
      contentSize: size(1000),
    }),
  ).toBe(isClose);
});
