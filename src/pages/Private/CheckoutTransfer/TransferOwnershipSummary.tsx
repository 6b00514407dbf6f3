/*
 * Lists the transferred number, the new owner's id and mobile number and, if there is one, the new
 * admin, above a warning. It keeps no state and takes just three of the form's values; id type and
 * nationality are accepted but not shown.
 */
import { StyleSheet, View } from 'react-native';
import { formatPhoneNumber, type TOOFormValues } from 'tavro_library';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { WarningCard } from '../../../components/WarningCard/WarningCard';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

interface TransferOwnershipSummaryProps {
  /** Who gets the line. */
  formValues: TOOFormValues;
  /** The line. */
  selectedNumber: string;
  /** Who looks after the account from then on. */
  adminSelected?: string | undefined;
}

/** Says what will change hands, and that it can't be taken back. */
export function TransferOwnershipSummary({
  formValues: { idNumber, phoneNumber, phoneNumberIndicative },
  selectedNumber,
  adminSelected,
}: TransferOwnershipSummaryProps) {
  const { t } = useTranslation();
  // Each title is also the React key of its row, so two entries must not share a translated title.
  // The admin's row is spread in only for a non-empty value: with undefined or an empty string the
  // list has three rows, otherwise four.
  const entries = [
    {
      title: t('manage.account.too.summary.transferredNumber'),
      value: formatPhoneNumber(selectedNumber, false),
    },
    { title: t('manage.account.too.summary.newOwners.idNumber'), value: idNumber },
    {
      title: t('manage.account.too.summary.newOwners.mobileNumber'),
      value: formatPhoneNumber(phoneNumberIndicative + phoneNumber, false),
    },
    ...(adminSelected
      ? [
          {
            title: t('manage.account.too.summary.newOwners.newAdmin'),
            value: formatPhoneNumber(adminSelected, false),
          },
        ]
      : []),
  ];
  return (
    <View style={styles.list}>
      {entries.map(({ title, value }) => (
        <View key={title} style={styles.entry}>
          <Typography type={TypographyType.P2} align="left">
            {title}
          </Typography>
          <Typography type={TypographyType.P1} bold align="left">
            {value}
          </Typography>
        </View>
      ))}
      <WarningCard warningMessage={t('manage.account.too.summary.warningMessage')} />
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: scale(20) }, entry: { gap: scale(4) } });
