/*
 * Draws one chip for each history filter, labelled with the value now applied. It changes nothing
 * itself: a press reports which filter was meant, and the caller opens the choice for it. The
 * chips come straight from the enum's values, so their order follows the enum and a new variant
 * gets a chip without a change here.
 */
import { Image, View } from 'react-native';
import { type MirelHistoryFilters, MirelHistoryFilterVariant } from 'tavro_library';
import { ChevronDownIcon } from '../../../../assets';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { TypographyTypeV2, TypographyV2 } from '../../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';

interface MirelFilterButtonsProps {
  /**
   * Needs a value for each variant, since the label's translation key is made of both. A missing
   * one would put "undefined" into the key.
   */
  selectedFilters: MirelHistoryFilters;
  /** That filter is to be changed. */
  onPress: (variant: MirelHistoryFilterVariant) => void;
}

/** Says what the history shows. */
export function MirelFilterButtons({ selectedFilters, onPress }: MirelFilterButtonsProps) {
  const { t } = useTranslation();
  const { row, chip, chevron } = useStyles(styles);
  return (
    <View style={row}>
      {Object.values(MirelHistoryFilterVariant).map((variant) => (
        <Touchable key={variant} label={undefined} onPress={() => onPress(variant)} style={chip}>
          <TypographyV2 type={TypographyTypeV2.ButtonS}>
            {t(`mirel.page.history.filter.${variant}.${selectedFilters[variant]}`)}
          </TypographyV2>
          <Image source={ChevronDownIcon} resizeMode="contain" style={chevron} />
        </Touchable>
      ))}
    </View>
  );
}

/**
 * Chips that don't fit side by side wrap onto a further line. The minimum height is not scaled, so
 * the area to press never falls below 44 on a small screen.
 */
const styles = createStyles(({ V2 }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(8) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(4),
    minHeight: 44,
    paddingStart: scale(16),
    paddingEnd: scale(8),
    borderWidth: 1,
    borderRadius: scale(12),
    borderColor: V2.border.secondary,
  },
  chevron: { width: scale(24), height: scale(24), tintColor: V2.text.primary },
}));
