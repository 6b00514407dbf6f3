/*
 * Lays a small browser over its parent. The web view reports its history, the addresses it reaches
 * and failed loads; Browser keeps these as state, which decides what buttons can be pressed and
 * whether an error covers the page. The buttons act on the page through the web ref. Closing is
 * left to the owner: onClose only asks for it, and the browser goes once isVisible is false.
 */
import { useRef, useState } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { BackIcon, CloseIcon, RefreshIcon } from '../../assets';
import { useBackButton } from '../../navigation';
import { WebView, type WebViewHandle } from '../../platform/webView';
import { useTranslation } from '../../texts';
import { createStyles, mirrored, scale, useStyles } from '../../theme';
import { useEscape } from '../overlay/escape';
import { useCover } from '../overlay/reach';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { ErrorSection } from '../UI/ErrorSection/ErrorSection';
import { SafeArea } from '../UI/SafeArea/SafeArea';

interface CustomWebViewProps {
  /** Nothing is drawn while false. */
  isVisible: boolean;
  /** The address of the first page. */
  uri: string;
  onClose: () => void;
  /** Told every address that is reached. */
  customNavigationHandler?: (address: string) => void;
}

/** Web pages over the whole of the parent, with a bar to go back, forward, load again and close. */
export function CustomWebView({ isVisible, ...props }: CustomWebViewProps) {
  // The state and hooks live in Browser, so hiding it drops the history and any failure, and the
  // next opening starts at uri again. While hidden, none of its hooks run, so it doesn't answer
  // the back button.
  return isVisible ? <Browser {...props} /> : null;
}

function Browser({ uri, onClose, customNavigationHandler }: Omit<CustomWebViewProps, 'isVisible'>) {
  const { t } = useTranslation();
  const { layer, bar, failure } = useStyles(styles);
  const view = useRef<View>(null);
  useCover(view);
  useEscape(view, onClose);
  const web = useRef<WebViewHandle>(null);
  // Back and forward stay disabled until the web view first reports its history.
  const [{ canGoBack, canGoForward }, setHistory] = useState({
    canGoBack: false,
    canGoForward: false,
  });
  const [hasFailed, setFailed] = useState(false);
  // With a page to go back to, this goes back one; with none, it closes the browser. The back
  // button in the bar differs: it is disabled there and never closes.
  useBackButton(() => (canGoBack ? web.current?.goBack() : onClose()));

  // Serves both the bar and the error section. The failure is cleared first, so that the page is
  // in sight while it loads; if that fails too, onLoadError brings the error back.
  const reload = () => {
    setFailed(false);
    web.current?.reload();
  };

  return (
    <View ref={view} accessibilityViewIsModal style={layer}>
      <SafeArea insets={['top', 'left', 'right']}>
        <View style={bar}>
          <BarButton
            label={t('accessibility.back')}
            picture={BackIcon}
            isDirected
            disabled={!canGoBack}
            onPress={() => web.current?.goBack()}
          />
          <BarButton
            label={t('accessibility.forward')}
            picture={BackIcon}
            isDirected
            isTurned
            disabled={!canGoForward}
            onPress={() => web.current?.goForward()}
          />
          <BarButton label={t('accessibility.reload')} picture={RefreshIcon} onPress={reload} />
          <View style={{ flex: 1 }} />
          <BarButton label={t('accessibility.close')} picture={CloseIcon} onPress={onClose} />
        </View>
        <View style={{ flex: 1 }}>
          <WebView
            ref={web}
            label={t('accessibility.webPage')}
            source={{ address: uri }}
            isPrivate
            onNavigate={({ address }) => {
              // Going back, forward or along a link doesn't pass through reload, so the failure of
              // an earlier page has to be cleared here as well, or it would cover the new one.
              setFailed(false);
              customNavigationHandler?.(address);
            }}
            onHistoryChange={setHistory}
            onLoadError={() => setFailed(true)}
          />
          {hasFailed && (
            <View style={failure}>
              <ErrorSection onReload={reload} />
            </View>
          )}
        </View>
      </SafeArea>
    </View>
  );
}

interface BarButtonProps {
  label: string;
  picture: ImageSourcePropType;
  disabled?: boolean;
  onPress: () => void;
  /** The picture points against the line of reading. */
  isDirected?: boolean;
  /** The picture points the other way round. */
  isTurned?: boolean;
}

/**
 * isTurned flips a view around the picture, while isDirected styles the picture itself, so that
 * both can hold at once. The forward button needs this: it is the back picture, turned round.
 */
function BarButton({ picture, isDirected, isTurned, disabled = false, ...props }: BarButtonProps) {
  const { icon } = useStyles(styles);
  return (
    <Touchable {...props} disabled={disabled} hitSlop={20} style={disabled && { opacity: 0.2 }}>
      <View style={isTurned && { transform: [{ scaleX: -1 }] }}>
        <Image source={picture} resizeMode="contain" style={[icon, isDirected && mirrored]} />
      </View>
    </Touchable>
  );
}

/**
 * The layer fills the parent of the whole browser, but failure fills only the space below the bar,
 * since that is its parent. Its opaque background hides the failed page, and the bar can still be
 * used to close or go back.
 */
const styles = createStyles((theme) => ({
  layer: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: theme.background },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(40),
    height: scale(56),
    paddingHorizontal: scale(20),
  },
  icon: { width: scale(20), height: scale(20), tintColor: theme.text.black },
  failure: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    backgroundColor: theme.background,
  },
}));
