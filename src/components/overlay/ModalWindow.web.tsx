import { useRef } from 'react';
import { View, type ViewStyle } from 'react-native';
import { createPortal } from 'react-dom';
import { useEscape } from './escape.web';
import type { ModalWindowProps } from './ModalWindow';

/**
 * The browser's own form of React Native's modal catches presses, and draws the focus to itself, until
 * the last layer has left: who is quick then types into the field that they were in before.
 */
export function ModalWindow({ children, isOpen, label, onBack }: ModalWindowProps) {
  const view = useRef<View>(null);
  useEscape(view, () => {
    if (isOpen) onBack();
  });
  return createPortal(
    <View
      ref={view}
      role={isOpen ? 'dialog' : undefined}
      aria-modal={isOpen}
      aria-label={label}
      pointerEvents="box-none"
      style={whole}
    >
      {children}
    </View>,
    document.body,
  );
}

const whole = { position: 'fixed', top: 0, right: 0, bottom: 0, left: 0 } as unknown as ViewStyle;
