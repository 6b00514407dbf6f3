/*
 * A controlled field for typing an amount, with the currency in a bordered box before it. Both the
 * text and whether the field has focus are kept in the caller's amount, so typing, entering and
 * leaving all go through setAmount. The look turns to complete only once something is typed and
 * the field is left.
 */
import { StyleSheet, View } from 'react-native';
import type { VariableRechargeAmount } from 'tavro_library';
import { CrossIcon } from '../../../assets';
import { BlockTitle } from '../../../components/UI/BulletsList/BulletsList';
import { Input } from '../../../components/UI/Controls/Input/Input';
import { InputIcon } from '../../../components/UI/Controls/Input/InputIcon';
import { InputStatus } from '../../../components/UI/Controls/Input/inputLook';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { isRightToLeft } from '../../../platform/direction';
import { useTranslation } from '../../../texts';
import { scale, useTheme } from '../../../theme';

interface RechargeAmountInputProps {
  amount: VariableRechargeAmount;
  /**
   * Gets a full copy of the amount with one field replaced, so the id and the rest are kept.
   */
  setAmount: (amount: VariableRechargeAmount) => void;
  /** Stands before the amount. */
  amountIndicator: string;
  /** Called by the button that clears the field. */
  resetAmount: () => void;
}

/** The field for an amount that isn't in the list. */
export function RechargeAmountInput({
  amount,
  setAmount,
  amountIndicator,
  resetAmount,
}: RechargeAmountInputProps) {
  const { t } = useTranslation();
  // These colours depend on the theme and on whether the amount is complete, so they are set while
  // drawing and not in the styles below.
  const { border } = useTheme().theme.input;
  const { value, isFocused } = amount;
  // While 50 is being typed the field keeps its initial look; leaving it sets isFocused to false,
  // and only then does it look complete. An empty field never does.
  const isComplete = Boolean(value) && !isFocused;
  const label = t('recharge.inputText.amount');
  return (
    <View style={styles.block}>
      <BlockTitle>{t('recharge.inputText.title')}</BlockTitle>
      <Input
        name="insertAmount"
        label={label}
        placeholder={label}
        keyboardType="number-pad"
        value={value}
        inputStatus={isComplete ? InputStatus.Complete : InputStatus.Initial}
        onChange={(change) => setAmount({ ...amount, value: change.value })}
        onTouchEvent={(hasLeft) => setAmount({ ...amount, isFocused: !hasLeft })}
        leftElement={
          <View
            style={[styles.indicator, { borderColor: isComplete ? border.complete : border.empty }]}
          >
            <Typography type={TypographyType.P2} bold>
              {amountIndicator}
            </Typography>
          </View>
        }
        rightElement={
          value ? (
            <InputIcon
              source={CrossIcon}
              accessibilityLabel={t('accessibility.clear')}
              onPress={resetAmount}
            />
          ) : undefined
        }
      />
    </View>
  );
}

/**
 * Evaluated once, when the module loads, so the direction is read then and not at each drawing.
 * Start is on the right in Arabic and end is on the right otherwise, so either way the line is on
 * the right edge of the box.
 */
const styles = StyleSheet.create({
  block: { width: '90%', alignSelf: 'center' },
  indicator: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(61),
    height: '100%',
    // Towards the amount: the field puts what stands before it on the left in Arabic too.
    ...(isRightToLeft() ? { borderStartWidth: scale(2) } : { borderEndWidth: scale(2) }),
  },
});
