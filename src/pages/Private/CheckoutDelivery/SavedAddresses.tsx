/*
 * Lists stored addresses as cards, followed by a button that leads to a new address. Neither
 * choice is kept here: pressing a card's button hands the record to one callback, pressing the
 * last entry calls the other, and the caller decides what comes next. With no stored address the
 * list shrinks to that last button.
 */
import { ScrollView, View } from 'react-native';
import { ButtonStyleEnum, getFormattedAddress, type SavedAddress } from 'tavro_library';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { Icon } from '../../../components/UI/Icon/Icon';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { useTranslation } from '../../../texts';
import { Colors, createStyles, scale, useStyles, useTheme } from '../../../theme';

interface SavedAddressesProps {
  data: readonly SavedAddress[];
  /**
   * Receives the whole record and not its id, since an address may come without one; the list then
   * falls back to the position as key.
   */
  onSelectSavedAddress: (address: SavedAddress) => void;
  onSelectNewAddress: () => void;
}

/** The customer's stored addresses, and the way to another one. */
export function SavedAddresses({
  data,
  onSelectSavedAddress,
  onSelectNewAddress,
}: SavedAddressesProps) {
  const { t } = useTranslation();
  const { list, newAddress, newAddressText } = useStyles(styles);
  // Added to the list's own scale(20) of bottom padding, so that the last button can be scrolled
  // clear of the system area at the lower edge.
  const { bottom } = useInsets();
  // Serves both as the label for screen readers and as the visible text, which keeps the two the
  // same.
  const title = t('delivery.deliverToAddress.selectNewAddress');
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[list, { paddingBottom: scale(20) + bottom }]}
    >
      {data.map((address, position) => (
        <SavedAddressCard
          key={address.id ?? position}
          addressName={address.characteristic.description ?? ''}
          formattedAddress={getFormattedAddress(address)}
          onPress={() => onSelectSavedAddress(address)}
        />
      ))}
      <Touchable label={title} pressedOpacity={0.7} onPress={onSelectNewAddress} style={newAddress}>
        <Icon name="Location" size={32} tintColor={Colors.palette.grey.white} />
        <Typography
          type={TypographyType.L3}
          bold
          uppercase
          letterSpacing={1}
          lineHeight={scale(18)}
          align="left"
          color={Colors.palette.grey.white}
          style={newAddressText}
        >
          {title}
        </Typography>
      </Touchable>
    </ScrollView>
  );
}

interface SavedAddressCardProps {
  addressName: string;
  formattedAddress: string;
  onPress: () => void;
}

/**
 * Shows one address and its button. The address arrives as finished text, so formatting stays with
 * the list; a missing name has become an empty string there, and the title line is then blank.
 */
function SavedAddressCard({ addressName, formattedAddress, onPress }: SavedAddressCardProps) {
  const { t } = useTranslation();
  const { savedAddress } = useTheme().theme;
  const { card, line, divider } = useStyles(styles);
  // The visible title is the same on all cards. The accessibility label therefore adds the address
  // name after a colon, so that a screen reader can tell the buttons apart.
  const action = t('delivery.deliverToAddress.deliveryHere');
  return (
    <View style={card}>
      <Typography
        type={TypographyType.L3}
        bold
        uppercase
        letterSpacing={1.1}
        align="left"
        color={savedAddress.title}
      >
        {addressName}
      </Typography>
      <Typography
        type={TypographyType.P3}
        weight="Regular"
        align="left"
        color={savedAddress.address}
        style={line}
      >
        {formattedAddress}
      </Typography>
      <View style={divider} />
      <Button
        title={action}
        accessibilityLabel={`${action}: ${addressName}`}
        variant={ButtonStyleEnum.Link}
        titleColor={Colors.palette.primary.orange}
        onPress={onPress}
      />
    </View>
  );
}

/**
 * The divider's side margin of scale(-20) cancels the card's padding of scale(20), so the line
 * runs from edge to edge; change the two together. The card drops its bottom padding because the
 * button closes it off. Cards and the new-address button share the width of 90%, which keeps their
 * sides in line.
 */
const styles = createStyles(({ savedAddress }) => ({
  list: { gap: scale(20), paddingTop: scale(20) },
  card: {
    alignSelf: 'center',
    width: '90%',
    padding: scale(20),
    paddingBottom: 0,
    borderRadius: scale(12),
    backgroundColor: savedAddress.container,
    boxShadow: `0 0 ${scale(8)}px ${savedAddress.shadow}`,
  },
  line: { marginVertical: scale(15) },
  divider: {
    height: scale(1),
    marginHorizontal: scale(-20),
    backgroundColor: savedAddress.divider,
  },
  newAddress: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: scale(20),
    width: '90%',
    padding: scale(15),
    borderRadius: scale(12),
    backgroundColor: Colors.palette.primary.orange,
  },
  newAddressText: { flex: 1 },
}));
