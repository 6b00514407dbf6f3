/*
 * Shows a product's pictures in a pager, with dots, tags, badges and a gift label around them, in
 * a block of fixed height. The height of a picture is what remains of that block after the status
 * bar and whatever stands below, so it changes with the number of pictures and tags. The current
 * page is owned by the parent: a turn is reported to it, and the new index comes back as a prop.
 * Badges and the gift label float above and take no room.
 */
import { Image, View } from 'react-native';
import type { ContentPicture, ProductData } from 'tavro_library';
import { GiftSendIcon } from '../../../../assets';
import { ImageParser } from '../../../../components/UI/ImageParser/ImageParser';
import { Pager } from '../../../../components/UI/Pager/Pager';
import { Stepper } from '../../../../components/UI/Stepper/Stepper';
import { useInsets } from '../../../../components/UI-V2/InsetsContainer/useInsets';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { ProductBadgesList } from '../cards/ProductBadgesList';
import { AnimatedLabel } from '../controls/AnimatedLabel';
import { BACKDROP_HEIGHT, HEADER_HEIGHT } from './sheetHeight';
import { TagList, TAGS_HEIGHT } from './TagList';

interface BackdropContentProps {
  product: ProductData;
  /** Of what is chosen. */
  imgContentAssets: readonly ContentPicture[];
  /** The picture that is shown. */
  startIndex: number;
  /**
   * Has to lead to a new startIndex, since pager and dots are both drawn from that and no index is
   * kept here.
   */
  handleSelectedIndex: (index: number) => void;
  /** Only for what can be given. */
  navigateToGift?: (() => void) | undefined;
}

/** The pictures of a product, as large as the sheet below them allows. */
export function BackdropContent({
  product: { badges, content, tags },
  imgContentAssets,
  startIndex,
  handleSelectedIndex,
  navigateToGift,
}: BackdropContentProps) {
  const { t } = useTranslation();
  const { top } = useInsets();
  const drawn = useStyles(styles);
  const { length } = imgContentAssets;
  // Another variant may have fewer of them.
  const shownIndex = Math.min(startIndex, length - 1);
  // Dots count from two pictures on, tags from one. Three pictures with tags reserve scale(16)
  // twice plus the height of the tags; a single picture without tags reserves scale(16) once, for
  // the overlap alone. These conditions must match those under which the dots and tags are drawn.
  const roomBelow =
    OVERLAPPED + (length > 1 ? DOTS_HEIGHT : 0) + (tags.length > 0 ? TAGS_HEIGHT : 0);
  // The top inset is subtracted because the block's fixed height includes its top padding.
  const pictureHeight = BACKDROP_HEIGHT - top - roomBelow;
  return (
    <View style={[drawn.backdrop, { paddingTop: top }]}>
      <Pager
        page={shownIndex}
        onTurn={handleSelectedIndex}
        label={t('accessibility.pictures', { name: content?.title })}
      >
        {imgContentAssets.map(({ renditions }, position) => (
          <View
            key={position}
            role="img"
            aria-label={content?.title}
            style={[drawn.picture, { height: pictureHeight }]}
          >
            <ImageParser renditions={renditions} aspectRatio={1} />
          </View>
        ))}
      </Pager>
      {length > 1 && (
        <View style={drawn.dots}>
          <Stepper
            templateStepper="plansStepper"
            length={length}
            activeDotIndex={shownIndex}
            hasNoPadding
          />
        </View>
      )}
      <TagList tags={tags} />
      <View style={[drawn.badges, { top: top + HEADER_HEIGHT }]}>
        <ProductBadgesList data={badges} />
      </View>
      {navigateToGift && (
        <View style={[drawn.gift, { top: top + scale(8) }]}>
          <AnimatedLabel
            inverted
            text={t('productDetailPage.gift.sendGift')}
            icon={<Image source={GiftSendIcon} resizeMode="contain" style={drawn.giftIcon} />}
            width={55}
            action={navigateToGift}
          />
        </View>
      )}
    </View>
  );
}

/** The sheet's round corners lie on it. */
const OVERLAPPED = scale(16);
/**
 * Used both in the sum above and as the height of the dots' view; the two must stay equal, or the
 * pictures would no longer fill the block exactly.
 */
const DOTS_HEIGHT = scale(16);

/**
 * The padding of a picture lies inside its computed height. The badges let touches through, so a
 * swipe that begins on one still turns the pictures.
 */
const styles = createStyles(({ background, icons }) => ({
  backdrop: { height: BACKDROP_HEIGHT, backgroundColor: background },
  picture: {
    justifyContent: 'center',
    paddingVertical: scale(12),
    paddingHorizontal: scale(40),
  },
  dots: { height: DOTS_HEIGHT },
  badges: { position: 'absolute', start: 0, pointerEvents: 'none' },
  gift: { position: 'absolute', end: scale(16) },
  giftIcon: { width: scale(26), height: scale(26), tintColor: icons.primary },
}));
