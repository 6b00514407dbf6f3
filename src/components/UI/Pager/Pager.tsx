import { Children, useState, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { Metrics } from '../../../theme';
import { useScrolledChoice } from '../useScrolledChoice';

interface PagerProps {
  /** One child a page. */
  children: ReactNode;
  /** The page in front, counted from 0. */
  page: number;
  /** The customer has brought another page to the front. */
  onTurn: (page: number) => void;
  /** Where the pages stand, counted from the first: 0.5 is halfway to the second. */
  onMove?: (position: number) => void;
  /** Turns swiping off. */
  isLocked?: boolean;
  /** What a screen reader calls the pages; nothing for a single one. */
  label: string | undefined;
}

/** Pages side by side, each as wide as the pager. The first is the one at the start of the line. */
export function Pager({ children, page, onTurn, onMove, isLocked = false, label }: PagerProps) {
  const [width, setWidth] = useState(Metrics.screen.width);
  const { onLayout, ...scroller } = useScrolledChoice({
    selected: page,
    count: Children.count(children),
    onMove,
    // A swipe may still be under way when it is turned off.
    onChoose: (turned) => !isLocked && onTurn(turned),
  });
  return (
    <ScrollView
      {...scroller}
      horizontal
      pagingEnabled
      role={label ? 'group' : undefined}
      aria-label={label}
      scrollEnabled={!isLocked}
      showsHorizontalScrollIndicator={false}
      onLayout={(event) => {
        setWidth(event.nativeEvent.layout.width || Metrics.screen.width);
        onLayout(event);
      }}
    >
      {Children.map(children, (child) => (
        <View style={{ width }}>{child}</View>
      ))}
    </ScrollView>
  );
}
