/*
 * Draws the delivery methods as selectable cards and reports the id of the pressed one. A helper
 * turns a method into the texts of its card; the selection itself lives with the caller, which has
 * to pass it back as selectedItem for a card to look chosen.
 */
import { StyleSheet, View } from 'react-native';
import { CurrencyHelper, type DeliveryMethodOption, type Translate } from 'tavro_library';
import { TabItemTripleTitle } from '../../../components/UI/TabItem/TabItem';
import { useTranslation } from '../../../texts';
import { Metrics, scale } from '../../../theme';

/** The card of a delivery method: its name and what it adds to the total. */
function deliveryMethodsUIPropsFromDeliveryMethodsContent(
  { id, name, price: { dutyFreeAmount, taxIncludedAmount = dutyFreeAmount } }: DeliveryMethodOption,
  translate: Translate,
) {
  // The tax-included amount falls back to the duty-free one only when it is undefined. With
  // neither there, value is undefined, and that reads as free just as an amount of 0 does.
  const { value, unit } = taxIncludedAmount ?? {};
  return {
    id,
    firstTitle: name,
    secondTitle: value
      ? CurrencyHelper.formatAmountValueWithCurrency(
          value,
          CurrencyHelper.getTranslatedUnit(unit, translate),
        )
      : translate('common.freeLabel'),
  };
}

interface DeliveryMethodsListProps {
  availableDeliveryMethods: readonly DeliveryMethodOption[];
  selectedItem: string;
  onPressItem: (id: string) => void;
}

/** The ways in which a purchase can come, two in a row. */
export function DeliveryMethodsList({
  availableDeliveryMethods,
  selectedItem,
  onPressItem,
}: DeliveryMethodsListProps) {
  const { t } = useTranslation();
  return (
    <View role="radiogroup" style={styles.grid}>
      {availableDeliveryMethods.map((method) => {
        const { id, ...titles } = deliveryMethodsUIPropsFromDeliveryMethodsContent(method, t);
        return (
          <View key={id} style={styles.card}>
            <TabItemTripleTitle
              {...titles}
              selected={id === selectedItem}
              onPress={() => onPressItem(id)}
            />
          </View>
        );
      })}
    </View>
  );
}

/**
 * Measured once, when the module loads. At a scale factor of 1 and a screen 375 wide the grid is
 * 330, a card 165, and 150 of that is left inside its side paddings.
 */
const GRID_WIDTH = Metrics.screen.width - scale(45);

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    width: GRID_WIDTH,
    marginStart: scale(-7.5),
  },
  card: {
    width: GRID_WIDTH / 2,
    paddingVertical: scale(10),
    paddingHorizontal: scale(7.5),
  },
});
