/*
 * Checks that `getSource` finds an animation's own document, and falls back to the loading spinner
 * for `None`, a missing name or an unknown number such as 99.
 */
import { loadingSpinner, registerLogo } from '../../../assets/animations';
import { AnimationsEnum, getSource } from './LottieAnimation';

test.each([
  [AnimationsEnum.RegisterLogo, registerLogo],
  [AnimationsEnum.None, loadingSpinner],
  [undefined, loadingSpinner],
  [99, loadingSpinner],
])('the animation %p has its document', (name, document) => {
  expect(getSource(name)).toBe(document);
});
