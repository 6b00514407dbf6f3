import {
  IllustrationAvatar,
  IllustrationAvatar2,
  IllustrationAvatar3,
  IllustrationUserAvatar,
} from '../../assets';

const avatars = [
  IllustrationAvatar2,
  IllustrationAvatar,
  IllustrationAvatar3,
  IllustrationUserAvatar,
] as const;

/** A picture for the line at a place of a list, so that lines beside each other differ. */
export const getLineAvatar = (position: number) =>
  avatars[position % avatars.length] ?? IllustrationUserAvatar;
