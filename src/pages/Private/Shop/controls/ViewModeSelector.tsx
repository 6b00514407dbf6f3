/*
 * Draws one round button for each view mode, in a row that acts as a radio group. The mode that is
 * on comes from the parent, and a press only reports the mode pressed. The buttons come straight
 * from the enum, so their order follows it.
 */
import { View } from 'react-native';
import { ViewModeEnum } from 'tavro_library';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Icon } from '../../../../components/UI/Icon/Icon';
import { useTranslation } from '../../../../texts';
import { circle, createStyles, scale, useStyles, useTheme } from '../../../../theme';

interface ViewModeSelectorProps {
  selected: ViewModeEnum;
  onModeSelect: (mode: ViewModeEnum) => void;
}

/** Switches between cards side by side and cards one below the other. */
export function ViewModeSelector({ selected, onModeSelect }: ViewModeSelectorProps) {
  const { t } = useTranslation();
  const { icon, offIcon } = useTheme().theme.shop.selector;
  const drawn = useStyles(styles);
  return (
    <View role="radiogroup" aria-label={t('accessibility.viewMode')} style={drawn.row}>
      {Object.values(ViewModeEnum).map((mode) => {
        const isSelected = mode === selected;
        return (
          <Touchable
            key={mode}
            label={t(`accessibility.viewMode.${mode}`)}
            role="radio"
            aria-checked={isSelected}
            drawnSize={SIZE}
            onPress={() => onModeSelect(mode)}
            style={[drawn.mode, isSelected && drawn.selected]}
          >
            <Icon name={mode} size={12} tintColor={isSelected ? icon : offIcon} />
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * Matches the `circle(32)` of the `mode` style; change the two together.
 */
const SIZE = { width: scale(32), height: scale(32) };

const styles = createStyles(({ alerts, shop: { selector } }) => ({
  row: {
    flexDirection: 'row',
    alignSelf: 'center',
    borderRadius: scale(20),
    backgroundColor: selector.background,
  },
  mode: { ...circle(32), alignItems: 'center', justifyContent: 'center' },
  selected: { backgroundColor: alerts.green },
}));
