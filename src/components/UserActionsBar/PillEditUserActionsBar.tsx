/*
 * Redraws a plan's row of actions on a screen that carries one of them out. The action matching
 * activeButtonId becomes a cancel button with a cross, and the others are faint pictures that take
 * no presses. Cancelling goes back at once when nothing has changed, and otherwise opens an
 * overlay that asks first. The row shares its layout, its limit and its pictures with
 * UserActionsBar, so the two look alike.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { ActionButtonIdEnum, ButtonStyleEnum, type PlanActionButton } from 'tavro_library';
import { useTranslation } from '../../texts';
import { circle, createStyles, useStyles, useTheme } from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { FeedbackOverlay } from '../UI/FeedbackOverlay/FeedbackOverlay';
import { Icon } from '../UI/Icon/Icon';
import { ActionFace, actionsLayout } from './ActionFace';
import { numberOfActions } from './actionLists';
import { renderButtonByType } from './renderButtonByType';

interface PillEditUserActionsBarProps {
  /** Those that the plan's own bar has shown. */
  actionButtons?: readonly PlanActionButton[] | undefined;
  /** Something would be lost by leaving. */
  hasChanges: boolean;
  /** The action that the screen carries out. */
  activeButtonId: ActionButtonIdEnum;
}

/** A plan's actions while one of them is carried out: only the way out of it can be pressed. */
export function PillEditUserActionsBar({
  actionButtons = [],
  hasChanges,
  activeButtonId,
}: PillEditUserActionsBarProps) {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const { theme } = useTheme();
  const drawn = useStyles(styles);
  // True only while the overlay asks whether to leave. Both its cancel button and closing it lead
  // to stay, which keeps the screen and its changes.
  const [isAsking, setIsAsking] = useState(false);
  const stay = () => setIsAsking(false);

  return (
    <View style={actionsLayout.row}>
      {actionButtons.slice(0, numberOfActions).map((action) => {
        // Not to be confused with action.isActive, which comes with the plan's data and below
        // tells whether the renewal is on.
        const isActive = action.id === activeButtonId;
        // Only sharing shows the word for cancel under its cross. Another active action, such as
        // UpgradeDowngrade, keeps its own visible label, though its button is still announced as
        // cancel.
        const label =
          isActive && action.id === ActionButtonIdEnum.SharePlan
            ? t('modals.buttons.cancel')
            : action.label;
        // The inactive actions are plain views hidden from screen readers, not disabled buttons,
        // so the cancel button is the only one of the row's actions that is announced. They are
        // drawn with isPending false, so an order under way is not marked here.
        return isActive ? (
          <Touchable
            key={action.id}
            label={t('modals.buttons.cancel')}
            onPress={() => (hasChanges ? setIsAsking(true) : goBack())}
            style={actionsLayout.action}
          >
            <ActionFace label={label}>
              <View style={drawn.cancel}>
                <Icon
                  name="Cross"
                  size={20}
                  tintColor={theme.reVidad.shared.actionsBarCancelButton}
                />
              </View>
            </ActionFace>
          </Touchable>
        ) : (
          <View key={action.id} aria-hidden style={[actionsLayout.action, drawn.veiled]}>
            <ActionFace label={label}>
              {renderButtonByType(action, { isAutoRenewOn: action.isActive, isPending: false })}
            </ActionFace>
          </View>
        );
      })}
      {actionButtons.length > numberOfActions && (
        <View aria-hidden style={[actionsLayout.more, drawn.veiled]}>
          <Icon name="MoreVertical" size={20} tintColor={theme.userActionsBar.iconMore} />
        </View>
      )}
      <FeedbackOverlay
        isVisible={isAsking}
        darkerBackdrop
        alignRow
        message={t('reVidadPage.sharePlan.confirmationText')}
        buttons={[
          { label: t('modals.buttons.cancel'), action: stay, variant: ButtonStyleEnum.Tertiary },
          { label: t('modals.buttons.confirm'), action: goBack },
        ]}
        onClose={stay}
      />
    </View>
  );
}

/**
 * The veiled style needs both parts: the opacity only fades an action, and pointerEvents keeps
 * touches from reaching it.
 */
const styles = createStyles(({ reVidad: { shared } }) => ({
  // As good as covered by the page's own ground.
  veiled: { opacity: 0.1, pointerEvents: 'none' },
  cancel: {
    ...circle(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: shared.actionsBarCancelButton,
  },
}));
