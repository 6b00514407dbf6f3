import type { Ref } from 'react';

export interface WebNavigation {
  address: string;
  /** Whether a form led to the page; absent where the platform doesn't tell, as on Android. */
  isFormSubmission?: boolean | undefined;
}

interface WebHistory {
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface WebViewHandle {
  goBack: () => void;
  goForward: () => void;
  reload: () => void;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  /** What a screen reader calls it. */
  label: string;
  /** The address of a page, or the text of one. */
  source: { address: string } | { html: string };
  /** Customers sign in on the page, which is to know nothing of them the next time. Phones only. */
  isPrivate?: boolean;
  /** Runs in every page once it has loaded; it answers by `ReactNativeWebView.postMessage(text)`. */
  scriptAfterLoad?: string;
  /** Another page is being shown; told once for each, the first one included. */
  onNavigate?: (navigation: WebNavigation) => void;
  onHistoryChange?: (history: WebHistory) => void;
  /** A page has sent a text. */
  onMessage?: (text: string) => void;
  /** A page has loaded. */
  onLoad?: () => void;
  /** A page could not be loaded. */
  onLoadError?: () => void;
  /** In place of a page came an error of its server, which is shown. */
  onServerError?: () => void;
}
