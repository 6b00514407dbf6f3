import { getStorageData, setStorageData } from '../storage';
import type { EsimInstallation } from './esim';

const KEY = 'holdsNoEsim';

const QUESTIONS = {
  en: 'Add this mobile plan to the phone?',
  ar: 'هل تريد إضافة باقة الجوال هذه إلى الهاتف؟',
};

/** Has the page play a phone that can hold an eSIM, as it does at first, or one that can't. */
export const setEsimSupport = (isSupported: boolean): Promise<boolean> =>
  setStorageData(KEY, !isSupported);

export const isEsimSupported = async (): Promise<boolean> => !(await getStorageData(KEY));

/** Asks as a phone would. Exactly one of the two callbacks is called, once. */
export function installEsim({
  activationCode,
  onErrorCallback,
  onSuccessCallback,
}: EsimInstallation): void {
  const question = document.documentElement.lang === 'ar' ? QUESTIONS.ar : QUESTIONS.en;
  setTimeout(() => {
    const isInstalled =
      activationCode.startsWith('LPA:') && window.confirm(`${question}\n\n${activationCode}`);
    if (isInstalled) onSuccessCallback();
    else onErrorCallback();
  });
}
