export interface EsimInstallation {
  /** "LPA:1$" with the server of the profile and its own code. */
  activationCode: string;
  /** It failed, or the user didn't want it. */
  onErrorCallback: () => void;
  /** The phone has the profile. */
  onSuccessCallback: () => void;
}
