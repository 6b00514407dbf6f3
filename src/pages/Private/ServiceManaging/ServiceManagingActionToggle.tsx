/*
 * Draws one action as a pressable row with an icon, two texts and a switch. It holds no state: a
 * press reports the action's id to the parent, and the switch moves once the parent passes a
 * changed isEnabled.
 */
import { Image, type ImageSourcePropType, View } from 'react-native';
import {
  type ServiceManagementActionEnum,
  ServiceManagementActionIconsEnum,
  type ServiceManagementMainAction,
} from 'tavro_library';
import { FlagIcon, ForbiddenIcon } from '../../../assets';
import { Switch } from '../../../components/UI/Controls/Switch/Switch';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { createStyles, scale, useStyles } from '../../../theme';

/**
 * The Record type demands an entry for each member of the enum, so an icon added there without a
 * picture here fails to compile.
 */
const actionIconMapper: Record<ServiceManagementActionIconsEnum, ImageSourcePropType> = {
  [ServiceManagementActionIconsEnum.FORBIDDEN]: ForbiddenIcon,
  [ServiceManagementActionIconsEnum.FLAG]: FlagIcon,
};

interface ServiceManagingActionToggleProps {
  action: ServiceManagementMainAction;
  onPressAction: (id: ServiceManagementActionEnum) => void;
  /**
   * Blocks the press on the whole row; the switch itself is not given this value.
   */
  disabled: boolean;
}

/** Switches a list on. */
export function ServiceManagingActionToggle({
  action: { id, icon, title, description, isEnabled },
  onPressAction,
  disabled,
}: ServiceManagingActionToggleProps) {
  // Kept as one object because title, description and icon are already the names of the action's
  // own values.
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
      <View style={drawn.texts}>
        <Typography
          type={TypographyType.P1}
          bold
          numberOfLines={1}
          align="left"
          style={drawn.title}
        >
          {title}
        </Typography>
        <Typography
          type={TypographyType.P3}
          weight="Regular"
          numberOfLines={2}
          align="left"
          style={drawn.description}
        >
          {description}
        </Typography>
      </View>
      <Switch value={isEnabled} />
    </Touchable>
  );
}

/**
 * The texts take the width left between icon and switch, so long ones are cut at their line limits
 * and do not push the switch out. The row may grow beyond its minimum height.
 */
const styles = createStyles(({ serviceManaging, V2 }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12), minHeight: scale(56) },
  icon: { width: scale(20), height: scale(20), tintColor: serviceManaging.actionTitle },
  texts: { flex: 1, gap: scale(4) },
  title: { color: serviceManaging.actionTitle },
  // The colour meant for it is too faint to be read.
  description: { color: V2.text.secondary },
}));
