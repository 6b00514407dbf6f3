import { Image } from 'react-native';
import { ChevronDownIcon } from '../../assets';
import { createStyles, scale, useStyles } from '../../theme';

/** Hangs below a picture in the account header: a press opens more. */
export const MoreMark = () => <Image source={ChevronDownIcon} style={useStyles(styles).mark} />;

const styles = createStyles(({ userAccountHeader }) => ({
  mark: {
    position: 'absolute',
    top: '100%',
    alignSelf: 'center',
    width: scale(16),
    height: scale(16),
    tintColor: userAccountHeader.iconMore,
  },
}));
