import { Image, View } from 'react-native';
import { formatPhoneNumber } from 'tavro_library';
import { IllustrationAvatar } from '../../../assets';
import { createStyles, scale, useStyles } from '../../../theme';
import { Typography, TypographyType } from '../Typography/Typography';

interface AccountAvatarProps {
  account: {
    /** Address of the line's picture. */
    avatar?: string | undefined;
    /** The name that its owner gave it. */
    label: string;
    msisdn: string;
  };
  /** What a screen reader says for the whole. */
  accessibilityLabel?: string;
}

/** One line of an account. */
export function AccountAvatar({ account, accessibilityLabel }: AccountAvatarProps) {
  const { avatar, label, msisdn } = account;
  const { column, picture, photo, name, number } = useStyles(styles);
  return (
    <View
      {...(accessibilityLabel && { accessible: true, role: 'img' })}
      aria-label={accessibilityLabel || undefined}
      style={column}
    >
      <Image
        source={avatar ? { uri: avatar } : IllustrationAvatar}
        style={[picture, avatar ? photo : undefined]}
      />
      <Typography type={TypographyType.L2} uppercase style={name}>
        {label}
      </Typography>
      <Typography type={TypographyType.P1} uppercase style={number}>
        {formatPhoneNumber(msisdn, false)}
      </Typography>
    </View>
  );
}

const styles = createStyles(({ accountAvatar }) => ({
  column: { alignItems: 'center', marginHorizontal: scale(20) },
  picture: { width: scale(60), height: scale(60), borderRadius: scale(25) },
  photo: { backgroundColor: accountAvatar.avatar },
  name: { marginTop: scale(5), color: accountAvatar.label },
  number: { color: accountAvatar.phoneNumber },
}));
