import { act, fireEvent, screen } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { FlatList, Text } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { isDeepEqual } from '#/lib/isDeepEqual';
import { haptics } from '#/platform/haptics';
import { setupTestApp } from '#/testing/setupTestApp';
import { EnhancedFlatList, type EnhancedFlatListProps } from './EnhancedFlatList';

jest.spyOn(haptics, 'impact').mockReturnValue();

const word = (text: string) => <Text>{text}</Text>;

type Props = Partial<EnhancedFlatListProps<string>>;
let change: (props: Props) => void;

function List(initial: Props) {
  const [props, setProps] = useState(initial);
  change = setProps;
  return (
    <EnhancedFlatList
      data={[]}
      keyExtractor={item => item}
      ListFooterComponent={word('footer')}
      ListHeaderComponent={word('header')}
      renderItem={({ item }) => word(item)}
      {...props}
    />
  );
}

const render = (props: Props) => void setupTestApp().render(<List {...props} />);

const getList = () => screen.UNSAFE_getByType(FlatList).props as ComponentProps<typeof FlatList>;
const isShown = (text: string) => screen.queryByText(text) !== null;
const hasLoader = () => screen.queryAllByTestId(TestIDs.LOADER).length > 0;

it.each([
  ['while it is fetched', { isFetching: true }, [false, false, false, true]],
  [
    'that is fetched under a lasting header',
    { isFetching: true, alwaysRenderListHeaderComponent: true },
    [true, false, false, true],
  ],
  ['that is empty', {}, [true, true, true, false]],
  ['that is empty and says so in no way', { EmptyListComponent: null }, [true, false, true, false]],
  ['with items', { data: ['a'] }, [true, false, true, false]],
  ['that goes on', { data: ['a'], canFetchMore: true }, [true, false, true, true]],
  ['that is fetched again', { data: ['a'], isFetching: true }, [false, false, false, false]],
])(
  'renders the right header, empty state, footer and loader for a list %s',
  (_, props, expected) => {
    render(props);
    const empty = isShown('No content available');
    expect([isShown('header'), empty, isShown('footer'), hasLoader()]).toEqual(expected);
  },
);

it('requests the next page once there is one, though the list reports its end only once', () => {
  const onEndReached = jest.fn();
  render({ data: ['a'], onEndReached });
  act(() => getList().onEndReached?.({ distanceFromEnd: 0 }));
  expect(onEndReached).not.toHaveBeenCalled();
  act(() => change({ data: ['a'], onEndReached, canFetchMore: true }));
  expect(onEndReached).toHaveBeenCalledTimes(1);
  act(() => getList().onEndReached?.({ distanceFromEnd: 0 }));
  expect(onEndReached).toHaveBeenCalledTimes(2);
});

it('requests a next page that failed only on Retry', () => {
  const onEndReached = jest.fn();
  render({ data: ['a'], canFetchMore: true, hasNextPageError: true, onEndReached });
  expect(hasLoader()).toBe(false);
  act(() => getList().onEndReached?.({ distanceFromEnd: 0 }));
  expect(onEndReached).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  expect(onEndReached).toHaveBeenCalledTimes(1);
});

it('refreshes on pull and on the empty state button, unless that has its own action', () => {
  const [onRefresh, action] = [jest.fn(), jest.fn()];
  render({ onRefresh });
  const control = () =>
    getList().refreshControl?.props as { refreshing: boolean; onRefresh(): void };
  act(() => control().onRefresh());
  expect([onRefresh.mock.calls.length, control().refreshing]).toEqual([1, true]);
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  expect(onRefresh).toHaveBeenCalledTimes(2);
  render({ onRefresh, noResults: { action } });
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  expect([onRefresh.mock.calls.length, action.mock.calls.length]).toEqual([2, 1]);
});

it.each([
  [[{ id: 1, tags: ['a'] }], [{ id: 1, tags: ['a'] }], true],
  [[{ id: 1, tags: ['a'] }], [{ id: 1, tags: ['b'] }], false],
  [[1], { 0: 1 }, false],
  [{ a: undefined }, { b: undefined }, false],
  [null, {}, false],
])('compares %j and %j', (one, other, isEqual) => {
  expect(isDeepEqual(one, other)).toBe(isEqual);
});
