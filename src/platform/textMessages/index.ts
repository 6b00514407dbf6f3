type MessageListener = (text: string) => void;

/** Hears of each message that its reader agrees to share with the app. Only Android can ask. */
export const onSharedMessage = (_listener: MessageListener): (() => void) => {
  return () => {};
};

/** Hears of the next message that is addressed to the app itself. Only Android hands it over. */
export const onNextOwnMessage = (_listener: MessageListener): (() => void) => {
  return () => {};
};
