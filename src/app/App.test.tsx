/*
 * Renders the whole app and expects its name, in a window 375 wide.
 */
import { render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { App } from './App';

test('draws', () => {
  render(<App />);
  expect(screen.getByText(/Tavro/)).toBeTruthy();
  expect(Dimensions.get('window').width).toBe(375);
});
