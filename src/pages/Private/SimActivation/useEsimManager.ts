import { useEffect, useState } from 'react';
import { isEsimSupported as askPhone } from '../../../platform/esim';

/** Whether this phone can install an eSIM itself; one that doesn't say so can't. */
export function useEsimManager() {
  const [isEsimSupported, setIsEsimSupported] = useState<boolean>();
  useEffect(() => {
    askPhone().then(setIsEsimSupported, () => setIsEsimSupported(false));
  }, []);
  return {
    isEsimSupported: isEsimSupported === true,
    hasCheckedEsimSupport: isEsimSupported !== undefined,
  };
}
