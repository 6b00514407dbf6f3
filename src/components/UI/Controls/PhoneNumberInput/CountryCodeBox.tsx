/*
 * Draws one box in two forms: closed, a button with the calling code that asks the parent to open
 * the list; open, a text entry that hands each search text to the parent. It keeps no state of its
 * own, so the parent must pass the search text back for it to show. Both forms share one frame,
 * which keeps the box the same size.
 */
import { type Ref } from 'react';
import { type TextInput } from 'react-native';
import { useTranslation } from '../../../../texts';
import { isRightToLeft } from '../../../../platform/direction';
import { createStyles, Metrics, scale, ThemeMode, useStyles, useTheme } from '../../../../theme';
import { Typography } from '../../Typography/Typography';
import { getBorderColor, type InputStatus } from '../Input/inputLook';
import { TextEntry } from '../TextEntry/TextEntry';
import { Touchable } from '../Touchable/Touchable';

interface CountryCodeBoxProps {
  /** The chosen country's calling code. */
  code: string;
  inputStatus: InputStatus;
  /**
   * Locks only the closed button; the open entry does not look at it.
   */
  disabled: boolean;
  isOpen: boolean;
  onOpen: () => void;
  /** What the open list is searched for. */
  searched: string;
  onSearch: (text: string) => void;
  /**
   * Reaches the open entry alone, so it is null while the box is closed.
   */
  ref?: Ref<TextInput>;
}

/** The box before the number: shows the calling code, and searches the list of countries once open. */
export function CountryCodeBox({
  code,
  inputStatus,
  disabled,
  isOpen,
  onOpen,
  searched,
  onSearch,
  ref,
}: CountryCodeBoxProps) {
  const { t } = useTranslation();
  const { mode, theme } = useTheme();
  const { box, text } = useStyles(styles);
  // The style gives the border a width on one side only, so the status colours just the dividing
  // line.
  const frame = [box, { borderColor: getBorderColor({ inputStatus, theme }) }];

  // The hooks stand above this early return, so they run in the same order whether the box is open
  // or closed.
  if (!isOpen)
    return (
      <Touchable
        label={t('accessibility.countryCode', { code })}
        aria-expanded={false}
        disabled={disabled}
        onPress={onOpen}
        style={frame}
      >
        <Typography size={scale(14)} lineHeight={scale(18)} color={theme.input.text.disable}>
          {code}
        </Typography>
      </Touchable>
    );

  return (
    <TextEntry
      ref={ref}
      accessibilityLabel={t('accessibility.countrySearch')}
      value={searched}
      onChangeText={onSearch}
      placeholder={code}
      placeholderTextColor={theme.input.text.default}
      maxLength={4}
      autoCorrect={false}
      autoCapitalize="none"
      keyboardAppearance={mode === ThemeMode.DARK ? 'dark' : 'light'}
      underlineColorAndroid="transparent"
      style={[frame, text, { color: theme.input.text.default }]}
    />
  );
}

/**
 * The width is 15 per cent of the screen's: 60 on a screen 400 wide.
 */
const styles = createStyles(({ input }) => ({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: Metrics.screen.width * 0.15,
    height: '100%',
    backgroundColor: input.background,
    // The line between the code and the number, which stands right of the code in Arabic too.
    ...(isRightToLeft() ? { borderStartWidth: scale(2) } : { borderEndWidth: scale(2) }),
  },
  text: {
    padding: 0,
    fontFamily: 'Tavro-Regular',
    fontSize: scale(14),
    textAlign: 'center',
  },
}));
