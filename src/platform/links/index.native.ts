import { Linking } from 'react-native';

type LinkListener = (link: string) => void;

let listener: LinkListener | undefined;
let parkedLink: string | undefined;

/** Until somebody listens the last link waits. */
function deliver(link: string | null) {
  if (!link) return;
  if (listener) listener(link);
  else parkedLink = link;
}

// From the first moment: the system tells of a link only once.
void Linking.getInitialURL().then(deliver);
Linking.addEventListener('url', ({ url }) => deliver(url));

/** Hears of the link that opened the app and of those that are followed while it runs. */
export function onLink(next: LinkListener): () => void {
  listener = next;
  const link = parkedLink;
  parkedLink = undefined;
  deliver(link ?? null);
  return () => {
    if (listener === next) listener = undefined;
  };
}
