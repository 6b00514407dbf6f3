/*
 * Lists transfer requests as rows with a number, the time left and two buttons. The list binds
 * each row's callbacks to its request id, so OfferedNumber reports a press without knowing which
 * request it stands for. Nothing is removed or changed here; a row goes away when the parent
 * passes a new requestsList.
 */
import { FlatList, Image, View } from 'react-native';
import { ButtonStyleEnum, formatPhoneNumber, type OwnershipTransferRequest } from 'tavro_library';
import { TooNumberSelect } from '../../../assets';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';

interface NumberSelectionListProps {
  /**
   * The ids must be unique, since they serve as row keys and are what both callbacks report.
   */
  requestsList: readonly OwnershipTransferRequest[];
  onConfirmRequest: (id: string) => void;
  onDeclineRequest: (id: string) => void;
}

export function NumberSelectionList({
  requestsList,
  onConfirmRequest,
  onDeclineRequest,
}: NumberSelectionListProps) {
  const { divider } = useStyles(styles);
  // The separator is drawn only between rows, so three requests get two dividers and a single one
  // gets none.
  return (
    <FlatList
      data={requestsList}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <OfferedNumber
          request={item}
          onAccept={() => onConfirmRequest(item.id)}
          onDecline={() => onDeclineRequest(item.id)}
        />
      )}
      ItemSeparatorComponent={() => <View style={divider} />}
      showsVerticalScrollIndicator={false}
    />
  );
}

function OfferedNumber({
  request: { requesterNumber, daysRemaining, isExpired },
  onAccept,
  onDecline,
}: {
  request: OwnershipTransferRequest;
  onAccept: () => void;
  onDecline: () => void;
}) {
  const { t } = useTranslation();
  const { row, badge, picture, column, buttons, button } = useStyles(styles);
  // Falls back to the raw number when formatting yields nothing, so the row and its accessible
  // label aren't left blank.
  const number = formatPhoneNumber(requesterNumber, false) || requesterNumber;
  // Expiry is tested first and wins over the day count: an expired request with 3 days remaining
  // still reads as expired. Otherwise 3 gives the text with the amount, and 0 or less gives the
  // fixed last-day text.
  const getTimeLeft = () => {
    if (isExpired) return t('transfer.ownership.numberSelection.error.expired');
    // The number is passed twice: expirationDaysAmount fills the text, and count lets the
    // translation choose its plural form.
    return daysRemaining > 0
      ? t('transfer.ownership.numberSelection.expirationDays', {
          expirationDaysAmount: daysRemaining,
          count: daysRemaining,
        })
      : t('transfer.ownership.numberSelection.expirationDay');
  };
  return (
    <View role="group" aria-label={number} style={row}>
      <View style={badge}>
        <Image source={TooNumberSelect} resizeMode="contain" style={picture} />
      </View>
      <View style={column}>
        <Typography type={TypographyType.P1} bold align="left">
          {number}
        </Typography>
        <Typography type={TypographyType.P2} align="left">
          {getTimeLeft()}
        </Typography>
        <View style={buttons}>
          <Button
            title={t('transfer.ownership.numberSelection.decline')}
            variant={ButtonStyleEnum.Tertiary}
            onPress={onDecline}
            style={button}
          />
          <Button
            title={t('transfer.ownership.numberSelection.accept')}
            onPress={onAccept}
            style={button}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * The badge's radius of 28 is half its side of 56, which makes it a circle. Each button takes flex
 * 1 with automatic width and no side margins, so the two share the row equally.
 */
const styles = createStyles(({ card, dividerDark }) => ({
  row: { flexDirection: 'row', gap: scale(16), paddingVertical: scale(16) },
  divider: { height: 1, backgroundColor: dividerDark },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(56),
    height: scale(56),
    borderRadius: scale(28),
    backgroundColor: card.background,
  },
  picture: { width: scale(32), height: scale(32) },
  column: { flex: 1, gap: scale(4) },
  buttons: { flexDirection: 'row', gap: scale(8) },
  button: { flex: 1, width: 'auto', marginStart: 0, marginEnd: 0 },
}));
