/** What the offline notice says when neither the server nor the cache has a document. */
export const builtInTexts = {
  'error.network.isLocalLabel': '',
  'error.network.title': 'Oops!',
  'error.network.subtitle': 'Internet connection is not stable.',
  'error.network.action': 'Please check the internet connection and try again',
  'error.network.actionButtonTitle': 'Try Again',
};
