import { act, fireEvent, screen } from '@testing-library/react-native';
import { showToast } from '#/navigation/overlays';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { pageElement as element } from '#/testing/renderKitElement';
import { setupTestApp } from '#/testing/setupTestApp';
import type { CMSElement } from '#/uikit/elements/types';
import { CMSPageManager } from '../screens/CMSPageManager';
import { CMSFilters } from './CMSFilters';
import { ContentViewProvider } from './ContentViewContext';

jest.mock('#/navigation/overlays', () => ({ showToast: jest.fn() }));

/** Renders an element as a page does, inside a filter sheet, and records the data that it emits. */
function renderElement(shown: CMSElement, actionType: string) {
  const { render } = setupTestApp();
  const handler = jest.fn();
  const pageManager = CMSPageManager.init({ type: 'interstitial' });
  pageManager.setHandlers({ [actionType]: handler });
  render(
    <ContentViewProvider pageManager={pageManager}>
      <CMSFilters
        dismiss={jest.fn()}
        filter={pageManager.build(shown, { key: 'a' })}
        setFilterState={jest.fn()}
      />
    </ContentViewProvider>,
  );
  return handler;
}

afterEach(() => jest.useRealTimers());

test.each([
  ['favourites', 'Add to Favorites', 'Remove from Favorites', { favourite: true }],
  ['watchlist', 'Add to watchlist', 'Added to Watchlist', { toAdd: true }],
])('the %s button flips at once, and back if saving fails', async (type, off, on, data) => {
  Object.assign(SupportedFeatures.dynamic, { enableMyList: true });
  jest.mocked(showToast).mockClear();
  const handler = renderElement(element('button', { action: { type, data: { id: 12 } } }), type);
  handler.mockResolvedValue(false);
  fireEvent.press(screen.getByText(off));
  expect(screen.getByText(on)).toBeTruthy();
  expect(handler).toHaveBeenCalledWith(expect.objectContaining(data));
  await screen.findByText(off);
  expect(showToast).toHaveBeenCalledTimes(1);
});

test('a button list keeps only the buttons that are available', () => {
  Object.assign(SupportedFeatures.dynamic, { enableSharing: false });
  const buttons = ['share', 'trailer', 'signIn'].map(type =>
    element('button', { text: type, action: { type } }),
  );
  renderElement(element('buttonList', { buttons }), '');
  expect(screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel)).toEqual([
    'trailer',
  ]);
});

test('applying keeps the active values of every filter section', () => {
  const section = (filterKey: string) =>
    element('filter', {
      filterKey,
      options: [1, 2].map(n => ({
        filterKey,
        value: `${n}`,
        text: `${filterKey}${n}`,
        isActive: n === 1,
      })),
    });
  const actions = { apply: { text: 'Apply', action: { type: 'APPLY_VIEW_FILTER' } } };
  const list = element('filterList', { filters: ['a', 'b', 'c'].map(section), actions });
  const handler = renderElement(list, 'APPLY_VIEW_FILTER');
  for (const text of ['b2', 'c1', 'Apply']) fireEvent.press(screen.getByText(text));
  expect(handler).toHaveBeenCalledWith({ facets: { a: ['1'], b: ['1', '2'] } });
});

test('the search box searches once after a pause, and clears at once', () => {
  jest.useFakeTimers();
  const url = 'https://a.example/search?query=a';
  const handler = renderElement(
    element('search', { action: { type: 'search', data: { url } } }),
    'search',
  );
  const field = screen.getByDisplayValue('a');
  for (const text of ['ab', 'abc']) {
    fireEvent.changeText(field, text);
    act(() => jest.advanceTimersByTime(299));
  }
  act(() => jest.advanceTimersByTime(1));
  fireEvent.press(screen.getByTestId('SEARCH_CLEAR'));
  act(() => jest.advanceTimersByTime(300));
  expect(handler.mock.calls).toEqual([[{ url, query: 'abc' }], [{ url, query: '' }]]);
});

test.each([
  [{ duration: 3600, progress: 1 }, '59m remaining'],
  [{ duration: 3600 }, '1h 0m remaining'],
  [{ duration: 60, progress: 90 }, '0m remaining'],
  [{ duration: 0 }, undefined],
])('the progress bar %j reads %s', (attributes, caption) => {
  renderElement(element('progressBar', attributes), '');
  expect(screen.queryByText(/remaining/)?.props.children).toBe(caption);
});

test.each([
  ['a breakpoint', { style: { mobile: { width: 999 } } }],
  ['an attribute', { attributes: { style: { width: 999 } } }],
])('a grid sizes its cards, whatever width %s gives them', (_case, own) => {
  const cards = [{ ...element('card', {}), ...own }];
  renderElement(element('cardList', { type: 'grid', gridVersion: 2, cards }), 'route');
  const card = screen.getByTestId(/^card-container/, { includeHiddenElements: true });
  expect(card).toHaveStyle({ width: 350 });
});
