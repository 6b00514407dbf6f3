/*
 * Shows the values of one history filter as radio buttons in a bottom sheet. A press on a value
 * changes only a draft held here; the apply button passes the draft to the caller and closes,
 * while the other ways out close without passing anything on. The variant given as `type` picks
 * the options, the starting value and the translation keys, so one component serves each filter.
 */
import { useState } from 'react';
import { Image, View } from 'react-native';
import {
  ButtonSize,
  ButtonType,
  MirelHistoryFilterPeriod,
  type MirelHistoryFilters,
  MirelHistoryFilterType,
  MirelHistoryFilterVariant,
} from 'tavro_library';
import { CircleIconV2, NotificationSuccessIconV2 } from '../../../../assets';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { BottomSheetModal } from '../../../../components/UI-V2/BottomSheetModal/BottomSheetModal';
import { ButtonV2 } from '../../../../components/UI-V2/Button/Button';
import { ListItem } from '../../../../components/UI-V2/List/ListItem/ListItem';
import { TypographyTypeV2, TypographyV2 } from '../../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { ColorsV2, createStyles, scale, useStyles } from '../../../../theme';

/**
 * Covers the values of both filters, so the type alone doesn't stop a period from being paired
 * with the type filter. That pairing holds because the options and the starting value are both
 * looked up by the same variant.
 */
type FilterValue = MirelHistoryFilterPeriod | MirelHistoryFilterType;

/**
 * The `Record` type makes the compiler demand an entry for a variant added to the enum. The order
 * of the values is the order in which the sheet shows them, and each value is also the last part
 * of its translation key, so a new one needs a text too.
 */
const OPTIONS: Record<MirelHistoryFilterVariant, readonly FilterValue[]> = {
  [MirelHistoryFilterVariant.PERIOD]: Object.values(MirelHistoryFilterPeriod),
  [MirelHistoryFilterVariant.TYPE]: Object.values(MirelHistoryFilterType),
};

interface FilterSelectorProps {
  /** What is chosen here. */
  type: MirelHistoryFilterVariant;
  selectedFilters: MirelHistoryFilters;
  /**
   * Gets the draft once, when it is applied, and not on each press of a radio button.
   */
  onHandleSelect: (value: FilterValue) => void;
  onClose: () => void;
}

/** Offers the values of a filter; none counts before it is applied. */
export function MirelDailyTransactionsFilterSelector({
  type,
  selectedFilters,
  onHandleSelect,
  onClose,
}: FilterSelectorProps) {
  const { t } = useTranslation();
  const { heading, divider, icon, chosen, buttons } = useStyles(styles);
  // The initial value is read only on mounting; a later change of `selectedFilters` or `type`
  // would not reach the draft. The history therefore mounts the sheet anew for each opening, which
  // also throws away a choice that was never applied.
  const [selected, setSelected] = useState<FilterValue>(selectedFilters[type]);
  const title = t(`mirel.page.history.filter.${type}.header`);
  return (
    <BottomSheetModal
      visible
      onClose={onClose}
      accessibilityLabel={title}
      headerElement={
        <TypographyV2 type={TypographyTypeV2.H4} role="heading" style={heading}>
          {title}
        </TypographyV2>
      }
      middleElement={
        <View role="radiogroup">
          {OPTIONS[type].map((value) => {
            // Compares with the draft, not with the applied filter. If A is applied and B is
            // pressed, the mark moves to B at once, but closing without applying leaves A in
            // force, and the next opening starts at A again.
            const isSelected = value === selected;
            return (
              <View key={value}>
                <Touchable
                  role="radio"
                  aria-checked={isSelected}
                  label={undefined}
                  onPress={() => setSelected(value)}
                >
                  <ListItem
                    item={{
                      id: value,
                      title: t(`mirel.page.history.filter.${type}.${value}`),
                      leftElement: (
                        <Image
                          source={isSelected ? NotificationSuccessIconV2 : CircleIconV2}
                          resizeMode="contain"
                          style={[icon, isSelected && chosen]}
                        />
                      ),
                      rightElement: <></>,
                    }}
                    titleComponentProps={{ type: TypographyTypeV2.BodyM }}
                  />
                </Touchable>
                <View style={divider} />
              </View>
            );
          })}
        </View>
      }
      footerElement={
        <View style={buttons}>
          <ButtonV2
            title={t('mirel.page.history.filter.button.apply')}
            size={ButtonSize.Large}
            onPress={() => {
              // Passes the draft on even if it equals the value already applied, so the handler
              // has to cope with a choice that changes nothing. Closing is a separate call, as the
              // handler isn't expected to do it.
              onHandleSelect(selected);
              onClose();
            }}
          />
          <ButtonV2
            title={t('mirel.page.history.filter.button.close')}
            size={ButtonSize.Large}
            buttonType={ButtonType.Tertiary}
            onPress={onClose}
          />
        </View>
      }
    />
  );
}

/**
 * `chosen` stands after `icon` in the style array, so its green replaces the grey tint of the
 * selected option.
 */
const styles = createStyles(({ mirel, text }) => ({
  heading: { marginBottom: scale(8), textAlign: 'center' },
  divider: { height: 1, backgroundColor: mirel.history.filterSelector.divider },
  icon: { width: scale(24), height: scale(24), tintColor: text.darkGrey },
  buttons: { marginTop: scale(16) },
  chosen: { tintColor: ColorsV2.green[600] },
}));
