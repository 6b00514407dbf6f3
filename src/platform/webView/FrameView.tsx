import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { WebViewProps } from './webView';

// What phones give their pages; see the listener below.
const BRIDGE = `window.ReactNativeWebView = {
  postMessage: (text) => parent.postMessage(text, location.origin),
};`;

/**
 * A page within the page. Only pages of its own origin can be read, so the sandbox serves what phones
 * find elsewhere; any other counts as one that could not be loaded, since the browser shows its own
 * page in place of those.
 */
export function FrameView({
  ref,
  label,
  source,
  scriptAfterLoad = '',
  onNavigate,
  onHistoryChange,
  onMessage,
  onLoad,
  onLoadError,
  onServerError,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  // Told as a page is left, for the one that follows. Of the first page nobody tells.
  const isFormSubmission = useRef<boolean>(undefined);

  useImperativeHandle(ref, () => ({
    goBack: () => void frame.current?.contentWindow?.navigation.back(),
    goForward: () => void frame.current?.contentWindow?.navigation.forward(),
    reload: () => {
      const { current } = frame;
      // A page that could not be loaded can't be told to load again.
      if (current?.contentWindow && getAddress(current.contentWindow))
        current.contentWindow.location.reload();
      else if (current && 'address' in source) current.src = source.address;
    },
  }));

  const hear = useEffectEvent(({ source: sender, origin, data }: MessageEvent) => {
    const isOurs = origin === location.origin && sender === frame.current?.contentWindow;
    if (isOurs && typeof data === 'string') onMessage?.(data);
  });
  useEffect(() => {
    const listen = (event: MessageEvent) => hear(event);
    addEventListener('message', listen);
    return () => removeEventListener('message', listen);
  }, []);

  const handleLoad = () => {
    const page = frame.current?.contentWindow;
    const address = page && getAddress(page);
    if (!address) return onLoadError?.();
    onLoad?.();
    if (hasServerError(page)) onServerError?.();

    onNavigate?.({ address, isFormSubmission: isFormSubmission.current });
    // Not in every browser.
    const navigation: Navigation | undefined = page.navigation;
    isFormSubmission.current = undefined;
    navigation?.addEventListener('navigate', ({ formData }) => {
      isFormSubmission.current = formData !== null;
    });
    onHistoryChange?.({
      canGoBack: navigation?.canGoBack ?? false,
      canGoForward: navigation?.canGoForward ?? false,
    });

    // The keyboard may be in the page, and what it stands in closes by this key.
    page.addEventListener('keyup', ({ key }) => {
      if (key === 'Escape') document.dispatchEvent(new KeyboardEvent('keyup', { key }));
    });

    const script = page.document.createElement('script');
    script.textContent = BRIDGE + scriptAfterLoad;
    page.document.documentElement.append(script);
  };

  return (
    <iframe
      ref={frame}
      title={label}
      {...('html' in source ? { srcDoc: source.html } : { src: source.address })}
      onLoad={handleLoad}
      style={{ flex: 1, width: '100%', border: 0, backgroundColor: 'white' }}
    />
  );
}

/** Not every browser tells. */
function hasServerError({ performance }: Window) {
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return visit !== undefined && visit.responseStatus >= 400;
}

function getAddress(page: Window) {
  try {
    return page.location.href;
  } catch {
    return undefined;
  }
}
