import { useEffect, useImperativeHandle } from 'react';
import { sendToSandbox } from '../sendToSandbox';
import type { QuestViewProps } from './questViewProps';

/** The operator's quest. The page has no kit to draw it: it records what the kit would fetch. */
export function QuestView({ ref, msisdn, language, gameId }: QuestViewProps) {
  useEffect(() => {
    void sendToSandbox('games/quest', { msisdn, language, gameId });
  }, [msisdn, language, gameId]);
  useImperativeHandle(ref, () => ({
    reload: () => void sendToSandbox('games/quest', { msisdn, language, gameId }),
  }));
  return null;
}
