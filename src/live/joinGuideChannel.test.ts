import { joinGuideChannel } from './joinGuideChannel';
import { WebSocketManager } from './WebSocketManager';

it("keeps the subscription and a row's listener after a player has left", () => {
  const listened = jest.spyOn(WebSocketManager, 'addEventListener');
  const unsubscribed = jest.spyOn(WebSocketManager, 'unsubscribeFromChannels');
  const row = joinGuideChannel(() => ({ preferredLocale: 'de_DE' }));
  const player = joinGuideChannel(() => ({ liveEventId: 7 }));
  const getContext = listened.mock.calls[0]?.[1];
  expect(getContext?.()).toEqual({ liveEventId: 7 });
  player.leave();
  player.leave();
  expect(getContext?.()).toEqual({ preferredLocale: 'de_DE' });
  expect(unsubscribed).not.toHaveBeenCalled();
  row.leave();
  expect(unsubscribed).toHaveBeenCalledTimes(1);
});
