/*
 * Checks that WithBasket, in a checkout, keeps the state of what it holds while the basket below
 * comes and goes, and that pressing the total opens the list of items. Each rerender passes
 * through draw, which builds the same tree with other props, so React updates the form instead of
 * mounting it anew.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ComponentProps } from 'react';
import { DeviceEventEmitter, TextInput } from 'react-native';
import { CurrencyEnum } from 'tavro_library';
import { WithBasket } from './WithBasket';

jest.useFakeTimers();

const summary = {
  currencySymbol: CurrencyEnum.SAR,
  total: { priceFormatted: '172.50' },
  items: [
    { id: '1', label: 'Family plan', priceFormatted: '150' },
    { id: '2', label: 'Phone', priceFormatted: '10' },
  ],
};

/**
 * Keeps its text in its own state, so that being mounted anew would show as an empty field.
 */
function Form() {
  const [text, setText] = useState('');
  return <TextInput aria-label="address" value={text} onChangeText={setText} />;
}

const draw = (props: Partial<ComponentProps<typeof WithBasket>> = {}) => (
  <NavigationContainer>
    <WithBasket readMode readModeSummaryData={summary} {...props}>
      <Form />
    </WithBasket>
  </NavigationContainer>
);

/**
 * Gives null instead of throwing when there is no total, so that its absence can be compared as
 * well.
 */
const findTotal = () => screen.queryByRole('button', { name: 'basketContainer.text.summary' });

test('what was typed in a step outlives every change of the basket below it', () => {
  const { rerender } = render(draw());
  fireEvent.changeText(screen.getByLabelText('address'), 'King Fahd Road');
  const isThere = () => screen.getByLabelText('address').props.value === 'King Fahd Road';

  // The keyboard's events are played by hand; between the two the basket must be gone and the text
  // still there.
  act(() => void DeviceEventEmitter.emit('keyboardWillShow'));
  expect([findTotal(), isThere()]).toEqual([null, true]);
  act(() => void DeviceEventEmitter.emit('keyboardWillHide'));
  expect([findTotal() !== null, isThere()]).toEqual([true, true]);
  rerender(draw({ hideBasket: true }));
  expect([findTotal(), isThere()]).toEqual([null, true]);
  // An explicit undefined replaces the summary in draw's spread, and hideBasket is back at false,
  // so the basket is drawn with nothing to show.
  rerender(draw({ readModeSummaryData: undefined }));
  expect(isThere()).toBe(true);
});

test('the total of a checkout opens the list of what is bought', () => {
  render(draw());
  expect(screen.queryByText('Phone')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'basketContainer.text.summary' }));
  expect(screen.getByText('Phone')).toBeOnTheScreen();
});
