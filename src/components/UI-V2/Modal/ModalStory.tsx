import { useEffect, useState, type ReactNode } from 'react';
import { Button } from 'react-native';

interface ModalStoryProps {
  /** Loads for a while each time the modal opens. */
  isLoading?: boolean | undefined;
  /** How long, in milliseconds. */
  loadingTime?: number;
  onClose?: (() => void) | undefined;
  children: (modal: { isLoading: boolean; close: () => void }) => ReactNode;
}

/** Lets a modal of the catalogue be closed and opened again. */
export function ModalStory({
  isLoading = false,
  loadingTime = 5000,
  onClose,
  children: drawModal,
}: ModalStoryProps) {
  const [isOpen, setIsOpen] = useState(true);
  const [loads, setLoads] = useState(isLoading);

  useEffect(() => {
    if (!loads || !isLoading) return undefined;
    const timer = setTimeout(() => setLoads(false), loadingTime);
    return () => clearTimeout(timer);
  }, [loads, isLoading, loadingTime]);

  const open = () => {
    setIsOpen(true);
    setLoads(isLoading);
  };
  const close = () => {
    setIsOpen(false);
    onClose?.();
  };

  return (
    <>
      <Button title="Open Modal" onPress={open} />
      {isOpen && drawModal({ isLoading: loads, close })}
    </>
  );
}
