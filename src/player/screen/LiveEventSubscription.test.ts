import { WebSocketManager } from '#/live/WebSocketManager';
import { LiveEventSubscription } from './LiveEventSubscription';

it('leaves the subscription to a player that started later', () => {
  const listened = jest.spyOn(WebSocketManager, 'addEventListener');
  const removed = jest.spyOn(WebSocketManager, 'removeEventListeners');
  const unsubscribed = jest.spyOn(WebSocketManager, 'unsubscribeFromChannels');
  const [inPage, abovePage] = [new LiveEventSubscription(), new LiveEventSubscription()];
  inPage.start(7);
  abovePage.start(8);
  listened.mockClear();
  inPage.setGuideListener(() => ({ liveEventId: 7 }));
  inPage.stop();
  expect(listened).not.toHaveBeenCalled();
  expect(removed).not.toHaveBeenCalled();
  expect(unsubscribed).not.toHaveBeenCalled();
  abovePage.stop();
  expect(removed).toHaveBeenCalledTimes(1);
  expect(unsubscribed).toHaveBeenCalledTimes(1);
});
