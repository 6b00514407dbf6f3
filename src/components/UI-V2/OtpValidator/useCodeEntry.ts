import { useRef, useState } from 'react';
import { transformPhoneNumber } from 'tavro_library';
import { beginTry } from '../../overlay/tries';
import { type TimerBarHandle } from '../TimerBar/TimerBar';

interface CodeEntryOptions {
  /** The code is complete; its digits are ASCII. */
  handleSubmit: (code: string) => void;
  numOfDigits: number;
}

/** A code that is handed on with its last digit, and that can be typed only while its time runs. */
export function useCodeEntry({ handleSubmit, numOfDigits }: CodeEntryOptions) {
  const [code, setCode] = useState('');
  const [isExpired, setIsExpired] = useState(false);
  const timer = useRef<TimerBarHandle>(null);

  return {
    code,
    isExpired,
    timer,
    clear: () => setCode(''),
    handleChange: (text: string) => {
      const changed = transformPhoneNumber(text);
      setCode(changed);
      if (changed.length !== numOfDigits) return;
      beginTry();
      handleSubmit(changed);
    },
    handleTimerEnd: () => {
      setIsExpired(true);
      setCode('');
    },
    /** A new code is on its way. */
    onResent: () => {
      setIsExpired(false);
      setCode('');
      timer.current?.onResetTimer();
    },
  };
}
