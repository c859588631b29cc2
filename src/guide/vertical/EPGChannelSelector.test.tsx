import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { setupTestApp } from '#/testing/setupTestApp';
import type { EPGChannelRecord } from '../types';
import { EPGChannelSelector } from './EPGChannelSelector';

it('offers Retry only after a request for more channels has added none', () => {
  const fetchNext = jest.fn();
  const strip = (ids: number[], isFetching: boolean) => (
    <EPGChannelSelector
      channels={ids.map(id => ({ id, name: `Channel ${id}` }) as EPGChannelRecord)}
      fetchNext={fetchNext}
      isFetchingNextChannels={isFetching}
      moreDataAvailable
      onChannelPress={() => {}}
    />
  );
  setupTestApp();
  render(strip([1], false));
  expect(screen.queryByText('Retry')).toBeNull();

  const list = screen.UNSAFE_getByType(ScrollView);
  fireEvent(list, 'layout', { nativeEvent: { layout: { width: 390 } } });
  fireEvent(list, 'contentSizeChange', 100);
  screen.rerender(strip([1], true));
  expect(screen.queryByText('Retry')).toBeNull();

  screen.rerender(strip([1], false));
  fireEvent.press(screen.getByText('Retry'));
  expect(fetchNext).toHaveBeenCalledTimes(2);
  screen.rerender(strip([1, 2], false));
  expect(screen.queryByText('Retry')).toBeNull();
});
