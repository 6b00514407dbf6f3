/*
 * Checks the first-generation text field by what a form gets from it: the values it reports, the
 * text it shows, its label and its error line. A small form plays the owner and stores or refuses
 * each reported value, which separates what the field reports from what it then shows. The colour
 * cases call the look functions directly and render nothing.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ComponentProps } from 'react';
import { lightThemeV1 } from '../../../../theme/themes';
import { Input } from './Input';
import { getBorderColor, getTextColor, InputStatus, InputVariants } from './inputLook';

const { border, text } = lightThemeV1.theme.input;

/** A form that takes every change over, unless it refuses it. */
function Form({ accepts = () => true, ...props }: Props) {
  const [value, setValue] = useState(props.value);
  return (
    <Input
      name="amount"
      {...props}
      value={value}
      onChange={(change) => {
        // Told before `accepts` decides, so a test also sees the changes that the form refuses.
        props.onChange?.(change);
        if (accepts(change.value)) setValue(change.value);
      }}
    />
  );
}
type Props = ComponentProps<typeof Input> & { accepts?: (value: string) => boolean };

/**
 * Searches by accessibility label, which the field has even while it is empty and draws no visible
 * label.
 */
const field = () => screen.getByLabelText('Amount');

test('reports digits of any keyboard as ASCII digits, and shows what the form makes of them', () => {
  const onChange = jest.fn();
  render(<Form label="Amount" onChange={onChange} accepts={(value) => value.length < 4} />);
  expect(screen.queryByText('Amount')).toBeNull();
  // Mixes two digit sets, Arabic-Indic for 0 and 5 and Persian for the last 5, which must come out
  // as one ASCII '055'.
  fireEvent.changeText(field(), '٠٥۵');
  expect(onChange).toHaveBeenLastCalledWith({ name: 'amount', value: '055' });
  expect(field().props.value).toBe('055');
  expect(screen.getByText('Amount')).toBeTruthy();
  // Four characters fail the `length < 4` rule, so the form keeps '055' and the field must show
  // that again.
  fireEvent.changeText(field(), '0555');
  expect(field().props.value).toBe('055');
});

test('takes a pasted number without what was copied along, and counts its digits alone', () => {
  const paste = (text: string) => fireEvent.changeText(field(), text);
  render(<Form label="Amount" keyboardType="number-pad" />);
  // The spaces and the invisible direction marks must go, while the decimal point belongs to the
  // number and stays.
  paste(' \u200e50.5\u200f ');
  expect(field().props.value).toBe('50.5');

  screen.rerender(<Form label="Amount" keyboardType="number-pad" maxLength={10} />);
  // A native limit would count the raw text. The paste below has 14 characters for ten digits, so
  // a native limit of 10 would cut digits off before the rest is cleaned away.
  expect(field().props.maxLength).toBeUndefined();
  paste('\u202a10-2345 ٦٧٨٩\u202c');
  expect(field().props.value).toBe('1023456789');
});

// Each row ends with the expected border and text colours. Complete, Valid and Invalid bring their
// own border; the other statuses go by the value, so '5' with Initial gives `typing` and '' with
// Disable gives `empty`.
test.each<[string, string, InputStatus | undefined, string, string]>([
  ['an empty field', '', undefined, border.empty, text.default],
  ['a filled field', '5', InputStatus.Initial, border.typing, text.default],
  ['a complete field', '5', InputStatus.Complete, border.complete, text.default],
  ['a valid field', '5', InputStatus.Valid, border.complete, text.valid],
  ['an invalid field', '', InputStatus.Invalid, border.error, text.invalid],
  ['a field that looks locked', '', InputStatus.Disable, border.empty, text.disable],
])('the colours of %s', (_, value, inputStatus, frameColor, textColor) => {
  const look = { value, inputStatus, theme: lightThemeV1.theme };
  expect([getBorderColor(look), getTextColor(look)]).toEqual([frameColor, textColor]);
});

test('says what is wrong only while it is, and only when asked to', () => {
  const props = { label: 'Amount', errorMessage: 'Too much', variant: InputVariants.SIMPLE };
  const { rerender } = render(<Input {...props} />);
  expect(screen.queryByRole('alert')).toBeNull();
  // The message was passed from the start; only the status changes here, and that brings the alert
  // up.
  rerender(<Input {...props} inputStatus={InputStatus.Invalid} />);
  expect(screen.getByRole('alert')).toHaveTextContent('Too much');
  expect(field()).toHaveProp('accessibilityHint', 'Too much');
  // Status and message stay the same, so the alert can only go because of `hideErrorMessage`.
  rerender(<Input {...props} inputStatus={InputStatus.Invalid} hideErrorMessage />);
  expect(screen.queryByRole('alert')).toBeNull();
});
