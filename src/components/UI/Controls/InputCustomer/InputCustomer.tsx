import { useId, useState } from 'react';
import { View } from 'react-native';
import { CheckSelectedIcon, CloseIcon } from '../../../../assets';
import { isRightToLeft } from '../../../../platform/direction';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { Typography, TypographyType } from '../../Typography/Typography';
import { Input } from '../Input/Input';
import { type InputFieldProps } from '../Input/InputField';
import { InputIcon } from '../Input/InputIcon';
import { InputStatus } from '../Input/inputLook';
import { MaskedInput } from '../MaskedInput/MaskedInput';
import { type MaskOptions, type MaskType } from '../MaskedInput/masks';
import { InputErrorMessage } from './InputErrorMessage';

interface InputCustomerProps extends Pick<
  InputFieldProps,
  'name' | 'label' | 'value' | 'onChange' | 'keyboardType' | 'maxLength' | 'onPress'
> {
  placeHolder?: string | undefined;
  /** Per cent of the parent's width. */
  width?: number | undefined;
  /** The kind of identity document that the number belongs to, shown as a tag. */
  typeIdNumber?: string | undefined;
  /** The clear cross has emptied the field. */
  onClearCustomerType?: (() => void) | undefined;
  /** Shows only after the user has left the field. */
  hasError?: boolean | undefined;
  errorMessage?: string | undefined;
  /** The user has left the field. */
  onTouch?: (() => void) | undefined;
  /** The value has been accepted. */
  validated?: boolean | undefined;
  disabled?: boolean | undefined;
  /** Leaves the clear cross out. */
  hideIcon?: boolean | undefined;
  /** Takes effect only with both a mask and its options. */
  isMasked?: boolean | undefined;
  maskType?: MaskType | undefined;
  maskOptions?: MaskOptions | undefined;
}

/** A field of the customer forms: it finds fault only with what the user has finished typing. */
export function InputCustomer({
  name,
  value,
  onChange,
  placeHolder,
  width,
  typeIdNumber,
  onClearCustomerType,
  hasError = false,
  errorMessage,
  onTouch,
  validated = false,
  disabled = false,
  hideIcon = false,
  isMasked = false,
  maskType,
  maskOptions,
  ...field
}: InputCustomerProps) {
  const { t } = useTranslation();
  const { row, tag, tagAtEnd } = useStyles(styles);
  const errorId = useId();
  const [hasLeft, setHasLeft] = useState(false);

  // Beside others there is no room for more than the text.
  const isNarrow = width !== undefined && width < 50;
  const canClear = !disabled && !hideIcon && !isNarrow;
  const error = hasLeft && errorMessage ? errorMessage : undefined;

  const clear = () => {
    onChange?.({ name, value: '' });
    onClearCustomerType?.();
  };

  const props: InputFieldProps = {
    ...field,
    name,
    value,
    onChange,
    disabled,
    isNarrow,
    placeholder: placeHolder,
    inputStatus: getStatus({ validated, isWrong: hasError && hasLeft }),
    note: error ? { id: errorId, text: error } : undefined,
    onTouchEvent: (leaves) => {
      setHasLeft(leaves);
      if (leaves) onTouch?.();
    },
    rightElement: (
      <View style={row}>
        {typeIdNumber ? (
          <View style={[tag, !canClear && tagAtEnd]}>
            <Typography
              type={TypographyType.L4}
              weight="Bold"
              size={scale(10)}
              numberOfLines={1}
              uppercase
              letterSpacing={scale(2)}
            >
              {typeIdNumber}
            </Typography>
          </View>
        ) : null}
        {canClear && value && !validated ? (
          <InputIcon
            source={CloseIcon}
            accessibilityLabel={t('accessibility.clear')}
            onPress={clear}
          />
        ) : null}
        {validated && <InputIcon source={CheckSelectedIcon} />}
      </View>
    ),
  };

  return (
    <View style={{ width: `${width || 100}%`, marginTop: scale(10) }}>
      {isMasked && maskType && maskOptions ? (
        <MaskedInput {...props} type={maskType} options={maskOptions} />
      ) : (
        <Input {...props} />
      )}
      {error && <InputErrorMessage id={errorId}>{error}</InputErrorMessage>}
    </View>
  );
}

function getStatus({ validated, isWrong }: { validated: boolean; isWrong: boolean }): InputStatus {
  if (validated) return InputStatus.Valid;
  return isWrong ? InputStatus.Invalid : InputStatus.Initial;
}

const styles = createStyles((theme) => ({
  // The field itself stands the same way round in both directions.
  row: { flexDirection: isRightToLeft() ? 'row-reverse' : 'row', alignItems: 'center' },
  tag: {
    justifyContent: 'center',
    height: scale(21),
    maxWidth: scale(125),
    paddingHorizontal: scale(5),
    borderRadius: scale(15),
    backgroundColor: theme.optionList.cardBackground,
  },
  tagAtEnd: isRightToLeft() ? { marginStart: scale(15) } : { marginEnd: scale(15) },
}));
