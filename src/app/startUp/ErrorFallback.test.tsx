/*
 * Breaks a small app on purpose and presses the fallback's button, once while it is still broken
 * and once after it is mended.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { ErrorBoundary } from '../../components/ErrorBoundary/ErrorBoundary';
import { ErrorFallback } from './ErrorFallback';

test('a failure leads to a page from which the app begins anew', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  let starts = 0;
  let isBroken = false;

  function App() {
    // The initializer runs when the component mounts, so a higher number proves a new mount.
    const [start] = useState(() => (starts += 1));
    if (isBroken) throw new Error('Broken');
    return <Text>{`Start ${start}`}</Text>;
  }
  // New elements for each call: React could skip drawing `App` again if it got the same one.
  const tree = () => (
    <ErrorBoundary fallback={(resetError) => <ErrorFallback resetError={resetError} />}>
      <App />
    </ErrorBoundary>
  );

  const { rerender } = render(tree());
  isBroken = true;
  rerender(tree());
  const reload = () => fireEvent.press(screen.getByRole('button'));
  reload();
  expect(screen.queryByText(/Start/)).toBeNull();

  isBroken = false;
  // Failed attempts to draw may have raised the count, so it is set back for the next mount to
  // give 2.
  starts = 1;
  reload();
  expect(screen.getByText('Start 2')).toBeVisible();
});
