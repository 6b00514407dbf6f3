/*
 * Checks InputCustomer inside a small stateful form that passes each change back as the next
 * value, so typing and clearing behave as in a controlled field. The cases cover when an error
 * shows, what the clear cross does and what hides it, and how a date mask rewrites typed text.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ComponentProps } from 'react';
import { lightThemeV1 } from '../../../../theme/themes';
import { InputCustomer } from './InputCustomer';

const { text } = lightThemeV1.theme.input;

function Form(props: ComponentProps<typeof InputCustomer>) {
  const [value, setValue] = useState(props.value);
  return (
    <InputCustomer
      name="id"
      label="ID"
      {...props}
      value={value}
      onChange={(change) => {
        // The caller's handler is told before the state moves, and since the spread props come
        // first they cannot replace this wiring.
        props.onChange?.(change);
        setValue(change.value);
      }}
    />
  );
}

const field = () => screen.getByLabelText('ID');
const clearCross = () => screen.queryByRole('button', { name: 'accessibility.clear' });

test('finds fault only after the user has left the field', () => {
  const onTouch = jest.fn();
  render(<Form value="10" hasError errorMessage="Too short" onTouch={onTouch} />);
  expect(field()).toHaveStyle({ color: text.default });
  expect(screen.queryByRole('alert')).toBeNull();

  fireEvent(field(), 'focus');
  expect(onTouch).not.toHaveBeenCalled();
  fireEvent(field(), 'blur');
  expect(onTouch).toHaveBeenCalledTimes(1);
  expect(field()).toHaveStyle({ color: text.invalid });
  expect(field()).toHaveProp('accessibilityHint', 'Too short');
  expect(screen.getByRole('alert')).toHaveTextContent('Too short');

  // Coming back to the field hides the fault again, though hasError is still set.
  fireEvent(field(), 'focus');
  expect(field()).toHaveStyle({ color: text.default });
  expect(screen.queryByRole('alert')).toBeNull();
});

test('the cross empties the field, and the form forgets the kind of document', () => {
  const onChange = jest.fn();
  const onClearCustomerType = jest.fn();
  render(
    <Form
      value="1012345678"
      typeIdNumber="National ID"
      onChange={onChange}
      onClearCustomerType={onClearCustomerType}
    />,
  );
  expect(screen.getByText('National ID')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'accessibility.clear' }));
  expect(onChange).toHaveBeenCalledWith({ name: 'id', value: '' });
  expect(onClearCustomerType).toHaveBeenCalledTimes(1);
  // The cross needs a non-empty value, so it goes once the form has stored the empty one.
  expect(clearCross()).toBeNull();
});

test.each([{ disabled: true }, { hideIcon: true }, { validated: true }])(
  'offers no cross with %p',
  (props) => {
    render(<Form value="1012345678" {...props} />);
    expect(clearCross()).toBeNull();
  },
);

// With DD/MM/YYYY a slash appears only once a digit follows it, so 12/ falls back to 12. The
// format has eight places, so the ninth digit of 12/05/19901 is dropped.
test.each([
  ['12051990', '12/05/1990'],
  ['١٢٠٥', '12/05'],
  ['12/', '12'],
  ['12/05/19901', '12/05/1990'],
])('a date typed as %s reads %s', (typed, shown) => {
  render(<Form isMasked maskType="datetime" maskOptions={{ format: 'DD/MM/YYYY' }} />);
  fireEvent.changeText(field(), typed);
  expect(field()).toHaveProp('value', shown);
});
