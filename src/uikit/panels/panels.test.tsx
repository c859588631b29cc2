import { fireEvent, screen } from '@testing-library/react-native';
import { pageElement, renderKitElement } from '#/testing/renderKitElement';

const options = ['drama', 'comedy'].map(value => ({ value, text: value, filterKey: 'genre' }));
const title = pageElement('textBlock', { text: 'Genre' });
const filterList = pageElement('filterList', {
  filters: [pageElement('filter', { title, filterKey: 'genre', options })],
  actions: {
    apply: { action: { type: 'apply', data: { url: 'u' } } },
    reset: { text: 'Clear', action: { type: 'reset' } },
  },
});

it.each([
  [{ genre: ['drama'] }, 'checkbox', 'drama', {}],
  [{ genre: ['drama'] }, 'checkbox', 'comedy', { genre: ['drama', 'comedy'] }],
  [
    { genre: ['drama', 'comedy'], year: ['1'] },
    'checkbox',
    'drama',
    { genre: ['comedy'], year: ['1'] },
  ],
  [{ year: ['1'] }, 'button', 'Clear', {}],
])('with %j, pressing the %s %s proposes %j', (filterState, role, name, expected) => {
  const setFilterState = jest.fn();
  renderKitElement(filterList, {
    context: { filterState, setFilterState, shouldShowFilterPanel: true },
  });
  fireEvent.press(screen.getByRole(role, { name }));
  expect(setFilterState.mock.calls).toEqual([[expected]]);
});

it('emits each different selection once, and is hidden while closed', () => {
  const { onAction, update } = renderKitElement(filterList, { context: { filterState: {} } });
  update(filterList, { filterState: {} });
  update(filterList, { filterState: { genre: ['drama'] } });
  expect(onAction.mock.calls.flat()).toEqual([
    { type: 'reset' },
    { type: 'apply', data: { url: 'u', facets: { genre: ['drama'] } } },
  ]);
  expect(screen.toJSON()).toBeNull();
});

it('collapses a facet', () => {
  renderKitElement(filterList, { context: { shouldShowFilterPanel: true } });
  fireEvent.press(screen.getByRole('button', { name: 'Genre', expanded: true }));
  expect(screen.queryByRole('checkbox')).toBeNull();
});

it("emits a sort action with the element's data", () => {
  const sortList = pageElement('sortList', {
    options: [{ text: 'Title', label: 'unknownKey', field: 'title', direction: 'ASC' }],
    action: { type: 'other', data: { url: 'u', sort: 'date' } },
  });
  const { onAction } = renderKitElement(sortList, { context: { shouldShowSortPanel: true } });
  fireEvent.press(screen.getByTestId('sort-option-Title'));
  expect(onAction).toHaveBeenCalledWith({
    type: 'APPLY_SORT',
    data: { url: 'u', sort: 'title', sortDirection: 'ASC' },
  });
});
