/*
 * Checks how the history and the code panel share one screen when either request succeeds, fails
 * or is still running, and when a share is counted. Each test draws the real component with its
 * children, and replaces only the share sheet and the analytics sink. Statuses are passed in as
 * props, so no request is made.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { RewardCategoryEnum, updateConfigs } from 'tavro_library';
import { shareText } from '../../../platform/share';
import { MgmHistory } from './MgmHistory';

// Jest lifts this call above the imports, so the component receives the mocked shareText as well.
jest.mock('../../../platform/share', () => ({ shareText: jest.fn() }));

/**
 * The settled state without an error; the other two differ from it in a single flag.
 */
const DONE = { hasError: false, isLoading: false, isWaiting: false };
const RUNNING = { ...DONE, isLoading: true };
const FAILED = { ...DONE, hasError: true };

const onChangeSelectedCategory = jest.fn();
const getMgmCode = jest.fn();
const logEvent = jest.fn();
// Clears recorded calls but keeps implementations, so what one case gives shareText lasts until
// another replaces it.
beforeEach(() => {
  jest.clearAllMocks();
  updateConfigs({ analytics: { logEvent } });
});

/**
 * The given props are spread last and override the defaults, which describe one open invitation
 * and a loaded code.
 */
const draw = (props: Partial<ComponentProps<typeof MgmHistory>>) =>
  render(
    <MgmHistory
      category={{
        id: RewardCategoryEnum.Invite,
        title: 'Invite friends',
        name: 'Invite',
        includeMgm: true,
        content: [{ referralStatus: 'Available', referrerRewardMessage: '300 points' }],
      }}
      rewardStatus={DONE}
      mgmStatus={DONE}
      mgmCode={{ referralCode: 'NOURA24' }}
      onChangeSelectedCategory={onChangeSelectedCategory}
      getMgmCode={getMgmCode}
      {...props}
    />,
  );

const isShown = (text: string) => screen.queryByText(text) !== null;
/**
 * Queries rather than gets, so that no button yields an empty list instead of a throw.
 */
const getReloads = () => screen.queryAllByRole('button', { name: 'error.generic.button.retry' });

// A failed half offers its own reload, yet two failures still show one button, because the code
// panel then gives way to the error above it.
test.each([
  ['both are there', DONE, DONE, { card: true, code: true, reloads: 0 }],
  ['the invitations failed', FAILED, DONE, { card: false, code: true, reloads: 1 }],
  ['the code failed', DONE, FAILED, { card: true, code: false, reloads: 1 }],
  ['both failed', FAILED, FAILED, { card: false, code: false, reloads: 1 }],
  ['both are on their way', RUNNING, RUNNING, { card: false, code: false, reloads: 0 }],
])('when %s', (_, rewardStatus, mgmStatus, { card, code, reloads }) => {
  draw({ rewardStatus, mgmStatus });
  expect(isShown('300 points')).toBe(card);
  expect(isShown('NOURA24')).toBe(code);
  expect(getReloads()).toHaveLength(reloads);
});

test('one press loads both again when both have failed', () => {
  draw({ rewardStatus: FAILED, mgmStatus: FAILED });
  getReloads().forEach((button) => fireEvent.press(button));
  expect(onChangeSelectedCategory).toHaveBeenCalledWith(RewardCategoryEnum.Invite);
  expect(getMgmCode).toHaveBeenCalled();
});

test.each([
  ['counts an invitation, whatever became of it', true],
  ['counts none that could not be offered', false],
])('%s', async (_, isOffered) => {
  // A plain resolve stands for a share sheet that opened, a rejection for one that could not.
  jest.mocked(shareText).mockImplementation(async () => {
    if (!isOffered) throw new Error('no share sheet');
  });
  draw({});
  // The invitation and the code panel both have a button with this label; the first one found is
  // pressed.
  const [share] = screen.getAllByRole('button', { name: 'rewards.mgm.shareLabel' });
  // The async act lets the promise behind the press settle, so the event is logged before the
  // expectations run.
  await act(async () => share && fireEvent.press(share));
  expect(shareText).toHaveBeenCalledTimes(1);
  // Comparing the whole list of names also proves that nothing was logged twice.
  expect(logEvent.mock.calls.map(([name]) => name)).toEqual(isOffered ? ['sent_invites'] : []);
});
