import { ScrollView, View } from 'react-native';
import { useTranslation } from '../../texts';
import { createStyles, Metrics, scale, useStyles } from '../../theme';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { useScrolledChoice } from '../UI/useScrolledChoice';
import { GiftCard } from './GiftCard';
import { getCardInterval, UserCard } from './UserCard';

interface UsersCarouselProps {
  subscriptions: readonly { id?: string; msisdn: string; alias?: string }[];
  /** A line's card was pressed. */
  handleCardPress: (msisdn: string) => void;
  selectedSubscriptionsMsisdn?: string | undefined;
  title?: string;
  /** What is bought can also be given to somebody else; needs `navigateToGift`. */
  isGiftable?: boolean;
  navigateToGift?: (() => void) | undefined;
  biggerCard?: boolean;
}

/** The lines of an account side by side, to pick one. */
export function UsersCarousel({
  subscriptions,
  handleCardPress,
  selectedSubscriptionsMsisdn,
  title,
  isGiftable = false,
  navigateToGift,
  biggerCard = false,
}: UsersCarouselProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // What is bought goes to the picked line, be it the last of many.
  const scroller = useScrolledChoice({
    selected: subscriptions.findIndex(({ msisdn }) => msisdn === selectedSubscriptionsMsisdn),
    count: subscriptions.length,
    interval: getCardInterval(biggerCard),
  });
  return (
    <View>
      {title ? (
        <Typography type={TypographyType.L3} bold uppercase align="left" style={drawn.title}>
          {title}
        </Typography>
      ) : null}
      <ScrollView
        {...scroller}
        // Its cards are reached instead.
        tabIndex={-1}
        horizontal
        showsHorizontalScrollIndicator={false}
        role="radiogroup"
        aria-label={title}
        style={drawn.row}
        contentContainerStyle={drawn.cards}
      >
        {subscriptions.map(({ id, msisdn, alias }, position) => (
          <UserCard
            key={id ?? String(position)}
            name={alias}
            msisdn={msisdn}
            isSelected={msisdn === selectedSubscriptionsMsisdn}
            biggerCard={biggerCard}
            onCardPress={() => handleCardPress(msisdn)}
          />
        ))}
        {isGiftable && navigateToGift && (
          <GiftCard text={t('modals.giftCard.description')} action={navigateToGift} />
        )}
      </ScrollView>
    </View>
  );
}

const SIDE = scale(30);

const styles = createStyles(({ text }) => ({
  title: { marginTop: scale(30), color: text.midGrey },
  row: { width: Metrics.screen.width, marginTop: scale(10), marginHorizontal: -SIDE },
  // Each card brings a little space of its own.
  cards: { paddingHorizontal: SIDE - 5 },
}));
