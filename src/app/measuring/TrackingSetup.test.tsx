/*
 * Checks when the app asks for leave to track and when measuring starts. Both platform calls are
 * mocks, so a test chooses the answers and plays the changes of the app's state by hand.
 */
import { act, render } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { requestTracking, startAttribution } from '../../platform/attribution';
import { TrackingSetup } from './TrackingSetup';

jest.mock('../../platform/attribution', () => ({
  ...jest.requireActual('../../platform/attribution'),
  requestTracking: jest.fn(),
  startAttribution: jest.fn(),
}));

const ask = jest.mocked(requestTracking);
let changeState: (state: AppStateStatus) => void;

beforeEach(() => {
  jest.clearAllMocks();
  // Catches the listener that waits for the app to come on screen, so that a test can call it.
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    changeState = listener as typeof changeState;
    return { remove: () => {} } as ReturnType<typeof AppState.addEventListener>;
  });
});

test('asks again only once the app is on screen, then measures with leave', async () => {
  ask.mockResolvedValueOnce(0).mockResolvedValueOnce(3);
  const { rerender } = render(<TrackingSetup isReady={false} />);
  expect(ask).not.toHaveBeenCalled();

  await act(async () => rerender(<TrackingSetup isReady />));
  // A move to the background reaches the listener too, but must not lead to another question.
  await act(async () => changeState('background'));
  expect(ask).toHaveBeenCalledTimes(1);
  expect(startAttribution).not.toHaveBeenCalled();

  await act(async () => changeState('active'));
  expect(ask).toHaveBeenCalledTimes(2);
  expect(startAttribution).toHaveBeenCalledWith({ token: 'sandbox', isSandbox: true });
});

test('measures nothing without leave', async () => {
  ask.mockResolvedValueOnce(2);
  render(<TrackingSetup isReady />);
  // Lets the pending promises settle; otherwise the check could pass before the answer was
  // handled.
  await act(async () => {});
  expect(startAttribution).not.toHaveBeenCalled();
});
