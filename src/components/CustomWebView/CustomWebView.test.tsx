/*
 * Checks the back button, the message after a failed load and the report of addresses. The web
 * view is a mock that draws nothing: it keeps its latest props in mockPage, through which the test
 * plays the page's events, and its handle has a goBack that can be watched.
 */
import { useImperativeHandle as mockUseHandle } from 'react';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { WebViewProps } from '../../platform/webView';
import { CustomWebView } from './CustomWebView';

jest.mock('../../navigation', () => ({ useBackButton: jest.fn() }));

const mockGoBack = jest.fn();
let mockPage: WebViewProps;
// Jest moves this call above the imports and lets its factory use outside variables only if their
// names begin with mock, which is why even the imported hook is renamed.
jest.mock('../../platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props;
    mockUseHandle(props.ref, () => ({
      goBack: mockGoBack,
      goForward: jest.fn(),
      reload: jest.fn(),
    }));
    return null;
  },
}));

test('goes back only where there is a page, and says so when one fails to load', () => {
  const onAddress = jest.fn();
  render(
    <CustomWebView
      isVisible
      uri="https://login.test/"
      onClose={jest.fn()}
      customNavigationHandler={onAddress}
    />,
  );
  const back = () => screen.getByRole('button', { name: 'accessibility.back' });
  // No history has been reported yet, so the button is disabled and the press comes to nothing.
  fireEvent.press(back());
  expect(mockGoBack).not.toHaveBeenCalled();

  act(() => mockPage.onHistoryChange?.({ canGoBack: true, canGoForward: false }));
  fireEvent.press(back());
  expect(mockGoBack).toHaveBeenCalledTimes(1);

  act(() => mockPage.onLoadError?.());
  expect(screen.getByRole('alert')).toBeOnTheScreen();
  // Reaching an address both takes the failure away and passes the address on, query included.
  act(() => mockPage.onNavigate?.({ address: 'https://login.test/done?iamtoken=1' }));
  expect(screen.queryByRole('alert')).toBeNull();
  expect(onAddress).toHaveBeenCalledWith('https://login.test/done?iamtoken=1');
});
