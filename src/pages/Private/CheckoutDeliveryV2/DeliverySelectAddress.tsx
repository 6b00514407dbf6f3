/*
 * Draws stored addresses as a radio group between two buttons, one to add an address and one to
 * confirm the marked one. It holds no state: a tap on a card reports that card's id to the parent,
 * and the mark moves once the parent passes the id back as selectedAddressId. Confirming hands
 * over no id, so the parent has to act on the selection it already holds.
 */
import { ScrollView, View } from 'react-native';
import { ButtonSize, ButtonType } from 'tavro_library';
import { AddIcon } from '../../../assets';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { RadioButton } from './RadioButton';

interface AddressRow {
  id: string;
  /** What the customer calls it. */
  name: string;
  text: string;
  isDefault: boolean;
}

interface DeliverySelectAddressProps {
  addresses: readonly AddressRow[];
  /**
   * While this is undefined no card is marked and the confirm button is disabled.
   */
  selectedAddressId: string | undefined;
  onAddNewAddress: () => void;
  onSelectAddress: (id: string) => void;
  onConfirmAddressSelection: () => void;
}

/** The customer's stored addresses, one of which a purchase can go to. */
export function DeliverySelectAddress({
  addresses,
  selectedAddressId,
  onAddNewAddress,
  onSelectAddress,
  onConfirmAddressSelection,
}: DeliverySelectAddressProps) {
  const { t } = useTranslation();
  const { page, list, rows } = useStyles(styles);
  // The selected id has to belong to a row in the list, so an id whose address has since gone
  // leaves the confirm button disabled. A row with an empty id never counts as a match.
  const isOneSelected = addresses.some(({ id }) => id && id === selectedAddressId);
  return (
    <View style={page}>
      <ButtonV2
        title={t('profile.deliveryAdresses.addNew')}
        leftIcon={AddIcon}
        buttonType={ButtonType.Secondary}
        size={ButtonSize.Large}
        onPress={onAddNewAddress}
      />
      <ScrollView style={list} contentContainerStyle={rows} role="radiogroup">
        {addresses.map((address, position) => (
          <AddressCard
            key={address.id || position}
            {...address}
            isSelected={address.id === selectedAddressId}
            onPress={() => onSelectAddress(address.id)}
          />
        ))}
      </ScrollView>
      <ButtonV2
        title={t('checkout.steps.deliver.deliverHere')}
        size={ButtonSize.Large}
        disabled={!isOneSelected}
        onPress={onConfirmAddressSelection}
      />
    </View>
  );
}

/**
 * The card has no use for the id: the list binds it into onPress, so a card reports a tap without
 * knowing which address it shows.
 */
interface AddressCardProps extends Omit<AddressRow, 'id'> {
  isSelected: boolean;
  onPress: () => void;
}

function AddressCard({ name, text, isDefault, isSelected, onPress }: AddressCardProps) {
  const { t } = useTranslation();
  const { card, selected, texts, title } = useStyles(styles);
  // One string serves as the title and as the start of the spoken label, so the default address is
  // marked in both. With the name Home and the translation Default it becomes "Home (Default)".
  const label = isDefault ? `${name} (${t('profile.info.default')})` : name;
  return (
    <Touchable
      role="radio"
      aria-checked={isSelected}
      label={`${label}, ${text}`}
      onPress={onPress}
      style={[card, isSelected && selected]}
    >
      <RadioButton selected={isSelected} />
      <View style={texts}>
        <TypographyV2 type={TypographyTypeV2.CaptionL} style={title}>
          {label}
        </TypographyV2>
        <TypographyV2 type={TypographyTypeV2.BodyL}>{text}</TypographyV2>
      </View>
    </Touchable>
  );
}

/**
 * Each card has the same border width and only the colour changes with the selection, so rows keep
 * their size when the mark moves. The list takes the height that the two buttons leave.
 */
const styles = createStyles(({ V2, checkout: { addressCard } }) => ({
  page: { flex: 1, paddingHorizontal: scale(16), paddingBottom: scale(16) },
  list: { flex: 1 },
  rows: { gap: scale(12), paddingVertical: scale(16) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(16),
    padding: scale(16),
    borderWidth: scale(1),
    borderRadius: scale(12),
    borderColor: addressCard.border.unselected,
  },
  selected: { borderColor: addressCard.border.selected },
  texts: { flex: 1, gap: scale(4) },
  title: { color: V2.text.secondary, textTransform: 'uppercase' },
}));
