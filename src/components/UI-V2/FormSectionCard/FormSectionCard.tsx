/*
 * Frames the fields of a form in a card, with a header row above them and an optional explanation
 * beneath. The header holds an icon, the title and a badge, of which only the title is required.
 * The card keeps no state; what it draws follows from its props.
 */
import { type ComponentProps, type ReactNode } from 'react';
import { Image, View, type ImageSourcePropType } from 'react-native';
import { createStyles, scale, useStyles } from '../../../theme';
import { BadgeV2 } from '../Badge/Badge';
import { Notification } from '../NotificationComponent/Notification';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from '../Typography/Typography';

interface FormSectionCardProps {
  /**
   * Tinted with the theme's secondary text colour, so the picture's own colours are not kept, just
   * its shape.
   */
  cardIcon?: ImageSourcePropType;
  cardTitle: string;
  /** Stands at the end of the title's row, when it has a value. */
  badgeProps?: ComponentProps<typeof BadgeV2>;
  /** Explains the section, below it. */
  notification?: string;
  /**
   * Laid straight into the card, so its gap of scale(16) also parts several fields from one
   * another.
   */
  children: ReactNode;
}

/** A part of a form under a title of its own. */
export function FormSectionCard({
  cardIcon,
  cardTitle,
  badgeProps,
  notification,
  children,
}: FormSectionCardProps) {
  const { card, header, icon, title } = useStyles(styles);
  return (
    <View style={card}>
      <View style={header}>
        {cardIcon && <Image source={cardIcon} resizeMode="contain" style={icon} />}
        <TypographyV2
          type={TypographyTypeV2.CaptionL}
          weight={TypographyWeight.Medium}
          role="heading"
          style={title}
        >
          {cardTitle}
        </TypographyV2>
        {badgeProps?.value ? <BadgeV2 {...badgeProps} /> : null}
      </View>
      {children}
      {notification ? <Notification isOpen description={notification} /> : null}
    </View>
  );
}

/**
 * The title's flex of 1 takes the width that the icon and badge leave, which is what pushes the
 * badge to the end of the row. An empty badge value or notification draws nothing and so adds no
 * gap.
 */
const styles = createStyles(({ V2 }) => ({
  card: {
    gap: scale(16),
    padding: scale(16),
    borderRadius: scale(12),
    backgroundColor: V2.background.container.primary,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  icon: { width: scale(24), height: scale(24), tintColor: V2.text.secondary },
  title: { flex: 1, textTransform: 'uppercase' },
}));
