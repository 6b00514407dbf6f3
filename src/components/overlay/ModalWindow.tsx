import type { ReactNode } from 'react';
import { Modal } from 'react-native';

export interface ModalWindowProps {
  children: ReactNode;
  /** False while the last of its layers leaves. */
  isOpen: boolean;
  /** What a screen reader calls it. */
  label: string | undefined;
  /** The phone's back button, or Escape. */
  onBack: () => void;
}

/**
 * What modals are drawn in. The layers move, the window doesn't: without an animation of its own it is
 * gone at once, and the next one can open.
 */
export const ModalWindow = ({ children, label, onBack }: ModalWindowProps) => (
  <Modal
    transparent
    statusBarTranslucent
    navigationBarTranslucent
    animationType="none"
    aria-label={label}
    onRequestClose={onBack}
  >
    {children}
  </Modal>
);
