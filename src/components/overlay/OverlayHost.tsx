import { useState, useSyncExternalStore, type ReactNode } from 'react';
import { DeviceEventEmitter, StyleSheet, View } from 'react-native';
import { createLayerStack, LayerStackContext, type Layer } from './layers';
import { ModalWindow } from './ModalWindow';
import { OverlayLayer } from './OverlayLayer';
import { PageBelow } from './PageBelow';

/**
 * Draws every overlay of the app. All that is opened above a modal shares one native window with it:
 * an iPhone shows only one such window at a time, and silently drops the second.
 */
export function OverlayHost({ children }: { children?: ReactNode }) {
  const [stack] = useState(createLayerStack);
  const layers = useSyncExternalStore(stack.subscribe, stack.get, stack.get);

  const lowestModal = layers.findIndex(({ kind }) => kind === 'modal');
  const onPage = lowestModal < 0 ? layers : layers.slice(0, lowestModal);
  const inWindow = lowestModal < 0 ? [] : layers.slice(lowestModal);
  const topModal = layers.findLast(({ kind, isOpen }) => kind === 'modal' && isOpen);

  const draw = (layer: Layer) => (
    <OverlayLayer
      key={layer.id}
      layer={layer}
      isCovered={topModal !== undefined && layers.indexOf(layer) < layers.indexOf(topModal)}
      onGone={stack.remove}
    />
  );

  return (
    <LayerStackContext value={stack}>
      <PageBelow isCovered={topModal !== undefined}>{children}</PageBelow>
      <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
        {onPage.map(draw)}
      </View>
      {inWindow.length > 0 && (
        <ModalWindow
          isOpen={topModal !== undefined}
          label={topModal?.look.label}
          onBack={() => goBack(layers)}
        >
          {inWindow.map(draw)}
        </ModalWindow>
      )}
    </LayerStackContext>
  );
}

/** Goes down from the top until a layer keeps the press to itself. */
function goBack(layers: readonly Layer[]) {
  const modals = layers.filter(({ kind, isOpen }) => kind === 'modal' && isOpen);
  for (const { events, letsBackThrough } of modals.reverse()) {
    events.current.onBack?.();
    if (!letsBackThrough) return;
  }
  // The window took the press from the app, so the app is told as the system would have done.
  if (modals.length > 0) DeviceEventEmitter.emit('hardwareBackPress');
}
