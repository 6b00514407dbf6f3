import { requireOptionalNativeModule } from 'expo';
import type { EsimInstallation } from './esim';

interface Installer {
  isSupported: () => Promise<boolean>;
  install: (activationCode: string) => Promise<void>;
}

// Builds that run without the app's own native code don't have it.
const installer = requireOptionalNativeModule<Installer>('EsimInstaller');

/** Whether the app may install an eSIM on this phone: that is up to the operator's rights, too. */
export const isEsimSupported = async (): Promise<boolean> =>
  (await installer?.isSupported()) ?? false;

/** Calls exactly one of the two callbacks, once. */
export function installEsim({
  activationCode,
  onErrorCallback,
  onSuccessCallback,
}: EsimInstallation): void {
  if (installer) installer.install(activationCode).then(onSuccessCallback, onErrorCallback);
  else onErrorCallback();
}
