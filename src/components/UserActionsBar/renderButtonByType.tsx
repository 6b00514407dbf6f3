/*
 * Draws the control inside an action's button: a switch for auto-renew, a round icon for the
 * others. renderButtonByType lets getType choose by the id and passes isPending to whichever is
 * drawn, so both can show that their action is under way.
 */
import { ActivityIndicator, View } from 'react-native';
import { ActionButtonIdEnum, ActionComponentTypesEnum, type PlanActionButton } from 'tavro_library';
import { circle, createStyles, useStyles, useTheme } from '../../theme';
import { BusySwitch } from '../UI/Controls/Switch/BusySwitch';
import { SwitchVariantsEnum } from '../UI/Controls/Switch/Switch';
import { Icon } from '../UI/Icon/Icon';

const getType = (id: ActionButtonIdEnum) =>
  id === ActionButtonIdEnum.AutoRenew
    ? ActionComponentTypesEnum.Switch
    : ActionComponentTypesEnum.ActionButton;

/** The control of an action in the row. It only shows: the press belongs to the button around it. */
export const renderButtonByType = (
  { id }: PlanActionButton,
  { isAutoRenewOn, isPending }: { isAutoRenewOn: boolean; isPending: boolean },
) =>
  getType(id) === ActionComponentTypesEnum.Switch ? (
    <BusySwitch
      disabled
      variant={SwitchVariantsEnum.SECONDARY}
      value={isAutoRenewOn}
      isBusy={isPending}
    />
  ) : (
    <ActionButton id={id} isBusy={isPending} />
  );

/**
 * The id doubles as the name of the icon, so a new action needs an icon of the same name. While
 * busy, the spinner takes the icon's place inside the same circle and in the same colour.
 */
function ActionButton({ id, isBusy }: { id: ActionButtonIdEnum; isBusy: boolean }) {
  const { actionButton } = useTheme().theme;
  return (
    <View style={useStyles(styles).circle}>
      {isBusy ? (
        <ActivityIndicator size="small" color={actionButton.icon.active} />
      ) : (
        <Icon name={id} size={20} tintColor={actionButton.icon.active} />
      )}
    </View>
  );
}

const styles = createStyles(({ actionButton }) => ({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    ...circle(36),
    backgroundColor: actionButton.background.active,
  },
}));
