import type { InitializeChat } from 'tavro_library';
import { sendToSandbox } from '../sendToSandbox';

const ROOMS = '/outside/live-chat/rooms';

async function openRoom(visitor: object) {
  const response = await fetch(ROOMS, { method: 'POST', body: JSON.stringify(visitor) });
  if (!response.ok) throw new Error('The chat has no room for this visitor');
  const { id } = (await response.json()) as { id: string };
  // The room's address tells nothing of who is in it.
  if (!window.open(`${ROOMS}/${id}`)) throw new Error('The browser opens no second page');
}

/** The page has no client of the vendor: a page of the sandbox's own stands in for the chat. */
export const initializeChat: InitializeChat = (token, ssoId, msisdn, alias, _, onOpened) => {
  const { lang: language } = document.documentElement;
  openRoom({ token, ssoId, msisdn, alias, language }).then(
    () => onOpened(false),
    () => onOpened(true),
  );
};

/** Ends the user's conversations with the support. */
export const leaveLiveChat = () => void sendToSandbox('live-chat/leave', {});
