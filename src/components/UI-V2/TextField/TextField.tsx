/*
 * Draws a framed text entry with a title, pictures and an error below, while the caller keeps the
 * text. TextField first derives flags from its props, the theme and the writing direction, and
 * these choose colours, paddings and pictures. Focus is the only state held here, and it serves
 * the colour of the frame. getStatus and getStatusColor settle the picture at the end, and
 * getFrameColors settles the border or ground. Props not named in the signature pass through to
 * TextEntry.
 */
import { useId, useState, type ReactNode } from 'react';
import {
  Image,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { AlertTransparent, CompleteTransparent, SearchIcon } from '../../../assets';
import { isRightToLeft } from '../../../platform/direction';
import { createStyles, scale, ThemeMode, useStyles, useTheme, type Theme } from '../../../theme';
import {
  isNumericKeyboard,
  TextEntry,
  type TextEntryProps,
} from '../../UI/Controls/TextEntry/TextEntry';
import { Typography } from '../../UI/Typography/Typography';
import { StyledTextTitle } from './StyledTextTitle';

/**
 * A search has no border and no title inside, and it shows the magnifier in place of any leftIcon.
 */
export enum TextFieldVariantsEnum {
  Primary = 'primary',
  Search = 'search',
}

/**
 * Picks the height of the frame. ExtraLarge also aligns its contents to the top instead of the
 * middle.
 */
export enum TextFieldSizeEnum {
  ExtraLarge = 'extraLarge',
  Large = 'large',
  Medium = 'medium',
  Small = 'small',
}

/**
 * Default stands for the caller's own rightIcon.
 */
enum RightIconType {
  Default = 'default',
  Success = 'success',
  Error = 'error',
}

/**
 * The omitted props are decided here: editable follows disabled, multiline follows numberOfLines,
 * and style goes to the frame instead of the entry.
 */
interface TextFieldProps extends Omit<TextEntryProps, 'style' | 'editable' | 'multiline'> {
  variant?: TextFieldVariantsEnum;
  size?: TextFieldSizeEnum;
  /** Shown inside the frame once there is a text, and read out always. */
  title?: string | undefined;
  disabled?: boolean | undefined;
  /** Shows that the text was accepted. */
  success?: boolean | undefined;
  /** Marks the text as wrong and says why; an empty text marks it only. */
  error?: string | undefined;
  leftIcon?: ImageSourcePropType | undefined;
  /** Gives way to the picture of an error or a success. */
  rightIcon?: ImageSourcePropType | undefined;
  /** Drawn first in the frame. */
  renderLeftIcon?: ReactNode;
  /** Drawn last in the frame. */
  renderRightIcon?: ReactNode;
  /** More than one takes several lines of text. */
  numberOfLines?: number;
  /** Laid over the frame. */
  style?: StyleProp<ViewStyle>;
}

/** The text field of the second generation; its text is kept by whoever draws it. */
export function TextField({
  variant = TextFieldVariantsEnum.Primary,
  size = TextFieldSizeEnum.Medium,
  title,
  disabled = false,
  success = false,
  error,
  leftIcon,
  rightIcon,
  renderLeftIcon,
  renderRightIcon,
  numberOfLines = 1,
  style,
  onFocus,
  onBlur,
  ...field
}: TextFieldProps) {
  const { mode, theme } = useTheme();
  const drawn = useStyles(styles);
  const errorId = useId();
  // With autoFocus the frame has its focused colours from the first drawing, before any focus
  // event.
  const [hasFocus, setHasFocus] = useState(field.autoFocus ?? false);

  const colors = theme.V2.textField;
  const isSearch = variant === TextFieldVariantsEnum.Search;
  const isMultiLine = numberOfLines > 1;
  // Numbers read from the left in Arabic too, and take what stands beside them along.
  const isNumeric = isNumericKeyboard(field.keyboardType);
  // In a right-to-left layout a row starts at the right. Reversing it brings a numeric field back
  // to left-to-right, so the start picture stays before the number.
  const isReversed = isNumeric && isRightToLeft();
  // An empty string counts as an error, so a caller without one must pass undefined.
  const hasError = error !== undefined;
  // Without a text the placeholder has the space to itself. With the title "Name", the value ""
  // gives false and "N" gives true.
  const hasTitle = Boolean(title && field.value && !isSearch);
  const status = getStatus({ hasError, success, rightIcon });
  const startPicture = isSearch ? SearchIcon : leftIcon;
  const promptColor = hasError ? colors.error.placeholderColor : colors.search.placeholderColor;

  // The page ties the error to its field by these; phones read it as the field's hint.
  const pageOnly = {
    'aria-invalid': hasError,
    'aria-describedby': error && errorId,
    'aria-disabled': disabled,
  };

  // The order of props on TextEntry matters. What stands before the spread of field is a default
  // that the caller can replace, such as accessibilityLabel. What stands after it, such as
  // editable and multiline, can't be overridden.
  return (
    <View style={drawn.wrapper}>
      <View
        style={[
          drawn.frame,
          isReversed && drawn.reversed,
          { height: heights[size] },
          size === TextFieldSizeEnum.ExtraLarge && drawn.topped,
          getFrameColors({ theme, isSearch, disabled, hasFocus }),
          style,
        ]}
      >
        {renderLeftIcon}
        {startPicture && (
          <Image source={startPicture} resizeMode="contain" style={drawn.startPicture} />
        )}
        <View style={drawn.column}>
          <TextEntry
            accessibilityLabel={title || field.placeholder}
            accessibilityHint={error || undefined}
            keyboardAppearance={mode === ThemeMode.DARK ? 'dark' : 'light'}
            underlineColorAndroid="transparent"
            {...pageOnly}
            {...field}
            isLeftToRight={isNumeric}
            editable={!disabled}
            // The page selects a moment later, and whoever types quickly would lose the first letter.
            selectTextOnFocus={!disabled && Boolean(field.value)}
            multiline={isMultiLine}
            numberOfLines={numberOfLines}
            placeholderTextColor={disabled ? colors.disabled.placeholderColor : promptColor}
            onFocus={(event) => {
              // The caller's handler is taken out of field and called here, since setting onFocus
              // on the entry would otherwise drop it. The same holds for onBlur.
              onFocus?.(event);
              setHasFocus(true);
            }}
            onBlur={(event) => {
              onBlur?.(event);
              setHasFocus(false);
            }}
            style={[
              drawn.text,
              // A text that can't be changed must still be read.
              { color: disabled ? colors.search.placeholderColor : colors.text.textColor },
              isMultiLine && drawn.highText,
              isMultiLine && !field.value && drawn.emptyHighText,
              hasTitle && (isMultiLine ? drawn.highTextBelowTitle : drawn.textBelowTitle),
            ]}
          />
          {hasTitle && (
            // The whole height of the frame belongs to the text, so that a finger finds it.
            <View
              aria-hidden
              importantForAccessibility="no-hide-descendants"
              style={[drawn.title, isMultiLine ? drawn.highTitle : drawn.centredTitle]}
            >
              <StyledTextTitle align={isReversed ? 'right' : 'left'} color={promptColor}>
                {title}
              </StyledTextTitle>
            </View>
          )}
        </View>
        {status && (
          <Image
            source={statusPictures[status] ?? rightIcon}
            resizeMode="contain"
            style={[drawn.status, { tintColor: getStatusColor(theme, status) }]}
          />
        )}
        {renderRightIcon}
      </View>
      {error ? (
        <Typography
          id={errorId}
          role="alert"
          accessibilityLiveRegion="polite"
          align="left"
          size={scale(14)}
          lineHeight={scale(18)}
          color={colors.error.textColor}
          style={drawn.error}
        >
          {error}
        </Typography>
      ) : null}
    </View>
  );
}

/**
 * The height is fixed, so a long text doesn't stretch the frame. A height in the style prop still
 * wins, as it is laid on last.
 */
const heights: Record<TextFieldSizeEnum, number> = {
  [TextFieldSizeEnum.ExtraLarge]: scale(120),
  [TextFieldSizeEnum.Large]: scale(56),
  [TextFieldSizeEnum.Medium]: scale(48),
  [TextFieldSizeEnum.Small]: scale(40),
};

/**
 * Default is left out on purpose of the lookup: it gives undefined there, and the caller's
 * rightIcon is used.
 */
const statusPictures: Partial<Record<RightIconType, ImageSourcePropType>> = {
  [RightIconType.Error]: AlertTransparent,
  [RightIconType.Success]: CompleteTransparent,
};

function getStatus({
  hasError,
  success,
  rightIcon,
}: Pick<TextFieldProps, 'success' | 'rightIcon'> & { hasError: boolean }) {
  // The order sets the priority. An error hides a success, and both hide the caller's picture.
  if (hasError) return RightIconType.Error;
  if (success) return RightIconType.Success;
  // Without a rightIcon this is undefined, and no picture is drawn at all.
  return rightIcon && RightIconType.Default;
}

/**
 * The tint comes from placeholderColor for all three kinds, and this also recolours a rightIcon
 * given by the caller.
 */
function getStatusColor({ V2: { textField } }: Theme, status: RightIconType): string {
  const tokens = {
    [RightIconType.Default]: textField.search,
    [RightIconType.Success]: textField.success,
    [RightIconType.Error]: textField.error,
  };
  return tokens[status].placeholderColor;
}

interface FrameState {
  theme: Theme;
  isSearch: boolean;
  disabled: boolean;
  hasFocus: boolean;
}

/**
 * The search check comes first, so a disabled search keeps its borderless look. For the other
 * variant disabled comes before focus.
 */
function getFrameColors({ theme, isSearch, disabled, hasFocus }: FrameState): ViewStyle {
  const { disabled: whenDisabled, search, text } = theme.V2.textField;
  if (isSearch)
    return {
      borderWidth: 0,
      backgroundColor: search.backgroundColor[hasFocus ? 'pressed' : 'default'],
    };
  if (disabled) return { borderColor: whenDisabled.borderColor };
  return { borderColor: text.borderColor[hasFocus ? 'pressed' : 'standard'] };
}

/**
 * The title floats over the text, so the paddings must match its place. In one line, the title is
 * 12 high and starts 15 above the middle, so it ends 3 above it, while 14 of upper padding moves
 * the centred text down by 7. In several lines, the title covers 5 to 17 and the text starts at
 * 22. These numbers are before scaling; change them together.
 */
const styles = createStyles((theme) => ({
  wrapper: { width: '100%' },
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    overflow: 'hidden',
    paddingHorizontal: scale(16),
    borderWidth: scale(1),
    borderRadius: scale(8),
  },
  topped: { alignItems: 'flex-start' },
  reversed: { flexDirection: 'row-reverse' },
  startPicture: {
    width: scale(24),
    height: scale(24),
    tintColor: theme.V2.textField.search.placeholderColor,
  },
  column: { flex: 1, alignSelf: 'stretch' },
  text: {
    flex: 1,
    width: '100%',
    margin: 0,
    padding: 0,
    fontFamily: 'Tavro-Regular',
    fontSize: scale(16),
    textAlignVertical: 'center',
  },
  textBelowTitle: { paddingTop: scale(14) },
  highText: { textAlignVertical: 'top', paddingVertical: scale(8) },
  emptyHighText: { paddingVertical: scale(14) },
  highTextBelowTitle: { paddingTop: scale(22) },
  title: { position: 'absolute', start: 0, end: 0, pointerEvents: 'none' },
  centredTitle: { top: '50%', marginTop: scale(-15) },
  highTitle: { top: scale(5) },
  status: { width: scale(18), height: scale(18) },
  error: { marginTop: scale(5) },
}));
