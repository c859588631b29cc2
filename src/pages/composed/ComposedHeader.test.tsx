import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, type ReactElement, useContext } from 'react';
import { Text } from 'react-native';
import { showActionSheet } from '#/navigation/overlays';
import { setupTestApp } from '#/testing/setupTestApp';
import { ComponentsContext, type FilterState } from '#/uikit/context/ComponentsContext';
import type { CMSElement } from '#/uikit/elements/types';
import { PageManager } from '../engine/PageManager';
import { CMSActionSheet } from './CMSActionSheet';
import { ComposedHeader, type ComposedHeaderProps, resolveTitleText } from './ComposedHeader';

jest.mock('#/navigation/overlays', () => ({ showActionSheet: jest.fn() }));

function Filters({ title }: { title?: ReactElement }) {
  const { filterState = {}, setFilterState, closePanels } = useContext(ComponentsContext);
  const choose = () => setFilterState?.({ ...filterState, year: ['2027'] });
  return (
    <>
      {title}
      <Text onPress={choose}>{JSON.stringify(filterState)}</Text>
      <Text onPress={closePanels}>Done</Text>
    </>
  );
}

const makeList = ($type: string, options: object[], title = ''): CMSElement => ({
  $type,
  attributes: {
    hasActiveFilters: true,
    options,
    title: { $type: 'x', attributes: { text: title } },
  },
});
const sidebarItems = [
  makeList('sortList', [{}], 'First order'),
  makeList('filterList', [{ isVisible: false }], 'Hidden'),
  makeList('sortList', [{}], 'Last order'),
  makeList('card', [{ isVisible: true }]),
];

function renderHeader(props: Partial<ComposedHeaderProps> = {}) {
  const setFilterState = jest.fn();
  setupTestApp().render(
    <ComposedHeader
      filterState={{ genre: ['boxing'] }}
      pageManager={new PageManager({ filterList: Filters })}
      setFilterState={setFilterState}
      sidebarItems={sidebarItems}
      type="grid"
      zone={name => [(<Text key="zone">{`zone ${name}`}</Text>) as never]}
      {...props}
    />,
  );
  return setFilterState;
}

const getButtons = () => screen.queryAllByRole('button').map(one => one.props.accessibilityLabel);

test('a grid shows a button for each sidebar list', () => {
  renderHeader();
  expect(getButtons()).toEqual(['Sort', 'Filter', 'Sort']);
  expect(screen.queryByText('zone gridNavigation')).toBeNull();
});

test('the inline variant shows one button per kind, and only if it has options', () => {
  renderHeader({ isInlineVariant: true });
  expect(getButtons()).toEqual(['Sort']);
  expect(screen.getByText('Last order')).toBeTruthy();
  expect(screen.getByText('zone gridNavigation')).toBeTruthy();
  screen.unmount();
  renderHeader({ isInlineVariant: true, isUpdating: true });
  expect(getButtons()).toEqual([]);
});

test('a selection in the sheet updates the page immediately', () => {
  const setFilterState = renderHeader({ type: 'search' });
  expect(screen.getByText('zone header')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('Filter'));
  const [Sheet, props] = jest.mocked(showActionSheet).mock.calls[0] ?? [];
  expect(Sheet).toBe(CMSActionSheet);

  const dismiss = jest.fn();
  render(
    <CMSActionSheet {...(props as ComponentProps<typeof CMSActionSheet>)} dismiss={dismiss} />,
  );
  const all: FilterState = { genre: ['boxing'], year: ['2027'] };
  act(() => fireEvent.press(screen.getByText('{"genre":["boxing"]}')));
  expect(setFilterState).toHaveBeenCalledWith(all);
  expect(screen.getByText(JSON.stringify(all))).toBeTruthy();
  fireEvent.press(screen.getByText('Done'));
  expect(dismiss).toHaveBeenCalledWith();
});

test.each([
  [{ dynamicLabel: 'filter', text: 'a', label: 'sort' }, 'Filter'],
  [{ text: 'a', label: 'sort' }, 'a'],
  [{ label: 'sort' }, 'Sort'],
  [{}, ''],
])('title %j resolves to "%s"', (attributes, text) => {
  setupTestApp();
  expect(resolveTitleText({ $type: 'textBlock', attributes })).toBe(text);
});
