import { fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';
import { useListEnd } from './useListEnd';

const onEnd = jest.fn();

const List = ({ items }: { items: string[] }) => (
  <FlatList
    {...useListEnd(onEnd)}
    testID="list"
    data={items}
    renderItem={({ item }) => <Text>{item}</Text>}
    ListEmptyComponent={<Text>None</Text>}
  />
);

const measure = (element: ReturnType<typeof screen.getByText>, height: number) =>
  fireEvent(element, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 300, height } } });

test('a list that has been empty still asks for more until it fills its page', () => {
  const { rerender } = render(<List items={[]} />);
  measure(screen.getByTestId('list'), 500);
  measure(screen.getByText('None'), 60);
  rerender(<List items={['One', 'Two']} />);
  fireEvent(screen.getByTestId('list'), 'contentSizeChange', 300, 280);
  expect(onEnd).toHaveBeenCalledTimes(1);
  fireEvent(screen.getByTestId('list'), 'contentSizeChange', 300, 800);
  expect(onEnd).toHaveBeenCalledTimes(1);
});
