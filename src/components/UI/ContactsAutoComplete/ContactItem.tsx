/*
 * Draws one row for a contact, either to be looked at or to be pressed. The same content goes into
 * a plain `View` or, when there is a handler, into a `Touchable` that hands back the contact it
 * was drawn from. The variant from `getItemVariant` sets the look of the picture and also the room
 * left beside it.
 */
import { Image, View } from 'react-native';
import { FavouriteFilledIcon } from '../../../assets';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { DROPDOWN_ROW_HEIGHT } from '../Controls/AutoComplete/Dropdown';
import { Touchable } from '../Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../Typography/Typography';
import { ContactImage, ContactItemVariantsEnum, getItemVariant } from './ContactImage';
import { getContactLabel, type PhoneContact } from './phoneContacts';

interface ContactItemProps {
  contact: PhoneContact;
  /** Makes the row something to press. */
  onPressContact?: ((contact: PhoneContact) => void) | undefined;
  /** Draws a line below the row. */
  showBorderBottom?: boolean | undefined;
  /**
   * Also takes the star away, even from a favourite.
   */
  isSelected?: boolean;
  showImage?: boolean;
}

/** A contact's picture, name and number in one row. */
export function ContactItem({
  contact,
  onPressContact,
  showBorderBottom = false,
  isSelected = false,
  showImage = true,
}: ContactItemProps) {
  const { t } = useTranslation();
  const { row, divided, names, besideLargeBadge, number, star } = useStyles(styles);
  const { alias, isAccount, isFavourite, msisdn } = contact;
  // The large badge reaches 24 past the ring (27 less the border of 3). Names then start at 43
  // instead of 18, or the badge would cover their beginning.
  const variant = getItemVariant(isSelected, contact);
  // An account goes by a translated title, whatever its alias. With no name or no number, that
  // line is left out, not drawn empty.
  const name = isAccount ? t('accountsList.account') : alias;

  const content = (
    <>
      {showImage && <ContactImage name={getContactLabel(contact, t)} variant={variant} />}
      <View style={[names, variant === ContactItemVariantsEnum.TAVRO_SELECTED && besideLargeBadge]}>
        {name ? (
          <Typography type={TypographyType.P2} bold uppercase numberOfLines={1} align="left">
            {name}
          </Typography>
        ) : null}
        {msisdn ? (
          <Typography type={TypographyType.P3} numberOfLines={1} align="left" style={number}>
            {msisdn}
          </Typography>
        ) : null}
      </View>
      {!isSelected && isFavourite && (
        <Image source={FavouriteFilledIcon} resizeMode="contain" style={star} />
      )}
    </>
  );

  const style = [row, showBorderBottom && divided];
  if (!onPressContact) return <View style={style}>{content}</View>;
  return (
    <Touchable
      // Named by its texts.
      label={undefined}
      onPress={() => onPressContact(contact)}
      style={style}
    >
      {content}
    </Touchable>
  );
}

/**
 * The height is fixed, so a row with a name alone is as tall as one with both lines, and the
 * divider is drawn within it. `names` grows to push the star to the end, and shrinks so that a
 * long name is cut before it pushes the star out.
 */
const styles = createStyles((theme) => ({
  row: { flexDirection: 'row', alignItems: 'center', height: DROPDOWN_ROW_HEIGHT },
  divided: { borderBottomWidth: 1, borderBottomColor: theme.recharge.contactList.divider },
  names: { flexShrink: 1, flexGrow: 1, marginStart: scale(18) },
  besideLargeBadge: { marginStart: scale(43) },
  // A number keeps its "+" in front in Arabic too.
  number: { writingDirection: 'ltr' },
  star: {
    width: scale(20),
    height: scale(20),
    marginHorizontal: scale(12),
    tintColor: theme.recharge.contactList.favouriteIcon,
  },
}));
