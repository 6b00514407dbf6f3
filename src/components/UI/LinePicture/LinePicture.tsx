import { Image, type ImageStyle } from 'react-native';
import { useSession } from 'tavro_library';
import {
  IllustrationAccountAvatar,
  IllustrationAvatar,
  IllustrationAvatar2,
  IllustrationAvatar3,
  IllustrationAvatar4,
  IllustrationAvatar5,
  IllustrationAvatar6,
  IllustrationAvatar7,
  IllustrationUserAvatar,
} from '../../../assets';
import { circle } from '../../../theme';

const pictures = [
  IllustrationUserAvatar,
  IllustrationAvatar,
  IllustrationAvatar2,
  IllustrationAvatar3,
  IllustrationAvatar4,
  IllustrationAvatar5,
  IllustrationAvatar6,
  IllustrationAvatar7,
] as const;

/**
 * Follows from the line's number, not from its place in a list, so that it looks the same on every
 * page. Lines of the account that would look alike take the next free picture, while there is one.
 */
export function getLinePicture(msisdn: string, accountLines: readonly { msisdn: string }[]) {
  const taken = new Set<number>();
  for (const line of accountLines) {
    const place = findPlace(line.msisdn, taken);
    if (line.msisdn === msisdn) return pictures[place];
    taken.add(place);
  }
  return pictures[findPlace(msisdn, taken)];
}

function findPlace(msisdn: string, taken: ReadonlySet<number>) {
  let place = Number(msisdn.slice(-3)) % pictures.length || 0;
  while (taken.has(place) && taken.size < pictures.length) place = (place + 1) % pictures.length;
  return place;
}

interface LinePictureProps {
  /** The line's number; without one it is the account that is pictured. */
  msisdn: string | undefined;
  /** Its diameter. */
  size: number;
  style?: ImageStyle;
}

/** Tells a line of the account from the others at a glance. */
export function LinePicture({ msisdn, size, style }: LinePictureProps) {
  const { accountSubscriptions } = useSession().session;
  return (
    <Image
      source={msisdn ? getLinePicture(msisdn, accountSubscriptions) : IllustrationAccountAvatar}
      style={[circle(size), style]}
    />
  );
}
