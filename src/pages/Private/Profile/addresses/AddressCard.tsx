/*
 * Draws one stored address with a switch that makes it the preferred one, its fields, a notice and
 * buttons to edit and delete. It keeps no state: the switch shows address.default, and each action
 * goes to a callback of the parent, which changes the data and passes the address back. The parent
 * also says what is under way, through disabled for a change elsewhere and loading for this card's
 * own switch. Either of them blocks all three controls.
 */
import { View } from 'react-native';
import { ButtonStyleEnum, type ProfileAddress } from 'tavro_library';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { BusySwitch } from '../../../../components/UI/Controls/Switch/BusySwitch';
import { Icon } from '../../../../components/UI/Icon/Icon';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';

interface AddressCardProps {
  address: ProfileAddress;
  /** Another address is being changed. */
  disabled: boolean;
  /** Whether it is the preferred one is being changed. */
  loading: boolean;
  /**
   * Gets the type along with the id, while a delete needs the id alone.
   */
  onPressEdit: (id: string, type: ProfileAddress['type']) => void;
  onPressDelete: (id: string) => void;
  /**
   * Gets the state that is asked for. The switch follows address.default, so it moves for good
   * only when the parent passes the changed address.
   */
  onChangeDefault: (isDefault: boolean) => void;
}

/** A stored address with all that can be done about it. */
export function AddressCard({
  address,
  disabled,
  loading,
  onPressEdit,
  onPressDelete,
  onChangeDefault,
}: AddressCardProps) {
  // The switch and both buttons add the address's title to their accessibility label. In a list of
  // cards a screen reader would otherwise read the same words for each of them.
  const { t } = useTranslation();
  const { theme } = useTheme();
  const drawn = useStyles(styles);
  // The field default is not taken out here, as a reserved word can't name a variable; it is read
  // from address where the switch needs it.
  const { id, type, title, street, city, district, postalCode, country } = address;
  // Blocking and fading differ. With loading alone the controls are blocked but the card keeps its
  // full opacity, and its switch shows that it is busy. With disabled the whole card fades to half
  // as well.
  const isBlocked = disabled || loading;
  return (
    <View style={[drawn.card, disabled && drawn.faded]}>
      <View style={drawn.header}>
        <Typography
          type={TypographyType.L1}
          bold
          uppercase
          align="left"
          role="heading"
          color={theme.text.yellow}
          style={drawn.title}
        >
          {title}
        </Typography>
        <View style={drawn.preferred}>
          <BusySwitch
            value={address.default}
            onChange={onChangeDefault}
            isBusy={loading}
            disabled={isBlocked}
            accessibilityLabel={`${t('profile.info.default')}, ${title}`}
          />
          <Typography type={TypographyType.L2}>{t('profile.info.default')}</Typography>
        </View>
      </View>
      <View style={drawn.divider} />
      <View style={drawn.fields}>
        <Field label={t('profile.delivery.street')} value={street} isWide />
        <Field label={t('profile.delivery.city')} value={city} />
        <Field label={t('profile.delivery.district')} value={district} />
        <Field label={t('profile.delivery.postal')} value={postalCode} />
        <Field label={t('profile.delivery.country')} value={country} />
      </View>
      <View style={drawn.notice}>
        <Icon name="details" size={12} tintColor={theme.myprofile.addresses.info} />
        <Typography
          type={TypographyType.P3}
          weight="Regular"
          align="left"
          color={theme.text.label}
          style={drawn.noticeText}
        >
          {t('profile.delivery.warning')}
        </Typography>
      </View>
      <Button
        title={t('profile.delivery.edit')}
        accessibilityLabel={`${t('profile.delivery.edit')}, ${title}`}
        variant={ButtonStyleEnum.Tertiary}
        disabled={isBlocked}
        onPress={() => onPressEdit(id, type)}
        style={drawn.button}
      />
      <Button
        title={t('profile.delivery.delete')}
        accessibilityLabel={`${t('profile.delivery.delete')}, ${title}`}
        variant={ButtonStyleEnum.Link}
        disabled={isBlocked}
        onPress={() => onPressDelete(id)}
        style={drawn.button}
      />
    </View>
  );
}

interface FieldProps {
  label: string;
  /**
   * May be undefined; the label is then drawn above an empty value, so the fields keep their
   * places in the grid.
   */
  value: string | undefined;
  /** Takes a whole line. */
  isWide?: boolean;
}

/**
 * The accessible view makes label and value one element, which a screen reader reads in one go,
 * such as the city's label followed by its name. The wide style comes last in the list, so its
 * width replaces the half.
 */
function Field({ label, value, isWide = false }: FieldProps) {
  const { theme } = useTheme();
  const { field, wideField } = useStyles(styles);
  return (
    <View accessible style={[field, isWide && wideField]}>
      <Typography type={TypographyType.L2} uppercase align="left" color={theme.text.label}>
        {label}
      </Typography>
      <Typography type={TypographyType.P2} weight="Regular" align="left">
        {value}
      </Typography>
    </View>
  );
}

/**
 * Two fields of 50% fill a row exactly, so the space between them is a paddingEnd inside the
 * field, and the container sets a rowGap alone. A gap between columns would push the sum above
 * 100% and wrap each second field. The street takes 100%, which leaves city and district, then
 * postal code and country, as pairs. With paddingEnd and not paddingRight the space follows the
 * reading direction.
 */
const styles = createStyles(({ myprofile }) => ({
  card: {
    marginBottom: scale(16),
    padding: scale(20),
    borderRadius: scale(12),
    backgroundColor: myprofile.details.background,
  },
  faded: { opacity: 0.5 },
  header: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  title: { flex: 1 },
  preferred: { alignItems: 'center' },
  divider: {
    height: scale(1),
    marginVertical: scale(12),
    backgroundColor: myprofile.addresses.divider,
  },
  fields: { flexDirection: 'row', flexWrap: 'wrap', rowGap: scale(12) },
  field: { width: '50%', paddingEnd: scale(8) },
  wideField: { width: '100%' },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    marginVertical: scale(16),
  },
  noticeText: { flexShrink: 1 },
  button: { width: '100%' },
}));
