import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';
import type { WebViewNavigation } from 'react-native-webview/lib/WebViewTypes';
import type { WebViewProps } from './webView';

/** What else a page leads to, another app opens. An iPhone asks so of the frames within a page too. */
const SHOWN_HERE = ['http://*', 'https://*', 'about:srcdoc'];

/** A page in the phone's own web view. */
export function PhoneWebView({
  ref,
  label,
  source,
  isPrivate = false,
  scriptAfterLoad = '',
  onNavigate,
  onHistoryChange,
  onMessage,
  onLoad,
  onLoadError,
  onServerError,
}: WebViewProps) {
  const view = useRef<WebView>(null);
  const page = useRef({ address: '', hasLoaded: false });

  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    reload: () => view.current?.reload(),
  }));

  /** The phone tells of a page up to three times: as it begins, as it appears, once it has loaded. */
  const follow = (state: WebViewNavigation, hasLoaded: boolean) => {
    const { url: address, canGoBack, canGoForward } = state;
    const isNew = address !== page.current.address || (page.current.hasLoaded && !hasLoaded);
    page.current = { address, hasLoaded };
    // The types have it always; only an iPhone has it, and only as a page begins.
    const kind: WebViewNavigation['navigationType'] | undefined = state.navigationType;
    if (isNew) onNavigate?.({ address, isFormSubmission: kind && kind.startsWith('form') });
    onHistoryChange?.({ canGoBack, canGoForward });
  };

  return (
    <WebView
      ref={view}
      aria-label={label}
      source={'html' in source ? source : { uri: source.address }}
      originWhitelist={SHOWN_HERE}
      incognito={isPrivate}
      // The script's last value must be one that an iPhone can hand over.
      injectedJavaScript={`${scriptAfterLoad};true;`}
      // Older Androids would keep what is typed, card numbers too.
      saveFormDataDisabled
      onLoadStart={({ nativeEvent }) => follow(nativeEvent, false)}
      onLoad={({ nativeEvent }) => {
        follow(nativeEvent, true);
        onLoad?.();
      }}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      onError={(event) => {
        // Else the package draws a page of its own, for developers.
        event.preventDefault();
        onLoadError?.();
      }}
      onHttpError={onServerError}
    />
  );
}
