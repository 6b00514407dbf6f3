/*
 * Shows one partner from the screen's parameters: a picture, the name, tabs for the kinds of
 * information and the text of the chosen tab. The hook holds the partner and the selection; a
 * tab's press sets the selection there, and both the text and the button below follow from it. The
 * button leads out of the app and appears only on the earning tab.
 */
import { View } from 'react-native';
import { ButtonSize, PartnerInformationTypeEnum, useMirelPartnerDetailsLogic } from 'tavro_library';
import { ButtonV2 } from '../../../../components/UI-V2/Button/Button';
import { PageV2ContentContainer } from '../../../../components/UI-V2/PageV2ContentContainer/PageV2ContentContainer';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../../components/UI-V2/Typography/Typography';
import { ImageParser } from '../../../../components/UI/ImageParser/ImageParser';
import { useScreenParams } from '../../../../navigation';
import { openOutside } from '../../../../platform/outside';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { MirelPage } from '../MirelPage';
import { PartnerTabs } from './PartnerTabs';

/** A partner of the loyalty programme, and how to earn and redeem points there. */
export function MirelPartnerDetails() {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // The parameters are those the partner list passes when it navigates here, so the two have to
  // change together.
  const details = useMirelPartnerDetailsLogic(useScreenParams<'PartnerDetails'>());
  const { mappedPartnerData: partner, informationTypeList, selectedInformationType } = details;
  const title = t('mirel.page.partners.detail.title');
  // Until there is a partner, the page has just its title and the way back. No hook may be called
  // below this return, as React needs the same hooks in each render.
  if (!partner) return <MirelPage title={title} />;

  const { thumbnailImage, logoImage, earnButtonLabel, earnUrl } = partner;
  // An empty list of renditions has length 0 and falls back to the logo, just as a missing
  // thumbnail does. Checking the thumbnail object alone would leave the frame empty in that case.
  const picture = thumbnailImage?.renditions?.length ? thumbnailImage : logoImage;
  // The button needs this as well as a label and an address; if one of the three is lacking, the
  // ternary gives null, so that no empty string ends up among the children of a view.
  const isEarning = selectedInformationType === PartnerInformationTypeEnum.EARN;
  return (
    <MirelPage title={title}>
      <View style={drawn.stage}>
        <View style={drawn.frame}>
          <ImageParser renditions={picture?.renditions} aspectRatio={16 / 9} />
        </View>
      </View>
      <PageV2ContentContainer>
        <View style={drawn.texts}>
          <TypographyV2
            type={TypographyTypeV2.H3}
            weight={TypographyWeight.Bold}
            role="heading"
            aria-level={1}
          >
            {partner.partnerName}
          </TypographyV2>
          <PartnerTabs
            tabs={informationTypeList}
            selectedId={selectedInformationType}
            onSelect={details.setSelectedInformationType}
          />
          <TypographyV2 type={TypographyTypeV2.BodyS}>
            {informationTypeList.find(({ id }) => id === selectedInformationType)?.description}
          </TypographyV2>
        </View>
        {isEarning && earnButtonLabel && earnUrl ? (
          <ButtonV2
            title={earnButtonLabel}
            size={ButtonSize.Large}
            onPress={() => void openOutside(earnUrl)}
          />
        ) : null}
      </PageV2ContentContainer>
    </MirelPage>
  );
}

/**
 * The frame clips its picture, as the rounded corners would otherwise not show on it. The stage
 * has a fixed height, so the texts below don't move when the picture arrives.
 */
const styles = createStyles(({ V2 }) => ({
  stage: {
    alignItems: 'center',
    justifyContent: 'center',
    height: scale(200),
    backgroundColor: V2.background.container.primary,
  },
  frame: {
    width: scale(240),
    height: scale(150),
    borderRadius: scale(16),
    overflow: 'hidden',
  },
  texts: { gap: scale(16), paddingTop: scale(24) },
}));
