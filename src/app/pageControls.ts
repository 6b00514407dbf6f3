/** Only the web page has them. */
export const usePageControls = (_isReady: boolean) => {};
