/*
 * Pages through the allowances of a plan, each with its lines on one side and a pill on the other.
 * The parent owns the shown page, the selected line and the figures, and this code passes its
 * handlers down. The selected line decides most of what happens: an empty number lets the pages
 * turn and shows a pill to pick from, while any other locks the pager and puts an editor in the
 * pill's place. The way of sharing then chooses between the two kinds of pill.
 */
import { Image, StyleSheet, View } from 'react-native';
import {
  AllowanceDataEnum,
  SharePlanTypeEnum,
  type SharedAllowance,
  type SharePlanLogic,
  type SharePlanUnitTypeEnum,
} from 'tavro_library';
import { VoiceIcon, WifiIcon } from '../../../../assets';
import { Pager } from '../../../../components/UI/Pager/Pager';
import { Stepper } from '../../../../components/UI/Stepper/Stepper';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { scale, useTheme } from '../../../../theme';
import { EditablePill } from './EditablePill';
import { ReservedEditablePill } from './ReservedEditablePill';
import { ReservedInfoPill } from './ReservedInfoPill';
import { resolveUserIsActive } from './reservedPill';
import { SharePlanPill } from './SharePlanPill';
import { UserSharedUsage, type LineOperation } from './UserSharedUsage';

interface SharesProps {
  selectedUnit: SharePlanUnitTypeEnum;
  /** The number of the line that is being changed, or empty. */
  selectedUser: string;
  handleUserSelection: LineOperation;
  /**
   * Typed after the plan's own logic, since the two editors report differently: one a single
   * limit, the other a list of parts, each along with the type of the allowance.
   */
  handleChangingValues: SharePlanLogic['handleAllowanceDataChange'];
  handleUserShareSwitch: LineOperation;
  shareType: SharePlanTypeEnum | undefined;
}

interface SharePlanCarouselProps extends SharesProps {
  data: readonly SharedAllowance[];
  /** The place of the allowance that is shown. */
  selectedTab: number;
  setSelectedTab: (page: number) => void;
}

/** The allowances of a plan, page by page. */
export function SharePlanCarousel({
  data,
  selectedTab,
  setSelectedTab,
  ...shares
}: SharePlanCarouselProps) {
  const { t } = useTranslation();
  const { stepperIconActive, stepperIconInactive } = useTheme().theme.reVidad.shared;
  // The pager is locked while a line is selected, so a sideways drag on the pill can't turn the
  // page away from what is being changed. Pages out of sight become empty views instead of being
  // left out, which keeps the index of each page the same. The label and the steps are only needed
  // for more than one allowance.
  return (
    <View>
      <Pager
        label={data.length > 1 ? t('accessibility.share.allowances') : undefined}
        isLocked={shares.selectedUser !== ''}
        page={selectedTab}
        onTurn={setSelectedTab}
      >
        {data.map((item, index) =>
          // Out of sight nothing has to be drawn while something is changed, nor to take room.
          shares.selectedUser && index !== selectedTab ? (
            <View key={item.id} />
          ) : (
            <SharePlanCarouselItem key={item.id} item={item} {...shares} />
          ),
        )}
      </Pager>
      {data.length > 1 && (
        <View style={styles.steps}>
          <View aria-hidden style={styles.pictures}>
            {data.map(({ id, type }, index) => (
              <Image
                key={id}
                source={type === AllowanceDataEnum.VOICE ? VoiceIcon : WifiIcon}
                resizeMode="contain"
                style={[
                  styles.picture,
                  { tintColor: index === selectedTab ? stepperIconActive : stepperIconInactive },
                ]}
              />
            ))}
          </View>
          <Stepper
            templateStepper="sharedPlansStepper"
            length={data.length}
            activeDotIndex={selectedTab}
          />
        </View>
      )}
    </View>
  );
}

/** So many lines fit beside a pill. */
const LINES_IN_SIGHT = 7;

/** Each line's share of an allowance, beside a pill that pictures and changes them. */
export function SharePlanCarouselItem({
  item,
  ...shares
}: SharesProps & { item: SharedAllowance }) {
  const { t } = useTranslation();
  const { title, subtitle } = useTheme().theme.reVidad.shared.sharePlanPill;
  const { selectedUnit, selectedUser, handleUserSelection, handleUserShareSwitch, shareType } =
    shares;
  // Only this way of sharing has parts that depend on each other, so it asks resolveUserIsActive
  // about a line instead of just comparing numbers.
  const isReserved = shareType === SharePlanTypeEnum.ALLOCATED;
  // Whose parts are being changed has to be seen meanwhile.
  const hidesOthers = selectedUser !== '' && item.subscriptions.length > LINES_IN_SIGHT;
  return (
    <View style={styles.page}>
      <View style={styles.lines}>
        {item.subscriptions.map((line, index) => {
          // When the allowance isn't divided, all lines are active while none is selected, and
          // afterwards only the selected one.
          const isActive = isReserved
            ? resolveUserIsActive(item, line, selectedUser)
            : !selectedUser || line.data.msisdn === selectedUser;
          // With eight lines the inactive ones disappear during a change; with seven they all
          // stay. The index passed on is still the place in the full list, whatever is hidden.
          if (hidesOthers && !isActive) return null;
          return (
            <UserSharedUsage
              key={line.data.id}
              {...{ selectedUnit, handleUserSelection, handleUserShareSwitch, shareType }}
              index={index}
              subscriptionData={line}
              planMaxValue={item.maxAmount}
              isActive={isActive}
            />
          );
        })}
      </View>
      <View style={styles.pill}>
        <Typography type={TypographyType.H3Money} color={title}>
          {item.availableAmount}
        </Typography>
        <Typography type={TypographyType.L2} uppercase color={subtitle} style={styles.whole}>
          {`${t('common.of')} ${item.maxAmount}${item.unit}`}
        </Typography>
        <SharedPill allowance={item} {...shares} />
      </View>
    </View>
  );
}

/**
 * Chooses one of four pills by two questions: whether a line is selected, and whether the lines
 * draw from the whole or have parts of their own.
 */
function SharedPill({
  allowance,
  selectedUser,
  handleUserSelection,
  handleChangingValues,
  shareType,
}: SharesProps & { allowance: SharedAllowance }) {
  const isFirstCome = shareType === SharePlanTypeEnum.FIRST_COME;
  // Pill and editor are different components, so clearing the selection unmounts the editor along
  // with the heights it keeps. The next change then starts from the allowance as it is at that
  // time.
  if (!selectedUser) {
    const Pill = isFirstCome ? SharePlanPill : ReservedInfoPill;
    return <Pill allowanceData={allowance} handleUserSelection={handleUserSelection} />;
  }
  // Both editors take the same props, so either can be drawn by the same lines.
  const Editor = isFirstCome ? EditablePill : ReservedEditablePill;
  return (
    <Editor
      allowanceData={allowance}
      selectedUser={selectedUser}
      handleChangingValues={handleChangingValues}
    />
  );
}

/**
 * The lines take the width that the pill leaves, and the pill stands at the lower end of its
 * column when the lines are taller.
 */
const styles = StyleSheet.create({
  page: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: scale(12),
    paddingVertical: scale(12),
    paddingHorizontal: scale(20),
  },
  lines: { flex: 1, gap: scale(18) },
  pill: { alignItems: 'center', justifyContent: 'flex-end' },
  whole: { marginBottom: scale(16) },
  steps: { alignItems: 'center', marginTop: scale(10) },
  pictures: { flexDirection: 'row', gap: scale(16) },
  picture: { width: scale(22), height: scale(22) },
});
