/*
 * Shows each line it is given as a card with the owner's details on top and the two possible roles
 * below, the current one highlighted. The cards only display: nothing in them can be pressed.
 * Which lines appear is decided by the caller, as no filtering happens here.
 */
import { View } from 'react-native';
import type { AccountLineView } from 'tavro_library';
import { raised } from '../../../components/UI/TabItem/TabCard';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { LineList } from './LineList';
import { UserInformation } from './UserInformation';

/** Says who uses the account and who looks after it. */
export const ManageRoles = ({ accountNumbers }: { accountNumbers: readonly AccountLineView[] }) => (
  <LineList lines={accountNumbers} renderLine={(number) => <RoleCard number={number} />} />
);

/**
 * Both roles are drawn for every line and `isAdmin` picks the highlighted one, so exactly one is
 * selected. For an admin, "user" gets `false` and "admin" gets `true`. The group is named by the
 * alias, or by the number when the alias is empty or absent.
 */
function RoleCard({ number }: { number: AccountLineView }) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  return (
    <View role="group" aria-label={number.alias || number.msisdn} style={drawn.card}>
      <UserInformation number={number} displayStatus={false} />
      <View style={drawn.roles}>
        <Typography type={TypographyType.L3} uppercase align="left" style={drawn.label}>
          {t('manage.account.roles.role')}
        </Typography>
        <Role label={t('manage.account.number.role.user')} isSelected={!number.isAdmin} />
        <Role label={t('manage.account.number.role.admin')} isSelected={number.isAdmin} />
      </View>
    </View>
  );
}

/**
 * Selection changes the background, the text colour and what a screen reader finds. The unselected
 * role stays visible but is hidden from assistive technology, so only the current one is read out.
 */
function Role({ label, isSelected }: { label: string; isSelected: boolean }) {
  const drawn = useStyles(styles);
  return (
    // The other one is no news to somebody who listens.
    <View aria-hidden={!isSelected} style={[drawn.role, isSelected && drawn.selected]}>
      <Typography
        type={TypographyType.L3}
        bold
        uppercase
        style={isSelected ? drawn.selectedText : drawn.roleText}
      >
        {label}
      </Typography>
    </View>
  );
}

/**
 * `flex: 1` on the label takes up the free width and thereby pushes both roles to the far end of
 * the row.
 */
const styles = createStyles(({ card, manageNumber }) => ({
  card: { ...raised, borderRadius: scale(12), backgroundColor: card.background },
  roles: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    paddingHorizontal: scale(20),
    paddingBottom: scale(20),
  },
  label: { flex: 1, color: manageNumber.action },
  role: { paddingVertical: scale(6), paddingHorizontal: scale(12), borderRadius: scale(4) },
  selected: { backgroundColor: manageNumber.selected },
  roleText: { color: manageNumber.role },
  selectedText: { color: manageNumber.roleSelected },
}));
