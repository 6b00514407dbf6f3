import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Overlay } from './Overlay';
import { type ToastSource } from './toasts';

interface ToastHostProps {
  source: ToastSource;
  /** Space above the toast, such as the status bar's. */
  topOffset?: number;
}

/** Draws the toasts above everything, modals included; the app needs only one, at its root. */
export function ToastHost({ source, topOffset = 0 }: ToastHostProps) {
  const toast = useSyncExternalStore(source.subscribe, source.get, source.get);
  if (!toast) return null;
  const { id, isVisible, content } = toast;
  return (
    <Overlay
      key={id}
      kind="toast"
      placement="top"
      isVisible={isVisible}
      onShown={() => source.reportShown(id)}
      onHidden={() => source.reportHidden(id)}
    >
      <View
        role="alert"
        accessibilityLiveRegion="polite"
        pointerEvents="box-none"
        style={[styles.toast, { paddingTop: topOffset }]}
      >
        {content}
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({ toast: { alignItems: 'center' } });
