/*
 * Composes the member's page: a greeting for newcomers, the points summary, shortcuts to spending
 * points and to partners, and a carousel of offers. One feature toggle governs the shortcuts, the
 * carousel and whether the history opens. The data comes in through props and may be missing, in
 * which case the page still draws with zero points or without offers. Pulling to refresh is left
 * to `RefreshablePage`, which receives the caller's `onRefreshData`.
 */
import { useState } from 'react';
import { View, type ImageSourcePropType } from 'react-native';
import {
  type MirelAccountDetails,
  type MirelJoinContent,
  useFeatureTogglesContext,
} from 'tavro_library';
import { PartnerShortcutIcon, ShoppingCartAdd } from '../../../../assets';
import { Shortcut } from '../../../../components/Shortcut/Shortcut';
import { Carousel } from '../../../../components/UI/Carousel/Carousel';
import { Stepper } from '../../../../components/UI/Stepper/Stepper';
import {
  Notification,
  NotificationStateTypes,
} from '../../../../components/UI-V2/NotificationComponent/Notification';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../../components/UI-V2/Typography/Typography';
import { MirelStackScreensEnum, navigate, openShopCategory } from '../../../../navigation';
import { useTranslation } from '../../../../texts';
import { ColorsV2, createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { RefreshablePage } from '../RefreshablePage';
import { MirelBannerCarouselItem } from './MirelBannerCarouselItem';
import { MirelSummary } from './MirelSummary';

/** The shop's category of all that is paid with points. */
const POINTS_CATEGORY = '19dacb5f-6912-489d-9e73-b4615c255654';

interface MirelDetailsProps {
  /** The user has just become a member. */
  isMirelNewComer: boolean;
  /**
   * Nothing where no account data is at hand; the summary then shows '0'.
   */
  mirelPointsData: MirelAccountDetails | undefined;
  /** Nothing where it couldn't be had. */
  mirelCarouselData: MirelJoinContent | undefined;
  onRefreshData: () => void;
}

/** A member's points, and what they are good for. */
export function MirelDetails({
  isMirelNewComer,
  mirelPointsData,
  mirelCarouselData,
  onRefreshData,
}: MirelDetailsProps) {
  const { t } = useTranslation();
  const { isPelmar1855LoyaltyIt2Enabled } = useFeatureTogglesContext();
  // The prop is only the starting value. Once the greeting is closed it stays closed for as long
  // as the page is mounted, even if a refresh passes `true` again. In the same way, a prop that
  // turns true later doesn't open it.
  const [isWelcomed, setIsWelcomed] = useState(isMirelNewComer);
  const { page, heading } = useStyles(styles);
  // Missing content and an empty list are treated alike, so the length check below suffices to
  // leave out the carousel.
  const banners = mirelCarouselData?.bannerCarouselItems ?? [];

  // The summary draws its history button whatever the toggle says, so the check sits in the
  // handler: with the toggle off a press does nothing.
  const openMirelHistory = () => {
    if (isPelmar1855LoyaltyIt2Enabled) navigate(MirelStackScreensEnum.HISTORY);
  };

  // `||` turns an empty balance into '0' as well, which `??` would let through. The carousel
  // stands outside the padded view because its banners set their own width from the screen. Banner
  // labels count from 1, so the item at index 1 is announced as number 2.
  return (
    <RefreshablePage onRefresh={onRefreshData}>
      <View style={page}>
        <Notification
          isOpen={isWelcomed}
          notificationState={NotificationStateTypes.SUCCESS}
          title={t('mirel.page.details.newcomer.title')}
          description={t('mirel.page.details.newcomer.description')}
          onClose={() => setIsWelcomed(false)}
        />
        <MirelSummary
          totalPoints={mirelPointsData?.balanceRewardPoints || '0'}
          onViewHistory={openMirelHistory}
        />
        {isPelmar1855LoyaltyIt2Enabled && (
          <>
            <TypographyV2
              type={TypographyTypeV2.H5}
              weight={TypographyWeight.Bold}
              role="heading"
              style={heading}
            >
              {t('mirel.page.details.moreSection.title')}
            </TypographyV2>
            <MirelShortcut
              source={ShoppingCartAdd}
              title={t('mirel.page.payWithPoints.title')}
              description={t('mirel.page.payWithPoints.shortcut.description')}
              onPress={() => openShopCategory(POINTS_CATEGORY)}
            />
            <MirelShortcut
              source={PartnerShortcutIcon}
              title={t('mirel.page.partners.title')}
              description={t('mirel.page.partners.shortcut.description')}
              onPress={() => navigate(MirelStackScreensEnum.PARTNERS)}
            />
          </>
        )}
      </View>
      {isPelmar1855LoyaltyIt2Enabled && banners.length > 0 && (
        <Carousel
          label={t('accessibility.mirel.offers')}
          data={banners.map(({ url, image }, index) => ({
            url,
            fileAsset: image,
            label: t('mirel.page.details.banner.label', { number: index + 1 }),
          }))}
          CarouselItem={MirelBannerCarouselItem}
          Pagination={Stepper}
        />
      )}
    </RefreshablePage>
  );
}

/**
 * What differs between the shortcuts; their colours are fixed below so that they look alike.
 */
interface MirelShortcutProps {
  source: ImageSourcePropType;
  title: string;
  description: string;
  onPress: () => void;
}

/**
 * The border follows the theme, whereas the white icon on orange is the same in every theme. The
 * colours come after the spread, so a shortcut can't override them.
 */
const MirelShortcut = (shortcut: MirelShortcutProps) => (
  <Shortcut
    {...shortcut}
    borderColor={useTheme().theme.V2.border.secondary}
    backgroundColor={ColorsV2.orange[500]}
    tintColor={ColorsV2.white}
  />
);

/**
 * The gap already separates the children, so the heading's margin comes on top of it: with a scale
 * of 1 that makes 16 + 8 = 24 above the heading.
 */
const styles = createStyles(({ V2 }) => ({
  page: { gap: scale(16), paddingHorizontal: scale(20), paddingVertical: scale(16) },
  heading: { marginTop: scale(8), color: V2.text.primary },
}));
