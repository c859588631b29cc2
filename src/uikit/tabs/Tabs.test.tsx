import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';
import { pageElement, renderKitElement } from '#/testing/renderKitElement';
import { Tabs } from './Tabs';

it("shows a series' seasons and selects one locally", () => {
  const seasons = { items: [1, 2].map(id => ({ id, title: `Season ${id}` })) };
  const { onAction } = renderKitElement(
    pageElement('series', { seasons, items: [{ title: 'No' }] }),
  );
  fireEvent.press(screen.getByText('Season 2'));
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Season 2');
  expect(screen.queryByText('No')).toBeNull();
  expect(onAction).not.toHaveBeenCalled();
});

it('centres the selected tab once, and requests more tabs at each end', () => {
  const props = {
    fetchNext: jest.fn(),
    fetchAdjacent: jest.fn(),
    hideArrowOnStart: true,
    hideArrowOnEnd: true,
  };
  const items = [0, 1, 2, 3, 4].map(key => <Text key={key}>{key}</Text>);
  render(<Tabs {...props} items={items} selectedItemIndex={2} />);
  const strip = screen.UNSAFE_getByType(ScrollView);
  fireEvent(strip, 'layout', { nativeEvent: { layout: { width: 200 } } });
  fireEvent(strip, 'contentSizeChange', 500);
  screen.rerender(<Tabs {...props} items={items} selectedItemIndex={4} />);
  expect(strip.instance.scrollTo.mock.calls).toEqual([[{ x: 150, animated: true }]]);
  expect(props.fetchAdjacent).toHaveBeenCalledTimes(1);
  expect(screen.queryByLabelText('back')).toBeNull();

  const nativeEvent = {
    contentOffset: { x: 280 },
    layoutMeasurement: { width: 200 },
    contentSize: { width: 500 },
  };
  fireEvent.scroll(strip, { nativeEvent });
  expect(props.fetchNext).toHaveBeenCalledTimes(1);
  expect(screen.queryByLabelText('next')).toBeNull();
  fireEvent.press(screen.getByLabelText('back'));
  expect(strip.instance.scrollTo).toHaveBeenLastCalledWith({ x: 80, animated: true });
});
