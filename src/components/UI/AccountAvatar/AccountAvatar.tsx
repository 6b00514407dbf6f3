/*
 * Draws one line of an account as a column: picture, name and formatted number. The line's own
 * picture is used when it has one; otherwise `LinePicture` makes do with the number.
 */
import { Image, View } from 'react-native';
import { formatPhoneNumber } from 'tavro_library';
import { createStyles, scale, useStyles } from '../../../theme';
import { LinePicture } from '../LinePicture/LinePicture';
import { Typography, TypographyType } from '../Typography/Typography';

interface AccountAvatarProps {
  account: {
    /** Address of the line's picture. */
    avatar?: string | undefined;
    /** The name that its owner gave it. */
    label: string;
    /**
     * Serves twice: it is written out under the name by `formatPhoneNumber`, and handed to
     * `LinePicture` when there is no avatar.
     */
    msisdn: string;
  };
  /** What a screen reader says for the whole. */
  accessibilityLabel?: string;
}

/** One line of an account. */
export function AccountAvatar({ account, accessibilityLabel }: AccountAvatarProps) {
  // An empty `avatar` counts as none. In the same way an empty `accessibilityLabel` leaves the
  // parts to be read separately, while a filled one joins them into a single image with that name.
  const { avatar, label, msisdn } = account;
  const { column, photo, name, number } = useStyles(styles);
  return (
    <View
      {...(accessibilityLabel && { accessible: true, role: 'img' })}
      aria-label={accessibilityLabel || undefined}
      style={column}
    >
      {avatar ? (
        <Image source={{ uri: avatar }} style={photo} />
      ) : (
        <LinePicture msisdn={msisdn} size={60} />
      )}
      <Typography type={TypographyType.L2} uppercase style={name}>
        {label}
      </Typography>
      <Typography type={TypographyType.P1} uppercase style={number}>
        {formatPhoneNumber(msisdn, false)}
      </Typography>
    </View>
  );
}

/**
 * The photo's radius of 25 is less than half of its 60, so its sides keep a short straight piece
 * instead of forming a full circle.
 */
const styles = createStyles(({ accountAvatar }) => ({
  column: { alignItems: 'center', marginHorizontal: scale(20) },
  photo: {
    width: scale(60),
    height: scale(60),
    borderRadius: scale(25),
    backgroundColor: accountAvatar.avatar,
  },
  name: { marginTop: scale(5), color: accountAvatar.label },
  number: { color: accountAvatar.phoneNumber },
}));
