import { Image, type ImageSourcePropType } from 'react-native';
import {
  type ServiceManagementActionEnum,
  ServiceManagementActionIconsEnum,
  type ServiceManagementMainAction,
} from 'tavro_library';
import { FlagIcon, ForbiddenIcon } from '../../../../assets';
import { Switch } from '../../../../components/UI/Controls/Switch/Switch';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { createStyles, scale, useStyles } from '../../../../theme';
import { ItemTexts } from './ItemTexts';

const actionIconMapper: Record<ServiceManagementActionIconsEnum, ImageSourcePropType> = {
  [ServiceManagementActionIconsEnum.FORBIDDEN]: ForbiddenIcon,
  [ServiceManagementActionIconsEnum.FLAG]: FlagIcon,
};

interface ServiceManagingActionToggleProps {
  action: ServiceManagementMainAction;
  onPressAction: (id: ServiceManagementActionEnum) => void;
  disabled: boolean;
}

/** Switches a list on. */
export function ServiceManagingActionToggle({
  action: { id, icon, title, description, isEnabled },
  onPressAction,
  disabled,
}: ServiceManagingActionToggleProps) {
  const drawn = useStyles(styles);
  return (
    <Touchable
      role="switch"
      aria-checked={isEnabled}
      label={`${title}, ${description}`}
      disabled={disabled}
      onPress={() => onPressAction(id)}
      style={drawn.row}
    >
      <Image source={actionIconMapper[icon]} resizeMode="contain" style={drawn.icon} />
      <ItemTexts value={title} description={description} />
      <Switch value={isEnabled} />
    </Touchable>
  );
}

const styles = createStyles(({ serviceManaging }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12), minHeight: scale(56) },
  icon: { width: scale(20), height: scale(20), tintColor: serviceManaging.actionTitle },
}));
