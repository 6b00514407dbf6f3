import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scale, useTheme } from '../../../../theme';
import { ErrorWarning } from '../Input/ErrorWarning';
import { getBorderColor, InputStatus } from '../Input/inputLook';

interface AutoCompleteProps {
  inputElement: ReactNode;
  /** Drawn below the input while open. */
  renderElement?: ReactNode;
  isOpen: boolean;
  /** Behind the input and the area below it, while open. */
  backgroundColor?: string | undefined;
  inputStatus?: InputStatus | undefined;
  noBorder?: boolean;
  /** Shown below the input while its status is invalid. */
  errorMessage?: string | undefined;
  hideErrorMessage?: boolean;
  /** Ties the message to the input, which is given the same id. */
  errorId?: string | undefined;
}

/** The frame of an input with a list attached to it. */
export function AutoComplete({
  inputElement,
  renderElement,
  isOpen,
  backgroundColor,
  inputStatus,
  noBorder = false,
  errorMessage,
  hideErrorMessage = false,
  errorId,
}: AutoCompleteProps) {
  const { theme } = useTheme();
  const background = isOpen && { backgroundColor };
  return (
    <View style={[styles.frame, background]}>
      <View
        style={[
          styles.row,
          !noBorder && [styles.bordered, { borderColor: getBorderColor({ inputStatus, theme }) }],
        ]}
      >
        {inputElement}
      </View>
      {errorMessage && !hideErrorMessage && inputStatus === InputStatus.Invalid && (
        <View id={errorId} style={styles.error}>
          <ErrorWarning showIcon errorMessage={errorMessage} />
        </View>
      )}
      {isOpen && <View style={[styles.area, background]}>{renderElement}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1, width: '100%', alignSelf: 'center', borderRadius: scale(8) },
  row: { width: '100%', height: scale(55), borderRadius: scale(8) },
  bordered: { borderWidth: scale(2) },
  error: { marginStart: scale(5), marginVertical: scale(10) },
  area: {
    flexShrink: 1,
    width: '100%',
    overflow: 'hidden',
    borderBottomStartRadius: scale(8),
    borderBottomEndRadius: scale(8),
  },
});
