import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { isRightToLeft } from '../../../platform/direction';
import { Carousel } from './Carousel';

jest.mock('../../../platform/direction');

const Slide = ({ item }: { item: string }) => <Text>{item}</Text>;
const Pages = ({ length, activeDotIndex }: { length: number; activeDotIndex: number }) => (
  <Text>{`${activeDotIndex + 1} of ${length}`}</Text>
);

test.each([
  [false, 375, '2 of 3'],
  [false, 560, '2 of 3'],
  [true, 750, '1 of 3'],
  [true, 0, '3 of 3'],
])('right-to-left %s, scrolled to %d: page %s', (rightToLeft, x, page) => {
  jest.mocked(isRightToLeft).mockReturnValue(rightToLeft);
  render(<Carousel data={['a', 'b', 'c']} CarouselItem={Slide} Pagination={Pages} />);
  fireEvent.scroll(screen.getByText('a'), {
    nativeEvent: {
      contentOffset: { x, y: 0 },
      contentSize: { width: 1125, height: 100 },
      layoutMeasurement: { width: 375, height: 100 },
    },
  });
  expect(screen.getByText(page)).toBeOnTheScreen();
});
