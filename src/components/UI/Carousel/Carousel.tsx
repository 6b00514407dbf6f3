import { useState, type ComponentType } from 'react';
import { View } from 'react-native';
import { Pager } from '../Pager/Pager';

interface CarouselProps<Item> {
  /** One item a page. */
  data: readonly Item[];
  /** What a screen reader calls the pages. */
  label: string;
  /** Draws a page. */
  CarouselItem: ComponentType<{ item: Item }>;
  /** Draws the mark of the page shown, such as `Stepper`. */
  Pagination: ComponentType<{ length: number; activeDotIndex: number }>;
}

/** Pages side by side above the mark of the one shown. */
export function Carousel<Item>({ data, label, CarouselItem, Pagination }: CarouselProps<Item>) {
  const [page, setPage] = useState(0);
  return (
    <View>
      <Pager page={page} onTurn={setPage} label={label}>
        {data.map((item, index) => (
          <CarouselItem key={index} item={item} />
        ))}
      </Pager>
      <Pagination length={data.length} activeDotIndex={page} />
    </View>
  );
}
