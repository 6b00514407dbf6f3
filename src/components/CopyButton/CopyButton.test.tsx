/*
 * Checks when the copy button confirms and for how long. The clipboard is a mock whose answer each
 * test sets, and fake timers take the place of waiting.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { copyText } from '../../platform/clipboard/copyText';
import { CopyButton } from './CopyButton';

jest.mock('../../platform/clipboard/copyText', () => ({ copyText: jest.fn() }));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Async, so that the promise of copyText settles and the state that follows is drawn before the
 * test goes on.
 */
const press = () => act(async () => fireEvent.press(screen.getByRole('button')));
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const confirmation = () => screen.queryByText('Copied');

test('confirms what is copied, for the full time after the last press', async () => {
  jest.mocked(copyText).mockResolvedValue(true);
  render(<CopyButton textToCopy="NOURA24" feedbackMessage="Copied" />);
  await press();
  expect(copyText).toHaveBeenCalledWith('NOURA24');
  // The presses come at 0 and 1000 ms, and the message stays 1500 ms. At 2000 it would be gone if
  // the first press still counted; at 3000 it is gone, as the second press ended at 2500.
  await wait(1000);
  await press();
  await wait(1000);
  expect(confirmation()).toBeOnTheScreen();
  await wait(1000);
  expect(confirmation()).toBeNull();
});

test.each([
  ['nothing was copied', false, true],
  ['it is to stay silent', true, false],
])('confirms nothing when %s', async (_, isCopied, showCopyFeedback) => {
  jest.mocked(copyText).mockResolvedValue(isCopied);
  render(
    <CopyButton textToCopy="A" feedbackMessage="Copied" showCopyFeedback={showCopyFeedback} />,
  );
  await press();
  expect(confirmation()).toBeNull();
});
