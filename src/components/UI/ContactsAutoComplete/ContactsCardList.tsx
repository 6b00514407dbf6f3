/*
 * Shows the given contacts as pressable cards under a last-used title, closed off by a divider.
 * The array goes to `BulletsList`, which calls back for the content of a card; `getContactLabel`
 * supplies its name and `getItemVariant` the look of its picture. A press hands the whole contact,
 * not just its number, to `onPressContact`. Nothing is kept here, so what is listed and what a
 * press leads to rest with the parent.
 */
import { View } from 'react-native';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { BulletsList } from '../BulletsList/BulletsList';
import { Touchable } from '../Controls/Touchable/Touchable';
import { Divider } from '../Divider/Divider';
import { Typography, TypographyType } from '../Typography/Typography';
import { ContactImage, ContactsTavroLogoPosition, getItemVariant } from './ContactImage';
import { getContactLabel, type PhoneContact } from './phoneContacts';

interface ContactsCardListProps {
  contacts: readonly PhoneContact[];
  onPressContact: (contact: PhoneContact) => void;
}

/** Contacts as cards in a row, for those that are needed again and again. */
export function ContactsCardList({ contacts, onPressContact }: ContactsCardListProps) {
  const { t } = useTranslation();
  const { card } = useStyles(styles);
  return (
    <View>
      <BulletsList
        data={contacts}
        title={t('topUp.recharge.lastUsed')}
        insetsSize={scale(20)}
        renderItem={(contact) => {
          const { alias, isAccount, msisdn } = contact;
          // Falls back to the number when there is no alias, so the name line below is drawn only
          // for an account or an alias. Without that condition a contact with just a number would
          // show it twice.
          const name = getContactLabel(contact, t);
          return (
            // Named by its texts.
            <Touchable label={undefined} onPress={() => onPressContact(contact)} style={card}>
              <ContactImage
                name={name}
                variant={getItemVariant(false, contact)}
                position={ContactsTavroLogoPosition.bottomLeft}
              />
              {(isAccount || alias) && (
                <Typography type={TypographyType.L2} bold numberOfLines={1}>
                  {name}
                </Typography>
              )}
              {msisdn ? (
                <Typography type={TypographyType.L3} numberOfLines={1}>
                  {msisdn}
                </Typography>
              ) : null}
            </Touchable>
          );
        }}
      />
      <Divider />
    </View>
  );
}

/**
 * Width and height are fixed so that cards stay equal whatever their texts. Before scaling, 100
 * less 6 of padding on both sides leaves 88 for a line, hence the limit of one line for name and
 * number.
 */
const styles = createStyles(({ dynamic }) => ({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(4),
    width: scale(100),
    height: scale(100),
    padding: scale(6),
    borderRadius: scale(12),
    backgroundColor: dynamic.backgroundColor,
  },
}));
