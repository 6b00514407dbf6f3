/** The data part of a push message; nothing else of it is read. */
export type PushData = Record<string, string>;

export type PushListener = (data: PushData) => void;
