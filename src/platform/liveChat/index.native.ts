import type { InitializeChat } from 'tavro_library';

/** No client of the vendor is to be had for phones: every opening fails, and says so. */
export const initializeChat: InitializeChat = (...[, , , , , onOpened]) =>
  void setTimeout(() => onOpened(true));

/** Ends the user's conversations with the support. */
export const leaveLiveChat = () => {};
