import { useState, type ComponentType } from 'react';
import {
  Platform,
  ScrollView,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { isRightToLeft } from '../../../platform/direction';
import { Metrics } from '../../../theme';

interface CarouselProps<Item> {
  /** One item a page. */
  data: readonly Item[];
  /** Draws a page. */
  CarouselItem: ComponentType<{ item: Item }>;
  /** Draws the mark of the page shown, such as `Stepper`. */
  Pagination: ComponentType<{ length: number; activeDotIndex: number }>;
}

/** Pages side by side, one at a time. */
export function Carousel<Item>({ data, CarouselItem, Pagination }: CarouselProps<Item>) {
  const [width, setWidth] = useState(Metrics.screen.width);
  const [page, setPage] = useState(0);

  const followPage = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setPage(Math.round(getScrolledWidth(nativeEvent) / width));

  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <ScrollView
        horizontal
        pagingEnabled
        // Reached with the keyboard, the arrows turn its pages.
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={followPage}
      >
        {data.map((item, index) => (
          <View key={index} style={{ width }}>
            <CarouselItem item={item} />
          </View>
        ))}
      </ScrollView>
      <Pagination
        length={data.length}
        activeDotIndex={Math.min(page, Math.max(0, data.length - 1))}
      />
    </View>
  );
}

/** How far a row is scrolled from its start. Right-to-left, phones and browsers count differently. */
function getScrolledWidth({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) {
  if (!isRightToLeft()) return contentOffset.x;
  return Platform.OS === 'web'
    ? -contentOffset.x
    : contentSize.width - layoutMeasurement.width - contentOffset.x;
}
