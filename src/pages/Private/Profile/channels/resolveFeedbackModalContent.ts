/*
 * Finds the translated text for the outcome of a channel change by looking up the action and then
 * the status. One combination, an e-mail address that failed to connect, is picked out before the
 * lookup because it has a text of its own.
 */
import {
  CommunicationPreferencesActionsEnum,
  CommunicationPreferencesActionStatusEnum,
  MediumTypeEnum,
  type Translate,
} from 'tavro_library';

const { CONNECT, DISCONNECT, UPDATE_PREFERENCES } = CommunicationPreferencesActionsEnum;

/**
 * The status is used directly as the inner key, so success and error have to match the values of
 * the status enum.
 */
const texts = {
  [UPDATE_PREFERENCES]: {
    success: 'profile.communicationPreferences.update.success',
    error: 'profile.communicationPreferences.update.error',
  },
  [CONNECT]: {
    success: 'profile.communicationPreferences.action.connect.success',
    error: 'profile.communicationPreferences.action.connect.error.generic',
  },
  [DISCONNECT]: {
    success: 'profile.communicationPreferences.action.disconnect.success',
    error: 'profile.communicationPreferences.action.disconnect.error',
  },
};

/** Says how a change of the channels has ended. */
export function resolveFeedbackModalContent(
  action: CommunicationPreferencesActionsEnum,
  status: CommunicationPreferencesActionStatusEnum,
  translator: Translate,
  type?: `${MediumTypeEnum}`,
) {
  // The medium matters in this case alone: CONNECT, ERROR and EMAIL give connect.error.email,
  // while the same call without a type gives connect.error.generic.
  const isAboutEmail =
    action === CONNECT &&
    status === CommunicationPreferencesActionStatusEnum.ERROR &&
    type === MediumTypeEnum.EMAIL;
  return {
    description: translator(
      isAboutEmail
        ? 'profile.communicationPreferences.action.connect.error.email'
        : texts[action][status],
    ),
  };
}
