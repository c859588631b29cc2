import { fireEvent, screen } from '@testing-library/react-native';
import { pageElement, renderKitElement } from '#/testing/renderKitElement';

const card = (text: string) => pageElement('textBlock', { text });
const list = (attributes: object) => pageElement('cardList', { type: 'grid', ...attributes });

it("emits a grid's next action from its button", () => {
  const next = { text: 'More', action: { type: 'CARDLIST_PAGE_NEXT' } };
  const { onAction } = renderKitElement(list({ cards: [card('One')], actions: { next } }));
  fireEvent.press(screen.getByLabelText('Load more videos'));
  expect(onAction.mock.calls).toEqual([[next.action]]);
});

it('announces every search, also when the message repeats', () => {
  const search = (query: string, cards: object[] = []) =>
    list({ query, cards, shouldAnnounceEmpty: true });
  const { update } = renderKitElement(search('a'));
  expect(screen.getByText('No content available.')).toBeOnTheScreen();
  update(search('ab'));
  expect(screen.getByText('No content available')).toBeOnTheScreen();
  update(search('abc', [card('One')]));
  expect(screen.getByText('Results updated for abc')).toBeOnTheScreen();
});

it('shows fallback cards under the empty state', () => {
  renderKitElement(
    list({ cards: [card('One')], showFallbackCards: true, fallbackCards: [card('Two')] }),
  );
  expect(screen.getByTestId('card-list')).toHaveTextContent('Two');
  expect(screen.root).toHaveTextContent('No content available');
});
