/*
 * Draws the row that identifies a line: its picture, the alias with an admin badge, the formatted
 * number and, on request, a status. Both the number cards and the role cards use it, so a change
 * here shows in both lists.
 */
import { View } from 'react-native';
import { formatPhoneNumber, type AccountLineView } from 'tavro_library';
import { LinePicture } from '../../../components/UI/LinePicture/LinePicture';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';

interface UserInformationProps {
  number: AccountLineView;
  /**
   * Left to the caller, because an empty `statusLabel` is not checked in here: with `true` the
   * column is drawn even if there is no text for it.
   */
  displayStatus: boolean;
}

/** Whose line it is. */
export function UserInformation({ number, displayStatus }: UserInformationProps) {
  const { t } = useTranslation();
  const { alias, msisdn, isAdmin, statusLabel } = number;
  const drawn = useStyles(styles);
  // The alias is tested with a ternary because `&&` would hand an empty string to the `View`, and
  // React Native wants strings inside a text component. `isAdmin` is a boolean, which renders
  // nothing when false.
  return (
    <View style={drawn.row}>
      <LinePicture msisdn={msisdn} size={40} />
      <View style={drawn.texts}>
        <View style={drawn.names}>
          {alias ? (
            <Typography
              type={TypographyType.P1}
              bold
              numberOfLines={1}
              align="left"
              style={drawn.name}
            >
              {alias}
            </Typography>
          ) : null}
          {isAdmin && (
            <Typography type={TypographyType.L3} bold uppercase style={drawn.role}>
              {t('manage.account.number.role.admin')}
            </Typography>
          )}
        </View>
        <Typography type={TypographyType.P2} numberOfLines={1} align="left" style={drawn.number}>
          {formatPhoneNumber(msisdn, false)}
        </Typography>
      </View>
      {displayStatus && (
        <Typography
          type={TypographyType.L3}
          bold
          uppercase
          numberOfLines={2}
          align="right"
          style={drawn.status}
        >
          {statusLabel}
        </Typography>
      )}
    </View>
  );
}

/**
 * Only the name may shrink, so a long alias is cut off while the badge beside it keeps its full
 * width. The status takes at most 30% of the row, and `texts` fills what remains.
 */
const styles = createStyles(({ manageNumber }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12), padding: scale(20) },
  texts: { flex: 1, gap: scale(2) },
  names: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  name: { flexShrink: 1, color: manageNumber.name },
  role: { color: manageNumber.type },
  number: { color: manageNumber.number },
  status: { maxWidth: '30%', color: manageNumber.status },
}));
