/*
 * Follows a part through its loading: the placeholder on first drawing, immediate drawing once
 * loaded, and a new fetch after a failure caught by the error boundary.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { ErrorBoundary } from './ErrorBoundary';
import { later } from './later';

const Profile = ({ name }: { name: string }) => <Text>{name}</Text>;

test('a part is loaded when it is first drawn, or drawn at once if it was loaded ahead', async () => {
  const Part = later(async () => Profile, <Text>Loading</Text>);
  const open = () =>
    render(
      <View>
        <Part name="Profile" />
      </View>,
    );

  open();
  screen.getByText('Loading');
  await screen.findByText('Profile');
  // A fresh mount is needed, since a mounted part keeps its own state.
  screen.unmount();

  await Part.load();
  open();
  // `getByText` doesn't wait, so a placeholder here would fail the test.
  screen.getByText('Profile');
});

test('a part that could not be fetched is fetched again when asked to', async () => {
  // React logs errors that a boundary catches, which would clutter the output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // Only the first call fails; the second gets the part.
  const fetchPart = jest.fn(async () => Profile).mockRejectedValueOnce(new Error('Offline'));
  const Part = later(fetchPart);
  render(
    <ErrorBoundary fallback={(resetError) => <Text onPress={resetError}>Try again</Text>}>
      <Part name="Profile" />
    </ErrorBoundary>,
  );
  fireEvent.press(await screen.findByText('Try again'));
  await screen.findByText('Profile');
  expect(fetchPart).toHaveBeenCalledTimes(2);
});
