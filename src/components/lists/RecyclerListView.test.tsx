import { FlashList } from '@shopify/flash-list';
import { act, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { Text } from 'react-native';
import { setupTestApp } from '#/testing/setupTestApp';
import { RecyclerListView } from './RecyclerListView';

jest.mock('@shopify/flash-list', () => ({ FlashList: jest.fn(() => null) }));

interface Card {
  id: number;
}

const onEndReached = jest.fn();
let change: (props: Partial<ComponentProps<typeof RecyclerListView<Card>>>) => void;

function Row() {
  const [props, setProps] = useState({});
  change = setProps;
  return (
    <RecyclerListView
      data={[{ id: 1 }]}
      height={50}
      horizontal
      onEndReached={onEndReached}
      renderItem={(type, { id }, index) => <Text>{`${type} ${id} ${index}`}</Text>}
      width={100}
      {...props}
    />
  );
}

const getList = () =>
  screen.UNSAFE_getByType(FlashList).props as ComponentProps<typeof FlashList<Card>>;

it('keeps the same data reference when given an equal array', () => {
  setupTestApp().render(<Row />);
  const { data } = getList();
  act(() => change({ data: [{ id: 1 }] }));
  expect(getList().data).toBe(data);
  act(() => change({ data: [{ id: 2 }] }));
  expect(getList().data).toEqual([{ id: 2 }]);
});

it('requests the next page 150 points before the end, if lazy loading is on and there is more', () => {
  setupTestApp().render(<Row />);
  const layout = { x: 0, y: 0, width: 300, height: 50 };
  act(() => getList().onLayout?.({ nativeEvent: { layout } } as never));
  expect(getList().onEndReachedThreshold).toBe(0.5);
  for (const props of [{}, { hasMoreResults: true, enableLazyLoad: false }]) {
    act(() => change(props));
    getList().onEndReached?.();
  }
  expect(onEndReached).not.toHaveBeenCalled();
  act(() => change({ hasMoreResults: true }));
  getList().onEndReached?.();
  getList().onEndReached?.();
  expect(onEndReached).toHaveBeenCalledTimes(2);
});
