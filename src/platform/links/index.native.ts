import { Linking } from 'react-native';
import { noteLaunchFollowed, wasLaunchFollowed } from '../launch';

type LinkListener = (link: string) => void;

let listener: LinkListener | undefined;
let parkedLink: string | undefined;

/** Until somebody listens the last link waits. */
function deliver(link: string | null) {
  if (!link) return;
  if (listener) listener(link);
  else parkedLink = link;
}

async function deliverLaunchLink() {
  const link = await Linking.getInitialURL();
  if (!(await wasLaunchFollowed)) deliver(link);
}

// From the first moment: the system tells of a link only once.
void deliverLaunchLink();
Linking.addEventListener('url', ({ url }) => deliver(url));

/** The link that opened the app, until it is followed. */
export const getLaunchLink = (): string | undefined => parkedLink;

/** Hears of the link that opened the app and of those that are followed while it runs. */
export function onLink(next: LinkListener): () => void {
  listener = next;
  noteLaunchFollowed();
  const link = parkedLink;
  parkedLink = undefined;
  deliver(link ?? null);
  return () => {
    if (listener === next) listener = undefined;
  };
}
