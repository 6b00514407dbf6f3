/*
 * Checks that the page marker follows the scroll position, rounding to the nearest page.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Carousel } from './Carousel';

const Slide = ({ item }: { item: string }) => <Text>{item}</Text>;
/**
 * The index counts from zero, so one is added to read as a page number.
 */
const Mark = ({ length, activeDotIndex }: { length: number; activeDotIndex: number }) => (
  <Text>{`${activeDotIndex + 1} of ${length}`}</Text>
);

// Pages are 375 wide: 170 is 0.45 of a page and stays on the first, 200 is 0.53 and moves to the
// second, 750 is exactly two pages on.
test.each([
  [0, '1 of 3'],
  [170, '1 of 3'],
  [200, '2 of 3'],
  [750, '3 of 3'],
])('scrolled to %d it marks page %s', (x, page) => {
  render(
    <Carousel label="Letters" data={['a', 'b', 'c']} CarouselItem={Slide} Pagination={Mark} />,
  );
  fireEvent.scroll(screen.getByText('a'), {
    nativeEvent: { contentOffset: { x, y: 0 }, layoutMeasurement: { width: 375, height: 100 } },
  });
  expect(screen.getByText(page)).toBeOnTheScreen();
});
