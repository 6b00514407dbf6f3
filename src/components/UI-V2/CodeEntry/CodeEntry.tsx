import { useFeatureTogglesContext } from 'tavro_library';
import { OtpValidator, type OtpValidatorProps } from '../OtpValidator/OtpValidator';
import { OtpValidatorOld } from '../OtpValidatorOld/OtpValidatorOld';

interface CodeEntryProps extends OtpValidatorProps {
  /** The code was refused, or none could be sent. */
  hasError: boolean;
  /** Takes the place of "the code is wrong". */
  customErrorMessage?: string | undefined;
}

/** The code entry of a step or a form of the second generation, in the form that the flags choose. */
export function CodeEntry({
  hasError,
  customErrorMessage,
  error,
  durationInSeconds,
  ...entry
}: CodeEntryProps) {
  const { isTvr5493Enabled } = useFeatureTogglesContext();
  return isTvr5493Enabled ? (
    <OtpValidator {...entry} error={error} durationInSeconds={durationInSeconds} />
  ) : (
    <OtpValidatorOld
      {...entry}
      hasExternalError={hasError}
      customErrorMessage={customErrorMessage}
    />
  );
}
