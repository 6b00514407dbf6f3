import { sendToSandbox } from '../sendToSandbox';

/** Ends the user's conversations with the support. */
export const leaveLiveChat = () => void sendToSandbox('live-chat/leave', {});
