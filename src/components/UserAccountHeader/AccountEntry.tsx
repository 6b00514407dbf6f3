import { Image, View, type ImageRequireSource } from 'react-native';
import { formatPhoneNumber, type AccountPickerEntry } from 'tavro_library';
import { IllustrationAccountAvatar } from '../../assets';
import { useTranslation } from '../../texts';
import { circle, createStyles, scale, useStyles } from '../../theme';
import { Typography } from '../UI/Typography/Typography';
import { MoreMark } from '../UserAccountWallet/MoreMark';

interface AccountEntryProps {
  entry: AccountPickerEntry;
  /** Of a line; the account has a picture of its own. */
  picture: ImageRequireSource;
  /** There are others to choose from. */
  hasMore?: boolean;
}

/** The account or one of its lines. */
export function AccountEntry({ entry, picture, hasMore = false }: AccountEntryProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  const name = entry.isAccount ? t('accountsList.account') : entry.alias;
  return (
    <View style={drawn.entry}>
      <View>
        <Image
          source={entry.isAccount ? IllustrationAccountAvatar : picture}
          style={drawn.picture}
        />
        {hasMore && <MoreMark />}
      </View>
      <View style={drawn.texts}>
        {name ? (
          <Typography
            weight="Medium"
            size={scale(14)}
            lineHeight={scale(18)}
            align="left"
            numberOfLines={1}
          >
            {name}
          </Typography>
        ) : null}
        {!entry.isAccount && (
          <Typography
            size={scale(12)}
            lineHeight={scale(16)}
            align="left"
            numberOfLines={1}
            style={drawn.number}
          >
            {formatPhoneNumber(entry.msisdn, false)}
          </Typography>
        )}
      </View>
    </View>
  );
}

const styles = createStyles(({ text }) => ({
  entry: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: scale(10) },
  picture: circle(32),
  texts: { flexShrink: 1 },
  number: { color: text.orange },
}));
