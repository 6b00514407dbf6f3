/*
 * Checks what TextField draws for its props: which single picture stands at the end, when an error
 * is spoken, and when the title appears.
 */
import { render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { AlertTransparent, CompleteTransparent, PhoneIcon } from '../../../assets';
import { TextField, TextFieldVariantsEnum } from './TextField';

const field = () => screen.getByLabelText('Name');
/**
 * Lists the sources of the pictures drawn, so comparing with a list of one also proves that no
 * second picture is there.
 */
const pictures = () => screen.UNSAFE_queryAllByType(Image).map(({ props }) => props.source);

test.each([
  ['a picture of its own', {}, PhoneIcon],
  ['a success', { success: true }, CompleteTransparent],
  ['an error, also beside a success', { success: true, error: 'Too short' }, AlertTransparent],
  ['an error without a text', { error: '' }, AlertTransparent],
])('shows %s', (_, props, picture) => {
  render(<TextField title="Name" value="N" rightIcon={PhoneIcon} {...props} />);
  expect(pictures()).toEqual([picture]);
});

// An empty error still counts as an error for the picture, but it draws no alert.
test('says what is wrong only when there is something to say', () => {
  const { rerender } = render(<TextField title="Name" error="" />);
  expect(screen.queryByRole('alert')).toBeNull();
  rerender(<TextField title="Name" error="Too short" />);
  expect(screen.getByRole('alert')).toHaveTextContent('Too short');
  expect(field()).toHaveProp('accessibilityHint', 'Too short');
});

test('shows its title once there is a text, and never in a search', () => {
  const { rerender } = render(<TextField title="Name" placeholder="Your name" value="" />);
  // The title is hidden from screen readers, so a plain query would miss it even when it is drawn.
  const title = () => screen.queryByText('Name', { includeHiddenElements: true });
  expect(title()).toBeNull();
  rerender(<TextField title="Name" value="N" />);
  expect(title()).toBeTruthy();
  rerender(<TextField title="Name" value="N" variant={TextFieldVariantsEnum.Search} />);
  expect(title()).toBeNull();
});
