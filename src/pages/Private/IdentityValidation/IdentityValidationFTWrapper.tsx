import { useFeatureTogglesContext } from 'tavro_library';
import { IdentityValidationV2 } from './IdentityValidationV2';
import { IdentityValidationV3 } from './IdentityValidationV3';

/** The identity steps of the second checkout, in the generation that the flags choose. */
export const IdentityValidationFTWrapper = () =>
  useFeatureTogglesContext().isTvr8722Enabled ? <IdentityValidationV3 /> : <IdentityValidationV2 />;
