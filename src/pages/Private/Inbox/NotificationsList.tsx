/*
 * Turns the inbox sections into one flat list of rows and draws it with pull to refresh. toRows
 * decides which titles and messages exist, renderItem picks the component by the shape of the row,
 * and presses go back to the owner through the callbacks. No open or closed state is held here:
 * the owner changes a section's status, and the next render builds the rows again from it.
 */
import { FlatList, View } from 'react-native';
import {
  InboxNotificationStatus,
  InboxNotificationType,
  type InboxNotificationItem,
  type InboxNotificationSection,
} from 'tavro_library';
import { ArrowIcon } from '../../../assets';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { RefreshableScroll } from '../../../components/UI/RefreshableScroll/RefreshableScroll';
import { TintedPicture } from '../../../components/UI/TintedPicture/TintedPicture';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';
import { NotificationCard } from './NotificationCard';

/**
 * The sections are read and never changed here; the owner must supply new ones for a press to have
 * a visible effect.
 */
interface NotificationsListProps {
  listNotifications: readonly InboxNotificationSection[];
  /** Opens or closes a section. */
  onChangeNotificationIsOpen: (type: InboxNotificationType) => void;
  /** Opens or closes a message. */
  onChangeNotificationItemDetailsIsOpen: (type: InboxNotificationType, id: string) => void;
  /** The list was pulled down. */
  onReload: () => void;
}

/**
 * The two shapes are told apart by the presence of section, so a message row must not gain a
 * property of that name. FlatList finds key on the row by itself, which is why no keyExtractor is
 * passed.
 */
type Row =
  | { key: string; section: InboxNotificationSection }
  | { key: string; type: InboxNotificationType; item: InboxNotificationItem; order: number };

/** New messages above those that were read, each group with a title that opens and closes it. */
export function NotificationsList({
  listNotifications,
  onChangeNotificationIsOpen,
  onChangeNotificationItemDetailsIsOpen,
  onReload,
}: NotificationsListProps) {
  const { t } = useTranslation();
  const { content, empty } = useStyles(styles);
  // A period label is drawn inside the row of its message, above the card, so it takes no place of
  // its own in the order that sets the card's colour. Messages with an empty period get none.
  const list = (
    <FlatList
      data={toRows(listNotifications)}
      renderItem={({ item: row }) =>
        'section' in row ? (
          <SectionTitle
            section={row.section}
            onPress={() => onChangeNotificationIsOpen(row.section.type)}
          />
        ) : (
          <>
            {row.item.period !== '' && <Period label={row.item.period} />}
            <NotificationCard
              notificationCard={row.item}
              type={row.type}
              order={row.order}
              onChangeNotificationItemDetailsIsOpen={onChangeNotificationItemDetailsIsOpen}
            />
          </>
        )
      }
      ListEmptyComponent={
        <Typography type={TypographyType.P1} style={empty}>
          {t('inboxPage.notification.empty')}
        </Typography>
      }
      windowSize={5}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={content}
    />
  );
  return (
    <RefreshableScroll componentToInject={list} onRefresh={onReload} progressViewOffset={50} />
  );
}

/** One after the other, so that the list draws no more than are in view. */
function toRows(sections: readonly InboxNotificationSection[]): Row[] {
  // No messages at all must give no rows, since FlatList shows ListEmptyComponent for empty data
  // alone. Without this the unread title would remain. An empty array of sections ends here as
  // well.
  if (sections.every(({ notificationItems }) => notificationItems.length === 0)) return [];
  // The unread section stays even when empty, so its title can say that there is nothing new;
  // other sections vanish without messages. The given order of the sections is kept.
  return sections
    .filter(
      ({ type, notificationItems }) =>
        type === InboxNotificationType.UNREAD || notificationItems.length > 0,
    )
    .flatMap((section) => {
      const { type, status, notificationItems } = section;
      // A closed section adds its title alone. With two unread messages open and three read ones
      // closed, the rows are 1 + 2 + 1 = 4; opening the second section makes them 7.
      const items = status === InboxNotificationStatus.OPEN ? notificationItems : [];
      // The title uses the bare type as its key and messages put the type before their id, so the
      // same id in two sections doesn't clash. The order starts from 0 again in each section, and
      // so does the change of colours.
      return [
        { key: type, section },
        ...items.map((item, order) => ({ key: `${type}/${item.id}`, type, item, order })),
      ];
    });
}

interface SectionTitleProps {
  section: InboxNotificationSection;
  onPress: () => void;
}

/**
 * Draws the row above a group. With messages the name is a button that announces whether the group
 * is open; without them it is plain text, as there is nothing to unfold, and a line with the empty
 * text follows.
 */
function SectionTitle({ section, onPress }: SectionTitleProps) {
  const { t } = useTranslation();
  const { notification } = useTheme().theme;
  const { header, title, arrow, turned, nothing, rule } = useStyles(styles);
  const hasMessages = section.notificationItems.length > 0;
  const isOpen = section.status === InboxNotificationStatus.OPEN;
  const name = t(`inboxPage.notification.${section.type}`);
  // Used for the name and for the time caption at the other end, so both keep the same look.
  const draw = (text: string) => (
    <Typography
      type={TypographyType.L3Button}
      bold
      uppercase
      letterSpacing={1}
      numberOfLines={1}
      color={notification.readTitle}
    >
      {text}
    </Typography>
  );
  return (
    <>
      <View style={header}>
        {hasMessages ? (
          <Touchable label={name} aria-expanded={isOpen} onPress={onPress} style={title}>
            {draw(name)}
            <TintedPicture
              source={ArrowIcon}
              tintColor={notification.readTitle}
              style={[arrow, isOpen && turned]}
            />
          </Touchable>
        ) : (
          <View style={title}>{draw(name)}</View>
        )}
        {draw(t('inboxPage.notification.time'))}
      </View>
      {!hasMessages && (
        <View style={nothing}>
          <View style={rule} />
          <Typography type={TypographyType.P2} weight="Regular">
            {t('inboxPage.notification.empty')}
          </Typography>
        </View>
      )}
    </>
  );
}

/**
 * A heading followed by a line that takes up the rest of the row: rule gives the line its height
 * and colour, restOfRow its width.
 */
function Period({ label }: { label: string }) {
  const { periodTitle } = useTheme().theme.notification;
  const { period, rule, restOfRow } = useStyles(styles);
  return (
    <View style={period}>
      <Typography
        type={TypographyType.L3}
        role="heading"
        size={scale(14)}
        bold
        uppercase
        letterSpacing={1}
        color={periodTitle}
      >
        {label}
      </Typography>
      <View style={[rule, restOfRow]} />
    </View>
  );
}

/**
 * The content grows to at least the height of the view, so a short or empty list still fills it.
 * The rule is shared by the empty section, where it spans the width, and by the period row, which
 * adds restOfRow.
 */
const styles = createStyles(({ divider }) => ({
  content: { flexGrow: 1, paddingBottom: scale(40) },
  empty: { paddingHorizontal: scale(20), paddingTop: scale(60) },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: scale(20),
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: scale(8), minHeight: 44 },
  arrow: { width: scale(12), height: scale(12) },
  turned: { transform: [{ rotate: '180deg' }] },
  nothing: { gap: scale(20), paddingHorizontal: scale(20), paddingBottom: scale(24) },
  rule: { height: 1, backgroundColor: divider },
  restOfRow: { flex: 1 },
  period: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(10),
    paddingHorizontal: scale(20),
    paddingVertical: scale(12),
  },
}));
