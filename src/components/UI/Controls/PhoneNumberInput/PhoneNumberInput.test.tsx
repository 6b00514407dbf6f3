/*
 * Tests both phone fields through one stateful form, then the helpers for countries and status,
 * and the usePhoneNumber hook. The form stores the pair of number and calling code that a field
 * hands back and joins it again for the next render, so typing goes the full way round. The shared
 * mock keep records what the form stores, and the tests read its last call.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { useEffect, useState, type ComponentProps } from 'react';
import { countryCodes, isValidMobileNumber } from 'tavro_library';
import { InputStatus } from '../Input/inputLook';
import { PhoneNumberInput } from './PhoneNumberInput';
import { filterByCallingCode, filterByName, handleCountryInfo } from './countries';
import { getInputStatus, joinPhoneNumber, type PhoneNumberValue } from './phoneNumbers';
import { usePhoneNumber } from './usePhoneNumber';

// Fake timers hold for the whole file, so work that waits on a timer runs only when letTimePass
// moves the clock, inside act so that React applies the updates.
jest.useFakeTimers();
const letTimePass = () => act(() => jest.advanceTimersByTime(500));

/**
 * The pair that all the spellings below must come to: no leading zero in the number, no plus or 00
 * in the code.
 */
const SAUDI = { number: '512345678', indicative: '966' };

/**
 * Covers the leading zero, both international prefixes, Arabic digits, and the invisible direction
 * marks that can come along with pasted text. In the last form the zero after the code must go as
 * well.
 */
const FORMS_OF_ONE_NUMBER = [
  '512345678',
  '0512345678',
  '966512345678',
  '+966512345678',
  '00966512345678',
  '٠٥١٢٣٤٥٦٧٨',
  '\u202a+966 51 234 5678\u202c',
  '+966 (0)51-234-5678',
];

type Props = Partial<ComponentProps<typeof PhoneNumberInput>> & { value?: PhoneNumberValue };

/**
 * Calls may add up across tests, which does no harm as long as only the last one is checked.
 */
const keep = jest.fn<void, [PhoneNumberValue]>();

/** A form that keeps the number. */
function Form({ value = { number: '', indicative: '' }, ...props }: Props) {
  const [kept, setKept] = useState(value);
  const [isOpen, setIsOpen] = useState(false);
  // Runs after mounting too, so the starting value is recorded first and a correction made by the
  // field follows it.
  useEffect(() => keep(kept), [kept]);
  return (
    <PhoneNumberInput
      label="Mobile"
      phoneNumber={kept.number}
      completePhoneNumber={joinPhoneNumber(kept)}
      setPhoneNumber={setKept}
      isValidNumber={isValidMobileNumber(joinPhoneNumber(kept), true)}
      isAutoCompleteOpen={isOpen}
      setAutoCompleteOpen={setIsOpen}
      {...props}
    />
  );
}

const field = () => screen.getByLabelText('Mobile');
const type = (text: string) => fireEvent.changeText(field(), text);

describe.each([
  ['the field for Saudi numbers', { forceSaudiNumber: true }],
  ['the field with countries', { showIndicativeSelector: true }],
])('%s', (_, form) => {
  test.each(FORMS_OF_ONE_NUMBER)('reads %s as the same number, and shows it again', (text) => {
    const { unmount } = render(<Form {...form} />);
    type(text);
    expect(keep).toHaveBeenLastCalledWith(SAUDI);
    unmount();

    // A fresh form starts from the stored pair, as when a saved number is opened again; typing
    // back the text it shows must not change that pair.
    render(<Form {...form} value={SAUDI} />);
    expect(keep).toHaveBeenLastCalledWith(SAUDI);
    type(String(field().props.value));
    expect(keep).toHaveBeenLastCalledWith(SAUDI);
  });

  test('can be locked, and says what the form says', () => {
    render(
      <Form
        {...form}
        value={{ number: '412345678', indicative: '966' }}
        disabled
        isValidNumber={false}
        errorMessage="Not ours"
      />,
    );
    expect(field()).toHaveProp('editable', false);
    expect(screen.getByRole('alert')).toHaveTextContent('Not ours');
  });

  test('hands a form that splits the number itself the whole text, and shows it', () => {
    // Form spreads its props last, so these replace its own number and setter.
    function Splitting() {
      const [text, setText] = useState('');
      return (
        <Form
          {...form}
          phoneNumber={text.slice(3)}
          completePhoneNumber={text}
          setPhoneNumber={() => setText('')}
          onChangeHandler={setText}
        />
      );
    }
    render(<Splitting />);
    // For 9 and 96 the slice from the fourth character on is empty, so phoneNumber alone would
    // lose the digits; the field has to show completePhoneNumber.
    type('9');
    expect(field()).toHaveProp('value', '9');
    type('96');
    expect(field()).toHaveProp('value', '96');
    // The Saudi field reports an empty text through setPhoneNumber even when there is an
    // onChangeHandler, which is why the stub above empties the text.
    type('');
    expect(field()).toHaveProp('value', '');
  });
});

// In 44512 the first 5 comes after 44, so 44 is the code and 512 the number. With no 5 in it, 123
// is all number and gets 966.
test.each([
  ['44512', { number: '512', indicative: '44' }],
  ['123', { number: '123', indicative: '966' }],
  ['', { number: '', indicative: '' }],
])('the field for Saudi numbers splits "%s" at its first 5', (text, value) => {
  const { unmount } = render(<Form forceSaudiNumber />);
  // Without this the empty row would pass on the call made at mounting, since the form starts with
  // the same empty pair.
  type('7');
  type(text);
  expect(keep).toHaveBeenLastCalledWith(value);
  unmount();
  render(<Form forceSaudiNumber value={value} />);
  // The field must show the 44 as well: 512 typed back alone would lose it.
  type(String(field().props.value));
  expect(keep).toHaveBeenLastCalledWith(value);
});

test('follows a number that the form changes', () => {
  const { rerender } = render(<Form forceSaudiNumber phoneNumber="" completePhoneNumber="" />);
  type('05123');
  rerender(<Form forceSaudiNumber phoneNumber="587654321" completePhoneNumber="966587654321" />);
  expect(field()).toHaveProp('value', '587654321');
  // A code without a number leaves the field empty; the 966 is not shown as if it had been typed.
  rerender(<Form forceSaudiNumber phoneNumber="" completePhoneNumber="966" />);
  expect(field()).toHaveProp('value', '');
});

// A number stored whole is split by the longest fitting code, so 18291234567 gives 1829 and not 1.
// A code already stored wins over the look of the digits: 51 and 2345678 join to 512345678, yet
// stay as they are. Text that is no number is left alone.
test.each([
  ['a stored Saudi number', { number: '966512345678', indicative: '' }, SAUDI],
  [
    'an overseas code of four digits',
    { number: '18291234567', indicative: '' },
    { number: '1234567', indicative: '1829' },
  ],
  [
    'a code with a blank in its list',
    { number: '13406421234', indicative: '' },
    { number: '6421234', indicative: '1340' },
  ],
  [
    'a number that looks Saudi with its code',
    { number: '2345678', indicative: '51' },
    { number: '2345678', indicative: '51' },
  ],
  ['what is no number', { number: 'x', indicative: '' }, { number: 'x', indicative: '' }],
])('the field with countries first shows %s', (_, value, expected) => {
  render(<Form value={value} />);
  expect(keep).toHaveBeenLastCalledWith(expected);
});

test('a country is searched by name or code, and keeps the number', () => {
  render(<Form value={SAUDI} />);
  fireEvent.press(screen.getByRole('button', { name: 'accessibility.countryCode' }));
  const search = screen.getByLabelText('accessibility.countrySearch');
  // Without showIndicativeSelector the unsearched list has one country, yet a search reaches the
  // others.
  expect(screen.getAllByRole('radio')).toHaveLength(1);
  fireEvent.changeText(search, 'germ');
  fireEvent.press(screen.getByRole('radio', { name: 'Germany +49' }));
  expect(keep).toHaveBeenLastCalledWith({ number: '512345678', indicative: '49' });
  // While the list is open the number field is drawn twice under one label, so time passes before
  // field() looks for a single one.
  letTimePass();
  type('5');
  expect(keep).toHaveBeenLastCalledWith({ number: '5', indicative: '49' });
  // The cross empties the number only; the chosen code stays.
  fireEvent.press(screen.getByRole('button', { name: 'accessibility.clear' }));
  expect(keep).toHaveBeenLastCalledWith({ number: '', indicative: '49' });
});

test('the list has an entry for each calling code, and finds them by any of their digits', () => {
  const names = (countries: { name: string }[]) => countries.map(({ name }) => name);
  expect(handleCountryInfo(countryCodes, true)).toHaveLength(254);
  expect(names(handleCountryInfo(countryCodes, false))).toEqual(['Saudi Arabia']);
  expect(names(filterByName(countryCodes, 'ger'))).toEqual([
    'Algeria',
    'Germany',
    'Niger',
    'Nigeria',
  ]);
  // The digits may stand anywhere in the code: 266, 1664, 966 and 66 all contain 66.
  expect(names(filterByCallingCode(countryCodes, '66'))).toEqual([
    'Lesotho',
    'Montserrat',
    'Saudi Arabia',
    'Thailand',
  ]);
});

// For Saudi numbers the full length is nine digits, or twelve with 966; anything shorter stays
// Initial and is not yet called wrong. Otherwise nine digits in all are enough.
test.each([
  ['51234567', true, InputStatus.Initial],
  ['512345678', true, InputStatus.Complete],
  ['96651234567', true, InputStatus.Initial],
  ['966412345678', true, InputStatus.Invalid],
  ['96651234', false, InputStatus.Initial],
  ['966512345', false, InputStatus.Complete],
])('the status of %s, Saudi numbers only: %s', (number, saudiOnly, status) => {
  // Validity is faked here, false just for the row with 4123, so the rows test how length and
  // validity combine and not the library's own check.
  expect(getInputStatus(number, !number.includes('4123'), saudiOnly)).toBe(status);
});

test('usePhoneNumber judges a number once it is long enough, and tells of each change', () => {
  const customOnChange = jest.fn();
  const { result } = renderHook(() => usePhoneNumber({ customOnChange, initialValue: 'A12' }));
  expect(result.current).toMatchObject({ visualPhoneNumber: 'A12', completePhoneNumber: 'A12' });
  act(() => result.current.handlePhoneNumberChange('0412345678'));
  expect(result.current.errorMessage).toBe('login.input.validation.saudi');
  act(() => result.current.handlePhoneNumberChange('٠٥١٢٣٤٥٦٧٨'));
  expect(result.current).toMatchObject({
    visualPhoneNumber: '0512345678',
    completePhoneNumber: '966512345678',
    isNumberValid: true,
    errorMessage: undefined,
  });
  act(() => result.current.handlePhoneNumberChange(''));
  // Each call carries one pair, so flat gives a plain list of them. The initial A12 is not
  // reported, and 0412345678 is split at its first 5 into 041234 and 5678.
  expect(customOnChange.mock.calls.flat()).toEqual([
    { number: '5678', indicative: '041234' },
    SAUDI,
    { number: '', indicative: '' },
  ]);
});
