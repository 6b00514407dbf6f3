/*
 * Renders the phone's web view with its native module replaced, to check which addresses it keeps
 * within the page and that a private page is incognito.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import decisions from 'react-native-webview/lib/NativeRNCWebViewModule';
import { PhoneWebView } from './PhoneWebView';

jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({
  __esModule: true,
  default: { shouldStartLoadWithLockIdentifier: jest.fn() },
}));

test.each([
  ['https://bank.example/challenge', true],
  ['about:srcdoc', true],
  ['bankapp://approve', false],
])('an iPhone shows %s within the page: %s', (url, isShown) => {
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<PhoneWebView label="Bank" source={{ address: 'https://bank.example' }} />);
  // The lock identifier ties the answer to its request, so 7 has to come back beside the verdict.
  fireEvent(screen.getByLabelText('Bank'), 'shouldStartLoadWithRequest', {
    nativeEvent: { url, lockIdentifier: 7 },
  });
  expect(decisions.shouldStartLoadWithLockIdentifier).toHaveBeenLastCalledWith(isShown, 7);
});

test('a page that customers sign in on keeps nothing of them', () => {
  render(<PhoneWebView label="Login" source={{ address: 'https://login.example' }} isPrivate />);
  expect(screen.getByLabelText('Login')).toHaveProp('incognito', true);
});
