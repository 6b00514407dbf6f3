/*
 * Feeds the games view from what the app already knows: the interface language in capitals, the
 * session's number and token, and the configured endpoint and key. The ref goes straight on to
 * QuestView, so whoever renders this holds the handle of the inner view.
 */
import type { Ref } from 'react';
import { getConfigs, useSession } from 'tavro_library';
import { QuestView } from '../../../platform/games/QuestView';
import type { QuestViewHandle } from '../../../platform/games/questViewProps';
import { useTranslation } from '../../../texts';

/** The quest that the operator's games offer the user. */
export function Quest({ ref }: { ref: Ref<QuestViewHandle> }) {
  const { i18n } = useTranslation();
  const { msisdn, requestsToken } = useSession().session;
  const { apiGatewayEndpoint = '', apiGateway6DSdkKey = '' } = getConfigs().services ?? {};
  return (
    <QuestView
      ref={ref}
      url={apiGatewayEndpoint}
      language={i18n.language.toUpperCase()}
      msisdn={msisdn}
      token={requestsToken.token}
      clientToken={apiGateway6DSdkKey}
      showQuest
      gameId="-1"
      refreshing={false}
    />
  );
}
