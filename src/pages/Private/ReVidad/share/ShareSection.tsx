/*
 * Shows the allowances of one plan in a carousel, under a title with an explanation and a warning
 * about the parts, and puts save and revert below the scrolling area. The plan's data and its
 * changes live in shareData: edits go from the carousel to its handlers, and the next render reads
 * the outcome from it. The state kept here is just whether the explanation is open. Selecting a
 * line puts the page into editing: scrolling stops, the end comes into view and the buttons
 * appear.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, ScrollView, View } from 'react-native';
import { ButtonStyleEnum, SharePlanTypeEnum, type SharePlanLogic } from 'tavro_library';
import { InfoIcon } from '../../../../assets';
import { PopUp } from '../../../../components/PopUp/PopUp';
import { ReVidadErrorPage } from '../../../../components/ReVidadErrorPage/ReVidadErrorPage';
import { capsuleShape } from '../../../../components/UI/Capsule/Capsule';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { ErrorWarning } from '../../../../components/UI/Controls/Input/ErrorWarning';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { SharePlanCarousel } from './SharePlanCarousel';
import { SharePlanShimmer } from './SharePlanShimmer';

interface ShareSectionProps {
  shareData: SharePlanLogic;
  isPlanLoading: boolean;
}

/** The shares of a plan's allowances, with what saves and undoes their changes. */
export function ShareSection({ shareData, isPlanLoading }: ShareSectionProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // Holds nothing while the skeleton or the error page is shown, hence the optional call in
  // showPill.
  const scroll = useRef<ScrollView>(null);
  const [isExplained, setIsExplained] = useState(false);
  const {
    planInfo,
    allowances,
    selectedSubscription,
    selectedUnit,
    hasChanges,
    hasInvalidAllowanceData,
    areSharesFitted,
    shouldBlockSingleSub,
    hasError,
    reload,
  } = shareData;
  // Both this and hasChanges bring up the buttons: a selected line shows save disabled until
  // something differs, and changes keep save and revert on screen after the line is let go.
  const isChanging = selectedSubscription !== '';
  // What is to be dragged stands at the end of the lines, and the page keeps still meanwhile.
  const showPill = () => {
    // The effect scrolls when a change starts, and onLayout does it again once the buttons have
    // made the view shorter. Content of 900 in a view of 600 ends at offset 300, but with 128
    // taken by the buttons the view is 472 and the end lies at 428. Without the second call the
    // last 128 would stay out of sight.
    if (isChanging) scroll.current?.scrollToEnd();
  };
  // Stands above the early returns because React needs the same hooks in the same order on each
  // render. It depends on isChanging alone, so new values during a drag don't set off a scroll.
  useEffect(showPill, [isChanging]);
  // Loading is checked before the error, so an error that is still set can't hide the skeleton
  // while the plan loads again.
  if (isPlanLoading) return <SharePlanShimmer isLoading />;
  if (hasError) return <ReVidadErrorPage reload={reload} />;

  // Any other share type, and a planInfo that isn't there, gets the reserved explanation.
  const isFirstCome = planInfo?.shareType === SharePlanTypeEnum.FIRST_COME;
  const explanation = isFirstCome
    ? {
        title: t('reVidadPage.sharePlan.firstCome.title'),
        text: t('reVidadPage.sharePlan.firstCome.description'),
      }
    : {
        title: t('reVidadPage.sharePlan.reserved.title'),
        text: t('reVidadPage.sharePlan.reserved.description'),
      };
  // Invalid parts win over the smaller-plan warning when both hold. The carousel works with page
  // numbers and the logic with ids: findIndex turns the selected id into a page, or -1 if no
  // allowance has it, and a page turn is translated back into an id. Revert calls the same reload
  // as the error page, so changes aren't undone one by one here.
  return (
    <>
      <ScrollView
        ref={scroll}
        showsVerticalScrollIndicator={false}
        scrollEnabled={!isChanging}
        // The buttons take some of its room.
        onLayout={showPill}
      >
        <View style={drawn.title}>
          <Typography type={TypographyType.H5} role="heading" align="left">
            {t('reVidadPage.sharePlan.title')}
          </Typography>
          <PopUp
            isVisible={isExplained}
            onClose={() => setIsExplained(false)}
            paddingBottom
            popUpData={{
              title: explanation.title,
              component: (
                <Typography type={TypographyType.P3} align="justify" style={drawn.explanation}>
                  {explanation.text}
                </Typography>
              ),
            }}
          >
            <Touchable
              label={explanation.title}
              aria-expanded={isExplained}
              onPress={() => setIsExplained(true)}
              style={drawn.info}
            >
              <Image source={InfoIcon} resizeMode="contain" style={drawn.infoPicture} />
            </Touchable>
          </PopUp>
        </View>
        {/* One line's part alone never adds up, which is nobody's fault. */}
        {(hasInvalidAllowanceData || areSharesFitted) && !shouldBlockSingleSub && (
          <View style={drawn.warning}>
            <ErrorWarning
              showIcon
              errorMessage={t(
                hasInvalidAllowanceData
                  ? 'reVidadPage.sharePlan.errors.invalidAllowances'
                  : 'reVidadPage.sharePlan.errors.smallerPlan',
              )}
            />
          </View>
        )}
        <View style={drawn.listHeader}>
          <View style={drawn.lineLabels}>
            <ListLabel>{t('reVidadPage.sharePlan.listHeader.user')}</ListLabel>
            <ListLabel>{t('reVidadPage.sharePlan.listHeader.shared')}</ListLabel>
          </View>
          <View style={drawn.pillLabel}>
            <ListLabel>{t('reVidadPage.sharePlan.listHeader.remaining')}</ListLabel>
          </View>
        </View>
        <SharePlanCarousel
          data={allowances}
          selectedTab={allowances.findIndex(({ id }) => id === shareData.selectedAllowanceId)}
          setSelectedTab={(page) => shareData.setSelectedAllowance(allowances[page]?.id ?? '')}
          selectedUnit={selectedUnit}
          selectedUser={selectedSubscription}
          handleUserSelection={shareData.setSelectedSubscription}
          handleChangingValues={shareData.handleAllowanceDataChange}
          handleUserShareSwitch={shareData.handleUserShareSwitch}
          shareType={planInfo?.shareType}
        />
      </ScrollView>
      {(isChanging || hasChanges) && (
        <View style={drawn.buttons}>
          <Button
            title={t('reVidadPage.sharePlan.buttons.save')}
            disabled={!hasChanges}
            onPress={shareData.submitChanges}
          />
          {hasChanges && (
            <Button
              title={t('reVidadPage.sharePlan.buttons.revert')}
              variant={ButtonStyleEnum.Link}
              onPress={reload}
            />
          )}
        </View>
      )}
    </>
  );
}

const ListLabel = ({ children }: { children: string }) => (
  <Typography type={TypographyType.L2} uppercase align="left" style={useStyles(styles).label}>
    {children}
  </Typography>
);

/**
 * pillLabel takes the capsule's width so that its heading gets a column as wide as a pill, and
 * lineLabels fills the rest. The 44 of info is left unscaled, as the least size of a touch target.
 */
const styles = createStyles(({ reVidad, text }) => ({
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: scale(20),
    paddingTop: scale(10),
  },
  info: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  infoPicture: { width: scale(18), height: scale(18), tintColor: text.black },
  explanation: { paddingHorizontal: scale(20) },
  warning: { paddingVertical: scale(8), paddingHorizontal: scale(20) },
  listHeader: {
    flexDirection: 'row',
    gap: scale(12),
    marginHorizontal: scale(20),
    paddingBottom: scale(4),
    borderBottomWidth: 1,
    borderColor: reVidad.plans.divider,
  },
  lineLabels: { flex: 1, flexDirection: 'row', justifyContent: 'space-between' },
  pillLabel: { alignItems: 'center', width: capsuleShape.width },
  // Room for both from the start: nothing may shift while something is dragged.
  buttons: { minHeight: scale(128) },
  label: { color: reVidad.shared.sharePlanPill.subtitle },
}));
