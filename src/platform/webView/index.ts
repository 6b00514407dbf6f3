export type { WebNavigation, WebViewHandle, WebViewProps } from './webView';
export { FrameView as WebView } from './FrameView';
