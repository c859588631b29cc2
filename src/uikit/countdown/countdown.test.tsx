import { act, screen } from '@testing-library/react-native';
import { pageElement, renderKitElement } from '#/testing/renderKitElement';

jest.useFakeTimers();

const advance = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const countdown = (targetDate: unknown) =>
  pageElement('countdown', {
    targetDate,
    action: { type: 'route' },
    elements: [pageElement('textBlock', { text: 'Live' })],
  });

it.each([
  [90_061_500, '1day01hour01minute01second'],
  [59_500, '00hours00minutes59seconds'],
])('shows %d ms as %s', (remaining, text) => {
  renderKitElement(countdown(Date.now() + remaining));
  expect(screen.root).toHaveTextContent(text);
});

it('expires once, however often the page re-renders', () => {
  const target = Date.now() + 1500;
  const { onAction, update } = renderKitElement(countdown(target));
  for (let step = 0; step < 12; step += 1) {
    advance(500);
    update(countdown(target));
  }
  expect(onAction.mock.calls).toEqual([[{ type: 'route' }]]);
  expect(screen.getByText('Live')).toBeOnTheScreen();
});

it('renders nothing and never expires for an unreadable date', () => {
  const { onAction } = renderKitElement(countdown('soon'));
  advance(5000);
  expect(screen.toJSON()).toBeNull();
  expect(onAction).not.toHaveBeenCalled();
});

it("replaces an overlay's countdown with its badge when the event starts", () => {
  const overlay = { forceOverlay: true, accessLevel: 'GEOBLOCKED', startDate: Date.now() + 2500 };
  renderKitElement(pageElement('imageOverlay', overlay));
  expect(screen.root).toHaveTextContent('Event starts in0hours0minutes2seconds');
  advance(3000);
  expect(screen.root).toHaveTextContent('Sign in to watch');
});
