/*
 * Lays a refresh button over a scroll view and shows it only while it has the focus. The button
 * comes before the scroll view in the tree, which puts it first in the Tab order. A press while
 * loading does nothing.
 */
import { cloneElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { Touchable } from '../Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../Typography/Typography';
import type { RefreshableScrollProps } from './RefreshableScroll';

/** A browser can't be pulled: the first thing that its Tab key reaches is a button that refreshes. */
export function RefreshableScroll({
  componentToInject,
  children,
  onRefresh,
  isLoading = false,
}: RefreshableScrollProps) {
  const { t } = useTranslation();
  const { button } = useStyles(styles);
  const [isFocused, setIsFocused] = useState(false);
  const label = t('accessibility.refresh');
  // `children` replaces the content of the injected element even when it is undefined; the
  // element's other props stay.
  return (
    <View style={layout.whole}>
      <Touchable
        label={label}
        onPress={() => !isLoading && onRefresh?.()}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[button, !isFocused && layout.unseen]}
      >
        <Typography type={TypographyType.L3} bold>
          {label}
        </Typography>
      </Touchable>
      {cloneElement(componentToInject, undefined, children)}
    </View>
  );
}

/**
 * Opacity hides the button but leaves it focusable, and without pointer events clicks reach the
 * content beneath.
 */
const layout = StyleSheet.create({
  whole: { flex: 1 },
  unseen: { opacity: 0, pointerEvents: 'none' },
});

/**
 * Absolute, so it takes no room; `zIndex` lifts it over the scroll view that follows.
 */
const styles = createStyles(({ card, text }) => ({
  button: {
    position: 'absolute',
    top: scale(8),
    zIndex: 2,
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: scale(20),
    borderWidth: 1,
    borderColor: text.black,
    borderRadius: 22,
    backgroundColor: card.background,
  },
}));
