/*
 * Draws a title and a description in the middle of the space of a list, or nothing at all while
 * isVisible is false. The same block serves an empty result and a failed load: the labels for the
 * failure replace those for the empty list and bring a retry button with them.
 */
import { View } from 'react-native';
import { createStyles, scale, useStyles } from '../../../theme';
import { ButtonV2 } from '../Button/Button';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from '../Typography/Typography';

export interface EmptyListLabels {
  empty: { title: string; description: string };
  /** Where loading can fail. */
  error?: { title: string; description: string; button: string };
}

interface EmptyListProps {
  /**
   * Has the last word: while it is false or left out, even an error stays hidden.
   */
  isVisible?: boolean;
  /** Loading failed: says so, and offers to try again. */
  hasError?: boolean;
  /**
   * Reached only through the button of the error, so it has no effect on a plain empty list.
   */
  onTryAgain?: (() => void) | undefined;
  labels: EmptyListLabels;
}

/** What a list shows in its place when it has nothing to show. */
export function EmptyList({
  isVisible = false,
  hasError = false,
  onTryAgain,
  labels,
}: EmptyListProps) {
  // Hooks must run in the same order on every render, so this stands before the early return.
  const { block, heading, line, button } = useStyles(styles);
  if (!isVisible) return null;

  // Both the flag and the labels are needed. With hasError set but no labels.error, this is
  // undefined, so the empty texts are shown and no button is drawn.
  const error = hasError ? labels.error : undefined;
  const { title, description } = error ?? labels.empty;
  return (
    <View style={block}>
      <TypographyV2
        type={TypographyTypeV2.H3}
        weight={TypographyWeight.Bold}
        role="heading"
        style={heading}
      >
        {title}
      </TypographyV2>
      <TypographyV2 type={TypographyTypeV2.BodyXL} style={line}>
        {description}
      </TypographyV2>
      {error && <ButtonV2 title={error.button} onPress={onTryAgain} style={button} />}
    </View>
  );
}

const styles = createStyles(({ V2: { text } }) => ({
  block: { alignItems: 'center', justifyContent: 'center' },
  heading: { width: '100%', marginBottom: scale(8), textAlign: 'center', color: text.primary },
  line: { width: '100%', textAlign: 'center', color: text.secondary },
  button: { width: '100%', marginTop: scale(24) },
}));
