import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { onSessionEnd } from 'tavro_library';
import { ToastType } from './Toast';
import { useToast } from './useToast';

let sessions = 0;
onSessionEnd(() => void (sessions += 1));

/**
 * Tells of a failure as news where its own message would stand on a page that was left, or in something
 * that was closed meanwhile: what somebody takes for done may cost them money.
 */
export function useUnseenFailure() {
  const { showToast, hideToast } = useToast();
  const isInView = useRef(false);
  const isTold = useRef(false);
  const [session] = useState(() => sessions);
  useFocusEffect(
    useCallback(() => {
      isInView.current = true;
      // Who comes back finds the message itself.
      if (isTold.current) hideToast();
      isTold.current = false;
      return () => {
        isInView.current = false;
      };
    }, [hideToast]),
  );
  return (title: string, message: string) => {
    // It is nobody else's news.
    if (isInView.current || session !== sessions) return;
    showToast(
      { type: ToastType.ERROR, title, message },
      // What has taken its place since is other news, and stays.
      { autoHide: false, onHide: () => void (isTold.current = false) },
    );
    isTold.current = true;
  };
}
