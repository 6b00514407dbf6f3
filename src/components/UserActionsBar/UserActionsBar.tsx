/*
 * Draws a plan's actions as a row, puts those without room into a pop-up list, and carries out the
 * one that is pressed. An action from the row goes straight to run, while one from the list waits
 * until the pop-up has closed. From there run either calls an operation, such as opening another
 * screen, or sets the action for PlanActionQuestion, which asks before anything is ordered. A
 * renewal switched there is remembered here and overrides the plan's data until the parent passes
 * a new array of actions.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  ActionButtonIdEnum,
  TypePillEnum,
  type PlanActionButton,
  type PlanPillsEntry,
  type ProductInfoActionsData,
} from 'tavro_library';
import { navigate, ReVidadStackScreensEnum } from '../../navigation';
import { useTranslation } from '../../texts';
import { scale, useTheme } from '../../theme';
import { PopUp } from '../PopUp/PopUp';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { Icon } from '../UI/Icon/Icon';
import { ActionFace, actionsLayout } from './ActionFace';
import {
  checkActionsLength,
  leaveOutUnknownActions,
  mapMoreActions,
  numberOfActions,
} from './actionLists';
import { MoreOptionsElements } from './MoreOptionsElements';
import { PlanActionQuestion } from './PlanActionQuestion';
import { renderButtonByType } from './renderButtonByType';

interface UserActionsBarProps {
  actionButtons?: readonly PlanActionButton[];
  /** The plan or add-on that the actions concern. */
  productInfo: ProductInfoActionsData;
  pillsData?: readonly PlanPillsEntry[] | undefined;
  /** Offers the details beside the other actions. */
  hasDetailsAction?: boolean;
  /** Without it the details are offered, but can't be opened yet. */
  handleDetailsModal?: (() => void) | undefined;
  /** Loads the plans again. */
  handleReload?: () => void;
}

/** A renewal that was switched here, while the plans still show it as it was. */
interface RenewalChange {
  /**
   * What the switch was changed to, not what it showed before: a renewal that was on is stored as
   * false.
   */
  isOn: boolean;
  /** The actions as they were then. */
  shown: readonly PlanActionButton[] | undefined;
}

/** What the customer can do with a plan or an add-on. */
export function UserActionsBar({
  actionButtons,
  productInfo,
  pillsData,
  hasDetailsAction = false,
  handleDetailsModal,
  handleReload,
}: UserActionsBarProps) {
  const { t } = useTranslation();
  const { userActionsBar } = useTheme().theme;
  const [isMoreOpen, setIsMoreOpen] = useState(false);
  // The action picked in the list, held only until the list has closed.
  const [chosen, setChosen] = useState<PlanActionButton>();
  // Stays set after the question closes, so that PlanActionQuestion remains mounted and isAsking
  // alone opens and closes it. Clearing it on close would unmount the pop-up while its request may
  // still be running.
  const [asked, setAsked] = useState<PlanActionButton>();
  const [isAsking, setIsAsking] = useState(false);
  const [renewal, setRenewal] = useState<RenewalChange>();

  const details: PlanActionButton = {
    id: ActionButtonIdEnum.Details,
    label: t('reVidadPage.planAction.details'),
    isActive: false,
  };
  const known = leaveOutUnknownActions(actionButtons);
  const buttons = hasDetailsAction ? checkActionsLength(known, numberOfActions, details) : known;
  // Works on the same buttons as the row and with the same limit, so both must be changed
  // together.
  const more = mapMoreActions(buttons, numberOfActions, details, hasDetailsAction);

  // Compares the arrays by identity, not by content. The parent therefore has to keep the same
  // array between renders, or the change is forgotten at once. With array A in view the switch
  // stays pending, and as soon as array B arrives the mark of this change is gone.
  const isRenewalChanging = renewal !== undefined && renewal.shown === actionButtons;
  // An action is pending when the plan's data says so, or when it is the renewal that was just
  // switched here.
  const isPending = ({ id, isPending: isOrdered = false }: PlanActionButton) =>
    isOrdered || (id === ActionButtonIdEnum.AutoRenew && isRenewalChanging);
  /** For the renewal, whether it is on. */
  const isOn = (action: PlanActionButton) =>
    renewal && isPending(action) ? renewal.isOn : action.isActive;

  const { id: planId, instanceId } = productInfo;
  // Actions listed here run without a question, and the others go to PlanActionQuestion. The key
  // for the details is present even when its handler is undefined, which matters to the check in
  // run.
  const operations: Partial<Record<ActionButtonIdEnum, (() => void) | undefined>> = {
    [ActionButtonIdEnum.Details]: handleDetailsModal,
    [ActionButtonIdEnum.SharePlan]: () =>
      navigate(ReVidadStackScreensEnum.SHARED, {
        planInstanceId: instanceId,
        planId,
        actions: buttons,
        productOffersArray: [{ productOfferId: planId, instanceId }],
      }),
    // Of the pills only the available entry goes along, and it is undefined when there is none.
    [ActionButtonIdEnum.UpgradeDowngrade]: () =>
      navigate(ReVidadStackScreensEnum.UPGRADE_DOWNGRADE, {
        productData: productInfo,
        pillsData: pillsData?.find(({ type }) => type === TypePillEnum.available),
        actions: buttons,
      }),
  };
  // Tests for the key rather than the value, so the details without a handler do nothing instead
  // of opening a question.
  const run = (action: PlanActionButton) => {
    if (action.id in operations) return operations[action.id]?.();
    setAsked(action);
    setIsAsking(true);
  };
  // Shared by the row and the list, so an action is disabled by the same rules in both places.
  const isOff = (action: PlanActionButton) =>
    action.isDisabled === true ||
    isPending(action) ||
    (action.id === ActionButtonIdEnum.Details && !handleDetailsModal);

  // Only notes the choice and starts closing the list. The action itself runs from
  // onCloseComplete.
  const choose = (action: PlanActionButton) => {
    setChosen(action);
    setIsMoreOpen(false);
  };
  // What an action opens must not meet the list while that still closes.
  const runChosen = () => {
    // Clears the choice so that the next closing doesn't repeat it. The constant chosen still
    // holds the action of this render, so the line below can run it. When the list is closed
    // without a choice, it is undefined and nothing happens.
    setChosen(undefined);
    if (chosen) run(chosen);
  };

  return (
    <View>
      <View style={actionsLayout.row}>
        {buttons?.slice(0, numberOfActions).map((action) => {
          // Only the renewal has an on and off state to announce, and the other actions keep the
          // role that Touchable gives them.
          const isSwitch = action.id === ActionButtonIdEnum.AutoRenew;
          return (
            <Touchable
              key={action.id}
              label={action.label}
              {...(isSwitch && { role: 'switch', 'aria-checked': isOn(action) })}
              disabled={isOff(action)}
              onPress={() => run(action)}
              // What is under way has a mark of its own, which is to be seen.
              style={[actionsLayout.action, isOff(action) && !isPending(action) && styles.off]}
            >
              <ActionFace label={action.label}>
                {renderButtonByType(action, {
                  isAutoRenewOn: isOn(action),
                  isPending: isPending(action),
                })}
              </ActionFace>
            </Touchable>
          );
        })}
        {more.length > 0 && (
          <PopUp
            isVisible={isMoreOpen}
            onClose={() => setIsMoreOpen(false)}
            onCloseComplete={runChosen}
            verticalOffset={scale(10)}
            popUpData={{
              title: t('reVidadPage.planAction.options'),
              component: <MoreOptionsElements actions={more} isOff={isOff} onChoose={choose} />,
            }}
          >
            <Touchable
              label={t('reVidadPage.planAction.options')}
              aria-expanded={isMoreOpen}
              onPress={() => setIsMoreOpen(!isMoreOpen)}
              style={actionsLayout.more}
            >
              <Icon
                name="MoreVertical"
                size={20}
                tintColor={isMoreOpen ? userActionsBar.iconMoreActive : userActionsBar.iconMore}
              />
            </Touchable>
          </PopUp>
        )}
      </View>
      {asked && (
        <PlanActionQuestion
          action={asked}
          isOpen={isAsking}
          onClose={() => setIsAsking(false)}
          productInfo={productInfo}
          isAutoRenewOn={isOn(asked)}
          onAutoRenewChange={() => setRenewal({ isOn: !isOn(asked), shown: actionButtons })}
          handleReload={handleReload}
        />
      )}
    </View>
  );
}

/**
 * The same opacity as for a disabled line in MoreOptionsElements, so an action looks equally faint
 * in both places.
 */
const styles = StyleSheet.create({ off: { opacity: 0.4 } });
