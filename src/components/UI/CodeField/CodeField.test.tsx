/*
 * Drives the code field through faked clipboard and message sources. Each mocked subscription
 * hands its listener to `copy` or `share`, which a test calls as the platform would, inside `act`
 * so that new state is drawn before the next check. A test must therefore render `Field` before it
 * copies or shares.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { onTextCopied } from '../../../platform/clipboard';
import { onSharedMessage } from '../../../platform/textMessages';
import { CodeFieldStyled } from './CodeField';

jest.mock('../../../platform/clipboard');
jest.mock('../../../platform/textMessages');

const onChange = jest.fn();
const stopListening = jest.fn();
let copy: (text: string) => void;
let share: (message: string) => void;

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(onTextCopied).mockImplementation((listener) => {
    copy = (text) => act(() => listener(text));
    return stopListening;
  });
  jest.mocked(onSharedMessage).mockImplementation((listener) => {
    share = (message) => act(() => listener(message));
    return () => {};
  });
});

function Field(props: { cellCount?: number; enable?: boolean; passwordType?: boolean }) {
  const [code, setCode] = useState('');
  // Set on every render, so the shared mock records a call and also passes it to the state of the
  // field now shown.
  onChange.mockImplementation(setCode);
  return <CodeFieldStyled {...props} value={code} onChange={onChange} enabledSmsConsent />;
}

const field = () => screen.getByLabelText(/code/i);
/**
 * Cells are hidden from screen readers, so hidden elements are asked for. A child that isn't a
 * plain string reads as `|`.
 */
const cells = () =>
  screen
    .getAllByText(/./, { includeHiddenElements: true })
    .map(({ props }) => (typeof props.children === 'string' ? props.children : '|'));

test('draws what is typed, and takes the digits out of what is pasted', () => {
  render(<Field />);
  fireEvent.changeText(field(), '12');
  expect(cells()).toEqual(['1', '2', '0', '0']);
  fireEvent.changeText(field(), 'Code: 48-21.');
  expect(cells()).toEqual(['4', '8', '2', '1']);
});

test('hides the digits of a passcode, not the empty cells', () => {
  render(<Field passwordType />);
  fireEvent.changeText(field(), '12');
  expect(cells()).toEqual(['*', '*', '0', '0']);
});

test('takes the first new code of its length that is copied, and listens no longer', () => {
  render(<Field cellCount={6} />);
  // Four characters, seven with the blank, a letter, and six digits outside 0-9: each fails one of
  // the checks.
  for (const text of ['1234', ' 123456', '12345a', '١٢٣٤٥٦']) copy(text);
  expect(onChange).not.toHaveBeenCalled();
  fireEvent.changeText(field(), '654321');
  // Equal to the value just typed, so it is no new code and the listening goes on.
  copy('654321');
  expect(stopListening).not.toHaveBeenCalled();
  copy('123456');
  expect(onChange.mock.calls).toEqual([['654321'], ['123456']]);
  expect(stopListening).toHaveBeenCalled();
});

test('takes codes from messages, also while it is locked', () => {
  render(<Field enable={false} />);
  share('Tavro: nothing in here');
  share('Your code is 4821.');
  // The same code as the one held, so it isn't reported twice.
  share('Again, 4821.');
  expect(onChange.mock.calls).toEqual([['4821']]);
});
