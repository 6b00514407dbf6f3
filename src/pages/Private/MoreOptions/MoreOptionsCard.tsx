/*
 * Draws one option of a line as a card that is pressed as a whole. The status supplies both the
 * words and the colour of the badge above the title, and an undefined status leaves the badge out.
 * A press passes the option's id to onPress, and the card keeps nothing itself.
 */
import { Image, View } from 'react-native';
import { type MoreOption, type MoreOptionActionEnum, MoreOptionsStatusEnum } from 'tavro_library';
import { BackIcon } from '../../../assets';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { raised } from '../../../components/UI/TabItem/TabCard';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { isRightToLeft } from '../../../platform/direction';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';

interface MoreOptionsCardProps {
  action: MoreOption;
  onPress: (actionId: MoreOptionActionEnum) => void;
}

/** Something that can be done with a line, and where it stands. */
export function MoreOptionsCard({
  action: { id, status, title, description },
  onPress,
}: MoreOptionsCardProps) {
  const { t } = useTranslation();
  // The badge colours are keyed by status, so they are looked up while drawing and laid over the
  // fixed badge style.
  const { actionStatus } = useTheme().theme.manageNumber;
  const drawn = useStyles(styles);
  // The status is part of the text key, so each value besides NOT_DEFINED needs a text under that
  // path. Undefined both hides the badge and drops out of the spoken label.
  const statusText =
    status === MoreOptionsStatusEnum.NOT_DEFINED
      ? undefined
      : t(`manage.account.corvel.status.${status}`);
  // Empty parts are filtered out before joining, so a title A and a description B without a status
  // read as "A, B" and not "A, , B".
  return (
    <Touchable
      label={[title, statusText, description].filter(Boolean).join(', ')}
      onPress={() => onPress(id)}
      style={drawn.card}
    >
      <View style={drawn.texts}>
        {statusText && (
          <View style={[drawn.status, { backgroundColor: actionStatus[status] }]}>
            <Typography type={TypographyType.L3} bold uppercase style={drawn.statusText}>
              {statusText}
            </Typography>
          </View>
        )}
        <Typography type={TypographyType.L3Button} bold uppercase align="left">
          {title}
        </Typography>
        <Typography type={TypographyType.P2} align="left">
          {description}
        </Typography>
      </View>
      <Image source={BackIcon} resizeMode="contain" style={drawn.arrow} />
    </Touchable>
  );
}

/**
 * Aligning the texts to the start keeps the badge as wide as its words; the default would stretch
 * it across the column.
 */
const styles = createStyles(({ card, manageNumber }) => ({
  card: {
    ...raised,
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(16),
    padding: scale(20),
    borderRadius: scale(12),
    backgroundColor: card.background,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: scale(6) },
  status: {
    marginBottom: scale(4),
    paddingHorizontal: scale(10),
    paddingVertical: scale(4),
    borderRadius: scale(12),
  },
  // Both colours behind it are light, whatever the mode.
  statusText: { color: '#212224' },
  // Drawn for the way back, it points onward once turned.
  arrow: {
    width: scale(7),
    height: scale(12),
    tintColor: manageNumber.action,
    transform: [{ rotate: isRightToLeft() ? '0deg' : '180deg' }],
  },
}));
