import type { SelfActivationSettings } from '../../foundation/configuration/libraryConfig';

/**
 * The government's login page for a session. It takes the key only as it is written here, so this
 * address belongs in no log.
 */
export const buildGovernmentAuthLink = (
  { destinationURL, apikey, systemId }: SelfActivationSettings,
  sessionId: string,
  language: string,
) =>
  `${destinationURL}?sessionId=${sessionId}&apikey=${apikey}&systemId=${systemId}&lang=${language}`;
