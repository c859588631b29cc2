import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { setupTestApp } from '#/testing/setupTestApp';
import { HorizontalCardList } from './HorizontalCardList';

const rendered = jest.fn();
const onEndReached = jest.fn();
const makeItems = (count: number) => Array.from({ length: count }, (_, id) => ({ id }));
const renderItem = ({ id }: { id: number }, index: number) => {
  rendered(id);
  return <Text testID="card">{`${index}:${id}`}</Text>;
};
let change: (props: object) => void;

function Line() {
  const [props, setProps] = useState({ data: makeItems(40), hasMore: true });
  change = part => act(() => setProps(previous => ({ ...previous, ...part })));
  return (
    <HorizontalCardList
      cellHeight={50}
      cellWidth={100}
      onEndReached={onEndReached}
      renderItem={renderItem}
      {...props}
    />
  );
}

const getCards = () => screen.getAllByTestId('card').map(card => card.props.children as string);

function scrollTo(x: number) {
  const size = { contentSize: { width: 4000 }, layoutMeasurement: { width: 250 } };
  const list = screen.UNSAFE_getByType(ScrollView);
  fireEvent(list, 'scroll', { nativeEvent: { contentOffset: { x }, ...size } });
}

beforeEach(() => {
  jest.clearAllMocks();
  setupTestApp().render(<Line />);
  const layout = { width: 250, height: 50 };
  fireEvent(screen.UNSAFE_getByType(ScrollView), 'layout', { nativeEvent: { layout } });
});

it('renders the visible cards and their neighbours, in order', () => {
  expect(getCards()).toEqual(['0:0', '1:1', '2:2', '3:3']);
  scrollTo(1010);
  expect(getCards()).toEqual(['9:9', '10:10', '11:11', '12:12', '13:13', '14:14']);
  scrollTo(510);
  expect(getCards()).toEqual(['4:4', '5:5', '6:6', '7:7', '8:8', '9:9']);
  change({ data: makeItems(4) });
  expect(getCards()).toEqual(['0:0', '1:1', '2:2', '3:3']);
});

it('re-renders a card only when its item changes', () => {
  scrollTo(1010);
  rendered.mockClear();
  scrollTo(1110);
  expect(rendered.mock.calls).toEqual([[15]]);

  rendered.mockClear();
  const data = makeItems(40);
  change({ data });
  rendered.mockClear();
  change({ data: data.with(12, { id: 99 }) });
  expect(rendered.mock.calls).toEqual([[99]]);
});

it('requests each next page once, and again when the end is reached again', () => {
  scrollTo(3500);
  expect(onEndReached).not.toHaveBeenCalled();
  scrollTo(3610);
  scrollTo(3700);
  expect(onEndReached).toHaveBeenCalledTimes(1);

  scrollTo(3000);
  scrollTo(3700);
  expect(onEndReached).toHaveBeenCalledTimes(2);

  change({ data: makeItems(80) });
  expect(onEndReached).toHaveBeenCalledTimes(2);
  change({ data: makeItems(2) });
  expect(onEndReached).toHaveBeenCalledTimes(3);
  change({ data: makeItems(2), hasMore: false });
  expect(onEndReached).toHaveBeenCalledTimes(3);
});

it('restores its scroll position', () => {
  const onScrolled = jest.fn();
  change({ onScrolled });
  scrollTo(1010);
  expect(onScrolled).toHaveBeenLastCalledWith(1010);
  setupTestApp().render(
    <HorizontalCardList
      cellHeight={50}
      cellWidth={100}
      data={makeItems(40)}
      initialScrolled={1010}
      renderItem={renderItem}
    />,
  );
  expect(getCards()[0]).toBe('9:9');
});
