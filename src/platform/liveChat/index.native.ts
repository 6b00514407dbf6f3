/** Ends the user's conversations with the support. No client of the vendor is to be had for phones. */
export const leaveLiveChat = () => {};
