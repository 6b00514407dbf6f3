export type { WebNavigation, WebViewHandle, WebViewProps } from './webView';
export { PhoneWebView as WebView } from './PhoneWebView';
