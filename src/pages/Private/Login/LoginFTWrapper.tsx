import { useFeatureTogglesContext } from 'tavro_library';
import { Login } from './Login';
import { LoginV2 } from './LoginV2';

/** The login of the generation that is switched on. */
export const LoginFTWrapper = () =>
  useFeatureTogglesContext().isTvr5493Enabled ? <LoginV2 /> : <Login />;
