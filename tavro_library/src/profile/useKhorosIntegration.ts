import { useRef, useState } from 'react';
import { requestKhorosToken } from '../foundation/calls/technical';
import { isAppSystem } from '../foundation/configuration/configs';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { findSelectedLine } from '../foundation/session/selectedLine';
import { useSession } from '../foundation/session/sessionContext';

/** Opens the chat client; what isn't known is an empty text. */
export type InitializeChat = (
  token: string,
  ssoId: string,
  msisdn: string,
  alias: string,
  /** Always empty. */
  unused: string,
  /** Called once it has opened, or failed to. */
  onOpened: (hasFailed: boolean) => void,
) => void;

export interface KhorosIntegrationProps extends LoadingCallbacks {
  /** The name of the phone's system. */
  platform: string;
  initKhorosChat: InitializeChat;
  onErrorOpeningChat?: () => void;
  /** Ends the conversations of the chat client's user. */
  logoutCallback?: () => Promise<unknown>;
}

/** The live chat with the support: under the user's name, or without one where that can't be had. */
export function useKhorosIntegration({
  platform,
  initKhorosChat,
  onErrorOpeningChat,
  logoutCallback,
  ...callbacks
}: KhorosIntegrationProps) {
  const { session } = useSession();
  const { isUserAuthenticated, SSOId, msisdn } = session;
  const [status, setStatus] = useState(RequestStatusEnum.Waiting);
  const [isOpening, setIsOpening] = useState(false);
  /** With the user that it was given for: the screen may outlive the session. */
  const held = useRef<{ token: string; owner: string }>(undefined);
  useLoadingCallbacks(isOpening || status === RequestStatusEnum.InProgress, callbacks);

  const finishOpening = (hasFailed: boolean) => {
    setIsOpening(false);
    if (hasFailed) onErrorOpeningChat?.();
  };

  const openForUser = (token: string) => {
    if (isAppSystem()) setIsOpening(true);
    const alias = findSelectedLine(session)?.alias ?? '';
    initKhorosChat(token, SSOId, msisdn, alias, '', finishOpening);
  };

  const openAnonymously = () => {
    if (!isAppSystem()) return;
    setIsOpening(true);
    try {
      initKhorosChat('', '', '', '', '', finishOpening);
    } catch {
      finishOpening(true);
    }
  };

  return {
    status,

    /** Opens the chat. */
    async fetchKhorosJwt() {
      if (!isUserAuthenticated) return openAnonymously();
      try {
        if (held.current?.owner !== SSOId) {
          setStatus(RequestStatusEnum.InProgress);
          const { token } = await requireAnswer(requestKhorosToken({ platform }));
          held.current = { token, owner: SSOId };
        }
        openForUser(held.current.token);
        setStatus(RequestStatusEnum.Success);
      } catch {
        setStatus(RequestStatusEnum.Error);
        openAnonymously();
      }
    },

    /** Forgets the token, once the chat client has let its user go. */
    async logout() {
      if (!logoutCallback) return;
      try {
        await logoutCallback();
      } catch {
        return;
      }
      held.current = undefined;
      setStatus(RequestStatusEnum.Waiting);
    },
  };
}
