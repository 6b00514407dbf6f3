/*
 * Checks which numbers the stepper writes. Complete steps are pictures and sub-steps are bars, so
 * neither adds a text.
 */
import { render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { StepperHeader } from './StepperHeader';

// Returns each key as its own text, so no translations need to load.
jest.mock('../../../texts', () => ({
  useTranslation: () => ({ t: (key: string) => key, ready: true }),
}));

// In the last row the current step, 4, lies beyond the total of 3, so all three count as complete.
test.each<[string, ComponentProps<typeof StepperHeader>, string[]]>([
  ['the steps not yet done', { total: 4, active: 2 }, ['2', '3', '4']],
  ['the number of an open step', { total: 3, active: 1, hasSubStep: true }, ['1', '2', '3']],
  ['no number once all is done', { total: 4, active: 2, isComplete: true }, []],
  ['no number behind the last step', { total: 3, active: 4 }, []],
])('shows %s', (_, props, numbers) => {
  render(<StepperHeader {...props} />);
  expect(screen.queryAllByText(/./).map((text) => String(text.props.children))).toEqual(numbers);
});
