import { StyleSheet } from 'react-native';
import { useEffect, useEffectEvent } from 'react';
import { onTextCopied } from '../../../platform/clipboard';
import { scale, useTheme } from '../../../theme';
import { Typography, TypographyType } from '../Typography/Typography';
import { CodeCells } from './CodeCells';
import { extractCode } from './extractCode';
import { useSmsConsent } from './useSmsConsent';

enum CodeFieldStatus {
  EMPTY = 'idle',
  FILLED = 'filled',
  FAILURE = 'failure',
}

interface CodeFieldProps {
  /** The code as its owner holds it. */
  value: string;
  /** Every new code: typed, copied, or read from a message. */
  onChange: (code: string) => void;
  cellCount?: number;
  /** Off, it takes no typing, and every cell shows a failure. */
  enable?: boolean;
  /** Every cell shows a failure. */
  failure?: boolean;
  /** Hides the digits. */
  passwordType?: boolean;
  /** What a screen reader calls the field; a general name when not given. */
  accessibilityLabel?: string;
  /** Asks the user to share the message that brings the code. */
  enabledSmsConsent?: boolean;
}

/** The code field of the first generation. It also takes a code that is copied while it is shown. */
export function CodeFieldStyled({
  value,
  onChange,
  cellCount = 4,
  enable = true,
  failure = false,
  passwordType = false,
  accessibilityLabel,
  enabledSmsConsent = false,
}: CodeFieldProps) {
  const { theme } = useTheme();

  useSmsConsent((text) => {
    const code = extractCode(text, cellCount);
    if (code && code !== value) onChange(code);
  }, enabledSmsConsent);
  useCopiedCode({ value, onChange, cellCount });

  return (
    <CodeCells
      value={value}
      onChange={onChange}
      cellCount={cellCount}
      disabled={!enable}
      label={accessibilityLabel}
      style={styles.row}
    >
      {({ digit, content }) => {
        const status = getStatus({ digit, hasFailed: failure || !enable });
        const isEmpty = status === CodeFieldStatus.EMPTY;
        const color = theme.codeField[isEmpty ? 'placeholder' : 'input'];
        return (
          <Typography
            type={TypographyType.H3}
            color={enable ? color : theme.text.altGrey}
            style={[styles.cell, { borderBottomColor: theme.codeField[borders[status]] }]}
          >
            {(passwordType && digit ? '*' : content) || '0'}
          </Typography>
        );
      }}
    </CodeCells>
  );
}

/** Takes the first new code that is copied while the field is shown, and none after it. */
function useCopiedCode({
  value,
  onChange,
  cellCount,
}: Required<Pick<CodeFieldProps, 'value' | 'onChange' | 'cellCount'>>) {
  const receive = useEffectEvent((text: string, stop: () => void) => {
    if (text === value || text.length !== cellCount || !/^[0-9]+$/.test(text)) return;
    stop();
    onChange(text);
  });
  useEffect(() => {
    const stop = onTextCopied((text) => receive(text, stop));
    return stop;
  }, []);
}

function getStatus({ digit, hasFailed }: { digit: string; hasFailed: boolean }) {
  if (hasFailed) return CodeFieldStatus.FAILURE;
  return digit ? CodeFieldStatus.FILLED : CodeFieldStatus.EMPTY;
}

const borders = {
  [CodeFieldStatus.EMPTY]: 'feedbackIdle',
  [CodeFieldStatus.FILLED]: 'feedbackSuccess',
  [CodeFieldStatus.FAILURE]: 'feedbackFailure',
} as const;

const styles = StyleSheet.create({
  row: { alignSelf: 'center', minWidth: scale(185), gap: scale(5) },
  cell: {
    width: scale(40),
    height: scale(40),
    borderBottomWidth: scale(3),
  },
});
