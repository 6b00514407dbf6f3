import type { Ref } from 'react';

export interface QuestViewHandle {
  /** Fetches the quest again. */
  reload: () => void;
}

/** The names are those of the vendor's kit. */
export interface QuestViewProps {
  ref?: Ref<QuestViewHandle>;
  /** The gateway that the kit calls by itself. */
  url: string;
  /** In capitals. */
  language: string;
  msisdn: string;
  /** Of the user's session. */
  token: string;
  /** The kit's own key. */
  clientToken: string;
  showQuest: boolean;
  gameId: string;
  refreshing: boolean;
}
