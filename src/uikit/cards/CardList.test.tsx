import { fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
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
  update(search('ab'));
  update(search('abc', [card('One')]));
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  expect(announce.mock.calls.map(([message]) => message)).toEqual([
    'No content available.',
    'No content available',
    'Results updated for abc',
  ]);
});

it('shows fallback cards under the empty state', () => {
  renderKitElement(
    list({ cards: [card('One')], showFallbackCards: true, fallbackCards: [card('Two')] }),
  );
  expect(screen.getByTestId('card-list')).toHaveTextContent('Two');
  expect(screen.root).toHaveTextContent('No content available');
});
