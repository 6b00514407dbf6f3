/*
 * Offers the fixed amounts as a group of radio buttons, with the selection held by the caller. A
 * press hands back the very object from the list, and that same object is expected as the selected
 * amount.
 */
import { StyleSheet, View } from 'react-native';
import { CurrencyHelper, type FixedRechargeAmount } from 'tavro_library';
import { BulletsList } from '../../../components/UI/BulletsList/BulletsList';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';

interface RechargeAmountListProps {
  values: readonly FixedRechargeAmount[];
  onPressValue: (amount: FixedRechargeAmount) => void;
  /**
   * Undefined when nothing in the list is chosen, for instance while another amount is being
   * typed.
   */
  selectedAmount: FixedRechargeAmount | undefined;
}

/** The amounts on offer. */
export function RechargeAmountList({
  values,
  onPressValue,
  selectedAmount,
}: RechargeAmountListProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  // Serves twice: as the visible title and as the group's name for screen readers.
  const title = t('recharge.carrousel.title');
  return (
    <View role="radiogroup" aria-label={title}>
      <BulletsList
        data={values}
        title={title}
        insetsSize={scale(20)}
        selectedItem={selectedAmount}
        renderItem={(amount) => {
          // Compares objects, not values: an equal copy of an amount would not be marked. After
          // the list is replaced by new objects, the selection has to come from the new ones.
          const isSelected = amount === selectedAmount;
          const color = isSelected ? theme.optionList.title : theme.text.black;
          // Put after the value in the spoken label as well, so that a screen reader reads both as
          // one choice.
          const unit = CurrencyHelper.getTranslatedUnit(amount.label, t);
          return (
            <Touchable
              label={`${amount.value} ${unit}`}
              role="radio"
              aria-checked={isSelected}
              onPress={() => onPressValue(amount)}
              style={styles.amount}
            >
              <Typography type={TypographyType.P2} bold color={color}>
                {amount.value}
              </Typography>
              <Typography type={TypographyType.L3} bold uppercase color={color}>
                {unit}
              </Typography>
            </Touchable>
          );
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  amount: {
    alignItems: 'center',
    justifyContent: 'center',
    height: scale(46),
    paddingHorizontal: scale(25),
  },
});
