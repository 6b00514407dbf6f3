import { Image, View } from 'react-native';
import { formatPhoneNumber, type AccountLineView } from 'tavro_library';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { getLineAvatar } from '../../../components/UserAccountHeader/lineAvatar';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';

interface UserInformationProps {
  number: AccountLineView;
  /** Its place in the list, which chooses the picture. */
  numberIndex: number;
  displayStatus: boolean;
}

/** Whose line it is. */
export function UserInformation({ number, numberIndex, displayStatus }: UserInformationProps) {
  const { t } = useTranslation();
  const { alias, msisdn, isAdmin, statusLabel } = number;
  const drawn = useStyles(styles);
  return (
    <View style={drawn.row}>
      <Image source={getLineAvatar(numberIndex)} style={drawn.avatar} />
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

const styles = createStyles(({ manageNumber }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12), padding: scale(20) },
  avatar: { width: scale(40), height: scale(40) },
  texts: { flex: 1, gap: scale(2) },
  names: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  name: { flexShrink: 1, color: manageNumber.name },
  role: { color: manageNumber.type },
  number: { color: manageNumber.number },
  status: { maxWidth: '30%', color: manageNumber.status },
}));
