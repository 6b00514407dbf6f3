/*
 * Draws the page for someone who has yet to join the loyalty programme. Its data and flags arrive
 * as props and its two callbacks go back to the caller, so it holds no state and starts no request
 * itself. Content items are reshaped into slides, which the carousel draws one by one through a
 * component of this module. The pending notice and the disabled button hang on separate flags, and
 * the page still stands, button included, when the content is missing.
 */
import { Image, View } from 'react-native';
import { ButtonSize, type ContentPicture, type MirelJoinContent } from 'tavro_library';
import { MirelClassicIcon } from '../../../assets';
import { Carousel } from '../../../components/UI/Carousel/Carousel';
import { ImageParser } from '../../../components/UI/ImageParser/ImageParser';
import { Stepper } from '../../../components/UI/Stepper/Stepper';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import {
  Notification,
  NotificationStateTypes,
} from '../../../components/UI-V2/NotificationComponent/Notification';
import { TermsOfServiceText } from '../../../components/UI-V2/TermsOfServiceText/TermsOfServiceText';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { RefreshablePage } from './RefreshablePage';

interface MirelJoinProps {
  /** Nothing where it couldn't be had. */
  mirelCarouselData: MirelJoinContent | undefined;
  /** The request to join was accepted, and the account is yet to appear. */
  isMirelEnrollmentPending: boolean;
  /**
   * Independent of the pending flag: the notice can be open while the button still takes presses,
   * so a caller that wants to stop a second request has to set this one too.
   */
  isJoinButtonDisabled: boolean;
  onJoinMirelLoyalty: () => void;
  onRefreshData: () => void;
}

/** Says what the loyalty programme is good for, and lets the user join. */
export function MirelJoin({
  mirelCarouselData,
  isMirelEnrollmentPending,
  isJoinButtonDisabled,
  onJoinMirelLoyalty,
  onRefreshData,
}: MirelJoinProps) {
  const { t } = useTranslation();
  const { logo, notice, slides, footer, terms } = useStyles(styles);
  // Missing content and content without items both end up as an empty list. The carousel is then
  // left out, while the view around it stays and keeps its share of the height.
  const items = mirelCarouselData?.loyaltyItems ?? [];
  return (
    <RefreshablePage onRefresh={onRefreshData}>
      <Image source={MirelClassicIcon} resizeMode="contain" style={logo} />
      <Notification
        isOpen={isMirelEnrollmentPending}
        notificationState={NotificationStateTypes.SUCCESS}
        title={t('mirel.page.join.pending.title')}
        description={t('mirel.page.join.pending.description')}
        style={notice}
      />
      <View style={slides}>
        {items.length > 0 && (
          <Carousel
            label={t('accessibility.mirel.benefits')}
            data={items.map(({ description, image }) => ({ description, fileAsset: image }))}
            CarouselItem={MirelCarouselItem}
            Pagination={Stepper}
          />
        )}
      </View>
      <View style={footer}>
        <ButtonV2
          title={t('mirel.page.join.button')}
          size={ButtonSize.Large}
          disabled={isJoinButtonDisabled}
          onPress={onJoinMirelLoyalty}
        />
        <View style={terms}>
          <TermsOfServiceText i18nKey="mirel.page.join.termsAndConditions" />
        </View>
      </View>
    </RefreshablePage>
  );
}

/**
 * What the carousel hands to its item component. The mapping in the page renames `image` to
 * `fileAsset`, so a field added here has to be added to that mapping as well.
 */
interface JoinSlide {
  description: string | undefined;
  fileAsset: ContentPicture | undefined;
}

/**
 * Declared at module level so that it stays the same component from one render to the next; one
 * created inside the page would be a new type each time, and React would remount the slides. The
 * picture's frame is drawn even without a picture, and its fixed height keeps the text of such a
 * slide level with the others.
 */
function MirelCarouselItem({ item: { description, fileAsset } }: { item: JoinSlide }) {
  const { slide, picture, text } = useStyles(styles);
  return (
    <View style={slide}>
      <View style={picture}>
        {fileAsset && <ImageParser renditions={fileAsset.renditions} aspectRatio={1} />}
      </View>
      <TypographyV2
        type={TypographyTypeV2.H4}
        weight={TypographyWeight.Bold}
        numberOfLines={2}
        style={text}
      >
        {description}
      </TypographyV2>
    </View>
  );
}

/**
 * Both components above read this constant only while rendering, by which time the module has been
 * evaluated, so it may stand below them.
 */
const styles = createStyles(({ V2 }) => ({
  logo: {
    alignSelf: 'center',
    width: scale(136),
    height: scale(26),
    marginVertical: scale(16),
    tintColor: V2.text.primary,
  },
  notice: { marginHorizontal: scale(20) },
  slides: { flexGrow: 1, justifyContent: 'center', paddingVertical: scale(16) },
  slide: { alignSelf: 'center', alignItems: 'center', gap: scale(24), width: '90%' },
  picture: { width: '100%', height: scale(240) },
  // As high as two lines, so that the dots stand still while paging.
  text: { height: scale(48), textAlign: 'center' },
  footer: { gap: scale(8), paddingHorizontal: scale(20) },
  terms: { alignItems: 'center' },
}));
