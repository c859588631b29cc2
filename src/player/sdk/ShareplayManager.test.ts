import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import { groupWatching } from '#/platform/player/groupWatching';
import { ShareplayManager } from './ShareplayManager';

jest.mock('#/base/deviceType', () => ({
  ...jest.requireActual('#/base/deviceType'),
  isIos: true,
}));
jest.mock('#/platform/player/groupWatching', () => ({
  groupWatching: { startListeningForGroupSessions: jest.fn(), onNewSession: jest.fn() },
}));
jest.mock('#/components/access/navigateToVideoIfHasAccess', () => ({
  navigateToVideoIfHasAccess: jest.fn(async () => {}),
}));

test('joins a group session on iOS only after it starts listening', () => {
  const [[begin] = []] = jest.mocked(groupWatching)?.onNewSession.mock.calls ?? [];
  begin?.({ groupSessionStreamId: '7', isLive: true });
  expect(navigateToVideoIfHasAccess).not.toHaveBeenCalled();

  ShareplayManager.onNewShareplayGroupSession();
  expect(groupWatching?.startListeningForGroupSessions).toHaveBeenCalledTimes(1);
  begin?.({ groupSessionStreamId: '7', isLive: true });
  begin?.({ groupSessionStreamId: 8, isLive: false });
  const videos = jest.mocked(navigateToVideoIfHasAccess).mock.calls.map(([, video]) => video);
  expect(videos).toEqual([
    { id: 7, type: 'LIVE', resumePosition: 0 },
    { id: 8, type: 'VOD', resumePosition: 0 },
  ]);
});
