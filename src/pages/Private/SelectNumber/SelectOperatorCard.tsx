/*
 * Shows one donor operator as a row to press, or, once selected, as a field for the number to
 * bring along. Each edit clears the former validation result and runs through keepCallingCode, so
 * the text in state begins with the calling code throughout. The button hands that text to the
 * parent, which does the check and returns its outcome as props.
 */
import { useState } from 'react';
import { Keyboard, View } from 'react-native';
import type { DonorOperator } from 'tavro_library';
import { CrossIcon } from '../../../assets';
import { OperatorLogo } from '../../../components/DonorOperators/donorOperators';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { ErrorWarning } from '../../../components/UI/Controls/Input/ErrorWarning';
import { Input } from '../../../components/UI/Controls/Input/Input';
import { InputIcon } from '../../../components/UI/Controls/Input/InputIcon';
import { InputStatus, InputVariants } from '../../../components/UI/Controls/Input/inputLook';
import {
  cleanPhoneNumber,
  SAUDI_CODE,
} from '../../../components/UI/Controls/PhoneNumberInput/phoneNumbers';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../../theme';

/**
 * Digits kept after the calling code, not counting a leading zero.
 */
const OWN_DIGITS = 9;

/**
 * The calling code stays. Many write their number after it as they dial it, or in its place; any other
 * change of it is none.
 */
function keepCallingCode(before: string, next: string) {
  // True for a number written or pasted in place of the code, such as 0512345678. The endsWith
  // test excludes a digit typed in front of the text already there: with 966 in the field, 5966 is
  // no new number and the field stays as it was.
  const isWrittenAnew = /^0?5/.test(next) && !next.endsWith(before);
  if (!next.startsWith(SAUDI_CODE) && !isWrittenAnew) return before;
  // With 966 as the code, a pasted 966966512345678 loses the first 966 to slice and the second to
  // replace, which leaves 512345678.
  const own = isWrittenAnew ? next : next.slice(SAUDI_CODE.length).replace(/^966/, '');
  // The zero goes before the cut to nine digits; the other way round, 0512345678 would lose its
  // last digit. It becomes 966512345678.
  return SAUDI_CODE + own.replace(/^0/, '').slice(0, OWN_DIGITS);
}

interface SelectOperatorCardProps {
  operatorValue: DonorOperator;
  isSelected: boolean;
  onSelect: (operator: DonorOperator) => void;
  /** Gets the whole number, with the calling code. */
  onMsisdnSelection: (msisdn: string) => void;
  hasInvalidNumber: boolean;
  resetNumberValidation: () => void;
  errorMessage?: string | undefined;
}

/** An operator to choose, which unfolds a field for the number that comes from it. */
export function SelectOperatorCard({
  operatorValue,
  isSelected,
  onSelect,
  ...number
}: SelectOperatorCardProps) {
  const { card } = useStyles(styles);
  const { label } = useTheme().theme.checkout.existingNumber.selectOperatorCard;
  // The two looks are different components, so choosing another operator unmounts the field and
  // drops what was typed. Coming back starts with the bare calling code.
  if (isSelected) return <SelectNewOperator {...number} data={operatorValue} />;
  return (
    <Touchable
      label={operatorValue.name}
      onPress={() => onSelect(operatorValue)}
      pressedOpacity={0.6}
      style={card}
    >
      <OperatorLogo operator={operatorValue.operator} />
      <Typography type={TypographyType.L1} weight="ExtraBold" uppercase color={label}>
        {operatorValue.name}
      </Typography>
    </Touchable>
  );
}

function SelectNewOperator({
  data: { name, operator },
  onMsisdnSelection,
  hasInvalidNumber,
  resetNumberValidation,
  errorMessage,
}: Omit<SelectOperatorCardProps, 'operatorValue' | 'isSelected' | 'onSelect'> & {
  data: DonorOperator;
}) {
  const { t } = useTranslation();
  const { entry, logo } = useStyles(styles);
  const [text, setText] = useState(SAUDI_CODE);

  const getStatus = () => {
    // The code alone counts as empty. One digit more already makes the status Complete unless the
    // parent reports the number as invalid; the length isn't checked here.
    if (text.length <= SAUDI_CODE.length) return InputStatus.Initial;
    return hasInvalidNumber ? InputStatus.Invalid : InputStatus.Complete;
  };
  const status = getStatus();
  // Without a reason the check itself may have failed, and can be tried again.
  const canCheck =
    status === InputStatus.Complete || (status === InputStatus.Invalid && !errorMessage);
  // The old result belongs to the old text, so it is cleared first. A leading + or 00 is removed
  // because keepCallingCode compares with the code from the first character. The clear button
  // comes through here as well, and leaves just the code.
  const change = (next: string) => {
    resetNumberValidation();
    setText(keepCallingCode(text, cleanPhoneNumber(next).replace(/^(\+|00)/, '')));
  };

  return (
    <View style={entry}>
      <Input
        name="operatorNumberInput"
        label={name}
        placeholder={name}
        accessibilityLabel={name}
        keyboardType="number-pad"
        variant={InputVariants.REGULAR}
        value={text}
        onChange={({ value }) => change(value)}
        inputStatus={status}
        hideErrorMessage
        leftElement={
          <View style={logo}>
            <OperatorLogo operator={operator} />
          </View>
        }
        rightElement={
          status === InputStatus.Complete ? (
            <InputIcon
              source={CrossIcon}
              accessibilityLabel={t('accessibility.clear')}
              onPress={() => change(SAUDI_CODE)}
            />
          ) : null
        }
      />
      {status === InputStatus.Invalid && (
        <ErrorWarning
          showIcon
          errorMessage={errorMessage ?? t('checkout.steps.newNumber.errorMessage')}
        />
      )}
      <Button
        title={t('selectNumber.selectExistingNumber.validate')}
        disabled={!canCheck}
        onPress={() => {
          Keyboard.dismiss();
          // Cleared before the new check begins, since clearing afterwards could wipe out a result
          // that has just come in.
          resetNumberValidation();
          onMsisdnSelection(text);
        }}
      />
    </View>
  );
}

/**
 * Shared by the closed card and the unfolded field, so the width stays the same when one replaces
 * the other. On a screen 400 wide it is 360.
 */
const WIDTH = Metrics.screen.width * 0.9;

const styles = createStyles(({ checkout: { existingNumber } }) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: scale(16),
    width: WIDTH,
    minHeight: scale(55),
    paddingHorizontal: scale(16),
    borderRadius: scale(12),
    backgroundColor: existingNumber.selectOperatorCard.background,
    boxShadow: `0 ${scale(2)}px ${scale(6)}px ${existingNumber.selectOperatorCard.shadowColor}`,
  },
  logo: { justifyContent: 'center' },
  entry: { alignSelf: 'center', gap: scale(12), width: WIDTH },
}));
