/*
 * Checks the dots through their flattened styles: how many there are, which one is marked, and
 * that some templates draw none.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Colors } from '../../../theme';
import { Stepper } from './Stepper';

const { orange, tealGreen, yellow } = Colors.palette.primary;

const getDots = () => {
  const { children } = screen.getByRole('img');
  return children.map((dot) => StyleSheet.flatten(typeof dot === 'string' ? {} : dot.props.style));
};

// The colours start again after the last: page 7 of seven colours gives 7 % 7 = 0, yellow, and
// page 4 of three gives 4 % 3 = 1, teal green. An unknown template falls back to the default one.
test.each([
  ['plansStepper', 0, 20, orange],
  ['plansStepper', 4, 20, tealGreen],
  [undefined, 7, 35, yellow],
  ['no such template', 1, 35, orange],
])('template %s marks page %d by length and colour', (templateStepper, page, width, color) => {
  render(<Stepper templateStepper={templateStepper} length={8} activeDotIndex={page} />);
  const dots = getDots();
  expect(dots).toHaveLength(8);
  // Other dots are as wide as they are high, so unequal sides single out the current one.
  expect(dots.filter((dot) => dot.width !== dot.height)).toEqual([
    expect.objectContaining({ width, backgroundColor: color }),
  ]);
  expect(dots[page]).toMatchObject({ width });
});

test.each(['wizard', 'subwizardPrimary', 'subwizardSecondary'])('%s has no dots', (template) => {
  render(<Stepper templateStepper={template} length={3} activeDotIndex={0} />);
  expect(screen.toJSON()).toBeNull();
});
