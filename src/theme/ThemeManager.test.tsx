/*
 * Checks that ThemeManager draws nothing until the stored mode is read, then draws in its colours,
 * and that a chosen mode is both shown and stored. A small sample component stands for the app:
 * its text names the mode, its colour comes from the theme, and a press asks for dark. The tests
 * prepare AsyncStorage first and mount afterwards, because the manager reads the mode when it
 * mounts.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StatusBar, Text } from 'react-native';
import { createStyles, ThemeManager, ThemeMode, useStyles, useTheme } from './index';

/**
 * This colour turns over with the mode, #000000 in light and #FFFFFF in dark, so it reveals which
 * theme is in use.
 */
const styles = createStyles((theme) => ({ text: { color: theme.text.black } }));

function Sample() {
  const { text } = useStyles(styles);
  const { mode, setMode } = useTheme();
  return (
    <Text style={text} onPress={() => setMode(ThemeMode.DARK)}>
      {`mode ${mode}`}
    </Text>
  );
}

const start = () =>
  render(
    <ThemeManager>
      <Sample />
    </ThemeManager>,
  );

// The promise is returned, so each test waits for the empty store; a mode left by an earlier test
// would change the first drawing.
beforeEach(() => AsyncStorage.clear());

// Columns: a name for the case, the stored text, the mode reported, the text colour and the status
// bar's style. The unknown mode keeps its name but is drawn light, since only "dark" selects the
// dark theme.
test.each([
  ['nothing', undefined, 'light', '#000000', 'dark-content'],
  ['an empty text', '', 'light', '#000000', 'dark-content'],
  ['"dark"', 'dark', 'dark', '#FFFFFF', 'light-content'],
  ['an unknown mode', 'sepia', 'sepia', '#000000', 'dark-content'],
])('with %s stored, the first drawing has its colours', async (_, stored, mode, color, bar) => {
  if (stored !== undefined) await AsyncStorage.setItem('themeMode', stored);
  start();
  // Reading the store is asynchronous, so right after mounting there must be no output rather than
  // a flash of the wrong theme.
  expect(screen.toJSON()).toBeNull();
  expect(await screen.findByText(`mode ${mode}`)).toHaveStyle({ color });
  expect(screen.UNSAFE_getByType(StatusBar).props.barStyle).toBe(bar);
  // Missing and empty values are replaced by "light" through setMode, while "sepia" stays as
  // stored. That is why || is used here: ?? would expect the empty text to remain.
  expect(await AsyncStorage.getItem('themeMode')).toBe(stored || 'light');
});

test('a store that fails leaves the app light and the stored choice alone', async () => {
  await AsyncStorage.setItem('themeMode', 'dark');
  // Fails only the manager's read; the getItem at the end of the test works again and sees what is
  // really stored.
  jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(new Error('locked'));
  start();
  await screen.findByText('mode light');
  // After a failed read the manager sets its state without storing it. Going through setMode would
  // overwrite "dark" with "light" here.
  expect(await AsyncStorage.getItem('themeMode')).toBe('dark');
});

test('a change of mode recolours what is drawn and is remembered', async () => {
  start();
  fireEvent.press(await screen.findByText('mode light'));
  // Looked up without waiting: the state changes within the press, before the mode has been
  // written to the store.
  expect(screen.getByText('mode dark')).toHaveStyle({ color: '#FFFFFF' });
  expect(await AsyncStorage.getItem('themeMode')).toBe('dark');
});
