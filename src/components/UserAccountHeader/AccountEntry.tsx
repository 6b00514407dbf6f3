/*
 * Draws one row for the account or a line: a picture, a name if there is one and, for a line, its
 * number. The header uses it for the current entry and the dropdown for those to switch to. Both
 * wrap it in their own touchable, so it handles no presses itself.
 */
import { View } from 'react-native';
import { formatPhoneNumber, type AccountPickerEntry } from 'tavro_library';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles } from '../../theme';
import { LinePicture } from '../UI/LinePicture/LinePicture';
import { Typography } from '../UI/Typography/Typography';
import { MoreMark } from '../UserAccountWallet/MoreMark';

interface AccountEntryProps {
  entry: AccountPickerEntry;
  /** There are others to choose from. */
  hasMore?: boolean;
}

/** The account or one of its lines. */
export function AccountEntry({ entry, hasMore = false }: AccountEntryProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // A line without an alias gets no name element at all, so its number moves up beside the
  // picture.
  const name = entry.isAccount ? t('accountsList.account') : entry.alias;
  return (
    <View style={drawn.entry}>
      <View>
        <LinePicture msisdn={entry.isAccount ? undefined : entry.msisdn} size={32} />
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

/**
 * `entry` and `texts` may both shrink, so a long name is cut at one line instead of widening the
 * row.
 */
const styles = createStyles(({ text }) => ({
  entry: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: scale(10) },
  texts: { flexShrink: 1 },
  number: { color: text.orange },
}));
