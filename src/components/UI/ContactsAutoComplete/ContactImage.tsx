/*
 * Decides how a contact looks and draws its picture. `getItemVariant` reduces the contact's flags
 * and its selection to one variant, and `ContactImage` looks that variant up in `looks` for the
 * ring, the disc and the badge, so the drawing itself never asks about the contact. The colours of
 * ring, disc and badge come from the contact list's part of the theme.
 */
import { Image, View, type ViewStyle } from 'react-native';
import { LightLogo } from '../../../assets';
import { circle, createStyles, scale, useStyles, useTheme, type Theme } from '../../../theme';
import { Typography } from '../Typography/Typography';
import { type PhoneContact } from './phoneContacts';

/** How a contact is drawn. */
export enum ContactItemVariantsEnum {
  DEFAULT = 'default',
  SELECTED = 'selected',
  /** The chosen number, when it is a line of Tavro. */
  TAVRO_SELECTED = 'tavroSelected',
  TAVRO = 'tavro',
  RECENT = 'recent',
}

/** The corner of the picture that the logo stands at. */
export enum ContactsTavroLogoPosition {
  topRight,
  topLeft,
  bottomRight,
  bottomLeft,
}

/**
 * Selection is asked first, then Tavro, then recent, so a contact with several flags still gets
 * one look: a recent Tavro line is drawn as `TAVRO`, and a selected recent contact as `SELECTED`.
 * Flags that aren't set count as false.
 */
export function getItemVariant(
  isSelected: boolean,
  contact: PhoneContact,
): ContactItemVariantsEnum {
  if (isSelected)
    return contact.isTavro
      ? ContactItemVariantsEnum.TAVRO_SELECTED
      : ContactItemVariantsEnum.SELECTED;
  if (contact.isTavro) return ContactItemVariantsEnum.TAVRO;
  return contact.isRecent ? ContactItemVariantsEnum.RECENT : ContactItemVariantsEnum.DEFAULT;
}

interface ContactImageProps {
  /**
   * Split by code points, so a name that starts with an emoji isn't cut through a surrogate pair.
   * An empty name gives no letter.
   */
  name: string;
  variant: ContactItemVariantsEnum;
  /**
   * Moves the small badge only; the large one has its own fixed place.
   */
  position?: ContactsTavroLogoPosition;
}

/** The first letter of a contact in a ring, with our logo beside it for our own lines. */
export function ContactImage({
  name,
  variant,
  position = ContactsTavroLogoPosition.topRight,
}: ContactImageProps) {
  const { theme } = useTheme();
  const drawn = useStyles(styles);
  const { ring, isSelected, badge } = looks[variant];
  const { contactLogo, nameContainer } = theme.recharge.contactList;
  return (
    <View aria-hidden style={[drawn.ring, { borderColor: contactLogo[ring] }]}>
      <View
        style={[
          drawn.disc,
          { backgroundColor: nameContainer.background[isSelected ? 'selected' : 'default'] },
        ]}
      >
        <Typography
          bold
          uppercase
          size={scale(14)}
          lineHeight={scale(20)}
          color={isSelected ? 'white' : theme.text.black}
        >
          {Array.from(name)[0]}
        </Typography>
      </View>
      {badge && (
        <View style={[drawn.badge, drawn[badge], badge === 'smallBadge' && corners[position]]}>
          <Image
            source={LightLogo}
            resizeMode="contain"
            style={badge === 'smallBadge' ? drawn.smallLogo : drawn.largeLogo}
          />
        </View>
      )}
    </View>
  );
}

type ContactList = Theme['recharge']['contactList'];

/**
 * Keyed by the whole enum, so a new variant doesn't compile until it has a look. `RECENT` and
 * `TAVRO` share a ring and differ by the badge.
 */
const looks: Record<
  ContactItemVariantsEnum,
  {
    /**
     * The name of a theme colour rather than the colour itself, so one table serves every theme.
     */
    ring: keyof ContactList['contactLogo'];
    isSelected?: boolean;
    badge?: 'smallBadge' | 'largeBadge';
  }
> = {
  [ContactItemVariantsEnum.DEFAULT]: { ring: 'borderDefault' },
  [ContactItemVariantsEnum.RECENT]: { ring: 'borderOutlined' },
  [ContactItemVariantsEnum.TAVRO]: { ring: 'borderOutlined', badge: 'smallBadge' },
  [ContactItemVariantsEnum.SELECTED]: { ring: 'borderSelected', isSelected: true },
  [ContactItemVariantsEnum.TAVRO_SELECTED]: {
    ring: 'borderSelected',
    isSelected: true,
    badge: 'largeBadge',
  },
};

// Measured from inside the ring.
const OUT = scale(-8);

/**
 * `start` and `end` change sides in a right-to-left layout, so `topRight` stands at the left
 * there. Offsets count from inside the border: 8 out, less the border of 3, puts the badge 5
 * beyond the ring, before scaling.
 */
const corners: Record<ContactsTavroLogoPosition, ViewStyle> = {
  [ContactsTavroLogoPosition.topRight]: { top: OUT, end: OUT },
  [ContactsTavroLogoPosition.topLeft]: { top: OUT, start: OUT },
  [ContactsTavroLogoPosition.bottomRight]: { bottom: OUT, end: OUT },
  [ContactsTavroLogoPosition.bottomLeft]: { bottom: OUT, start: OUT },
};

const styles = createStyles((theme) => ({
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(36),
    height: scale(36),
    borderWidth: scale(3),
    borderRadius: scale(18),
  },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    ...circle(28),
  },
  badge: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.recharge.contactList.contactLogo.borderOutlined,
  },
  smallBadge: circle(20),
  largeBadge: {
    top: scale(-1.5),
    end: scale(-27),
    ...circle(32),
  },
  smallLogo: { width: scale(9), height: scale(13) },
  largeLogo: { width: scale(14), height: scale(20) },
}));
