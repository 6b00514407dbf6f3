/*
 * Draws one inbox message as a card, with its main button and, if it has details, a part that
 * folds out. It keeps no state of its own: whether it is open is read from the message's status,
 * and the arrow reports the section type and message id to the owner, which must send back a
 * changed message. Both kinds of button lead away through the same follow function, with the
 * message's campaign parameters attached.
 */
import { View } from 'react-native';
import {
  ButtonStyleEnum,
  InboxNotificationStatus,
  type InboxNotificationItem,
  type InboxNotificationType,
} from 'tavro_library';
import { ArrowIcon } from '../../../assets';
import { Carousel } from '../../../components/UI/Carousel/Carousel';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { ImageParser } from '../../../components/UI/ImageParser/ImageParser';
import { Stepper } from '../../../components/UI/Stepper/Stepper';
import { TintedPicture } from '../../../components/UI/TintedPicture/TintedPicture';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useFollowMessage } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';

/**
 * The type travels with the id in the callback, so the owner knows in which section to look for
 * the message.
 */
interface NotificationCardProps {
  notificationCard: InboxNotificationItem;
  /** The section that it stands in. */
  type: InboxNotificationType;
  /** Its place there, counted from 0. */
  order: number;
  /** Opens or closes its details. */
  onChangeNotificationItemDetailsIsOpen: (type: InboxNotificationType, id: string) => void;
}

/** A message: what it says, how long its offer runs, and the way there. */
export function NotificationCard({
  notificationCard: message,
  type,
  order,
  onChangeNotificationItemDetailsIsOpen,
}: NotificationCardProps) {
  const { t } = useTranslation();
  // Text colours come straight from the theme because Typography and TintedPicture take them as
  // props; the backgrounds come from the styles below.
  const { card: colors } = useTheme().theme.notification;
  const drawn = useStyles(styles);
  const follow = useFollowMessage();
  // Absent values take different forms here: time and description are compared with an empty
  // string, daysAvailable with undefined, while target and details may be missing altogether. Each
  // check in the markup fits its own form.
  const { title, time, description, availability, target, campaignParams, details } = message;
  // Matters just for a message with details. Without them neither the folded part nor the arrow is
  // drawn, whatever the status says.
  const isOpen = message.status === InboxNotificationStatus.OPEN;

  // Cards alternate in colour: order 0 keeps the first background, order 1 gets the second, order
  // 2 the first again. The days line appears for any defined number, so 0 is still shown. The main
  // button depends on isAvailable instead, takes a general text when the message names none, and
  // is disabled if the target has neither a URL nor an id. It follows as an internal navigation;
  // the buttons in the details pass just their link. Those are keyed by index, which suits a list
  // that isn't reordered while it is shown.
  return (
    <View style={[drawn.card, order % 2 === 1 && drawn.secondCard]}>
      <View style={drawn.row}>
        <Typography
          type={TypographyType.P1}
          weight="Medium"
          align="left"
          color={colors.title}
          style={drawn.filling}
        >
          {title}
        </Typography>
        {time !== '' && (
          <View style={drawn.time}>
            <Typography type={TypographyType.L3} color={colors.description}>
              {t('inboxPage.notification.time')}
            </Typography>
            <Typography type={TypographyType.P1} color={colors.description}>
              {time}
            </Typography>
          </View>
        )}
      </View>
      {availability.daysAvailable !== undefined && (
        <Typography
          type={TypographyType.L4}
          bold
          uppercase
          align="left"
          color={colors.activeAvailable}
        >
          {t('inboxPage.notification.availability', {
            dayAvailable: availability.daysAvailable,
            count: availability.daysAvailable,
          })}
        </Typography>
      )}
      <View style={drawn.row}>
        <Typography
          type={TypographyType.L3}
          align="left"
          numberOfLines={2}
          color={colors.description}
          style={drawn.filling}
        >
          {description}
        </Typography>
        {availability.isAvailable && (
          <Button
            title={message.primaryButtonName || t('inboxPage.notification.go')}
            disabled={!target?.productURL && !target?.productId}
            onPress={() =>
              follow({
                url: target?.productURL,
                id: target?.productId,
                campaignProps: campaignParams,
                isInternalNavigation: true,
              })
            }
            style={drawn.go}
          />
        )}
      </View>
      {isOpen && details && (
        <View style={drawn.details}>
          {details.images.length > 0 && (
            <Carousel
              label={t('accessibility.pictures', { name: title })}
              data={details.images}
              CarouselItem={InboxImage}
              Pagination={Dots}
            />
          )}
          {details.description !== '' && (
            <Typography type={TypographyType.L3} align="left" color={colors.description}>
              {details.description}
            </Typography>
          )}
          {details.actionButtons.map(({ name, target: link }, index) => (
            <Button
              key={index}
              title={name}
              variant={ButtonStyleEnum.Secondary}
              onPress={() => follow({ url: link, campaignProps: campaignParams })}
              style={drawn.action}
            />
          ))}
        </View>
      )}
      {details && (
        <Touchable
          label={`${t(isOpen ? 'historyPage.row.close' : 'historyPage.row.open')}: ${title}`}
          aria-expanded={isOpen}
          onPress={() => onChangeNotificationItemDetailsIsOpen(type, message.id)}
          style={drawn.toggle}
        >
          <TintedPicture
            source={ArrowIcon}
            tintColor={colors.description}
            style={[drawn.arrow, isOpen && drawn.turned]}
          />
        </Touchable>
      )}
    </View>
  );
}

/**
 * Adapts what Carousel passes to its Pagination to the Stepper. The props are spread last, so they
 * would win over templateStepper if they ever carried that name. Defined outside the card, it
 * stays the same component between renders and isn't mounted anew.
 */
const Dots = (pages: { length: number; activeDotIndex: number }) => (
  <Stepper templateStepper="notificationsStepper" {...pages} />
);

/**
 * Stays at module level for the same reason as the dots: a component created inside the card would
 * be a new type on each render, and React would remount the pictures.
 */
const InboxImage = ({
  item,
}: {
  /**
   * Takes the element type from the message itself, so it follows the library's type. NonNullable
   * is needed because details can be absent.
   */
  item: NonNullable<InboxNotificationItem['details']>['images'][0];
}) => (
  <View style={useStyles(styles).picture}>
    <ImageParser renditions={item.renditions} />
  </View>
);

/**
 * Entries such as secondCard and turned are laid over a base style and hold just what differs;
 * they have to come later in the style array to win. The zero margins and automatic width in go
 * and action are overrides for Button. The toggle's automatic top margin pushes the arrow to the
 * bottom when the card's minimum height leaves room.
 */
const styles = createStyles(({ notification: { card } }) => ({
  card: {
    gap: scale(8),
    minHeight: scale(131),
    paddingHorizontal: scale(20),
    paddingTop: scale(16),
    backgroundColor: card.firstBackGroundColor,
  },
  secondCard: { backgroundColor: card.secondBackGroundColor },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  filling: { flex: 1 },
  time: { flexDirection: 'row', alignItems: 'center', gap: scale(4) },
  go: {
    width: 'auto',
    minWidth: scale(97),
    height: scale(40),
    marginStart: 0,
    marginEnd: 0,
    paddingHorizontal: scale(10),
  },
  details: { gap: scale(8), paddingVertical: scale(8) },
  action: { alignSelf: 'stretch', width: 'auto', marginStart: 0, marginEnd: 0, marginBottom: 0 },
  picture: { alignSelf: 'center', width: scale(315), maxWidth: '100%', height: scale(200) },
  toggle: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: scale(32),
    marginTop: 'auto',
  },
  arrow: { width: scale(16), height: scale(16) },
  turned: { transform: [{ rotate: '180deg' }] },
}));
