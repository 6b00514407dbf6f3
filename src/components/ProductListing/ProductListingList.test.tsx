/*
 * Checks what the product list says when it has no items, and which handler a press on a row or
 * its button reaches. The draw helper renders the list inside a FeedbackContext, because the list
 * reads from it whether the app's spinner is showing.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ButtonType, FeedbackContext } from 'tavro_library';
import { ProductListingList, type ProductListingItem } from '.';

const labels = {
  empty: { title: 'Nothing yet', description: '' },
  error: { title: 'Failed', description: '', button: 'Try again' },
};

/**
 * The props are spread last, so a test can replace the empty items and the labels.
 */
const draw = (props: Partial<React.ComponentProps<typeof ProductListingList>>, isLoading = false) =>
  render(
    <FeedbackContext value={{ isLoading, showLoading: () => {}, hideLoading: () => {} }}>
      <ProductListingList items={[]} emptyListLabels={labels} {...props} />
    </FeedbackContext>,
  );

// Each case gives the end of the test's name, the props, whether the spinner shows, and the texts
// expected.
test.each([
  ['nothing while more is to come', {}, false, []],
  ['that there is nothing', { isListEmpty: true }, false, ['Nothing yet']],
  [
    'a failure with a way on',
    { isListEmpty: true, hasError: true },
    false,
    ['Failed', 'Try again'],
  ],
  ['nothing beside the spinner', { hasError: true }, true, []],
])('without items it says %s', (_, props, isLoading, texts) => {
  draw(props, isLoading);
  // Looking for all three texts also proves that the unexpected ones are absent: a failure must
  // not say "Nothing yet" as well.
  const all = ['Nothing yet', 'Failed', 'Try again'];
  expect(all.filter((text) => screen.queryByText(text))).toEqual(texts);
});

test('a row and its buttons are pressed apart, and items with one id are all drawn', () => {
  const onPress = jest.fn();
  const claim = jest.fn();
  const item: ProductListingItem = {
    id: 'same',
    title: 'Coffee',
    onPress,
    price: { value: '100', currency: 'MRP' },
    actionButtons: [
      { id: 'claim', title: 'Claim', buttonType: ButtonType.Primary, onPress: claim },
    ],
  };
  // Both items have the id "same", and the list tells them apart by adding the index: same-0 and
  // same-1. The error must not show, as there are items.
  draw({ items: [item, { ...item, title: 'Tea', price: undefined }], hasError: true });
  // As a screen reader tells them.
  const texts = screen.getAllByText(/^(Coffee|100 MRP)$/).map(({ props }) => props.children);
  expect(texts).toEqual(['Coffee', '100 MRP']);
  // The name joins the button's title with the row's, which singles out the second of two equal
  // buttons.
  fireEvent.press(screen.getByRole('button', { name: 'Claim: Tea' }));
  expect(claim).toHaveBeenCalledTimes(1);
  expect(onPress).not.toHaveBeenCalled();
  // The text has no handler of its own, so the press goes up to the row around it.
  fireEvent.press(screen.getByText('Coffee'));
  expect(onPress).toHaveBeenCalledTimes(1);
});
